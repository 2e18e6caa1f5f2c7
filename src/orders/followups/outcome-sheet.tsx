/*
 * Records the result of a follow-up, or puts its reminder off by a quarter of an hour. The chosen
 * outcome decides whether a next call time is asked for and sent. Saving and snoozing both go
 * through `send` with a matching `findChangedFollowup`, and both report to `onSaved`, which may
 * get null. A postponement also shows its delivery window and offers to resume the delivery, which
 * is left to the caller through `onResume`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import type { Choices as Answers } from '@/domain/choices';
import { windowLabel } from '@/domain/damascus';
import type { Followup, FollowupOutcome } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { findChangedFollowup } from '@/domain/traces';
import { OrderLine } from '@/orders/widgets/order-line';
import { clock } from '@/platform/clock';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { TextField } from '@/ui/fields/text-field';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { useNow } from '@/ui/hooks/use-now';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { Choices } from './choices';
import { WhenPicker } from './when-picker';

const HOUR = 60 * 60_000;
/**
 * Minutes, not milliseconds like `HOUR`. The snooze button's label spells out 15, so the two have
 * to change together.
 */
const SNOOZE_MINUTES = 15;

const outcomes: Answers<FollowupOutcome> = [
  ['agreed', 'تم الاتفاق'],
  ['no_answer', 'لم يرد'],
  ['call_again', 'يحتاج اتصالاً آخر'],
  ['cancel_requested', 'طلب الإلغاء'],
];

/**
 * Decides both whether the time picker shows and whether its value is sent. It is false for null,
 * so the picker stays hidden until an outcome is chosen.
 */
const needsCall = (outcome: FollowupOutcome | null): boolean =>
  outcome === 'no_answer' || outcome === 'call_again';

interface OutcomeSheetProps {
  order: Order;
  followup: Followup;
  onClose: () => void;
  /** The follow-up as the server holds it now; null when nothing is left of it. */
  onSaved: (followup: Followup | null) => void;
  onResume: () => void;
}

/** What came of contacting the customer. */
export function OutcomeSheet({ order, followup, onClose, onSaved, onResume }: OutcomeSheetProps) {
  const now = useNow();
  const { alert, send } = useAttempt(onClose);
  const [outcome, setOutcome] = useState<FollowupOutcome | null>(null);
  // The initializer runs once, so the suggestion stays an hour after opening instead of moving
  // with each render: opened at 10:20, it remains 11:20 until the captain changes it.
  const [nextCall, setNextCall] = useState(() => new Date(clock.now() + HOUR));
  const [note, setNote] = useState('');
  useSheetContents([outcome, nextCall, note]);
  const isPostponed = followup.kind === 'postpone';

  const save = async () => {
    if (!outcome) return;
    // A time picked under `call_again` stays in state after a switch to `agreed`. Sending null
    // then keeps that leftover time out of the request and out of the lookup.
    const next = needsCall(outcome) ? nextCall : null;
    await send(
      [outcome, note, next],
      () => api.followupOutcome(followup.id, outcome, note, next, followup.version),
      findChangedFollowup(followup, next),
      onSaved,
    );
  };
  // Takes no outcome or note, so it works before anything is chosen, and what was typed isn't sent
  // with it.
  const snooze = () =>
    send(
      SNOOZE_MINUTES,
      () => api.snoozeFollowup(followup.id, SNOOZE_MINUTES),
      findChangedFollowup(followup),
      onSaved,
    );

  const footer = (
    <>
      <AlertLine text={alert} />
      <StateButton label="حفظ النتيجة" doneLabel="تم" disabled={!outcome} onPress={save} />
      <StateButton outline label="ذكّرني بعد 15 دقيقة" doneLabel="سنذكّرك" icon="hourglass" onPress={snooze} />
      {isPostponed && <StateButton outline label="استأنف التوصيل الآن" icon="truck" onPress={onResume} />}
    </>
  );

  return (
    <Sheet title="نتيجة المتابعة" onClose={onClose} footer={footer}>
      <View testID="outcome-sheet" style={{ gap: 14 }}>
        <OrderLine order={order} more=". فتح الهاتف أو واتساب لا يسجّل نتيجة." />
        {isPostponed && followup.deliver_from && (
          <Text style={{ fontWeight: '700' }}>
            {`التوصيل ${windowLabel(followup.deliver_from, followup.deliver_to, now)} · ${followup.confirmed ? 'مؤكد' : 'مقترح'}`}
          </Text>
        )}
        <Choices>
          {outcomes.map(([key, label]) => (
            <ChoiceChip
              outline
              key={key}
              label={label}
              on={key === outcome}
              onPress={() => setOutcome(key)}
            />
          ))}
        </Choices>
        {needsCall(outcome) && (
          <WhenPicker label="موعد الاتصال التالي" value={nextCall} onChange={setNextCall} />
        )}
        <TextField
          label="ملاحظة النتيجة"
          placeholder="ملاحظة (اختياري)"
          maxLength={300}
          value={note}
          onChange={setNote}
        />
      </View>
    </Sheet>
  );
}
