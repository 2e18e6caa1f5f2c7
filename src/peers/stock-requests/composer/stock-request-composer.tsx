/*
 * Leads a captain through three steps, choosing a provider, choosing products and reviewing, and
 * then sends the request. The draft, the messages and the send live in one composition object that
 * this component subscribes to; step, direction and search text are its own state. Step, provider
 * and search together form a question to the server, and the answer goes back into the
 * composition, so that products and providers from earlier searches remain known. The saved record
 * reaches the parent through an effect once the composition holds it.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api, currentSession } from '@/core/backend/client';
import type { PeerStockRequestDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { peerUnits, type StockRequestDraftEnvelope } from '@/peers/rules/drafts';
import { inPeerWords, problemOf } from '@/peers/rules/failures';
import { peerStockRequestPayload } from '@/peers/rules/payload';
import type { DraftPlace } from '@/peers/sending/draft-place';
import { createRequestComposition } from '@/peers/stock-requests/request-composition';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { type Direction, PeerStage } from '@/peers/widgets/peer-stage';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { StepHeader } from '@/peers/widgets/step-header';
import { usePlaces, useProblemInView } from '@/peers/widgets/use-places';
import { dismissKeyboard } from '@/platform/keyboard';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { Settled } from '@/ui/controls/settled';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ProductsStep } from './products-step';
import { ProviderStep } from './provider-step';
import { RequestReview } from './request-review';

interface StockRequestComposerProps {
  ownerId: Id;
  readonly: boolean;
  drafts: DraftPlace<StockRequestDraftEnvelope>;
  busyChanged: (isBusy: boolean) => void;
  close: () => void;
  /** The request as the server recorded it. */
  saved: (request: PeerStockRequestDetails) => void;
}

/** Typing pauses this long before the server is asked. */
const PAUSE = 240;

