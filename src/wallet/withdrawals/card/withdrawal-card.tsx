/*
 * Shows the facts of one open request and, below them, either the entry actions or one form at a
 * time. `form` picks what is drawn, and `note` is shared by the stage, cancel and assign forms.
 * Each change goes through `work`, which locks the open form, waits for the host and closes the
 * form only on success. The parent supplies the operations and the custody against which a payout
 * is checked.
 */
import { type RefObject, useRef, useState } from 'react';
import { View } from 'react-native';
import { withdrawalCheck } from '@/domain/account/withdrawals';
import type { Preferences } from '@/domain/preferences';
import type { Withdrawal } from '@/domain/records/wallet';
import { Settled } from '@/ui/controls/settled';
import { useTheme } from '@/ui/theme/use-theme';
import { AssignForm } from './assign-form';
import { CancelForm } from './cancel-form';
import type { CardForm, WithdrawalActions } from './card-form';
import { DeliverForm } from './deliver-form';
import { Entry } from './entry';
import { RequestFacts } from './request-facts';
import { StageForm } from './stage-form';

interface WithdrawalCardProps extends WithdrawalActions {
  w: Withdrawal;
  /**
   * Decides, together with the request, whether the payout is allowed and what is reported as
   * missing.
   */
  custody: number;
  currency: string;
  prefs: Pick<Preferences, 'deliveryHold' | 'haptics'>;
  readonly: boolean;
  /** Another change runs. */
  busy: boolean;
  /** `card` is where the paid amount flies from. */
  onDeliver: (withdrawal: Withdrawal, card: RefObject<View | null>) => Promise<unknown>;
}

/** Whether it was recorded. The host has told of a failure. */
const isRecorded = (change: () => Promise<unknown>): Promise<boolean> =>
  change().then(
    () => true,
    () => false,
  );

/** A marketer who waits for her money, and everything the captain can do about it. */
export function WithdrawalCard(props: WithdrawalCardProps) {
  const { w, custody, currency, prefs, readonly, busy, onStage, onCancel, onAssign, onDeliver } = props;
  const { s } = useTheme();
  // Handed to `onDeliver`, so that the flight can measure where this card stands on the screen.
  const card = useRef<View>(null);
  const [form, setForm] = useState<CardForm>('none');
  const [note, setNote] = useState('');
  // Tells of this card's own change, while `busy` comes from outside and also covers changes made
  // elsewhere.
  const [isWorking, setWorking] = useState(false);
  const { allowed, missing } = withdrawalCheck(w, custody);

  // Clears the note too, so what was written for one change is not offered for the next.
  const close = () => {
    setForm('none');
    setNote('');
  };
  /** What was typed stays until it is recorded. */
  const work = async (change: () => Promise<unknown>) => {
    setWorking(true);
    // A failed change comes back as false instead of throwing, so the lock below is released
    // either way and the form stays open for another try.
    if (await isRecorded(change)) close();
    setWorking(false);
  };
  // Cancelling and assigning start with an empty note, since a stage note left by going back would
  // otherwise be sent as their text. The stage form keeps such a note.
  const open = (next: CardForm) => {
    if (next === 'cancel' || next === 'assign') setNote('');
    setForm(next);
  };

  const shared = { w, note, readonly, isWorking, onNote: setNote };
  // The form is the key of `Settled`, so a change of form mounts that part anew instead of reusing
  // the one before.
  return (
    <View ref={card} collapsable={false} testID={`withdrawal-${w.request_no}`} style={[s.card, { gap: 12 }]}>
      <RequestFacts w={w} custody={custody} missing={missing} currency={currency} />
      <Settled key={form}>
        {form === 'none' && (
          <Entry number={w.request_no} isBlocked={readonly || busy} canDeliver={allowed} onOpen={open} />
        )}
        {form === 'stage' && (
          <StageForm
            {...shared}
            onStage={(stage) => work(() => onStage(w, stage, note))}
            onBack={() => setForm('none')}
          />
        )}
        {form === 'cancel' && (
          <CancelForm {...shared} onCancel={() => work(() => onCancel(w, note))} onBack={close} />
        )}
        {form === 'assign' && (
          <AssignForm {...shared} onAssign={(peer) => work(() => onAssign(w, peer, note))} onBack={close} />
        )}
        {form === 'deliver' && (
          <DeliverForm
            {...{ w, currency, prefs, readonly, isWorking }}
            canDeliver={allowed && !busy}
            onDeliver={() => work(() => onDeliver(w, card))}
            onBack={() => setForm('none')}
          />
        )}
      </Settled>
    </View>
  );
}
