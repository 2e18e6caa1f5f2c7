import { View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import type {
  WarehouseTransferDetails,
  WarehouseTransferEvent,
  WarehouseTransferItem,
} from '@/domain/records/stock';
import { unbroken } from '@/domain/unbroken';
import { Button } from '@/ui/controls/button';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { transferLabels, transferTones } from './transfer-labels';

interface Props {
  transfer: WarehouseTransferDetails;
  notice: string;
  error: string;
  isLoading: boolean;
  readonly: boolean;
  onReceive: () => void;
  onRefresh: () => void;
  onClose: () => void;
}

/** A transfer with its goods, and what was received of them so far. */
export function TransferSheet({
  transfer,
  notice,
  error,
  isLoading,
  readonly,
  onReceive,
  onRefresh,
  onClose,
}: Props) {
  const { colors, s } = useTheme();
  const { transfer_no, status, source_name, destination_name, note, items, events } = transfer;
  return (
    <Sheet
      title={`مناقلة #${transfer_no}`}
      testID="transfer-sheet"
      onClose={onClose}
      closeDisabled={isLoading}
    >
      <View style={{ gap: 2 }}>
        <Text role="heading" style={[s.heading, { color: toneColors(colors, transferTones[status]).ink }]}>
          {transferLabels[status] ?? ''}
        </Text>
        <Text>{`${source_name} ← ${destination_name}`}</Text>
        <Text>{`مرجع الشحن ${transfer.shipping_reference ?? ''}`}</Text>
        <Text
          style={s.muted}
        >{`المرسل ${transfer.dispatched_by} · ${unbroken(damascusDate(transfer.dispatched_at))}`}</Text>
        {note && <Text>{note}</Text>}
      </View>
      {notice !== '' && (
        <Text aria-live="polite" style={{ fontWeight: '700', color: colors.green }}>
          {notice}
        </Text>
      )}
      <AlertLine text={error} />
      {status !== 'completed' && (
        <Button label="تسجيل الاستلام" icon="check" disabled={isLoading || readonly} onPress={onReceive} />
      )}
      <Button
        outline
        label="تحديث التفاصيل"
        icon="refresh"
        disabled={isLoading || readonly}
        onPress={onRefresh}
      />
      {items
        .filter((item) => item.shipped > 0)
        .map((item) => (
          <Item key={item.product_id} item={item} />
        ))}
      {events
        .filter(({ action }) => action === 'receive' || action === 'settle')
        .map((event) => (
          <Event key={event.revision} event={event} />
        ))}
    </Sheet>
  );
}

function Item({ item }: { item: WarehouseTransferItem }) {
  const { colors, s } = useTheme();
  const { name, shipped, received, remaining, damaged, missing, excess, returned, written_off } = item;
  return (
    <View style={{ padding: 12, borderRadius: 16, borderWidth: 1, borderColor: colors.border }}>
      <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
      <Text style={{ fontSize: 14 }}>{`مشحون ${shipped} · سليم ${received} · في الطريق ${remaining}`}</Text>
      <Text style={s.muted}>{`تالف ${damaged} · ناقص ${missing} · زائد ${excess}`}</Text>
      {returned + written_off !== 0 && (
        <Text style={s.muted}>{`معاد ${returned} · مشطوب ${written_off}`}</Text>
      )}
    </View>
  );
}

function Event({ event: { action, actor, date, payload } }: { event: WarehouseTransferEvent }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ paddingRight: 12, borderRightWidth: 3, borderRightColor: colors.border }}>
      <Text style={{ fontSize: 14 }}>
        {`${action === 'receive' ? 'إيصال استلام' : 'تسوية فرق'} · ${actor} · ${unbroken(damascusDate(date))}`}
      </Text>
      {payload?.note && <Text style={s.muted}>{payload.note}</Text>}
    </View>
  );
}
