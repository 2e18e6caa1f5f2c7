/*
 * Sums up the draft before it is sent, without any field to change it. The kind decides between a
 * cash summary, worked out from the typed amount and the balances in the context, and a goods
 * summary, worked out from the chosen products. The note follows if there is one, and last a
 * notice that sending only holds the money or goods until receipt is confirmed.
 */
import { View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import { peerMoneyPreview } from '@/peers/rules/amounts';
import { chosen, peerUnits } from '@/peers/rules/drafts';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { GoodsLine } from '@/peers/widgets/goods-line';
import { PeerTransferMark } from '@/peers/widgets/peer-transfer-mark';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepProps } from './step-props';

/** Everything once more, before it is held. */
export function ReviewStep(props: StepProps) {
  const { s } = useTheme();
  const { kind, note } = props.state.draft;
  // A fragment that the notice puts after its negation and before its condition, so both wordings
  // have to begin with a verb that reads on from there.
  const later =
    kind === 'cash' ? 'يُخصم المبلغ من عهدتك ولن يُضاف للمستلم' : 'تنتقل المنتجات إلى مخزون المستلم';
  return (
    <>
      {kind === 'cash' ? <CashReview {...props} /> : <GoodsReview {...props} />}
      {note !== '' && (
        <Card style={{ gap: 4 }}>
          <Text style={s.muted}>الملاحظة</Text>
          <Text>{note}</Text>
        </Card>
      )}
      <View style={s.notice}>
        <Text style={{ fontWeight: '700' }}>الإرسال يحجز فقط</Text>
        <Text style={{ fontSize: 14 }}>
          {`لن ${later} حتى يؤكد الاستلام الفعلي. إذا اختلفت الكمية أو المبلغ تُحال العملية للمطابقة.`}
        </Text>
      </View>
    </>
  );
}

export const ReviewMark = ({ kind }: { kind: StepProps['state']['draft']['kind'] }) => (
  <PeerTransferMark kind={kind} phase="idle" size={72} />
);

/**
 * The same amount is taken from two figures: with a balance of 500, 400 available and an amount of
 * 150, the lines read 350 and 250. The second line is left out for a correction, and both are left
 * out until there is a context.
 */
function CashReview({ state, context, correction, hidden }: StepProps) {
  const { colors, s } = useTheme();
  // An amount that cannot be read counts as 0 here, so drawing the review does not throw.
  const amount = peerMoneyPreview(state.draft.amount);
  // An empty currency becomes undefined too, which a ?? would let through.
  const m = maskedAmount(hidden, context?.currency || undefined);
  return (
    <Card style={{ gap: 6 }}>
      <Text style={s.muted}>إجمالي العهدة المنقولة</Text>
      <View style={[s.row, { alignItems: 'baseline' }]}>
        <Amount large value={amount} hidden={hidden} />
        {context?.currency ? <Text style={{ color: colors.muted }}>{context.currency}</Text> : null}
      </View>
      <Fact name="الرسوم" value="دون رسوم أو تحويل عملة" />
      {context && <Fact name="رصيدك بعد الاعتماد" value={m(Number(context.cash.balance) - amount)} />}
      {context && !correction && (
        <Fact name="المتاح بعد الحجز" value={m(Number(context.cash.available) - amount)} />
      )}
    </Card>
  );
}

/**
 * Works from the state's products, so chosen goods are listed even if the last search did not
 * return them.
 */
function GoodsReview({ state: { draft, products } }: StepProps) {
  return (
    <Card style={{ gap: 12 }}>
      {chosen(products, draft).map((product) => {
        // chosen lets through only products with a quantity above 0, so the fallback is not
        // reached here.
        const qty = draft.quantities[product.id] ?? 0;
        const left = Math.max(0, Number(product.available) - qty);
        return <GoodsLine key={product.id} product={product} qty={qty} detail={`المتاح بعد الحجز ${left}`} />;
      })}
      <Fact strong name="المجموع" value={`${peerUnits(draft)} قطعة`} />
    </Card>
  );
}
