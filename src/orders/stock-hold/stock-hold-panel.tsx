/*
 * Shows what a held order is waiting for and what can be done about it. The phase from
 * useHoldCheck steers the view: a cleared order gets the closing message, and otherwise the lines
 * appear with either an explanation or a notice that stock is still short. Actions are hidden
 * while a check runs and when the panel is read-only. The panel does not navigate or close itself;
 * each way out is a callback to the caller.
 */
import { View } from 'react-native';
import type { StockConfirmation, StockHold } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { holdTag } from '@/domain/stock/hold-texts';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { Button } from '@/ui/controls/button';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { HoldCleared } from './hold-cleared';
import { type IncomingTransfer, incomingTransfer } from './incoming-transfer';
import { LineRow } from './line-row';
import { useHoldCheck } from './use-hold-check';

interface Props {
  hold: StockHold;
  readonly: boolean;
  /** Has the server look again whether the warehouse covers the order. */
  confirm: () => Promise<StockConfirmation>;
  onSupply: () => void;
  onTransfer: (transfer: Id) => void;
  onInvoice: () => void;
  /**
   * Called when the user leaves the closing message, with the answer that cleared the order.
   */
  onCleared: (answer: StockConfirmation) => void;
}

/** What an order waits for, and the ways to get it. */
export function StockHoldPanel({
  hold,
  readonly,
  confirm,
  onSupply,
  onTransfer,
  onInvoice,
  onCleared,
}: Props) {
  const { phase, answer, error, check } = useHoldCheck(confirm);
  // The answer is tested too because its type allows undefined; the hook sets it before it moves
  // to this phase.
  if (phase === 'cleared' && answer) return <HoldCleared answer={answer} onDone={() => onCleared(answer)} />;

  // Once the server has answered, its lines replace those of the hold. The hook keeps the last
  // answer through a repeated check or a failure, so the list does not jump back to the older
  // lines.
  const lines = answer?.lines ?? hold.lines;
  const isShort = phase === 'short';
  // Only the first transfer among the lines is offered in the large notice, and only after a check
  // that found stock short. If the second and third of three lines have one, the second's is
  // taken; the other still shows in its own row.
  const transfer = isShort ? lines.map(incomingTransfer).find((coming) => coming !== null) : undefined;
  // Dropping the handler is enough to make both places passive: the row in each line becomes
  // disabled and the notice loses its button.
  const receive = readonly ? undefined : onTransfer;
  // With the buttons gone during a check, a second one cannot be started from here while the first
  // runs. The supply button is filled only when no transfer is offered, so that receiving stands
  // out as the main action when there is one. Entering an invoice is offered only for a short
  // order without a transfer.
  return (
    <View testID="hold-panel" style={{ gap: 12 }}>
      <WaitingOrder hold={hold} />
      {isShort ? <StillShort /> : <Explanation />}
      {lines.map((line, index) => (
        <LineRow key={line.product_id} line={line} index={index} onTransfer={receive} />
      ))}
      {transfer && <Incoming transfer={transfer} onReceive={receive} />}
      {phase === 'checking' && <Checking />}
      {phase !== 'checking' && !readonly && (
        <View style={{ gap: 10 }}>
          <AlertLine text={error} />
          <Button
            testID="hold-supply"
            label="طلب المنتج من مسؤول التوريد"
            icon="truck"
            outline={transfer !== undefined}
            onPress={onSupply}
          />
          <Button
            testID="hold-confirm"
            label={phase === 'idle' ? 'تأكيد التوفر' : 'إعادة تأكيد التوفر'}
            icon="check"
            outline
            onPress={() => void check()}
          />
          {isShort && !transfer && (
            <Button
              testID="hold-invoice"
              label="إدخال فاتورة منتجات"
              icon="receipt"
              outline
              onPress={onInvoice}
            />
          )}
        </View>
      )}
    </View>
  );
}

function WaitingOrder({ hold }: { hold: StockHold }) {
  const { s } = useTheme();
  // The separator belongs to the name, so an order without a customer name ends cleanly after its
  // number.
  const customer = hold.customer_name ? ` · ${hold.customer_name}` : '';
  return (
    <View style={[s.row, { flexWrap: 'wrap', rowGap: 2 }]}>
      <View>
        <MeaningBadge testID="hold-tag" label={holdTag} meaning="attention" icon />
      </View>
      <Text style={s.muted}>{`الطلب #${hold.order_no}${customer}`}</Text>
    </View>
  );
}

/**
 * Stands in every phase except `short` and `cleared`, so it also returns during a repeated check
 * and after a failed one.
 */
const Explanation = () => (
  <Text>
    مستودعك لا يغطي هذا الطلب الآن. يبقى في «الجديدة» بهذا الوسم، ويزول الوسم وحده حين يتوفر ما ينقصه.
  </Text>
);

/**
 * Takes the place of the explanation once a check has found the order still short.
 */
function StillShort() {
  const { s } = useTheme();
  return (
    <View testID="hold-still-short" style={[s.notice, s.row, { alignItems: 'flex-start', gap: 10 }]}>
      <StateGlyph meaning="attention" size={30} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>ما زال الطلب ينتظر</Text>
        <Text style={{ fontSize: 14 }}>
          لإكمال الطلب يجب تسوية رصيد المخزون أولاً: استلم المناقلة الواردة، أو أدخل فاتورة منتجات بما وصلك.
        </Text>
      </View>
    </View>
  );
}

interface IncomingProps {
  transfer: IncomingTransfer;
  onReceive?: (transfer: Id) => void;
}

/**
 * Repeats the transfer from the line's row with a full sentence and a proper button. Without
 * `onReceive` only the text remains.
 */
function Incoming({ transfer: { id, number, pieces, product }, onReceive }: IncomingProps) {
  const { s, colors } = useTheme();
  return (
    <View testID="hold-incoming" style={[s.notice, { backgroundColor: colors.infoFill }]}>
      <Text style={{ fontWeight: '700' }}>مناقلة من مسؤول التوريد في الطريق</Text>
      <Text style={{ fontSize: 14 }}>
        {`المناقلة #${number} فيها ${pieces} قطعة من ${product}. استلمها ليكتمل الطلب.`}
      </Text>
      {onReceive && (
        <Button
          testID="hold-receive"
          label="استلام المناقلة"
          icon="truck"
          onPress={() => onReceive(id)}
          style={{ marginTop: 6 }}
        />
      )}
    </View>
  );
}

/**
 * Takes the place of the buttons while the server is asked; the live region lets a screen reader
 * announce it.
 */
function Checking() {
  const { s } = useTheme();
  return (
    <View
      testID="hold-checking"
      aria-live="polite"
      style={[s.row, { justifyContent: 'center', gap: 12, paddingVertical: 8 }]}
    >
      <AnimatedLogo testID="hold-logo" size={44} />
      <Text style={{ fontWeight: '700' }}>نراجع رصيد مستودعك…</Text>
    </View>
  );
}
