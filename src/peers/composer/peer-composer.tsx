/*
 * Shows one composition as a sheet of three steps: recipient, details, review. The transfer itself
 * lives in the composition, while step, search and basket view are local to the screen. Presses go
 * to the composition, its state comes back through the subscription, and an `end` in that state is
 * reported to the parent. While a send runs or is uncertain, the footer switches to the sending
 * form; uncertainty also hides the steps.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { api, currentSession } from '@/core/backend/client';
import type { PeerTransferDetails, PeerTransferKind } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import type { PeerDraftEnvelope, PeerPending } from '@/peers/rules/drafts';
import { problemOf } from '@/peers/rules/failures';
import { peerPayload } from '@/peers/rules/payload';
import { peerKindName } from '@/peers/rules/vocabulary';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { type Direction, PeerStage } from '@/peers/widgets/peer-stage';
import { RecipientSummary } from '@/peers/widgets/recipient-summary';
import { StepHeader } from '@/peers/widgets/step-header';
import { usePlaces, useProblemInView } from '@/peers/widgets/use-places';
import { dismissKeyboard } from '@/platform/keyboard';
import { Sheet } from '@/ui/sheet/sheet';
import { SendingFooter, StepFooter } from './composer-footer';
import { type CompositionServices, createComposition } from './composition';
import { Notices, OpenOutcome } from './notices';
import { DetailsStep } from './steps/details-step';
import { RecipientStep } from './steps/recipient-step';
import { ReviewMark, ReviewStep } from './steps/review-step';
import { usePeerContext } from './use-peer-context';

interface PeerComposerProps {
  owner: Id;
  kind: PeerTransferKind;
  initial: PeerDraftEnvelope | null;
  correction: PeerTransferDetails | null;
  hidden: boolean;
  readonly: boolean;
  drafts: CompositionServices['drafts'];
  setBusy: (isBusy: boolean) => void;
  close: () => void;
  completed: (transfer: PeerTransferDetails) => void;
  /** Shows a transfer as the server holds it instead of sending again. */
  reviewCurrent: (transfer: PeerTransferDetails) => void;
}

