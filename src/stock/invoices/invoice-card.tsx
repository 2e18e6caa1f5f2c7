import { View } from 'react-native';
import type { StockInvoice } from '@/domain/records/stock';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { authorOf, originOf, statusOf, titleOf } from './invoice-texts';

interface Props {
  invoice: StockInvoice;
  disabled: boolean;
  onOpen: () => void;
}

export function InvoiceCard({ invoice, disabled, onOpen }: Props) {
  const { colors, s } = useTheme();
  const { invoice_no, reference, warehouse_name, lines, decision_note } = invoice;
  const status = statusOf(invoice);
  return (
    <Card style={{ gap: 4 }}>
      <View style={[s.row, { alignItems: 'flex-start' }]}>
        <Text role="heading" style={{ flex: 1, fontWeight: '700' }}>
          {titleOf(invoice)}
        </Text>
        {status.label !== '' && <StatusBadge {...status} />}
      </View>
      <Text style={s.muted}>{`${authorOf(invoice)} · ${warehouse_name} · ${lines} صنف`}</Text>
      {invoice_no && <Text style={s.muted}>{`مرجع الفاتورة ${reference}`}</Text>}
      <Text style={s.muted}>{originOf(invoice)}</Text>
      {decision_note && (
        <Text style={{ fontSize: 14, color: colors.red }}>{`سبب الرفض: ${decision_note}`}</Text>
      )}
      <Button outline label="تفاصيل الفاتورة" disabled={disabled} onPress={onOpen} style={{ marginTop: 8 }} />
    </Card>
  );
}
