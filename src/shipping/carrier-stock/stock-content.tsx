/*
 * Shows a stock as totals, company tabs, a search field and a list of product cards. The chosen
 * company and the search text narrow the lines through stockLines, and the company also narrows
 * the orders that an open card lists. The totals follow the company but not the search. The
 * choice, the search and the open card are all kept here, so chips and cards draw what they are
 * given and report presses.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { stockPieces } from '@/domain/carriers/carrier-stock';
import type { CarrierStock } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { SearchField } from '@/ui/fields/search-field';
import { Stagger } from '@/ui/lists/stagger';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CompanyChip } from './company-chip';
import { ProductCard } from './product-card';
import { ordersOfProduct, stockLines } from './stock-lines';
import { TotalsCard } from './totals-card';

interface StockContentProps {
  stock: CarrierStock;
  /** The last try to bring it up to date failed. */
  isStale: boolean;
  onOpenOrder: (id: Id) => void;
}

export function StockContent({ stock, isStale, onOpenOrder }: StockContentProps) {
  const { colors } = useTheme();
  // Null stands for all companies, and stockLines and ordersOfProduct read it the same way.
  const [companyId, setCompanyId] = useState<Id | null>(null);
  const [search, setSearch] = useState('');
  // One id for the whole list rather than a flag on each card, so opening a card closes the one
  // open before.
  const [openId, setOpenId] = useState<Id | null>(null);
  // Looked up on each render instead of being kept in state, so a refreshed stock brings its new
  // figures along. With no company chosen, the totals count distinct order ids: rows with the ids
  // 1, 2 and 2 make 2 orders.
  const company = stock.companies.find(({ id }) => id === companyId);
  // A blank search keeps every line of the chosen company.
  const lines = stockLines(stock, companyId, search);

  // Returns the press handler for one tab. The open card is closed too, since its product may be
  // missing from the new company's lines or have other orders there. The search text stays.
  const choose = (next: Id | null) => () => {
    setCompanyId(next);
    setOpenId(null);
  };
  return (
    <>
      <TotalsCard
        pieces={company?.pieces ?? stockPieces(stock)}
        orders={company?.orders ?? new Set(stock.orders.map(({ order_id }) => order_id)).size}
        company={company?.name}
        products={stock.by_product.length}
        companies={stock.companies.length}
      />
      <RtlStrip fade={colors.bg} keyboardShouldPersistTaps="handled">
        <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
          <CompanyChip
            testID="stock-company-all"
            name="الكل"
            pieces={stockPieces(stock)}
            on={companyId === null}
            onPress={choose(null)}
          />
          {stock.companies.map(({ id, name, pieces }) => (
            <CompanyChip
              key={id}
              testID={`stock-company-${id}`}
              name={name}
              pieces={pieces}
              on={id === companyId}
              onPress={choose(id)}
            />
          ))}
        </View>
      </RtlStrip>
      <SearchField
        testID="stock-search"
        label="بحث عن منتج في الجرد"
        placeholder="ابحث عن منتج"
        value={search}
        onChange={setSearch}
      />
      {isStale && (
        <Text role="alert" style={{ fontSize: 14, color: colors.warning }}>
          تعذّر تحديث الجرد؛ تُعرض آخر بيانات وصلت. اسحب للتحديث.
        </Text>
      )}
      {lines.length === 0 && <NoLines isSearching={search.trim() !== ''} onClear={() => setSearch('')} />}
      {lines.map((line, index) => (
        <Stagger key={line.id} index={index} group="shipping-stock">
          <ProductCard
            line={line}
            isOpen={line.id === openId}
            ordersOf={(product) => ordersOfProduct(stock, product, companyId)}
            onToggle={() => setOpenId(line.id === openId ? null : line.id)}
            onOpenOrder={onOpenOrder}
          />
        </Stagger>
      ))}
    </>
  );
}

/**
 * Either the search or the company can leave the list empty, but the button here undoes only the
 * search, so it appears just while one is typed. Spaces alone count as no search, in line with
 * stockLines, which trims them as well.
 */
const NoLines = ({ isSearching, onClear }: { isSearching: boolean; onClear: () => void }) => (
  <Card style={{ alignItems: 'center', gap: 8, paddingVertical: 28 }}>
    <Text style={{ fontWeight: '700', textAlign: 'center' }}>
      {isSearching ? 'لا منتج بهذا الاسم' : 'لا منتجات عند هذه الشركة'}
    </Text>
    {isSearching && <Button outline label="مسح البحث" onPress={onClear} />}
  </Card>
);
