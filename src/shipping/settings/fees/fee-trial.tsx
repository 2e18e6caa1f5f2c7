/*
 * Lets the user type an order amount and see at once which fee the bands would charge for it. The
 * typed text is the only state; Result derives everything else from it and from the tiers on each
 * render, so edits to the bands change the answer without retyping.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { money } from '@/domain/money';
import type { FeeBand } from '@/domain/records/shipping';
import { Row } from '@/shipping/widgets/row';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AmountField } from './amount-field';
import { feeFor, parseAmount } from './fee-bands';

interface FeeTrialProps {
  /** Null while something is wrong with them. */
  tiers: readonly FeeBand[] | null;
  testID: string;
}

/** What the carrier would take from an order of some amount. */
export function FeeTrial({ tiers, testID }: FeeTrialProps) {
  const { colors } = useTheme();
  // Kept as typed and parsed only in Result, so separators and half-written numbers stay in the
  // field.
  const [amount, setAmount] = useState('');
  return (
    <View style={{ gap: 8, padding: 12, borderRadius: 16, backgroundColor: colors.soft }}>
      <Row>
        <Icon name="cash" size={20} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>جرّب مبلغاً</Text>
      </Row>
      <Row>
        <AmountField
          testID={testID}
          label="مبلغ طلب للتجربة"
          placeholder="مثلاً 165,000"
          value={amount}
          onChange={setAmount}
        />
      </Row>
      <View aria-live="polite">
        <Result tiers={tiers} amount={amount} />
      </View>
    </View>
  );
}

function Result({ tiers, amount }: { tiers: FeeTrialProps['tiers']; amount: string }) {
  const { colors, s } = useTheme();
  // A blank field is checked before the bands, so the hint to type an amount comes first even
  // while the bands have faults.
  if (amount.trim() === '') return <Text style={s.muted}>اكتب مبلغ طلب لترى رسوم تحصيله.</Text>;
  if (!tiers) return <Text style={s.muted}>أكمل الشرائح أولاً.</Text>;
  // 165,000 falls in a band from 100,001 to 250,000 and gets its fee. Text that is no amount
  // parses to NaN, which matches no band.
  const fee = feeFor(tiers, parseAmount(amount));
  // Compared with undefined because a fee of 0 is a valid answer.
  if (fee === undefined)
    return (
      <Text style={{ fontSize: 14, fontWeight: '700', color: colors.warning }}>
        لا توجد شريحة تغطي هذا المبلغ.
      </Text>
    );
  return (
    <Row>
      <Text>رسوم التحصيل:</Text>
      <RollingNumber
        value={fee}
        format={money}
        style={{ fontSize: 18, fontWeight: '700', fontVariant: ['tabular-nums'], color: colors.primary }}
      />
    </Row>
  );
}
