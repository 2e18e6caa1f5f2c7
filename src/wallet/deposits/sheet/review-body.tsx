/*
 * Lays out one deposit request for checking: who it is from, ways to reach them, the note, the
 * amount asked for, and then either the counting of cash or a note on how the deposit ended. The
 * deposit's waiting state makes that last choice, and the reading scale decides where the contact
 * buttons stand. Nothing is stored here: typed values go up through onWrite, and positions through
 * onPlace as layout reports them.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { depositLook, depositWaiting } from '@/domain/deposits/deposit';
import type { ReceivedCheck } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { dial, openChat } from '@/wallet/contact';
import type { OpenDeposit } from '@/wallet/deposits/desk/desk-state';
import { SquareButton } from '@/wallet/deposits/list/card-actions';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { NoteBox } from '@/wallet/widgets/note-box';
import { Section } from '@/wallet/widgets/section';
import { LARGE_TEXT, useReadingScale } from '@/wallet/widgets/use-reading-scale';
import { when } from '@/wallet/widgets/when';
import { ReceivedSection } from './received-section';
import { isClosedOut } from './review-rules';
import { StatusNote } from './status-note';

/**
 * Names the two parts whose vertical position is reported; 'amount' is the requested amount, not
 * the field for the cash received.
 */
export type Place = 'who' | 'amount';

interface ReviewBodyProps {
  open: OpenDeposit;
  check: ReceivedCheck;
  currency: string;
  busy: boolean;
  /**
   * Partial, so a caller may write the amount alone and leave the reason as it is, or write both
   * in one step as the restore link does.
   */
  onWrite: (typed: Partial<Pick<OpenDeposit, 'amount' | 'reason'>>) => void;
  /** Where the parts stand that can change under the captain. */
  onPlace: (place: Place, y: number) => void;
  /**
   * Ends up on the accessible View around the name in Who, so the owner of the ref can reach that
   * heading.
   */
  headRef: Ref<View>;
}

/** The request as the captain checks it in front of the customer, and the cash that was counted. */
export function ReviewBody({ open, check, currency, busy, onWrite, onPlace, headRef }: ReviewBodyProps) {
  // changed lists the names of altered fields. 'amount' is flagged at the requested amount, and
  // any other name at the badge in Who, so one change is not flagged twice.
  const { task, changed, refusal } = open;
  // At large text the row of two labelled buttons gives way to square ones inside Who, and the
  // deposit mark is dropped to leave the name more width. Both spots test the same flag, so the
  // contact buttons appear in one of them at a time.
  const isLarge = useReadingScale() >= LARGE_TEXT;
  // A deposit that no longer waits keeps its row of contact buttons, but disabled; the square ones
  // in Who are left out instead. It also swaps the cash field for the StatusNote.
  const isWaiting = depositWaiting(task);
  // The fragment adds no View of its own, so the y that Who reports is measured within the
  // container the caller puts around this body. The EffectNote goes once a refusal has closed the
  // deposit out, since confirming is then no longer on offer; it stays while an attempt merely
  // awaits a resend.
  return (
    <>
      <Who {...{ open, isLarge, onPlace, headRef }} />
      {!isLarge && task.phone && (
        <View style={[rtlRow, { gap: 10 }]}>
          <Button
            outline
            icon="phone"
            label="اتصال"
            disabled={!isWaiting}
            onPress={() => dial(task.phone)}
            style={{ flex: 1 }}
          />
          <Button
            outline
            icon="wa"
            label="واتساب"
            disabled={!isWaiting}
            onPress={() => openChat(task.phone)}
            style={{ flex: 1 }}
          />
        </View>
      )}
      {task.note && (
        <Section title="ملاحظة الطلب">
          <Text>{`«${task.note}»`}</Text>
        </Section>
      )}
      <Section
        title="المبلغ المطلوب إيداعه"
        flag={changed.includes('amount') && 'عُدّل'}
        onY={(y) => onPlace('amount', y)}
      >
        <Text style={{ fontSize: 26, fontWeight: '700', fontVariant: ['tabular-nums'] }}>
          {money(task.amount, currency)}
        </Text>
      </Section>
      {isWaiting ? (
        <>
          <ReceivedSection {...{ open, check, currency, busy, onWrite }} />
          {!isClosedOut(refusal) && <EffectNote received={check.received} currency={currency} />}
        </>
      ) : (
        <StatusNote task={task} currency={currency} />
      )}
    </>
  );
}

/**
 * Picked from ReviewBodyProps so that the shared props keep one type; isLarge is passed down
 * instead of being read a second time.
 */
type WhoProps = Pick<ReviewBodyProps, 'open' | 'onPlace' | 'headRef'> & { isLarge: boolean };

/**
 * Shows the name with its status and facts, and reports its position again whenever its layout
 * changes. The mark takes the look's own icon for a declined deposit alone; every other status
 * keeps 'walletin' and differs by tone.
 */
function Who({ open: { task, changed }, isLarge, onPlace, headRef }: WhoProps) {
  const { s } = useTheme();
  const look = depositLook(task);
  // A list holding just 'amount' gives false here, because that change is flagged beside the
  // amount itself; one further entry of another name makes it true.
  const hasChanged = changed.some((field) => field !== 'amount');
  // An empty area is dropped by filter(Boolean) before the join, so no separator is left standing
  // in front of the time.
  const facts = [task.area, `طُلب ${when(task.created_at)}`];
  return (
    <View
      onLayout={({ nativeEvent }) => onPlace('who', nativeEvent.layout.y)}
      style={[rtlRow, { alignItems: 'flex-start', gap: 12 }]}
    >
      {!isLarge && (
        <DepositMark size={56} tone={look.tone} icon={task.status === 'declined' ? look.icon : 'walletin'} />
      )}
      <View style={{ flex: 1, gap: 4 }}>
        <View style={[rtlRow, { flexWrap: 'wrap', gap: 6 }]}>
          <StatusBadge {...look} />
          {hasChanged && <StatusBadge label="عُدّل" tone="warning" />}
        </View>
        <View ref={headRef} accessible>
          <Text style={{ fontSize: 22, lineHeight: 36, fontWeight: '700' }}>{task.name}</Text>
        </View>
        <Text style={s.muted}>{facts.filter(Boolean).join(' · ')}</Text>
      </View>
      {isLarge && task.phone && depositWaiting(task) && (
        <View style={{ gap: 8 }}>
          <SquareButton
            icon="phone"
            label={`اتصال بـ${task.name}`}
            size={48}
            onPress={() => dial(task.phone)}
          />
          <SquareButton
            icon="wa"
            label={`واتساب ${task.name}`}
            size={48}
            onPress={() => openChat(task.phone)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Says what confirming will do, using the amount as it is checked at this moment, so the sentence
 * follows the typing.
 */
function EffectNote({ received, currency }: { received: number | null; currency: string }) {
  const small = { fontSize: 13, lineHeight: 22 };
  // Both null and 0 take the wording without a figure, so the note never promises that a zero
  // amount will be added.
  const sum = received ? money(received, currency) : 'ما استلمته';
  return (
    <NoteBox tone="info" icon="walletin">
      <Text style={small}>{`عند التأكيد يُضاف ${sum} إلى محفظتها، وتزيد عهدتك للشركة بالمبلغ نفسه.`}</Text>
      <Text style={small}>يُسجَّل المبلغ كاملاً: لا أجرة لك ولا خصم منها.</Text>
    </NoteBox>
  );
}
