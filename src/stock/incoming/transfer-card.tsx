import type { WarehouseTransfer } from '@/domain/records/stock';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { transferLabels } from './transfer-labels';

interface Props {
  transfer: WarehouseTransfer;
  disabled: boolean;
  onOpen: () => void;
}

export function TransferCard({ transfer, disabled, onOpen }: Props) {
  const { s } = useTheme();
  const { transfer_no, status, source_name, destination_name, remaining, differences } = transfer;
  return (
    <Card style={{ gap: 4 }}>
      <Text role="heading" style={{ fontWeight: '700' }}>{`مناقلة #${transfer_no}`}</Text>
      <Text style={{ fontSize: 15 }}>
        {`${transferLabels[status] ?? ''} · ${source_name} ← ${destination_name}`}
      </Text>
      <Text style={s.muted}>{`في الطريق ${remaining} · الفروقات المفتوحة ${differences}`}</Text>
      <Text style={s.muted}>{`مرجع الشحن ${transfer.shipping_reference ?? ''}`}</Text>
      <Button
        outline
        label={`تفاصيل مناقلة ${transfer_no}`}
        disabled={disabled}
        onPress={onOpen}
        style={{ marginTop: 8 }}
      />
    </Card>
  );
}
