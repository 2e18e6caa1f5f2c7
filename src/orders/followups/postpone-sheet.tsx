/*
 * Holds the draft of a postponement, new or existing, and saves it with the version it was opened
 * with. Each change from the questions or the shared note passes through `changeDraft`, and each
 * render checks the result with `problemOf`, whose text goes to the summary and blocks the button
 * while it isn't empty. On saving, the draft's start, length and reminder choice become fixed
 * times for the server. The answer renews the version before it goes to `onSaved`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { money } from '@/domain/money';
import { cashDue, walletPaid } from '@/domain/orders/order-payment';
import type { Followup, FollowupSettings } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { findFollowup } from '@/domain/traces';
import { OrderLine } from '@/orders/widgets/order-line';
import { TextField } from '@/ui/fields/text-field';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { useNow } from '@/ui/hooks/use-now';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import {
  changeDraft,
  endOf,
  openingDraft,
  type PostponeDraft,
  problemOf,
  reminderOf,
} from './postpone-draft';
import { PostponeQuestions } from './postpone-questions';
import { PostponeSummary } from './postpone-summary';

const NOTE_LENGTH = 500;

interface PostponeSheetProps {
  order: Order;
  /** The postponement that is being changed. */
  current?: Followup;
  settings: FollowupSettings;
  onClose: () => void;
  onSaved: (postponement: Followup) => void;
}

const collected = (order: Order): string =>
  walletPaid(order) ? 'مدفوع من الرصيد، لا تحصيل نقدي' : money(cashDue(order), '');

export function PostponeSheet({ order, current, settings, onClose, onSaved }: PostponeSheetProps) {
  const now = useNow();
  const { alert, send } = useAttempt(onClose);
  // Read from `current` on the first render alone, so a later refresh of that prop doesn't
  // overwrite what the captain has entered.
  const [draft, setDraft] = useState(() => openingDraft(current));
  // A refresh must not make the captain overwrite a change that the sheet never showed.
  const [version, setVersion] = useState(current?.version ?? null);
  useSheetContents(draft);
  // Builds on the latest state rather than on the rendered draft, so two changes before the next
  // render both count.
  const change = (part: Partial<PostponeDraft>) => setDraft((known) => changeDraft(known, part));
  const problem = problemOf(draft, now);

  const save = async () => {
    const { reason, note, shared, start: from, confirmed } = draft;
    const to = endOf(draft);
    // The server gets a time, not the choice: `hour` with a start at 18:00 is sent as 17:00.
    const remind = reminderOf(draft, now);
    // Narrows the nullable parts for the request. An expired quick reminder ends here as well,
    // since `reminderOf` gives null for it.
    if (!reason || !from || !to || !remind) return;
    // `version` is null when the sheet was opened without an existing postponement.
    const postponement = { order: order.id, reason, note, shared, from, to, remind, confirmed, version };
    // `findFollowup` gets the same `remind` as the request, so both must use the value worked out
    // above rather than compute it again at a later time.
    await send(
      draft,
      (request) => api.postponeOrder({ ...postponement, request }),
      findFollowup(order.id, 'postpone', remind),
      (postponement) => {
        // Keeps another save from this sheet from sending the version that this one has just
        // replaced.
        setVersion(postponement.version);
        onSaved(postponement);
      },
    );
  };

  const footer = (
    <>
      <AlertLine text={alert} />
      <StateButton
        label="تأكيد التأجيل"
        doneLabel="أُجّل الطلب"
        icon="hourglass"
        disabled={problem !== ''}
        onPress={save}
      />
    </>
  );

  return (
    <Sheet title={current ? 'تعديل التأجيل' : 'تأجيل الطلب'} onClose={onClose} footer={footer}>
      <View testID="postpone-sheet" style={{ gap: 16 }}>
        <OrderLine order={order} more={` · ${collected(order)}`} />
        <PostponeQuestions draft={draft} change={change} settings={settings} now={now} />
        <TextField
          label="ملاحظة للمسوّقة"
          placeholder="ملاحظة تراها المسوّقة (اختياري)"
          maxLength={NOTE_LENGTH}
          value={draft.shared}
          onChange={(shared) => change({ shared })}
        />
        <PostponeSummary draft={draft} problem={problem} settings={settings} now={now} />
      </View>
    </Sheet>
  );
}
