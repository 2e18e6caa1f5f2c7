import { createStore } from 'zustand/vanilla';
import type { Api } from '@/core/api/create-api';
import type { PeerCaptain, PeerProduct, PeerTransferDetails, PeerTransferKind } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import {
  chosen,
  emptyDraft,
  keptGoods,
  type PeerDraft,
  type PeerDraftEnvelope,
  type PeerPending,
} from '@/peers/rules/drafts';
import { peerErrorText } from '@/peers/rules/failures';
import { attempt, type Outcome, type Sender } from '@/peers/sending/attempt';
import type { DraftPlace } from '@/peers/sending/draft-place';
import { createKeeper } from '@/peers/sending/keeper';
import { merged } from '@/peers/sending/merged';
import { random } from '@/platform/random';

const KEPT_AFTER = 160;

export interface CompositionServices extends Pick<Sender, 'currentSession'> {
  api: Pick<Api, 'peerAction' | 'peerDetails'>;
  drafts: Pick<DraftPlace<PeerDraftEnvelope>, 'save' | 'remove'>;
}

export interface CompositionStart {
  owner: Id;
  kind: PeerTransferKind;
  /** What the device kept of an earlier composition. */
  initial: PeerDraftEnvelope | null;
  /** The transfer that is corrected. */
  correction?: PeerTransferDetails | null;
}

export interface Composition {
  draft: PeerDraft;
  /** Every product and every captain that the server has told of. */
  products: PeerProduct[];
  captains: PeerCaptain[];
  /** The earlier transfer that this one repeats. */
  repeated?: Id;
  pending: PeerPending | null;
  /** A send or its verification runs. */
  isRunning: boolean;
  /** The outcome of a begun send is open, so nothing of it may change. */
  isUncertain: boolean;
  /** What the server holds instead of the send that it refused. */
  current: PeerTransferDetails | null;
  message: string;
  end: { kind: 'sent' | 'reviewed'; transfer: PeerTransferDetails } | null;
}

const correctionDraft = ({ id, kind, receiver_id, amount, items }: PeerTransferDetails): PeerDraft => ({
  id,
  request: random.uuid(),
  kind,
  receiverId: receiver_id,
  amount: kind === 'cash' ? String(amount ?? '') : '',
  quantities: Object.fromEntries(items.map(({ product_id, qty }) => [product_id, qty])),
  note: '',
});

/** What the transfer holds already may stay in it, also where the warehouse has no more of it. */
const heldGoods = ({ items }: PeerTransferDetails): PeerProduct[] =>
  items.map(({ product_id, name, image, qty }) => ({
    id: product_id,
    name,
    image,
    on_hand: qty,
    reserved: qty,
    available: 0,
  }));

const receiverOf = ({ receiver_id, receiver_name, destination_name }: PeerTransferDetails): PeerCaptain => ({
  id: receiver_id,
  name: receiver_name,
  warehouse_name: destination_name,
  favorite: false,
});

const newDraft = (kind: PeerTransferKind) => emptyDraft(kind, random.uuid(), random.uuid());

const isBlank = ({ receiverId, amount, quantities, note }: PeerDraft) =>
  receiverId === '' && !amount.trim() && !note.trim() && Object.keys(quantities).length === 0;

/**
 * One transfer from its first letter to the server's answer. Money may hang on every answer, and every answer may be
 * lost: what is sent is written down first, and until its outcome is known only the very same is sent again.
 */
