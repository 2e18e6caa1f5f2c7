/*
 * Lets the captain set, move or cancel a reminder to call about an order. A preset or a custom
 * time is turned into a moment by chosenAt, which feeds the preview, the validation and the save.
 * Saving and cancelling both go through useAttempt, which also supplies the alert text, and both
 * send the version held in state. onSaved then receives the new reminder, or null after
 * cancelling.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { when } from '@/domain/damascus';
import { callChoices, validateCall } from '@/domain/followups/followup-choices';
import type { Followup } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { findEndedFollowup, findFollowup } from '@/domain/traces';
import { OrderLine } from '@/orders/widgets/order-line';
import { clock } from '@/platform/clock';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { useNow } from '@/ui/hooks/use-now';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Choices } from './choices';
import { Preview } from './preview';
import { WhenPicker } from './when-picker';

const HOUR = 60 * 60_000;

interface CallReminderSheetProps {
  order: Order;
  /** The reminder that is being changed. */
  current?: Followup;
  onClose: () => void;
  /** The reminder as the server holds it; null after it was cancelled. */
  onSaved: (reminder: Followup | null) => void;
}

export function CallReminderSheet({ order, current, onClose, onSaved }: CallReminderSheetProps) {
  const { colors, s } = useTheme();
  // Drives the presets, the preview and the validation while the sheet is open; save reads the
  // clock anew.
  const now = useNow();
  const { alert, send } = useAttempt(onClose);
  // An existing reminder opens on its own time as a custom choice, since that time need not match
  // a preset.
  const [choice, setChoice] = useState<'15' | '30' | 'custom'>(current ? 'custom' : '15');
  // Kept when the captain switches to a preset, because a preset changes the choice alone; going
  // back to custom brings the time back.
  const [custom, setCustom] = useState(current?.due_at ? new Date(current.due_at) : null);
  // A refresh must not make the captain overwrite a change that the sheet never showed.
  const [version, setVersion] = useState(current?.version ?? null);
  useSheetContents([choice, custom]);

  // Presets depend on the moment passed in, whereas a custom time is returned as it is. The result
  // is null while no custom time is set, or if no preset has the chosen key.
  const chosenAt = (moment: number) =>
    choice === 'custom' ? custom : (callChoices(moment).find(({ key }) => key === choice)?.at ?? null);
  const at = chosenAt(now);
  // Blocks the save button whenever it is not empty, but is written out in red only once there is
  // a time to complain about.
  const problem = validateCall(at, now);

  // The time is worked out at the press, so a preset counts from then and not from the last tick
  // of now. The same due goes into the request and into findFollowup, so the search looks for
  // exactly the time that was sent.
  const save = async () => {
    const due = chosenAt(clock.now());
    // Without a time there is nothing to send, and the type of due is narrowed for the calls
    // below.
    if (!due) return;
    // The attempt is described by what the captain picked, not by due, which for a preset would
    // differ between two presses of the same choice.
    await send(
      [choice, custom],
      (request) => api.setCallReminder(order.id, due, request, version),
      findFollowup(order.id, 'call', due),
      (reminder) => {
        // A further save or cancel from this sheet must carry the version of the reminder just
        // saved, not the one the sheet opened with.
        setVersion(reminder.version);
        onSaved(reminder);
      },
    );
  };
  // The id comes from the reminder on the button, but the version comes from state, so cancelling
  // keeps to the version the sheet knows, just as saving does.
  const cancel = (reminder: Followup) =>
    send(
      reminder.id,
      () => api.cancelFollowup(reminder.id, version),
      findEndedFollowup(reminder.id),
      () => onSaved(null),
    );

  // Cancelling exists for a reminder that is being changed and does not depend on problem, so it
  // stays possible when the chosen time is not valid.
  const footer = (
    <>
      <AlertLine text={alert} />
      <StateButton
        label={current ? 'حفظ الموعد' : 'ذكّرني'}
        doneLabel="سيذكّرك التطبيق"
        icon="hourglass"
        disabled={problem !== ''}
        onPress={save}
      />
      {current && (
        <StateButton
          outline
          danger
          label="إلغاء التذكير"
          doneLabel="أُلغي التذكير"
          onPress={() => cancel(current)}
        />
      )}
    </>
  );

  return (
    <Sheet title={current ? 'تعديل موعد الاتصال' : 'ذكّرني أتصل'} onClose={onClose} footer={footer}>
      <View testID="call-reminder-sheet" style={{ gap: 14 }}>
        <OrderLine order={order} more=". التذكير لا يغيّر حالة الطلب." />
        <Choices>
          {callChoices(now).map(({ key, label }) => (
            <ChoiceChip outline key={key} label={label} on={key === choice} onPress={() => setChoice(key)} />
          ))}
          <ChoiceChip
            outline
            label="وقت مخصص"
            on={choice === 'custom'}
            onPress={() => {
              setChoice('custom');
              // A time picked earlier is kept. Otherwise the picker starts an hour ahead: opened
              // at 10:00, it proposes 11:00.
              setCustom((known) => known ?? new Date(clock.now() + HOUR));
            }}
          />
        </Choices>
        {choice === 'custom' && <WhenPicker label="موعد الاتصال" value={custom} onChange={setCustom} />}
        <Preview icon="hourglass">
          <Text style={{ fontWeight: '700' }}>{at ? `سنذكّرك ${when(at, now)}` : 'اختر الوقت'}</Text>
          {at && problem !== '' && <Text style={{ color: colors.red }}>{problem}</Text>}
          <Text style={s.muted}>يصلك تنبيه ويظهر الطلب أعلى «لم يتم الرد» عند حلول الموعد.</Text>
        </Preview>
      </View>
    </Sheet>
  );
}
