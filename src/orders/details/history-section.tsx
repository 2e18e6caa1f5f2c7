/*
 * Shows an order's past events, or a single replacement for them: an error first, then a loading
 * placeholder, then a sentence for an empty list. The parent supplies both the events and how many
 * to show. This code cuts the list to that number and asks for more through onOlder.
 */
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import type { Tone } from '@/domain/looks';
import { statuses } from '@/domain/orders/order-status';
import type { OrderEvent } from '@/domain/records/order';
import { Button } from '@/ui/controls/button';
import { ListLoading } from '@/ui/loading/list-loading';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import type { OrderHistory } from './use-history';

/** A status that this version does not know yet shows as it was received. */
const lookOf = (status: string): { label: string; tone?: Tone } =>
  Object.entries(statuses).find(([key]) => key === status)?.[1] ?? { label: status };

/**
 * An unknown status has no tone, so its stripe takes the primary colour and its label is the
 * received text.
 */
function Event({ event }: { event: OrderEvent }) {
  const { colors, s } = useTheme();
  const { label, tone } = lookOf(event.status);
  const borderRightColor = tone ? toneColors(colors, tone).ink : colors.primary;
  return (
    <View style={{ paddingRight: 12, borderRightWidth: 2, borderRightColor }}>
      <Text style={{ fontWeight: '700' }}>{`${label} · ${date(event.created_at)}`}</Text>
      {event.note && <Text style={s.muted}>{event.note}</Text>}
    </View>
  );
}

interface HistorySectionProps {
  history: OrderHistory;
  onOlder: () => void;
}

export function HistorySection({ history: { events, shown, error }, onOlder }: HistorySectionProps) {
  const { s } = useTheme();
  // Comes before the other checks, so an error also hides events that were already loaded.
  if (error) return <AlertLine text={error} />;
  // No list yet means loading, unlike an empty one; the length check below depends on this return.
  if (!events) return <ListLoading label="جارٍ تحميل السجل" count={2} lines={1} amount={false} />;
  if (events.length === 0) return <Text style={s.muted}>لا أحداث مسجلة لهذا الطلب</Text>;
  return (
    <View style={{ gap: 12 }}>
      {events.slice(0, shown).map((event) => (
        <Event key={event.id} event={event} />
      ))}
      {events.length > shown && <Button outline label="أحداث أقدم" onPress={onOlder} />}
    </View>
  );
}
