/*
 * Shows the texts that go with an order as notices: the administration's note, the captain's own
 * note and the outcome of a price request. All three are drawn through Note. The administration's
 * note is taken without a time of its own, so writtenAt looks for one in the notifications, then
 * in the loaded history, then in the order itself.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import { fulfillmentNote } from '@/domain/orders/order-note';
import type { Order, OrderEvent, PriceRequest } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The time goes in small print at the bottom and is left out when missing. The captain's note has
 * its date in the title instead, and a price request shows none.
 */
function Note({ title, time, children }: { title: string; time?: string; children: ReactNode }) {
  const { s } = useTheme();
  return (
    <View style={s.notice}>
      <Text style={{ fontWeight: '700' }}>{title}</Text>
      {children}
      {time && <Text style={[s.muted, { fontSize: 12 }]}>{time}</Text>}
    </View>
  );
}

interface OrderNotesProps {
  order: Order;
  snapshot: CaptainSnapshot;
  /** As far as it was loaded. */
  history: readonly OrderEvent[];
}

/**
 * writtenAt finds the administration's event by this beginning of its note, so the wording must
 * match what the events contain; otherwise the search falls through to the order's creation time.
 */
const BY_ADMINISTRATION = 'ملاحظة من الإداري';

/**
 * For example, with notices from 9:00 and 11:00 the result is 11:00, whatever the history holds.
 * Without notices the matching event's time is taken, and without that event created_at of the
 * order, so there is a time in every case.
 */
function writtenAt(order: Order, snapshot: CaptainSnapshot, history: readonly OrderEvent[]): string {
  // Sorting in place does no harm to the snapshot, since filter and map have already made new
  // arrays. Dates are compared as parsed moments, newest first.
  const notices = snapshot.notifications
    .filter(({ kind, order_id }) => kind === 'admin_note' && order_id === order.id)
    .map(({ created_at }) => created_at)
    .sort((one, other) => Date.parse(other) - Date.parse(one));
  // The history comes with the last event first, so the first match is the most recent one.
  const event = history.find(({ note }) => note?.startsWith(BY_ADMINISTRATION));
  return notices[0] ?? event?.created_at ?? order.created_at;
}

/** What the administration and the captain wrote about the order. */
export function OrderNotes({ order, snapshot, history }: OrderNotesProps) {
  const note = fulfillmentNote(order);
  return (
    <>
      {note && (
        <Note title="من الإداري" time={date(writtenAt(order, snapshot, history))}>
          <Text>{note}</Text>
        </Note>
      )}
      {order.captain_note && (
        <Note title={`ملاحظتك · ${date(order.captain_note_at || order.status_at)}`}>
          <Text>{order.captain_note}</Text>
        </Note>
      )}
    </>
  );
}

/**
 * The type demands a title for each known status. A status outside the type, which could still
 * arrive at run time, gets the rejected title in PriceRequestNote.
 */
const requestTitles: Record<PriceRequest['status'], string> = {
  pending: 'بانتظار موافقة الإداري على تعديل الإجمالي',
  approved: 'وافق الإداري على تعديل الإجمالي',
  rejected: 'رفض الإداري تعديل الإجمالي',
};

/** The last wish for another price and what became of it. */
export function PriceRequestNote({ request, currency }: { request: PriceRequest; currency: string }) {
  const { s } = useTheme();
  return (
    <Note title={requestTitles[request.status] ?? requestTitles.rejected}>
      <Text style={{ fontVariant: ['tabular-nums'] }}>
        {`${money(request.old_total, currency)} ← ${money(request.new_total, currency)}`}
      </Text>
      <Text style={s.muted}>{request.reason}</Text>
      {request.admin_note && <Text>{request.admin_note}</Text>}
    </Note>
  );
}
