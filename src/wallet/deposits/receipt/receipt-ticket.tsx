/*
 * Lays out a deposit receipt as a ticket: the result and its amount above the tear, the figures
 * and the reference below it. ReceiptTicket passes its whole props to both halves, and each takes
 * what it needs. The reversed flag runs through both: it changes the wording and colours, strikes
 * out the headline amount and adds a warning. Nothing is kept in state here, so a changed receipt
 * simply redraws the slip.
 */
import type { Ref } from 'react';
import { type TextStyle, View } from 'react-native';
import { custodyChange } from '@/domain/deposits/deposit-receipt';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { differenceWords } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';
import type { DepositReceipt } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { CopyButton } from '@/ui/controls/copy-button';
import { Ticket, TicketRow, TicketTear } from '@/ui/controls/ticket';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { NoteBox } from '@/wallet/widgets/note-box';
import { when } from '@/wallet/widgets/when';
import { PressedStamp } from './pressed-stamp';

interface ReceiptTicketProps {
  /**
   * Received, requested and custody figures are shown as the receipt holds them; only the change
   * in custody is worked out, by custodyChange.
   */
  r: DepositReceipt;
  currency: string;
  /** Writes custody amounts, which the captain may hide. */
  m: (amount: Numeric) => string;
  /** The receipt is fresh: its stamp comes down on it. */
  stamp: boolean;
  /** What the captain typed, where the server held another amount already. */
  entered?: number | null;
  /**
   * Set on the heading alone, so that a screen reader moved there starts with the outcome and not
   * with the whole slip.
   */
  headRef: Ref<View>;
}

/** What the captain took in for a customer's wallet, on a slip torn in two. */
export const ReceiptTicket = (props: ReceiptTicketProps) => (
  <Ticket testID="deposit-receipt">
    <View style={{ alignItems: 'center', gap: 6, paddingTop: 4 }}>
      <Head {...props} />
    </View>
    <TicketTear />
    <Details {...props} />
  </Ticket>
);

/**
 * Returns a fragment, which has no box of its own. The stamp's absolute position therefore counts
 * from the centred View in ReceiptTicket, and coming last it is drawn over the rest.
 */
function Head({ r, currency, stamp, headRef }: ReceiptTicketProps) {
  const { colors, s } = useTheme();
  // A standing receipt gets a plus sign in front, preceded by a left-to-right mark so that the
  // sign keeps its side of the number within Arabic text: 50 is written as +50 with its currency.
  // A reversed one is muted and struck through, and has no plus, as the cash no longer counts.
  const received = money(r.received, currency);
  return (
    <>
      <DepositMark
        size={48}
        tone={r.reversed ? 'warning' : 'success'}
        icon={r.reversed ? 'undo' : 'walletin'}
      />
      <View ref={headRef} accessible role="heading">
        <Text style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>
          {r.reversed ? 'استُلم ثم صحّحته الإدارة' : 'تم استلام الإيداع'}
        </Text>
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[
          { fontSize: 30, fontWeight: '700', textAlign: 'center', fontVariant: ['tabular-nums'] },
          r.reversed && { color: colors.muted, textDecorationLine: 'line-through' },
        ]}
      >
        {r.reversed ? received : `\u200E+${received}`}
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{`${r.name} · ${when(r.confirmed_at)}`}</Text>
      <PressedStamp
        plays={stamp}
        label={r.reversed ? 'مُصحَّح' : 'تم الاستلام'}
        color={r.reversed ? colors.warning : colors.green}
      />
    </>
  );
}

/**
 * The default turns a missing entered into null, and the check is against null, so a typed 0 would
 * still bring up the warning about another recorded amount. Custody before and after go through m
 * and may be hidden, while requested and received are written in full.
 */
function Details({ r, currency, m, entered = null }: ReceiptTicketProps) {
  const { colors, s } = useTheme();
  // One element placed twice, above and below the custody rows; React allows this, as it holds no
  // state.
  const rule = <View style={{ height: 1, backgroundColor: colors.border }} />;
  // The green line about grown custody appears only when the direction is up and the receipt
  // stands. After a reversal it would contradict the warning at the top.
  const change = custodyChange(r);
  // Number makes a textual "0.00" equal to 0, which a strict comparison of the raw value would
  // miss. Any other difference, less or more, is drawn bold in the warning colour.
  const isExact = Number(r.difference) === 0;
  const small: TextStyle = { fontSize: 13, lineHeight: 22 };
  const warning: TextStyle = { ...small, fontWeight: '700', color: colors.warning };
  return (
    <>
      {r.reversed && (
        <View role="alert" aria-live="assertive">
          <NoteBox tone="warning" icon="undo">
            <Text style={warning}>صحّحت الإدارة هذا الإيداع بعد تسجيله</Text>
            <Text style={small}>
              خرج مبلغه من عهدتك ومن محفظتها بقيد تصحيح. تجد «تصحيح إيداع محفظة» في سجل حركاتك.
            </Text>
          </NoteBox>
        </View>
      )}
      {entered !== null && (
        <View role="alert" aria-live="assertive">
          <NoteBox tone="warning" icon="info">
            <Text style={warning}>هذا الإيداع مسجَّل من قبل بمبلغ آخر</Text>
            <Text style={small}>
              {`المسجَّل لدى الخادم ${money(r.received, currency)}، لا ما أدخلته الآن (${money(entered, currency)}). لم يُسجَّل شيء جديد؛ راجع الإدارة إن كان المبلغ في يدك مختلفاً.`}
            </Text>
          </NoteBox>
        </View>
      )}
      <TicketRow label="المبلغ المطلوب" value={money(r.requested, currency)} />
      <TicketRow strong label="المبلغ المستلم" value={money(r.received, currency)} />
      <TicketRow
        label="الفرق"
        value={
          <Text
            style={[
              { textAlign: 'left', color: isExact ? colors.green : colors.warning },
              !isExact && { fontWeight: '700' },
            ]}
          >
            {differenceWords(r.difference, currency)}
          </Text>
        }
      />
      {r.difference_reason && (
        <View style={{ padding: 10, borderRadius: 14, backgroundColor: colors.warningFill }}>
          <Text style={warning}>سبب الفرق</Text>
          <Text style={{ fontSize: 14, lineHeight: 24 }}>{`«${r.difference_reason}»`}</Text>
        </View>
      )}
      {rule}
      <TicketRow label={r.reversed ? 'عهدتك قبل الاستلام' : 'عهدتك قبل'} value={m(r.custody_before)} />
      <TicketRow
        strong={!r.reversed}
        label={r.reversed ? 'عهدتك بعد الاستلام' : 'عهدتك بعد'}
        value={m(r.custody_after)}
      />
      {change.direction === 'up' && !r.reversed && (
        <View
          style={[
            rtlRow,
            {
              alignSelf: 'flex-end',
              gap: 6,
              paddingVertical: 4,
              paddingHorizontal: 12,
              borderRadius: 16,
              backgroundColor: colors.successFill,
            },
          ]}
        >
          <Icon name="walletin" size={16} color={colors.green} />
          <Text style={[small, { fontWeight: '700', color: colors.green }]}>
            {`زادت عهدتك ${money(change.delta, currency)}`}
          </Text>
        </View>
      )}
      {rule}
      <View style={[rtlRow, { justifyContent: 'space-between', gap: 12 }]}>
        <Text style={s.muted}>المرجع</Text>
        <CopyButton value={depositReference(r)} label="المرجع" showsValue />
      </View>
    </>
  );
}
