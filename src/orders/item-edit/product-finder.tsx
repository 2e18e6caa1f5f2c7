/*
 * Shows either a button that opens the product search or, once it is open, the search field with
 * its results. Whether it is open, the query and the loaded products all live in the `search`
 * object handed in. Typing changes the query there, and the results are filtered anew from the
 * products already loaded.
 */
import { addedUnitPrice } from '@/domain/orders/order-edits';
import type { Order } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import { Button } from '@/ui/controls/button';
import { TextField } from '@/ui/fields/text-field';
import { ListLoading } from '@/ui/loading/list-loading';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { findProducts } from './find-products';
import { ProductRow } from './product-row';
import type { ProductSearch } from './use-product-search';

interface ProductFinderProps {
  search: ProductSearch;
  order: Order;
  currency: string;
  readonly: boolean;
  onAdd: (product: CatalogProduct) => void;
}

/** The way to a product that is not in the order yet. */
export function ProductFinder({ search, readonly, ...results }: ProductFinderProps) {
  if (!search.isOpen)
    return (
      <Button
        outline
        testID="edit-add"
        icon="plus"
        label="إضافة منتج"
        disabled={readonly}
        onPress={search.open}
      />
    );
  return (
    <>
      <TextField
        autoFocus
        label="ابحث عن منتج لإضافته"
        placeholder="ابحث عن منتج"
        value={search.query}
        onChange={search.setQuery}
      />
      <Results search={search} {...results} />
      <Button outline label="إغلاق البحث" onPress={search.close} />
    </>
  );
}

function Results({ search, order, currency, onAdd }: Omit<ProductFinderProps, 'readonly'>) {
  const { red } = useTheme().colors;
  const { products, error, query } = search;
  // Tested before the missing products, so that a failure that left no products shows its message
  // and not the loading placeholder.
  if (error) return <Text style={{ color: red }}>{error}</Text>;
  // Only a missing answer counts as loading. An empty array is truthy and passes on to the filter.
  if (!products) return <ListLoading label="جارٍ تحميل المنتجات" lines={1} />;
  return findProducts(products, query).map((product) => (
    <ProductRow
      key={product.id}
      product={product}
      price={addedUnitPrice(order, product)}
      currency={currency}
      onPress={() => {
        // `finish` closes the search and also empties the query, so the next opening starts with a
        // blank field; the close button leaves the query as it was.
        onAdd(product);
        search.finish();
      }}
    />
  ));
}
