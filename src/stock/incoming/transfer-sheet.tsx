/*
 * Shows one transfer in a sheet: its status and route, its goods with their counts, and the
 * receipts and settlements recorded for it. The data comes in through the props and the buttons
 * only call back, so loading, receiving and closing are up to the caller. The counts of a product
 * pass through counted, which turns pairs of label and number into texts and drops the zeros.
 */
import { Pressable, View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import type {
  WarehouseTransferDetails,
  WarehouseTransferEvent,
  WarehouseTransferItem,
} from '@/domain/records/stock';
import { unbroken } from '@/domain/unbroken';
import { Figure } from '@/stock/widgets/figure';
import { Button } from '@/ui/controls/button';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { transferLabels, transferTones } from './transfer-labels';

interface Props {
  transfer: WarehouseTransferDetails;
  /**
   * Good news shown in green; an empty string leaves the line out.
   */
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
  // Turns off receiving and refreshing together, while closing stays possible. A completed
  // transfer has no receive button at all, whatever this says.
  const isOff = isLoading || readonly;
  // Products that were never shipped are filtered out before the index is taken, so the first row
  // that is really drawn is the one without a top border. Events are keyed by revision, so no two
  // of those shown may share one.
  return (
    <Sheet
      title={`مناقلة #${transfer_no}`}
      testID="transfer-sheet"
      onClose={onClose}
      footer={
        status !== 'completed' && (
          <Button label="تسجيل الاستلام" icon="check" disabled={isOff} onPress={onReceive} />
        )
      }
    >
      <View style={{ gap: 2 }}>
        <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between', marginBottom: 4 }]}>
          <Text role="heading" style={[s.heading, { color: toneColors(colors, transferTones[status]).ink }]}>
            {transferLabels[status] ?? ''}
          </Text>
          <Pressable
            role="button"
            aria-disabled={isOff}
            disabled={isOff}
            onPress={onRefresh}
            style={({ pressed }) => [s.chip, { opacity: isOff ? 0.45 : pressed ? 0.7 : 1 }]}
          >
            <Icon name="refresh" size={16} />
            <Text style={{ fontSize: 14 }}>تحديث التفاصيل</Text>
          </Pressable>
        </View>
        <Text>{`${source_name} ← ${destination_name}`}</Text>
        <Text>{`مرجع الشحن ${transfer.shipping_reference ?? ''}`}</Text>
        <Text
          style={s.muted}
        >{`المرسل ${transfer.dispatched_by} ${unbroken(`· ${damascusDate(transfer.dispatched_at)}`)}`}</Text>
        {note && <Text>{note}</Text>}
      </View>
      {notice !== '' && (
        <Text aria-live="polite" style={{ fontWeight: '700', color: colors.green }}>
          {notice}
        </Text>
      )}
      <AlertLine text={error} />
      <View style={{ borderRadius: 16, borderWidth: 1, borderColor: colors.border }}>
        {items
          .filter((item) => item.shipped > 0)
          .map((item, index) => (
            <Item key={item.product_id} item={item} isFirst={index === 0} />
          ))}
      </View>
      {events
        .filter(({ action }) => action === 'receive' || action === 'settle')
        .map((event) => (
          <Event key={event.revision} event={event} />
        ))}
    </Sheet>
  );
}

type Count = [label: string, pieces: number];

/**
 * An empty array adds nothing to the result and a string adds one entry, so the zeros vanish:
 * shipped 9 and returned 0 give a single text, the one for the 9.
 */
const counted = (counts: Count[]) =>
  counts.flatMap(([label, pieces]) => (pieces === 0 ? [] : `${label} ${pieces}`));

/** What is still on its way counts most, then what arrived; the rest is named only where there is some. */
function Item({ item, isFirst }: { item: WarehouseTransferItem; isFirst: boolean }) {
  const { colors, s } = useTheme();
  const { name, shipped, received, remaining, damaged, missing, excess, returned, written_off } = item;
  const isOnItsWay = remaining > 0;
  // The figure at the side shows the remaining pieces while there are any, so the sound ones are
  // named here. Once nothing remains, the figure shows the sound ones itself, and the 0 keeps them
  // from being named twice. With 9 shipped, 4 received and 5 remaining, the facts name 9 and 4
  // beside a figure of 5; with all 9 received, they name the shipped 9 beside a figure of 9.
  const facts = counted([
    ['مشحون', shipped],
    ['سليم', isOnItsWay ? received : 0],
    ['معاد', returned],
    ['مشطوب', written_off],
  ]);
  // Each of these texts is the key of its badge too, which works because the three labels differ.
  const differences = counted([
    ['تالف', damaged],
    ['ناقص', missing],
    ['زائد', excess],
  ]);
  return (
    <View
      style={[
        s.row,
        {
          gap: 12,
          paddingHorizontal: 14,
          paddingVertical: 10,
          borderTopWidth: isFirst ? 0 : 1,
          borderTopColor: colors.border,
        },
      ]}
    >
      <View style={{ flex: 1, gap: 2 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
        <Text style={s.muted}>{facts.join(' · ')}</Text>
        {differences.length > 0 && (
          <View style={[s.row, { flexWrap: 'wrap', gap: 6 }]}>
            {differences.map((label) => (
              <StatusBadge key={label} label={label} tone="warning" />
            ))}
          </View>
        )}
      </View>
      {isOnItsWay ? (
        <Figure value={remaining} unit="في الطريق" tone="info" />
      ) : (
        <Figure value={received} unit="سليم" tone={received > 0 ? 'success' : undefined} />
      )}
    </View>
  );
}

/**
 * Whatever is not 'receive' is worded as a settlement, so this relies on the sheet to let only
 * 'receive' and 'settle' through. An event without a payload simply has no note.
 */
function Event({ event: { action, actor, date, payload } }: { event: WarehouseTransferEvent }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ paddingRight: 12, borderRightWidth: 3, borderRightColor: colors.border }}>
      <Text style={{ fontSize: 14 }}>
        {`${action === 'receive' ? 'إيصال استلام' : 'تسوية فرق'} · ${actor} ${unbroken(`· ${damascusDate(date)}`)}`}
      </Text>
      {payload?.note && <Text style={s.muted}>{payload.note}</Text>}
    </View>
  );
}
