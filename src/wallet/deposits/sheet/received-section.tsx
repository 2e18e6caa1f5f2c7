/*
 * Draws the field where the captain types the cash received, together with the verdict on it. The
 * typed text lives with the caller in open.amount: keystrokes go up through onWrite, and the
 * caller hands back a ReceivedCheck that picks the frame and the message below. Just the focus
 * flag is held here. The message is an alert for an amount error, a DifferencePanel for a
 * shortfall, or a line saying that the amounts match.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { differenceWords, type ReceivedCheck } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import { parseAmount } from '@/domain/parse-amount';
import { rtlRow } from '@/kit/text/layout';
import { announce } from '@/platform/announcements';
import { fonts } from '@/platform/fonts';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';
import { typedAmount } from '@/wallet/deposits/desk/typed-amount';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { Section } from '@/wallet/widgets/section';
import { TextLink } from '@/wallet/widgets/text-link';
import { DifferencePanel, type ReceivedSectionProps } from './difference-panel';
import { hasAmountError, isLocked } from './review-rules';

/**
 * The order decides the frame: an amount error turns it red even while the field has focus, a
 * shortfall comes next, and focus shows just when neither applies. Each of the first three frames
 * is 2 wide; the resting one is 1 wide with a margin of 1, which takes the same room.
 */
function frameOf(colors: Palette, check: ReceivedCheck, isFocused: boolean) {
  if (hasAmountError(check)) return { borderWidth: 2, borderColor: colors.red };
  if (check.direction === 'less') return { borderWidth: 2, borderColor: colors.warning };
  // The margin makes up for the thinner frame, so that nothing beside it moves.
  return isFocused
    ? { borderWidth: 2, borderColor: colors.primary }
    : { borderWidth: 1, borderColor: colors.field, margin: 1 };
}

/** The cash that the captain has counted. */
export function ReceivedSection({ open, check, currency, busy, onWrite }: ReceivedSectionProps) {
  const { colors } = useTheme();
  const [isFocused, setFocused] = useState(false);
  // Held by the refusal of an earlier attempt, unlike busy, which reaches the field through its
  // own prop. While it is true the field is disabled and the restore link is not drawn.
  const locked = isLocked(open.refusal);

  // Tidies the text on blur, not while typing, so the cursor is not disturbed. Text that
  // parseAmount cannot read stays as typed for the captain to correct. The empty currency asks
  // money for the figure alone, since the field shows the currency beside it. A shortfall is
  // announced here once per blur instead of at each keystroke, and the check used is that of the
  // last render.
  const leave = () => {
    setFocused(false);
    const received = parseAmount(open.amount);
    if (received !== null) onWrite({ amount: money(received, '') });
    if (check.direction === 'less') announce(differenceWords(check.difference, currency));
  };
  // Amount and reason are written in one call: once the amount is back to what was asked, a reason
  // for a difference would have nothing to explain.
  const restore = () => onWrite({ amount: typedAmount(open.task.amount), reason: '' });
  // False when locked, which React draws as nothing. The same element serves two places below:
  // under the alert when the error is 'more', and as the child of DifferencePanel.
  const restoring = !locked && (
    <TextLink icon="undo" label="إرجاع المبلغ المطلوب" disabled={busy} onPress={restore} />
  );

  // A missing or overlong reason does not count as an amount error, so with a shortfall it leads
  // to the DifferencePanel and not to the red alert. The amount error must be tested first, or a
  // faulty amount could fall through to the line that says it matches.
  return (
    <Section title="المبلغ المستلم نقداً">
      <View
        style={[
          rtlRow,
          {
            gap: 8,
            paddingHorizontal: 14,
            borderRadius: 16,
            backgroundColor: colors.card,
          },
          frameOf(colors, check, isFocused),
        ]}
      >
        <TextField
          label="المبلغ المستلم نقداً"
          accessibilityHint={check.ok ? undefined : check.message}
          value={open.amount}
          onChange={(amount) => onWrite({ amount })}
          onFocus={() => setFocused(true)}
          onBlur={leave}
          inputMode="decimal"
          enterKeyHint="done"
          maxLength={15}
          selectTextOnFocus
          disabled={locked}
          locked={busy}
          style={{
            flex: 1,
            minWidth: 0,
            minHeight: 60,
            borderWidth: 0,
            paddingHorizontal: 0,
            backgroundColor: 'transparent',
            fontSize: 26,
            fontFamily: fonts.bold,
            fontVariant: ['tabular-nums'],
          }}
        />
        {currency !== '' && <Text style={{ color: colors.muted }}>{currency}</Text>}
      </View>
      {hasAmountError(check) ? (
        <View style={{ gap: 2 }}>
          <View role="alert" aria-live="assertive" style={[rtlRow, { alignItems: 'flex-start', gap: 6 }]}>
            <Icon name="info" size={18} color={colors.red} />
            <Text style={{ flex: 1, fontSize: 13, lineHeight: 22, color: colors.red }}>{check.message}</Text>
          </View>
          {check.error === 'more' && restoring}
        </View>
      ) : check.direction === 'less' ? (
        <FadeIn>
          <DifferencePanel {...{ open, check, currency, busy, onWrite }}>{restoring}</DifferencePanel>
        </FadeIn>
      ) : (
        <View style={[rtlRow, { gap: 6 }]}>
          <Icon name="checkc" size={18} color={colors.green} />
          <Text style={{ fontSize: 13, lineHeight: 22, color: colors.green }}>مطابق للمبلغ المطلوب</Text>
        </View>
      )}
    </Section>
  );
}
