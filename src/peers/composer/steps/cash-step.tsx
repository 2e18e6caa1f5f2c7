/*
 * Lets the captain type the amount of a cash transfer and shows what it does to the account. The
 * text goes straight into the composition's draft, and both the large preview and the remaining
 * balance are computed from that draft on each render. The account card waits until the context
 * has loaded.
 */
import { View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import { peerMoneyPreview } from '@/peers/rules/amounts';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { Card } from '@/ui/controls/card';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepProps } from './step-props';

/** How much cash changes hands. */
export function CashStep(props: StepProps) {
  const { composition, state, context } = props;
  const { colors, s } = useTheme();
  // Kept as the text that was typed, so half-finished input survives; peerMoneyPreview turns it
  // into a number for display.
  const { amount } = state.draft;
  return (
    <>
      <Card style={{ gap: 8 }}>
        <Text style={s.muted}>المبلغ المراد نقله</Text>
        <View style={[s.row, { alignItems: 'baseline' }]}>
          <Amount large value={peerMoneyPreview(amount)} hidden={false} />
          {context?.currency ? <Text style={{ color: colors.muted }}>{context.currency}</Text> : null}
        </View>
        <TextField
          label="مبلغ التحويل"
          inputMode="decimal"
          placeholder="0.00"
          maxLength={13}
          disabled={state.isRunning}
          value={amount}
          onChange={(typed) => composition.edit({ amount: typed })}
          style={{
            fontSize: 22,
            fontVariant: ['tabular-nums'],
            textAlign: 'left',
            writingDirection: 'ltr',
          }}
        />
        <Text style={[s.muted, { fontSize: 12 }]}>أرقام عربية أو لاتينية · حتى منزلتين عشريتين</Text>
      </Card>
      {context && <Account {...props} context={context} />}
    </>
  );
}

/** What the captain may pass on, before and after. */
function Account({ state, context, correction, hidden }: StepProps & Required<Pick<StepProps, 'context'>>) {
  const { s } = useTheme();
  // The limits are tested against null further down, so a limit of 0 is still shown and a missing
  // one is left out.
  const { cash, max_amount: most, daily_limit: limit, daily_remaining: left } = context;
  // An empty currency is passed on as undefined.
  const m = maskedAmount(hidden, context.currency || undefined);
  // With 500 available and 120 typed this gives 380. Nothing stops it at zero: 600 typed gives
  // -100. It is left out for a correction.
  const remaining = Number(cash.available) - peerMoneyPreview(state.draft.amount);
  return (
    <Card style={{ gap: 4 }}>
      <Fact name="المستحق المسجل" value={m(cash.balance)} />
      <Fact name="محجوز سابقاً" value={m(cash.held)} />
      <Fact strong name="المتاح للتحويل" value={m(cash.available)} />
      {!correction && <Fact name="المتاح بعد الحجز" value={m(remaining)} />}
      {most != null && <Fact name="الحد الأعلى للعملية" value={m(most)} />}
      {left != null && <Fact name="المتبقي من حدك اليومي" value={m(left)} />}
      {correction && limit != null && <Text style={s.muted}>يُعاد التحقق من حد اليوم عند حفظ التصحيح.</Text>}
    </Card>
  );
}
