/*
 * Shows one transfer in a sheet and leads the captain through a step on it: choose opens a form,
 * run checks it, and send takes it to the server and reports the outcome through changed, accepted
 * or tellLate. The transfer on display is a local copy of the detail prop, replaced when the
 * parent passes another object or a step brings a newer state. Accepting cash also loads a preview
 * of the captain's account, which must match before confirming is enabled.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import type { PeerTransferAction, PeerTransferDetails } from '@/domain/records/peer';
import { PeerProof } from '@/peers/proofs/peer-proof';
import { inPeerWords, peerErrorText, problemOf } from '@/peers/rules/failures';
import { peerActionLabel } from '@/peers/rules/vocabulary';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { PeerStage } from '@/peers/widgets/peer-stage';
import { usePlaces, useProblemInView } from '@/peers/widgets/use-places';
import { Button } from '@/ui/controls/button';
import { Sheet } from '@/ui/sheet/sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { AcceptForm, isSameMoney } from './accept-form';
import { ChoiceFooter, StepFooter } from './detail-footer';
import { HandoverForm } from './handover-form';
import { ReasonForm } from './reason-form';
import { createKeptStep, emptyForm, type StepAction, type StepForm, stepPayload, takeStep } from './step';
import { TransferFacts, TransferHistory } from './transfer-facts';
import { TransferSummary } from './transfer-summary';

interface PeerDetailProps {
  detail: PeerTransferDetails;
  hidden: boolean;
  /**
   * Blocks choosing, running and repeating, and keeps the cash preview from being asked for. The
   * details and the receipt stay open to view.
   */
  readonly: boolean;
  close: () => void;
  /** A step is on its way to the server. */
  setBusy: (isBusy: boolean) => void;
  changed: (transfer: PeerTransferDetails) => void;
  accepted: (transfer: PeerTransferDetails) => void;
  /**
   * Gets the outcome of a step that ended after isShown turned false, unless it brought a change
   * that may be the captain's own.
   */
  tellLate: (problem: string, isFailure: true) => void;
  /** Both throw why it is not possible now. */
  correct: () => void;
  repeat: () => Promise<void>;
}

/**
 * An action of the transfer that is not listed here gets no button.
 */
const known: readonly string[] = ['accept', 'handover', 'dispute', 'reject', 'cancel', 'correct'];

