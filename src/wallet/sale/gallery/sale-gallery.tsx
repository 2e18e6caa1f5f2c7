/*
 * Shows the products as a searchable list with two cards to a row. The catalogue is filtered and
 * sorted, cut into pairs and given to the list row by row, while the quantities come from the cart
 * through a map by product id. Heading, search, categories, error and loading state all stand in
 * the list's header and scroll with it. Search and category are local state and are lost on
 * unmount; the cart belongs to the caller and changes only through `onAdd`.
 */
import { FlashList } from '@shopify/flash-list';
import { memo, type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { Rectangle } from '@/contract/requests';
import { sameValue } from '@/domain/draft-changes';
import type { CartLine } from '@/domain/orders/sale-cart';
import type { CatalogProduct } from '@/domain/records/sale';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Empty } from '@/ui/controls/empty';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { SearchField } from '@/ui/fields/search-field';
import { ListLoading } from '@/ui/loading/list-loading';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { GalleryCard } from './gallery-card';
import { categoriesOf, visibleProducts } from './visible-products';

/**
 * Also undone by the category strip with a negative margin, so both must use the same value.
 */
const EDGE = 16;
const GAP = 12;
const WIDEST = 760;
/** Free space for the cart under the last row. */
const FOOT = 140;

interface SaleGalleryProps {
  /** Null while they load. */
  products: CatalogProduct[] | null;
  /**
   * Empty when there is none. Any other text shows the alert with the retry button and holds back
   * the loading lines.
   */
  error: string;
  withProfit: boolean;
  currency: string;
  cart: readonly CartLine[];
  measure: Host['measure'];
  onAdd: (product: CatalogProduct, from?: Rectangle) => void;
  onRetry: () => void;
  header?: ReactNode;
}

/** Only the card that was tapped is drawn again. */
const SteadyCard = memo(GalleryCard, sameValue);

/**
 * Each even index starts a row: five products give rows of 2, 2 and 1. The single card of the last
 * row keeps its half width, because its size is set and not stretched.
 */
const pairs = (products: readonly CatalogProduct[]): CatalogProduct[][] =>
  products.flatMap((_, index) => (index % 2 === 0 ? [products.slice(index, index + 2)] : []));

/**
 * Defined outside the gallery so that it stays the same component between renders; one made inside
 * would be mounted anew each time.
 */
const Gap = () => <View style={{ height: GAP }} />;

/** What the captain can sell from their own stock. */
export function SaleGallery({
  products,
  error,
  withProfit,
  currency,
  cart,
  measure,
  onAdd,
  onRetry,
  header,
}: SaleGalleryProps) {
  const [search, setSearch] = useState('');
  // Null stands for all categories. A chosen one narrows the list together with the search text,
  // not instead of it.
  const [category, setCategory] = useState<string | null>(null);
  const { width } = useWindowDimensions();
  // What is left after both edges and the gap, halved: a window of 390 gives (390 - 32 - 12) / 2 =
  // 173. From 760 on the cards stay at 358. Rounding down keeps a pair from being wider than its
  // row.
  const size = Math.floor((Math.min(width, WIDEST) - 2 * EDGE - GAP) / 2);
  // Built once per render so that a card finds its count without a walk through the cart. A
  // product that isn't in the map counts as 0.
  const counts = new Map(cart.map(({ product, qty }) => [product.id, qty]));
  // Products that are still null give no rows, as does a search without a match. The header and
  // the empty text therefore look at `products` itself to tell loading from no match.
  const rows = pairs(visibleProducts(products ?? [], search, category));

  return (
    <FlashList
      testID="sale-gallery"
      data={rows}
      keyExtractor={(row) => row[0]?.id ?? ''}
      extraData={cart}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={{ paddingHorizontal: EDGE, paddingTop: EDGE, paddingBottom: FOOT }}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={
        <View style={{ gap: GAP, paddingBottom: GAP }}>
          {header}
          <Heading withProfit={withProfit} />
          <SearchField label="ابحث عن منتج" value={search} onChange={setSearch} />
          <Categories names={categoriesOf(products ?? [])} chosen={category} onChoose={setCategory} />
          {error !== '' && (
            <>
              <AlertLine text={error} />
              <Button outline icon="refresh" label="إعادة المحاولة" onPress={onRetry} />
            </>
          )}
          {!products && error === '' && <ListLoading label="جارٍ تحميل المنتجات" count={4} lines={1} />}
        </View>
      }
      ListEmptyComponent={products && <Empty title="لا منتجات مطابقة" detail="جرّب اسمًا آخر أو صنفًا آخر." />}
      renderItem={({ item: row }) => (
        <View style={{ flexDirection: 'row-reverse', gap: GAP }}>
          {row.map((product) => (
            <SteadyCard
              key={product.id}
              p={product}
              size={size}
              count={counts.get(product.id) ?? 0}
              {...{ withProfit, currency, measure, onAdd }}
            />
          ))}
        </View>
      )}
    />
  );
}

function Heading({ withProfit }: { withProfit: boolean }) {
  const { s } = useTheme();
  return (
    <View>
      <Text role="heading" style={s.pageTitle}>
        بيع خاص
      </Text>
      <Text style={s.muted}>
        {withProfit
          ? 'اختر ما بعته من مخزونك. السعر سعر الإدارة ويمكنك إضافة ربحك ضمن سقف كل منتج.'
          : 'اختر ما بعته من مخزونك بسعر الإدارة. يُنشأ الطلب باسمك ورقمك.'}
      </Text>
    </View>
  );
}

interface CategoriesProps {
  names: readonly string[];
  chosen: string | null;
  onChoose: (category: string | null) => void;
}

/**
 * With fewer than two categories a choice would narrow nothing, so there is no strip. The null put
 * before the names is the chip for all, and choosing it clears the filter. The negative margin
 * lets the strip scroll to the list's edges, while the padding inside brings the first chip back
 * in line.
 */
function Categories({ names, chosen, onChoose }: CategoriesProps) {
  const { bg } = useTheme().colors;
  if (names.length < 2) return null;
  return (
    <View style={{ marginHorizontal: -EDGE }}>
      <RtlStrip fade={bg} keyboardShouldPersistTaps="handled">
        <View style={{ flexDirection: 'row-reverse', gap: 8, paddingHorizontal: EDGE }}>
          {[null, ...names].map((name) => (
            <ChoiceChip
              key={name ?? ''}
              role="button"
              label={name ?? 'الكل'}
              on={name === chosen}
              onPress={() => onChoose(name)}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}