/** Asks a colleague for goods: of whom, what, and once more everything before it goes out. */
export function StockRequestComposer(props: StockRequestComposerProps) {
  const { ownerId, readonly, drafts, busyChanged, close } = props;
  const { colors } = useTheme();
  // The initializer gives one composition for the whole mount, so the draft's ids and a begun send
  // survive re-renders. A later change of ownerId or drafts does not reach it.
  const [composition] = useState(() => createRequestComposition({ api, currentSession, drafts }, ownerId));
  const state = useSyncExternalStore(composition.subscribe, composition.get);
  const { draft, isReady, isRunning, pending, saved, message } = state;
  const [step, setStep] = useState(0);
  const [direction, setDirection] = useState<Direction>('forward');
  const [search, setSearch] = useState('');
  const { scroll, mark, goTo: lookAt } = usePlaces<'problem'>();
  useProblemInView(message, () => lookAt('problem'));

  // The first step asks without a receiver. The later steps ask for the chosen captain, so another
  // receiver makes another question.
  const provider = step === 0 ? null : draft.receiverId;
  // The question is null until the kept draft has been read, and while readonly. A change of step,
  // provider or search makes a new one. An empty search, as after a step change, is asked without
  // delay; typed text waits for PAUSE.
  const {
    answer: context,
    error,
    isAsking,
  } = useAnswer(
    isReady && !readonly ? JSON.stringify([step, provider, search]) : null,
    () => api.peerStockRequestContext(provider, search).catch(inPeerWords),
    search === '' ? 0 : PAUSE,
  );

  // The effect returns what show returns, so unmounting marks the composition as not shown and
  // flushes the draft still waiting to be kept.
  useEffect(() => composition.show(), [composition]);
  // A product picked under one search may be missing from the next answer. The composition merges
  // the answers, so the payload can still find it.
  useEffect(() => {
    if (context) composition.learn(context);
  }, [context, composition]);
  // An empty error is not passed on, because say('') would wipe a message that a send or a step
  // check has set.
  useEffect(() => {
    if (error !== '') composition.say(error);
  }, [error, composition]);
  // The effect event calls the parent's newest callback without being a dependency, so a new
  // function from the parent does not report the same record again.
  const tell = useEffectEvent(props.saved);
  useEffect(() => {
    if (saved) tell(saved);
  }, [saved]);
  const tellBusy = useEffectEvent(busyChanged);
  // The cleanup reports idle, so the parent does not stay busy when the composer unmounts during a
  // send.
  useEffect(() => {
    tellBusy(isRunning);
    return () => tellBusy(false);
  }, [isRunning]);

  // Reads the composition when called, not the state of this render, and lays its collected
  // products and providers over those of the context, which answer the present search only. It
  // throws without a context; both next and the composition's send catch that.
  const payload = () => {
    const { draft: newest, products, providers } = composition.get();
    if (!context) throw new Error();
    return peerStockRequestPayload(newest, { ...context, products, providers });
  };

  // The direction comes from comparing with the step being left: from 2 to 1 is back. The search
  // is emptied because text typed for captains would otherwise be asked of the products too.
  const goTo = (next: number) => {
    setDirection(next > step ? 'forward' : 'back');
    setStep(next);
    setSearch('');
    composition.say('');
    scroll.current?.scrollTo({ y: 0, animated: false });
  };

  const next = () => {
    dismissKeyboard();
    // A receiver from a kept draft passes only once the server has told of that captain, since
    // providers are not kept with the draft. Step 1 builds the payload just for the errors it
    // throws and drops the result.
    const problem = problemOf(() => {
      if (step === 0 && !state.providers.some(({ id }) => id === draft.receiverId))
        throw new Error('اختر الكابتن الذي تطلب منه البضاعة.');
      if (step === 1) payload();
    });
    if (problem === '') return goTo(step + 1);
    composition.say(problem);
    lookAt('problem');
  };

  // The promise needs no handler, as the composition turns a failure into its message. With a
  // pending send, its stored payload is used and payload is not called.
  const send = () => void composition.send(payload);
  const units = peerUnits(draft);
  const stepProps = {
    composition,
    state,
    context,
    isLoading: isAsking,
    search,
    onSearch: setSearch,
    readonly,
  };

  // The order matters: a running send shows no buttons, and a pending one offers only its
  // resumption. Resuming does not look at context.enabled, since that payload was fixed when the
  // send began.
  function footer() {
    if (isRunning) return <PeerWaiting label="نسجّل طلب البضاعة" />;
    if (pending)
      return <Button label="استئناف الطلب بالمرجع نفسه" disabled={readonly || !isReady} onPress={send} />;
    const labels = ['اختيار المنتجات', `مراجعة الطلب · ${units} قطعة`, 'إرسال الطلب للكابتن المزوّد'];
    return (
      <Settled key={step}>
        <Button
          label={labels[step] ?? ''}
          disabled={readonly || !isReady || isAsking || !context?.enabled}
          onPress={step === 2 ? send : next}
        />
        {step > 0 && <Button outline label="رجوع للتعديل" onPress={() => goTo(step - 1)} />}
      </Settled>
    );
  }

  function content() {
    if (readonly)
      return (
        <>
          <Text style={{ color: colors.warning }}>اتصل بالإنترنت لإرسال طلب البضاعة.</Text>
          <Empty
            icon="inbox"
            title="المسودة محفوظة لحسابك"
            detail="اتصل بالإنترنت لمراجعة الكتالوج وإرسال الطلب أو التحقق من إرساله."
          />
        </>
      );
    // Waiting replaces the step only while there is no context at all. Once one is there, a
    // further search leaves the step and its search field on screen. A pending send needs no
    // catalogue and does not wait for one.
    if (!isReady || (isAsking && !context && !pending)) return <PeerWaiting label="نحضر المسودة والكتالوج" />;
    if (pending)
      return (
        <Card style={{ gap: 6 }}>
          <Text role="heading" style={{ fontSize: 18, fontWeight: '700' }}>
            طلب محفوظ للتحقق
          </Text>
          <Text>
            نحافظ على الكابتن والمنتجات والمرجع نفسه حتى تصل النتيجة. يمكنك إغلاق النافذة والعودة لاحقاً.
          </Text>
        </Card>
      );
    return (
      <PeerStage stageKey={step} direction={direction}>
        {step === 0 && <ProviderStep {...stepProps} />}
        {step === 1 && <ProductsStep {...stepProps} />}
        {step === 2 && <RequestReview state={state} />}
        {context && !context.enabled && (
          <Text style={{ color: colors.warning }}>إنشاء طلبات بضاعة جديدة غير مفعّل حالياً.</Text>
        )}
      </PeerStage>
    );
  }

  return (
    <Sheet
      testID="stock-request-composer"
      title="طلب بضاعة من كابتن"
      closeDisabled={isRunning}
      onClose={close}
      scrollRef={scroll}
      footer={footer()}
    >
      <StepHeader labels={['الكابتن المزوّد', 'المنتجات', 'المراجعة']} step={step} />
      <PeerFailure message={message} onPlace={mark('problem')} />
      {content()}
    </Sheet>
  );
}