/** One transfer, and the steps that the captain may take with it. */
export function PeerDetail({
  detail,
  hidden,
  readonly,
  close,
  setBusy,
  changed,
  accepted,
  tellLate,
  correct,
  repeat,
}: PeerDetailProps) {
  // Remembers which prop the state was last taken from. The comparison is by identity, so a new
  // object with equal content also replaces the copy.
  const [given, setGiven] = useState(detail);
  const [transfer, setTransfer] = useState(detail);
  const [action, setAction] = useState<StepAction | null>(null);
  // Setting state while rendering makes React render again at once, before the old transfer
  // reaches the screen. Without setGiven the condition would stay true and the renders would not
  // end.
  if (given !== detail) {
    setGiven(detail);
    setTransfer(detail);
    // An open form survives a new detail only while its action is still offered.
    if (action && !detail.actions.includes(action)) setAction(null);
  }
  const [form, setForm] = useState(emptyForm);
  const [isPending, setPending] = useState(false);
  const [message, setMessage] = useState('');
  /** Each choice of a step looks at the account anew. */
  const [look, setLook] = useState(0);
  // The initializer runs once, so the kept request lives across renders and a retry can reuse it.
  const [kept] = useState(createKeptStep);
  const begin = useNewestOnly();
  // A ref changes at once, whereas isPending waits for the next render: a second press in between
  // is stopped by this.
  const isRunning = useRef(false);

  const needsPreview = action === 'accept' && transfer.kind === 'cash';
  const account = useAnswer(needsPreview && !readonly ? String(look) : null, async () => {
    // The transfer is read along with the account, so that the balance can be checked against the
    // newest revision. If either read fails, neither is used.
    const asked = [api.peerContext('cash'), api.peerDetails(transfer.id)] as const;
    const [context, newest] = await Promise.all(asked).catch(inPeerWords);
    return { context, newest };
  });
  // An answer counts only for the present look; one that belongs to an earlier choice is left
  // aside.
  const found = account.answered === String(look) ? account.answer : undefined;
  // With revision 3 on display and 4 just read, the balance may already contain this transfer, so
  // the preview is withheld and the effect below passes revision 4 up.
  const hasMovedOn = found !== undefined && found.newest.revision > transfer.revision;
  // An earlier attempt may be in the account already, though its answer was lost.
  const preview = hasMovedOn ? undefined : found?.context;
  // As an effect event it sees the latest answer and callbacks without making the effect run again
  // when they change.
  const showNewest = useEffectEvent(() => {
    if (found?.newest.status === 'accepted') accepted(found.newest);
    else if (found) changed(found.newest);
  });
  // Waits while a step is pending, since send reports that outcome itself.
  useEffect(() => {
    if (hasMovedOn && !isPending) showNewest();
  }, [hasMovedOn, isPending]);
  // A preview that is loading, failed or withheld is undefined, for which isSameMoney is false, so
  // cash cannot be confirmed in those cases.
  const isReady = !needsPreview || isSameMoney(preview, transfer);

  const problem = message || account.error;
  const { scroll, mark, goTo } = usePlaces<'problem' | 'matter'>();
  useProblemInView(problem, () => goTo('problem'));

  /** The same problem comes into view once more. */
  const tell = (text: string) => {
    setMessage(text);
    // An empty text clears the message without scrolling; run passes one when nothing was thrown.
    if (text !== '') goTo('problem');
  };

  const choose = (chosen: PeerTransferAction) => {
    if (isPending || readonly) return;
    // A correction has no form here: the callback runs, and what it throws becomes the message.
    // Returning first leaves the open state and the kept request as they were.
    if (chosen === 'correct') return tell(problemOf(correct));
    kept.forget();
    setAction(chosen);
    setForm(emptyForm);
    setMessage('');
    setLook(look + 1);
    // The form stands below what it is about.
    goTo('matter');
  };

  // Neither the form nor the kept request is cleared here; choose does both the next time.
  const leaveForm = () => {
    setAction(null);
    setMessage('');
  };

  async function send(chosen: StepAction, payload: object) {
    // Taken before the await, so that it can tell afterwards whether this run still counts.
    const isShown = begin();
    isRunning.current = true;
    setPending(true);
    setBusy(true);
    setMessage('');
    // After a lost answer, pressing again with the same content sends the same request and
    // revision, even if the transfer has been replaced meanwhile.
    const step = kept.of(chosen, payload, transfer.revision);
    const { fresh, isOwn, message: told } = await takeStep(api, transfer, step);
    // Cleared before the isShown check, or the parent would stay busy after a late answer.
    isRunning.current = false;
    setBusy(false);
    if (!isShown()) return fresh && isOwn ? changed(fresh) : tellLate(told, true);
    setPending(false);
    setMessage(told);
    // Without a newer transfer the form stays open with its message and the request stays kept for
    // a retry.
    if (!fresh) return;
    kept.forget();
    setTransfer(fresh);
    setAction(null);
    // Only a change that may be the captain's own leads to accepted; one made by another step goes
    // to changed, even if its status is accepted.
    if (isOwn && fresh.status === 'accepted') accepted(fresh);
    else changed(fresh);
  }

  const run = () => {
    if (!action || isRunning.current || readonly) return;
    // problemOf turns what is thrown here into text. stepPayload is evaluated before send is
    // called, so a faulty form starts no request.
    const problem = problemOf(() => {
      if (!isReady) throw new Error('تحتاج معاينة عهدتك وعملة العملية إلى مطابقة قبل التأكيد.');
      void send(action, stepPayload(action, transfer, form));
    });
    tell(problem);
  };

  const repeatTransfer = () => {
    setMessage('');
    return repeat().catch((failure: unknown) => {
      tell(peerErrorText(failure));
      // Thrown on after being told, so that StateButton learns of the failure too.
      throw failure;
    });
  };

  const offered = transfer.actions.filter((one) => known.includes(one));
  // Any status besides these two counts as finished; it decides whether the sender may repeat a
  // stock transfer.
  const isFinished = transfer.status !== 'pending' && transfer.status !== 'disputed';
  const edit = (change: Partial<StepForm>) => setForm({ ...form, ...change });

  return (
    <Sheet
      testID="peer-detail"
      title={action ? peerActionLabel(action) : transfer.reference}
      closeDisabled={isPending}
      onClose={close}
      scrollRef={scroll}
      footer={
        action ? (
          <StepFooter
            action={action}
            isPending={isPending}
            disabled={readonly || !isReady}
            onRun={run}
            onBack={leaveForm}
          />
        ) : (
          offered.length > 0 && <ChoiceFooter actions={offered} disabled={readonly} onChoose={choose} />
        )
      }
    >
      <PeerStage stageKey={action ?? 'details'} direction={action ? 'forward' : 'back'}>
        <TransferSummary
          transfer={transfer}
          hidden={hidden}
          isAccepting={action === 'accept'}
          onPlace={mark('matter')}
        />
        <PeerFailure message={problem} onPlace={mark('problem')} />
        {action === 'accept' && (
          <AcceptForm
            transfer={transfer}
            hidden={hidden}
            preview={preview}
            onReload={account.error === '' ? undefined : () => choose('accept')}
          />
        )}
        {action === 'handover' && <HandoverForm kind={transfer.kind} />}
        {(action === 'dispute' || action === 'reject' || action === 'cancel') && (
          <ReasonForm action={action} transfer={transfer} form={form} disabled={isPending} onChange={edit} />
        )}
        {/* Behind a form it stays as it was: a proof that was chosen, or is on its way, outlives a look at the form. */}
        <View style={{ gap: 12, display: action ? 'none' : 'flex' }}>
          <TransferFacts transfer={transfer} />
          {transfer.status === 'accepted' && (
            <Button outline icon="receipt" label="عرض إيصال العملية" onPress={() => accepted(transfer)} />
          )}
          <TransferHistory transfer={transfer} hidden={hidden} />
          <PeerProof transferId={transfer.id} readonly={readonly} />
          {transfer.kind === 'stock' && transfer.is_sender && isFinished && (
            <StateButton
              outline
              icon="refresh"
              label="إعادة المناقلة بمسودة جديدة"
              disabled={readonly}
              onPress={repeatTransfer}
            />
          )}
        </View>
      </PeerStage>
    </Sheet>
  );
}