export function createComposition(
  { api, currentSession, drafts }: CompositionServices,
  { owner, kind, initial, correction }: CompositionStart,
) {
  const kept = !correction && initial?.draft.kind === kind ? initial : null;
  const {
    getState: get,
    setState: set,
    subscribe,
  } = createStore<Composition>(() => ({
    draft: correction ? correctionDraft(correction) : (kept?.draft ?? newDraft(kind)),
    products: correction ? heldGoods(correction) : keptGoods(kept?.selected),
    captains: correction ? [receiverOf(correction)] : [],
    repeated: kept?.repeat_source || undefined,
    pending: kept?.pending ?? null,
    isRunning: false,
    isUncertain: kept?.pending !== undefined,
    current: null,
    message: '',
    end: null,
  }));
  const sender: Sender = { owner, currentSession, strangerText: 'تغيّر حساب الدخول قبل الإرسال.' };
  let isStored = kept !== null;
  let isShown = false;

  const say = (message: string) => set({ message });

  function envelope(): PeerDraftEnvelope {
    const { draft, pending, products, repeated } = get();
    return {
      schema: 1,
      owner,
      draft,
      ...(repeated && { repeat_source: repeated }),
      ...(kind === 'stock' && { selected: chosen(products, draft) }),
      ...(pending && { pending }),
    };
  }

  const keeper = createKeeper(KEPT_AFTER, async () => {
    if (!isStored && isBlank(get().draft)) return;
    isStored = true;
    try {
      await drafts.save(envelope());
    } catch {
      say('تعذّر حفظ المسودة على الجهاز. أبقِ النافذة مفتوحة حتى اكتمال العملية.');
    }
  });

  /** The newest change is kept; a begun send and a correction keep themselves. */
  function keepSoon() {
    const { pending, end } = get();
    if (correction || pending || end) keeper.drop();
    else keeper.soon();
  }

  function edit(change: Partial<PeerDraft>) {
    const { draft, isRunning, isUncertain } = get();
    if (isRunning || isUncertain) return;
    set({ draft: { ...draft, ...change }, message: '' });
    keepSoon();
  }

  async function finish(started: PeerPending, transfer: PeerTransferDetails) {
    // A draft that stays behind is found to be sent when it is verified.
    await drafts.remove(started.request).catch(() => undefined);
    set({ end: { kind: 'sent', transfer } });
  }

  /** The server said no: the captain goes on with the draft, or begins anew where it was a correction. */
  async function dismiss(started: PeerPending, failure: unknown) {
    set({ pending: null, isUncertain: false, message: peerErrorText(failure) });
    if (started.action === 'send') {
      await drafts.save(envelope()).catch(() => undefined);
      return;
    }
    await drafts.remove(started.request).catch(() => undefined);
    isStored = false;
    if (correction) return;
    // Under the ids of the corrected transfer it would go out as a new one.
    set({ draft: newDraft(kind), repeated: undefined });
  }

  const attemptOf = ({ id, request, revision, action, payload }: PeerPending, isRepeated = false) =>
    attempt(
      sender,
      () => api.peerAction(id, request, revision, action, payload),
      () => api.peerDetails(id),
      isRepeated && action === 'send',
    );

  /** The first loss is followed by one more attempt at once. */
  async function sendTwice(started: PeerPending, isRepeated: boolean): Promise<Outcome<PeerTransferDetails>> {
    const first = await attemptOf(started, isRepeated);
    if (first.kind !== 'lost' || !isShown) return first;
    set({ isUncertain: true });
    const second = await attemptOf(started, true);
    return second.kind === 'done' ? second : first;
  }

  async function write(): Promise<Outcome<never> | null> {
    isStored = true;
    return drafts.save(envelope()).then(
      () => null,
      (failure: unknown) => ({ kind: 'unsent', failure }),
    );
  }

  async function deliver(started: PeerPending, isRepeated: boolean) {
    set({ pending: started });
    keepSoon();
    const problem = await write();
    if (!isShown) return;
    const outcome = problem ?? (await sendTwice(started, isRepeated));
    if (outcome.kind === 'done') return finish(started, outcome.record);
    if (!isShown) return;
    if (outcome.kind === 'lost')
      return say('انقطع الاتصال قبل استلام النتيجة. حفظنا مرجع الإرسال للتحقق أو إعادة المحاولة بأمان.');
    // Whoever is turned away now has learned nothing about an earlier attempt.
    if (isRepeated && outcome.kind !== 'refused') return say(peerErrorText(outcome.failure));
    return dismiss(started, outcome.failure);
  }

  async function check(started: PeerPending) {
    const outcome = await attemptOf(started);
    if (outcome.kind === 'done') return finish(started, outcome.record);
    if (!isShown) return;
    if (outcome.kind === 'lost')
      return say('لم يُحسم الإرسال بعد. أعد المحاولة بالمرجع نفسه؛ لن تُنشأ عملية ثانية.');
    say(peerErrorText(outcome.failure));
    if (outcome.kind === 'unsent') return;
    const current = await api.peerDetails(started.id).catch(() => null);
    if (current) set({ current });
  }

  async function run(work: () => Promise<void>) {
    if (get().isRunning) return;
    set({ isRunning: true, message: '' });
    await work().finally(() => set({ isRunning: false }));
  }

  function begin(prepare: () => PeerPending): PeerPending | null {
    try {
      return prepare();
    } catch (failure) {
      say(peerErrorText(failure));
      return null;
    }
  }

  return {
    get,
    subscribe,

    /** What the device keeps of it is written while it is shown. */
    show() {
      isShown = true;
      keepSoon();
      return () => {
        isShown = false;
        keeper.flush();
      };
    },

    say,

    edit,

    setQuantity(product: Id, quantity: number) {
      edit({ quantities: { ...get().draft.quantities, [product]: quantity } });
    },

    /** Takes in what the server told. */
    learn(told: { products?: readonly PeerProduct[]; captains?: readonly PeerCaptain[] }) {
      const { products, captains } = get();
      set({
        products: merged(products, told.products),
        captains: merged(captains, told.captains),
      });
    },

    /** Sends what was begun before, else what `prepare` makes of the draft. */
    async send(prepare: () => PeerPending) {
      const { pending, isRunning } = get();
      const started = isRunning ? null : (pending ?? begin(prepare));
      if (started) await run(() => deliver(started, pending !== null));
    },

    async verify() {
      const { pending } = get();
      if (pending) await run(() => check(pending));
    },

    /** Gives the begun send up for what the server holds. */
    async review() {
      const { current, draft } = get();
      if (!current) return;
      await run(async () => {
        try {
          await drafts.remove(draft.request);
          set({ end: { kind: 'reviewed', transfer: current } });
        } catch (failure) {
          say(peerErrorText(failure));
        }
      });
    },
  };
}

export type CompositionObject = ReturnType<typeof createComposition>;
