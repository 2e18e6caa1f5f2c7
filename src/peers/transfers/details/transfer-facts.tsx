/*
 * Lays out the part of a transfer that is only read: its parties, times and handover, an
 * explanation while it is disputed, and a folding list of its events. Everything comes from the
 * transfer passed in; nothing is fetched or kept here. TransferHistory hands each event to Event,
 * which adds the dispute's findings to it.
 */
import { View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import { maskedAmount } from '@/domain/money';
import type { PeerTransferDetails, PeerTransferEvent } from '@/domain/records/peer';
import { disputeSummary } from '@/peers/rules/dispute-summary';
import { peerActionLabel } from '@/peers/rules/vocabulary';
import { Fact } from '@/peers/widgets/fact';
import { Accordion } from '@/ui/controls/accordion';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface TransferFactsProps {
  transfer: PeerTransferDetails;
  /**
   * Needed by the history alone, for amounts in a dispute summary; TransferFacts shows none and
   * leaves it out of its props.
   */
  hidden: boolean;
}

/** Who sent it when, and how it stands. */
export function TransferFacts({ transfer }: Pick<TransferFactsProps, 'transfer'>) {
  const { colors, s } = useTheme();
  // handed_over picks the dispute text as well as the fact line: before a handover the sender can
  // still correct the data, after it the hold waits for reconciliation or proof of return.
  const { note, handed_over } = transfer;
  return (
    <>
      <View style={{ gap: 2 }}>
        <Fact name="من" value={transfer.sender_name} />
        <Fact name="إلى" value={transfer.receiver_name} />
        <Fact name="وقت الإرسال" value={damascusDate(transfer.created_at)} />
        <Fact name="التسليم الفعلي" value={handed_over ? 'سجّله المرسل' : 'لم يُسجل بعد'} />
      </View>
      {note ? <Text style={s.muted}>{note}</Text> : null}
      {transfer.status === 'disputed' && (
        <Text style={{ fontSize: 14, color: colors.warning }}>
          {handed_over
            ? 'الحجز قائم بعد التسليم الفعلي. تحتاج العملية مطابقة الإدارة أو إثبات الإرجاع قبل فك الحجز.'
            : 'الحجز قائم. يُصحّح المرسل البيانات لإعادة مراجعتها أو تعالج الإدارة الإرجاع المثبت.'}
        </Text>
      )}
    </>
  );
}

/** What has happened to it since. */
export const TransferHistory = ({ transfer, hidden }: TransferFactsProps) => (
  <Accordion title={`سجل الإجراءات (${transfer.events.length})`}>
    {transfer.events.map((event) => (
      <Event key={event.revision} event={event} transfer={transfer} hidden={hidden} />
    ))}
  </Accordion>
);

/**
 * The list uses the event's revision as its key, so two events of one transfer must not share a
 * revision.
 */
function Event({ event, transfer, hidden }: TransferFactsProps & { event: PeerTransferEvent }) {
  const { colors, s } = useTheme();
  // Asked for each event, whatever its action; an empty text means there is no finding to draw.
  // The formatter passed in already carries the hidden flag and the transfer's currency.
  const found = disputeSummary(event, transfer.items, maskedAmount(hidden, transfer.currency));
  return (
    <View style={{ paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.border }}>
      <Text style={{ fontWeight: '700' }}>{`${peerActionLabel(event.action)} · ${event.actor}`}</Text>
      <Text style={s.muted}>{damascusDate(event.date)}</Text>
      {found !== '' && <Text style={{ fontSize: 14, color: colors.warning }}>{found}</Text>}
      {event.note ? <Text style={{ fontSize: 14 }}>{event.note}</Text> : null}
    </View>
  );
}
