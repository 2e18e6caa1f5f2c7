/*
 * Draws one transfer as a card of the list, with its number, its route and the pieces still on
 * their way. Tone, icon and label are looked up by status in the tables of transfer-labels, and
 * opening is left to the caller through onOpen.
 */
import { View } from 'react-native';
import type { WarehouseTransfer } from '@/domain/records/stock';
import { DocumentCard } from '@/stock/widgets/document-card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { useTheme } from '@/ui/theme/use-theme';
import { transferIcons, transferLabels, transferTones } from './transfer-labels';

interface Props {
  transfer: WarehouseTransfer;
  disabled: boolean;
  onOpen: () => void;
}

export function TransferCard({ transfer, disabled, onOpen }: Props) {
  const { s } = useTheme();
  const { transfer_no, status, source_name, destination_name, remaining, differences } = transfer;
  // The figure is left out once nothing remains. The badges wait until the status is no longer
  // in_transit, so differences are not shown before that, whatever their number.
  return (
    <DocumentCard
      tone={transferTones[status]}
      icon={transferIcons[status] ?? 'truck'}
      title={`مناقلة #${transfer_no}`}
      detail={`${source_name} ← ${destination_name}`}
      figure={remaining > 0 ? { value: remaining, unit: 'في الطريق', tone: 'info' } : undefined}
      reference={`مرجع الشحن ${transfer.shipping_reference ?? ''}`}
      openLabel={`تفاصيل مناقلة ${transfer_no}`}
      disabled={disabled}
      onOpen={onOpen}
    >
      {status !== 'in_transit' && (
        <View style={[s.row, { flexWrap: 'wrap', gap: 6 }]}>
          {transferLabels[status] && (
            <StatusBadge label={transferLabels[status]} tone={transferTones[status]} />
          )}
          {differences > 0 && <StatusBadge label={`الفروقات المفتوحة ${differences}`} tone="danger" />}
        </View>
      )}
    </DocumentCard>
  );
}
