/*
 * Draws one finished deposit as a card that opens its sheet when pressed: who paid, how much, and
 * what it did to the captain's custody. The row's status, its reversal and the receipt read from
 * it decide which lines appear and how the amount is styled. The same facts are put together a
 * second time as one spoken sentence for screen readers, so a change to the visible lines usually
 * needs one in spokenRow too.
 */
import { Animated, Pressable, type TextStyle, View } from 'react-native';
import { depositLook, depositReversed } from '@/domain/deposits/deposit';
import { receiptOf } from '@/domain/deposits/deposit-receipt';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { differenceWords } from '@/domain/deposits/received-amount';
import { isolated } from '@/domain/isolated';
import { money } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';
import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';
import { duration } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow } from '@/kit/text/layout';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { when } from '@/wallet/widgets/when';

interface DoneRowProps {
  row: InvestDeposit;
  currency: string;
  /** Writes custody amounts, which the captain may hide. */
  m: (amount: Numeric) => string;
  onOpen: () => void;
}

/**
 * Shared by the spoken sentence and the visible note, so both say in the same cases that no money
 * was received.
 */
const isUnpaid = ({ status }: InvestDeposit) => status === 'declined' || status === 'cancelled';

/** What a finished deposit brought, and how that is written. */
function amountOf(row: InvestDeposit, currency: string, colors: Palette): { text: string; style: TextStyle } {
  const isConfirmed = row.status === 'confirmed';
  const isReversed = depositReversed(row);
  // The loose comparison rules out null and undefined but lets a received amount of 0 count as
  // received.
  const hasReceived = isConfirmed && row.received != null;
  // With 500 asked for and 450 received, a confirmed row shows 450; a declined one shows the 500
  // that was asked for.
  const text = money(hasReceived ? row.received : row.amount, currency);
  if (!isConfirmed) return { text, style: { color: colors.muted } };
  // Must come before the green case, because a reversed deposit keeps the status confirmed and
  // would otherwise look like a gain. The line goes through a received amount only, not through
  // the asked one standing in for it.
  if (isReversed) {
    return {
      text,
      style: { color: colors.muted, textDecorationLine: hasReceived ? 'line-through' : 'none' },
    };
  }
  // The left-to-right mark keeps the plus sign in front of the digits within right-to-left text.
  return { text: hasReceived ? `\u200E+${text}` : text, style: { color: colors.green } };
}

/**
 * Becomes the label of the whole button, which screen readers speak in place of the texts inside
 * it.
 */
function spokenRow({ row, currency, m }: DoneRowProps, receipt: DepositReceipt | null): string {
  const start = `${depositLook(row).label}، ${depositReference(row)}، ${row.name}، `;
  // Without a receipt there is no custody to tell, so the sentence ends with the asked amount and,
  // if declined or cancelled, with the remark that nothing was received.
  if (!receipt) return `${start}${money(row.amount, currency)}${isUnpaid(row) ? '، لم يُستلم مبلغ' : ''}`;
  const custody = `العهدة قبل ${m(receipt.custody_before)} وبعد ${m(receipt.custody_after)}`;
  // The custody figures before this are those of the moment of receipt, so a later correction has
  // to be added in words.
  const corrected = depositReversed(row) ? '، ثم خرج المبلغ من عهدتك بقيد تصحيح' : '';
  return `${start}استلمت ${money(receipt.received, currency)}، ${custody}${corrected}`;
}

/** A deposit that waits no more. */
export function DoneRow(props: DoneRowProps) {
  const { row, currency, m, onOpen } = props;
  const { colors, s } = useTheme();
  const motion = useMotion();
  // The card sinks to 98 percent while touched. Without motion, a lower opacity marks the press
  // instead.
  const { style, touch } = useSinking(0.98, duration.feedback);
  const look = depositLook(row);
  // Null where the row yields no receipt; the custody line, the difference and the wording of the
  // hint all depend on it.
  const receipt = receiptOf(row);
  const isConfirmed = row.status === 'confirmed';
  const isReversed = depositReversed(row);
  const amount = amountOf(row, currency, colors);
  // An unconfirmed row puts false in the last place, which the filter drops before joining, so no
  // separator is left hanging at the end.
  const facts = [isolated(depositReference(row)), look.label, isConfirmed && when(row.confirmed_at)];
  const small: TextStyle = { fontSize: 13, lineHeight: 22 };
  // Builds on small and then sets weight and colour, for the lines that call for attention: a
  // difference and a correction.
  const strong: TextStyle = { ...small, fontWeight: '700', color: colors.warning };
  // The difference is turned into a number before the comparison, so a text such as "0.00" also
  // counts as no difference and shows no line. Its reason is nested inside that line and appears
  // only together with it.
  return (
    <Pressable
      {...touch}
      role="button"
      aria-label={spokenRow(props, receipt)}
      accessibilityHint={receipt ? 'يفتح وصل الاستلام' : 'يفتح تفاصيل الطلب'}
      onPress={onOpen}
    >
      {({ pressed }) => (
        <Animated.View
          style={[
            s.card,
            rtlRow,
            { alignItems: 'flex-start', gap: 12, padding: 14 },
            style,
            pressed && !motion && { opacity: 0.7 },
          ]}
        >
          <DepositMark
            size={40}
            tone={look.tone}
            icon={isConfirmed && !isReversed ? 'walletin' : look.icon}
          />
          <View style={{ flex: 1, gap: 2 }}>
            <View style={[rtlRow, { alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 }]}>
              <Text numberOfLines={2} style={{ flexShrink: 1, fontWeight: '700' }}>
                {row.name}
              </Text>
              <Text
                numberOfLines={1}
                style={[
                  { flexShrink: 0, fontWeight: '700', textAlign: 'left', fontVariant: ['tabular-nums'] },
                  amount.style,
                ]}
              >
                {amount.text}
              </Text>
            </View>
            <Text style={s.muted}>{facts.filter(Boolean).join(' · ')}</Text>
            {receipt && (
              <Text style={[small, { fontVariant: ['tabular-nums'] }]}>
                {`${isReversed ? 'عند الاستلام: ' : ''}العهدة ${m(receipt.custody_before)} ← `}
                <Text style={[small, { fontWeight: '700' }]}>{m(receipt.custody_after)}</Text>
              </Text>
            )}
            {receipt && Number(receipt.difference) !== 0 && (
              <Text style={strong}>
                {differenceWords(receipt.difference, currency)}
                {receipt.difference_reason && (
                  <Text style={small}>{` · «${receipt.difference_reason}»`}</Text>
                )}
              </Text>
            )}
            {isReversed && (
              <Text style={strong}>
                صحّحته الإدارة بعد التسجيل: خرج المبلغ من عهدتك بقيد «تصحيح إيداع محفظة».
              </Text>
            )}
            {row.status === 'declined' && row.decline_reason && (
              <Text style={small}>{`السبب: «${row.decline_reason}»`}</Text>
            )}
            {isUnpaid(row) && <Text style={s.muted}>لم يُستلم مبلغ ولم تتغيّر عهدتك.</Text>}
          </View>
        </Animated.View>
      )}
    </Pressable>
  );
}
