/*
 * Two footers for a single stock request: one offers the decisions listed in the record's actions
 * and the way to a linked transfer, the other confirms the chosen decision or goes back. Neither
 * sends anything; they report to the parent, which decides which of them is on screen.
 */
import { View } from 'react-native';
import type { PeerStockRequestAction, PeerStockRequestDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';

interface DecisionFooterProps {
  request: PeerStockRequestDetails;
  disabled: boolean;
  onChoose: (action: PeerStockRequestAction) => void;
  openTransfer: (id: Id) => void;
}

/** What the captain may decide about a request. */
export function DecisionFooter({
  request: { transfer_id, actions },
  disabled,
  onChoose,
  openTransfer,
}: DecisionFooterProps) {
  // Reject and cancel share one row, in the order the record lists them. Without either, the row
  // is left out entirely.
  const refusals = actions.filter((action) => action === 'reject' || action === 'cancel');
  return (
    <Settled>
      {transfer_id && (
        <Button
          icon="box"
          label="فتح المناقلة المرتبطة"
          disabled={disabled}
          onPress={() => openTransfer(transfer_id)}
        />
      )}
      {actions.includes('fulfill') && (
        <Button label="مراجعة وتجهيز المناقلة" disabled={disabled} onPress={() => onChoose('fulfill')} />
      )}
      {refusals.length > 0 && (
        <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
          {refusals.map((action) => (
            <Button
              key={action}
              outline
              label={action === 'reject' ? 'رفض بسبب' : 'إلغاء طلبي'}
              disabled={disabled}
              onPress={() => onChoose(action)}
              style={{ flex: 1 }}
            />
          ))}
        </View>
      )}
    </Settled>
  );
}

/**
 * The Record type demands an entry for each action, so a new action does not compile until its
 * texts are here.
 */
const answers: Record<PeerStockRequestAction, { label: string; waiting: string }> = {
  fulfill: { label: 'إنشاء مناقلة وحجز المنتجات', waiting: 'نجهّز المناقلة ونحجز الكميات' },
  reject: { label: 'رفض الطلب مع السبب', waiting: 'نسجل القرار' },
  cancel: { label: 'إلغاء الطلب', waiting: 'نسجل القرار' },
};

interface AnswerFooterProps {
  action: PeerStockRequestAction;
  isPending: boolean;
  disabled: boolean;
  onRun: () => void;
  onBack: () => void;
}

/**
 * While the decision is pending both buttons are gone, so it can be neither run again nor left
 * halfway. The disabled flag reaches the confirming button only: a captain who is offline or short
 * of stock can still go back.
 */
export function AnswerFooter({ action, isPending, disabled, onRun, onBack }: AnswerFooterProps) {
  const { label, waiting } = answers[action];
  if (isPending) return <PeerWaiting label={waiting} />;
  return (
    <Settled>
      <Button label={label} disabled={disabled} onPress={onRun} />
      <Button outline label="رجوع للتفاصيل" onPress={onBack} />
    </Settled>
  );
}
