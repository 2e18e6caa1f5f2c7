/*
 * Draws the step in which the captain picks goods and writes a note. The rows come from `context`,
 * the answer to the current search, while quantities, note and basket come from the composition's
 * state. Changes go back through `composition`, and the step itself holds no state.
 */
import { chosen, LONGEST_NOTE, peerUnits } from '@/peers/rules/drafts';
import { Card } from '@/ui/controls/card';
import { NoteField } from '@/ui/fields/note-field';
import { SearchField } from '@/ui/fields/search-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RequestProduct } from './request-product';
import type { StepProps } from './step-props';

/** What is asked for. */
export function ProductsStep({ composition, state, context, search, onSearch, readonly }: StepProps) {
  const { s } = useTheme();
  // The basket is counted from these `products` and the draft, not from the rows on show, so
  // narrowing the search does not by itself empty it.
  const { draft, products, providers, isRunning } = state;
  // May find nobody; the heading then stands without a name.
  const provider = providers.find(({ id }) => id === draft.receiverId);
  return (
    <>
      <Text role="heading" style={s.heading}>{`تطلب من ${provider?.name ?? ''}`}</Text>
      <SearchField label="ابحث في كتالوج المنتجات" value={search} onChange={onSearch} />
      {context && context.products_total > context.products.length && (
        <Text style={s.muted}>
          {`أول 50 من ${context.products_total} منتجاً. ابحث بالاسم للوصول إلى البقية.`}
        </Text>
      )}
      {context?.products.map((product) => (
        <RequestProduct
          key={product.id}
          product={product}
          qty={draft.quantities[product.id] ?? 0}
          disabled={isRunning || readonly}
          change={composition.setQuantity}
        />
      ))}
      <Card>
        <Text style={{ fontWeight: '700' }}>
          {`سلة الطلب · ${chosen(products, draft).length} منتجات · ${peerUnits(draft)} قطعة`}
        </Text>
      </Card>
      <Text style={{ fontWeight: '700' }}>ملاحظة اختيارية</Text>
      <NoteField
        label="ملاحظة طلب البضاعة"
        maxLength={LONGEST_NOTE}
        disabled={isRunning || readonly}
        value={draft.note}
        onChange={(note) => composition.edit({ note })}
      />
    </>
  );
}
