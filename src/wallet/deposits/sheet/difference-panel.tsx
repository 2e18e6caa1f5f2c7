/*
 * Explains a shortfall in the cash and asks for its reason, between the result of the check and
 * the children placed under the field. The reason is held by the parent: it is read from open and
 * written back through onWrite.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { differenceWords, type ReceivedCheck } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import { NoteField } from '@/ui/fields/note-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { OpenDeposit } from '@/wallet/deposits/desk/desk-state';
import { isLocked } from './review-rules';

/** The amount in front of the captain, and what may be typed about it. */
export interface ReceivedSectionProps {
  open: OpenDeposit;
  /**
   * The panel takes the difference, the amount to be credited and the error from this one result.
   * Any error, whatever it concerns, colours the border of the field.
   */
  check: ReceivedCheck;
  currency: string;
  /**
   * Passed to the field as locked, apart from disabled, which follows the refusal; the two states
   * are kept distinct.
   */
  busy: boolean;
  onWrite: (typed: Partial<Pick<OpenDeposit, 'amount' | 'reason'>>) => void;
}

/** Less cash than asked for: what that means, and why it was so. */
export function DifferencePanel({
  open,
  check,
  currency,
  busy,
  onWrite,
  children,
}: ReceivedSectionProps & { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={{ gap: 8, padding: 12, borderRadius: 16, backgroundColor: colors.warningFill }}>
      <View>
        <Text style={{ fontWeight: '700', color: colors.warning }}>
          {differenceWords(check.difference, currency)}
        </Text>
        <Text style={{ fontSize: 13, lineHeight: 22 }}>
          {`يُضاف إلى محفظتها ما استلمته فعلاً: ${money(check.received, currency)}.`}
        </Text>
      </View>
      <NoteField
        label="سبب الفرق بين المطلوب والمستلم"
        placeholder="سبب الفرق (مطلوب)"
        value={open.reason}
        onChange={(reason) => onWrite({ reason })}
        maxLength={300}
        disabled={isLocked(open.refusal)}
        locked={busy}
        height={76}
        style={check.error !== null && { borderColor: colors.warning }}
      />
      {children}
    </View>
  );
}
