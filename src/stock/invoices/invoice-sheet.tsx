/*
 * Shows one loaded invoice in a sheet: its status, author and origin first, then a row for each
 * item, then the note and the reason for a refusal. It fetches nothing itself and shares its
 * wording with the card, so both name an invoice alike.
 */
import { View } from 'react-native';
import type { StockInvoiceDetails } from '@/domain/records/stock';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { authorOf, originOf, statusOf, titleOf } from './invoice-texts';

interface Props {
  /**
   * The details and not a row of the list, because the rows below need `items`; the caller loads
   * them before it opens the sheet.
   */
  invoice: StockInvoiceDetails;
  onClose: () => void;
}

/** An invoice with what it brought. */
export function InvoiceSheet({ invoice, onClose }: Props) {
  const { colors, s } = useTheme();
  // `product_id` keys the rows, so a product may stand only once in `items`.
  const { invoice_no, reference, warehouse_name, items, note, decision_note } = invoice;
  // The label is empty for an unknown status, and the heading is then left out; `tone` colours
  // nothing else here.
  const { label, tone } = statusOf(invoice);
  return (
    <Sheet title={titleOf(invoice)} onClose={onClose} testID="invoice-sheet">
      <View style={{ gap: 2 }}>
        {label !== '' && (
          <Text role="heading" style={[s.heading, { color: toneColors(colors, tone).ink }]}>
            {label}
          </Text>
        )}
        <Text>{authorOf(invoice)}</Text>
        {invoice_no && <Text style={s.muted}>{`مرجع الفاتورة ${reference}`}</Text>}
        <Text style={s.muted}>{`${warehouse_name} · ${originOf(invoice)}`}</Text>
      </View>
      <View style={{ borderRadius: 16, borderWidth: 1, borderColor: colors.border }}>
        {items.map(({ product_id, name, qty }, index) => (
          <View
            key={product_id}
            style={[
              s.row,
              {
                gap: 12,
                paddingHorizontal: 14,
                paddingVertical: 10,
                borderTopWidth: index === 0 ? 0 : 1,
                borderTopColor: colors.border,
              },
            ]}
          >
            <Text style={{ flex: 1, fontSize: 15 }}>{name}</Text>
            <Text style={{ flexShrink: 0, fontSize: 15, fontWeight: '700' }}>{`${qty} قطعة`}</Text>
          </View>
        ))}
      </View>
      {note && <Text>{note}</Text>}
      {decision_note && <Text style={{ color: colors.red }}>{`سبب الرفض: ${decision_note}`}</Text>}
    </Sheet>
  );
}