/** Prepares a transfer, sends it, and tells how it stands. */
export function PeerComposer(props: PeerComposerProps) {
  const { owner, kind, initial, correction, hidden, readonly, drafts, setBusy, close } = props;
  // Created once per mount. Later changes to `owner`, `kind`, `initial` or `correction` do not
  // reach it, so another transfer needs a new mount.
  const [composition] = useState(() =>
    createComposition({ api, currentSession, drafts }, { owner, kind, initial, correction }),
  );
  const state = useSyncExternalStore(composition.subscribe, composition.get);
  const { draft, isRunning, isUncertain, end } = state;
  // A correction begins at the details, and going back from there closes the sheet, so its
  // recipient step is never shown.
  const [step, setStep] = useState(correction ? 1 : 0);
  const [direction, setDirection] = useState<Direction>('forward');
  const [search, setSearch] = useState('');
  const [isBasket, setBasket] = useState(false);
  const { scroll, mark, goTo: lookAt } = usePlaces<'problem'>();
  useProblemInView(state.message, () => lookAt('problem'));
  const { context, isLoading, reload } = usePeerContext(composition, {
    kind,
    search,
    repeated: state.repeated,
    readonly,
  });

  // show() returns its own cleanup, which marks the composition as hidden and flushes the draft.
  // Without this effect nothing would be sent.
  useEffect(() => composition.show(), [composition]);
  // As an effect event it calls the newest callbacks without being a dependency, so a parent that
  // renders new functions does not get the same end twice.
  const tell = useEffectEvent(({ kind: how, transfer }: NonNullable<typeof end>) =>
    how === 'sent' ? props.completed(transfer) : props.reviewCurrent(transfer),
  );
  useEffect(() => {
    if (end) tell(end);
  }, [end]);
  const tellBusy = useEffectEvent(setBusy);
  useEffect(() => {
    tellBusy(isRunning);
    // Clears the busy mark on unmount too, so the parent is not left busy by a composer that has
    // gone.
    return () => tellBusy(false);
  }, [isRunning]);

  // Builds the pending action from the newest state of the composition, not from the last render.
  // It throws when something is wrong: advance shows the text as a problem, and the composition's
  // send turns it into its message.
  const prepare = (): PeerPending => {
    const { draft: newest, products, captains } = composition.get();
    if (!context) throw new Error();
    return {
      id: newest.id,
      request: newest.request,
      revision: correction?.revision ?? 0,
      action: correction ? 'correct' : 'send',
      payload: peerPayload(newest, { ...context, products, captains }, { correcting: correction !== null }),
    };
  };

  // Going from 1 to 2 moves forward, from 2 to 1 back. Search, basket and message belong to the
  // step that is left and are cleared with it.
  const goTo = (next: number) => {
    setDirection(next > step ? 'forward' : 'back');
    setStep(next);
    setSearch('');
    setBasket(false);
    composition.say('');
    scroll.current?.scrollTo({ y: 0, animated: false });
  };

  // Looked up among the captains known so far; a receiver id without a match counts as no choice
  // on step 0.
  const receiver = state.captains.find(({ id }) => id === draft.receiverId);
  const advance = () => {
    dismissKeyboard();
    const problem = problemOf(() => {
      if (step === 0 && !receiver) throw new Error('اختر الكابتن المستلم للمتابعة.');
      if (step === 0) return;
      // Run for its errors alone; the result is dropped and built anew when sending.
      prepare();
      // Asked for here and not in prepare, so it holds back the move to the review.
      if (correction && draft.note.trim() === '') throw new Error('أدخل سبب التصحيح قبل المراجعة.');
    });
    if (problem === '') return goTo(step + 1);
    composition.say(problem);
    // Called directly as well, because saying the same text twice leaves the message unchanged.
    lookAt('problem');
  };

  // Serves the first send and the repeat alike: with a send pending, the composition ignores
  // `prepare` and uses what was begun.
  const send = () => void composition.send(prepare);
  const stepProps = {
    composition,
    state,
    context,
    correction,
    hidden,
    isLoading,
    search,
    onSearch: setSearch,
    readonly,
  };

  return (
    <Sheet
      testID="peer-composer"
      title={correction ? 'تصحيح وإعادة المراجعة' : peerKindName(kind)}
      closeDisabled={isRunning}
      onClose={close}
      scrollRef={scroll}
      footer={
        isRunning || isUncertain ? (
          <SendingFooter
            state={state}
            readonly={readonly}
            onVerify={() => void composition.verify()}
            onReview={() => void composition.review()}
            onRepeat={send}
          />
        ) : (
          <StepFooter
            step={step}
            state={state}
            isCorrection={correction !== null}
            readonly={readonly}
            isBlocked={isLoading || !(correction ? context : context?.enabled)}
            onNext={advance}
            onSend={send}
            onBack={() => (correction && step === 1 ? close() : goTo(step - 1))}
          />
        )
      }
    >
      <StepHeader labels={['المستلم', kind === 'cash' ? 'المبلغ' : 'المنتجات', 'المراجعة']} step={step} />
      <Notices
        state={state}
        context={context}
        isLoading={isLoading}
        isCorrection={correction !== null}
        readonly={readonly}
        onReload={reload}
      />
      <PeerFailure message={state.message} onPlace={mark('problem')} />
      {isUncertain ? (
        <OpenOutcome pending={state.pending} />
      ) : (
        <PeerStage stageKey={step} direction={direction}>
          {step === 0 && <RecipientStep {...stepProps} />}
          {step === 2 && <ReviewMark kind={kind} />}
          {step > 0 && (
            <RecipientSummary
              name={receiver?.name ?? 'الكابتن المحدد'}
              warehouse={receiver?.warehouse_name}
            />
          )}
          {step === 1 && <DetailsStep {...stepProps} isBasket={isBasket} onBasket={setBasket} />}
          {step === 2 && <ReviewStep {...stepProps} />}
        </PeerStage>
      )}
    </Sheet>
  );
}
