/*
 * Collects a reason and a note and sends them as a decision request for the order, showing the
 * current decision above the form if there is one. While that decision is open, the form and the
 * footer are both left out, so no second request can start from here. A decision with another
 * status that isn't marked seen also gets an acknowledgement button, whose result goes to
 * `onSeen`; a new request reports through `onSaved`. The reason and note live in local state and
 * feed the disabled check, the API call and `findDecision` alike.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { decisionReasons } from '@/domain/orders/decisions';
import type { Decision, DecisionReason } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { findDecision } from '@/domain/traces';
import { OrderLine } from '@/orders/widgets/order-line';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { NoteField } from '@/ui/fields/note-field';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Choices } from './choices';
import { DecisionCard } from './decision-card';

interface DecisionSheetProps {
  order: Order;
  /** The order's latest request. */
  current?: Decision;
  onClose: () => void;
  onSaved: (decision: Decision) => void;
  onSeen: (decision: Decision) => void;
}

/** Asks the administration what the captain can't settle at the door, and shows what it answered. */
export function DecisionSheet({ order, current, onClose, onSaved, onSeen }: DecisionSheetProps) {
  const { alert, attempt, send } = useAttempt(onClose);
  const [reason, setReason] = useState<DecisionReason | null>(null);
  const [note, setNote] = useState('');
  useSheetContents([reason, note]);
  // Without a current decision this is false, so an order's first request gets the form.
  const isWaiting = current?.status === 'open';

  const ask = async () => {
    // The button is disabled without a reason too; this check also narrows the type from null for
    // the calls below.
    if (!reason) return;
    // The call and `findDecision` must describe the same request, so both take the same order id,
    // reason and note. The note goes out as typed: trimming serves the disabled check, so "  "
    // blocks sending, while " x " keeps its spaces.
    await send(
      [reason, note],
      (request) => api.requestDecision(order.id, reason, note, request),
      findDecision(order.id, reason, note),
      onSaved,
    );
  };

  const footer = !isWaiting && (
    <>
      <AlertLine text={alert} />
      {current && !current.seen && (
        <StateButton
          label="اطّلعت على الرد"
          doneLabel="تم"
          onPress={() => attempt(async () => onSeen(await api.seenDecision(current.id)))}
        />
      )}
      <StateButton
        outline={current !== undefined}
        label="إرسال للإدارة"
        doneLabel="أُرسل للإدارة"
        icon="msg"
        disabled={!reason || note.trim() === ''}
        onPress={ask}
      />
    </>
  );

  return (
    <Sheet title="بحاجة قرار من الإدارة" onClose={onClose} footer={footer}>
      <View testID="decision-sheet" style={{ gap: 14 }}>
        <OrderLine order={order} />
        {current && <DecisionCard decision={current} />}
        {!isWaiting && (
          <>
            <Choices label={current ? 'طلب جديد' : 'ما الذي يحتاج قراراً؟'}>
              {decisionReasons.map(([key, label]) => (
                <ChoiceChip
                  outline
                  key={key}
                  label={label}
                  on={key === reason}
                  onPress={() => setReason(key)}
                />
              ))}
            </Choices>
            <NoteField
              label="ملاحظة للإدارة"
              placeholder="اشرح ما تحتاجه باختصار"
              maxLength={500}
              height={90}
              value={note}
              onChange={setNote}
            />
          </>
        )}
      </View>
    </Sheet>
  );
}
