/*
 * Draws the sheet for one peer transfer, from the wording that `receiptTexts` picks by status down
 * to a button that shares the same receipt as plain text. `PeerReceiptReveal` wraps the facts and
 * is told only the kind and whether the status is 'accepted', so its picture and entrance follow
 * the record. The `hidden` flag goes to the figure, both balances and the shared text alike, so an
 * amount hidden on screen is hidden in the message too. Nothing is fetched or changed here: a new
 * `detail` simply draws the sheet again.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import { maskedAmount } from '@/domain/money';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { peerLook } from '@/peers/rules/vocabulary';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { PeerReceiptReveal } from '@/peers/widgets/peer-receipt-reveal';
import { share } from '@/platform/share';
import { Button } from '@/ui/controls/button';
import { TicketLine } from '@/ui/controls/ticket';
import { Sheet } from '@/ui/sheet/sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { receiptTexts, sharedReceipt } from './receipt-text';

interface PeerReceiptProps {
  detail: PeerTransferDetails;
  hidden: boolean;
  close: () => void;
}

/** What became of a transfer: received, or only on its way. */
export function PeerReceipt({ detail, hidden, close }: PeerReceiptProps) {
  const { colors, s } = useTheme();
  // Handed to the sheet, which has to fill it: the footer button closes through this ref and not
  // through `close` directly. While it is still null, a press does nothing.
  const closeRef = useRef<(() => void) | null>(null);
  // Either balance may be missing. The rows below test with `!= null`, which drops null and
  // undefined but keeps a balance of 0.
  const { kind, own_balance_before: before, own_balance_after: after } = detail;
  const { title, heading, note } = receiptTexts(detail);
  const m = maskedAmount(hidden, detail.currency);
  return (
    <Sheet
      title={title}
      onClose={close}
      closeRef={closeRef}
      footer={<Button label="العودة للعمليات" onPress={() => closeRef.current?.()} />}
      testID="peer-receipt"
    >
      <PeerReceiptReveal kind={kind} accepted={detail.status === 'accepted'}>
        <View>
          <Text role="heading" style={s.heading}>
            {heading}
          </Text>
          <Text style={s.muted}>{detail.reference}</Text>
        </View>
        <Figure detail={detail} hidden={hidden} />
        <TicketLine />
        <Fact name="المرسل" value={detail.sender_name} />
        <Fact name="المستلم" value={detail.receiver_name} />
        <Fact name="الحالة" value={peerLook(detail.status).label} />
        <Fact name="وقت التحديث" value={damascusDate(detail.updated_at)} />
        {before != null && <Fact name="عهدتك قبل الاعتماد" value={m(before)} />}
        {after != null && <Fact strong name="عهدتك بعد الاعتماد" value={m(after)} />}
        {kind === 'stock' &&
          detail.items.map(({ product_id, name, qty }) => (
            <Fact key={product_id} name={name} value={`${qty} قطعة`} />
          ))}
        {note && (
          <Text style={{ fontSize: 13, color: note.isWarning ? colors.warning : colors.muted }}>
            {note.text}
          </Text>
        )}
      </PeerReceiptReveal>
      <StateButton
        outline
        icon="receipt"
        label="مشاركة ملخص الإيصال"
        onPress={() => share.text(sharedReceipt(detail, hidden))}
      />
    </Sheet>
  );
}

function Figure({ detail, hidden }: Pick<PeerReceiptProps, 'detail' | 'hidden'>) {
  const { colors, s } = useTheme();
  // Goods are counted and not priced, so `hidden` has no effect here: 7 units read "7 قطعة" either
  // way. The theme hook stays above this return because hooks must run in the same order on each
  // render.
  if (detail.kind === 'stock')
    return <Text style={{ fontSize: 28, fontWeight: '700' }}>{`${detail.units} قطعة`}</Text>;
  return (
    <View style={[s.row, { alignItems: 'baseline' }]}>
      <Amount large value={detail.amount} hidden={hidden} />
      {detail.currency ? <Text style={{ color: colors.muted }}>{detail.currency}</Text> : null}
    </View>
  );
}
