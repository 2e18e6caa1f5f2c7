/*
 * Draws one invoice of the list as a `DocumentCard`, with its wording taken from the helpers in
 * `invoice-texts`. The badge, the reference line and the reason for a refusal appear only when
 * there is something to say.
 */
import type { StockInvoice } from '@/domain/records/stock';
import { DocumentCard } from '@/stock/widgets/document-card';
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
  // Until `invoice_no` exists the title itself carries the reference, so the separate reference
  // line would only repeat it.
  const { invoice_no, reference, warehouse_name, lines, decision_note } = invoice;
  // An unknown status still has a tone and an icon, but an empty label.
  const { label, tone, icon } = statusOf(invoice);
  return (
    <DocumentCard
      tone={tone}
      icon={icon}
      title={titleOf(invoice)}
      detail={`${authorOf(invoice)} · ${warehouse_name}`}
      figure={{ value: lines, unit: 'صنف' }}
      reference={originOf(invoice)}
      openLabel="تفاصيل الفاتورة"
      disabled={disabled}
      onOpen={onOpen}
    >
      {label !== '' && <StatusBadge label={label} tone={tone} />}
      {invoice_no && <Text style={s.muted}>{`مرجع الفاتورة ${reference}`}</Text>}
      {decision_note && (
        <Text style={{ fontSize: 14, color: colors.red }}>{`سبب الرفض: ${decision_note}`}</Text>
      )}
    </DocumentCard>
  );
}
