import { createStore } from 'zustand/vanilla';
import type { Api } from '@/core/api/create-api';
import type { PeerCaptain, PeerStockRequestDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import {
  chosen,
  emptyDraft,
  type PeerDraft,
  type RequestedProduct,
  restoreStockRequestDraft,
  type StockRequestDraftEnvelope,
  type StockRequestPending,
} from '@/peers/rules/drafts';
import { peerErrorText } from '@/peers/rules/failures';
import { attempt, type Outcome, type Sender } from '@/peers/sending/attempt';
import type { DraftPlace } from '@/peers/sending/draft-place';
import { createKeeper } from '@/peers/sending/keeper';
import { merged } from '@/peers/sending/merged';
import { random } from '@/platform/random';

const KEPT_AFTER = 180;

export interface RequestServices extends Pick<Sender, 'currentSession'> {
  api: Pick<Api, 'peerStockRequestAction' | 'peerStockRequestDetails'>;
  drafts: DraftPlace<StockRequestDraftEnvelope>;
}

export interface RequestComposition {
  /** What the device kept has been read. */
  isReady: boolean;
  draft: PeerDraft;
  /** Every product and every provider that the server has told of. */
  products: RequestedProduct[];
  providers: PeerCaptain[];
  /** A send whose outcome is open: nothing of it may change. */
  pending: StockRequestPending | null;
  isRunning: boolean;
  message: string;
  /** The request as the server recorded it. */
  saved: PeerStockRequestDetails | null;
}

/** One request for goods from its first letter to the server's answer, with every answer that gets lost between. */
export function createRequestComposition({ api, currentSession, drafts }: RequestServices, owner: Id) {
  const {
    getState: get,
    setState: set,
    subscribe,
  } = createStore<RequestComposition>(() => ({
    isReady: false,
    draft: emptyDraft('stock', random.uuid(), random.uuid()),
    products: [],
    providers: [],
    pending: null,
    isRunning: false,
    message: '',
    saved: null,
  }));
  const sender: Sender = { owner, currentSession, strangerText: 'تغيّر حساب الدخول قبل إرسال الطلب.' };
  let isShown = false;

  const say = (message: string) => set({ message });

  function envelope(): StockRequestDraftEnvelope {
    const { draft, products, pending } = get();
    return { schema: 1, owner, draft, selected: chosen(products, draft), ...(pending && { pending }) };
  }

  const keeper = createKeeper(KEPT_AFTER, () =>
    drafts.save(envelope()).catch(() => say('تعذّر حفظ المسودة على الجهاز.')),
  );

  /** A begun send is kept when it begins. */
  function keepSoon() {
    const { isReady, pending, saved } = get();
    if (isReady && !pending && !saved) keeper.soon();
    else keeper.drop();
  }

  function edit(change: Partial<PeerDraft>) {
    const { draft, isRunning, pending } = get();
    if (isRunning || pending) return;
    set({ draft: { ...draft, ...change }, message: '' });
    keepSoon();
  }

  async function restore() {
    const kept = restoreStockRequestDraft(await drafts.read().catch(() => null), owner);
    if (!isShown) return;
    set({
      isReady: true,
      ...(kept && {
        draft: kept.draft,
        products: merged(kept.selected, get().products),
        pending: kept.pending ?? null,
      }),
    });
    keepSoon();
  }

  async function outcomeOf({ id, request, payload }: StockRequestPending, isRepeated: boolean) {
    const problem = await drafts.save(envelope()).then(
      () => null,
      (failure: unknown): Outcome<never> => ({ kind: 'unsent', failure }),
    );
    if (problem || !isShown) return problem;
    return attempt(
      sender,
      () => api.peerStockRequestAction(id, request, 0, 'request', payload),
      () => api.peerStockRequestDetails(id),
      isRepeated,
    );
  }

  async function deliver(started: StockRequestPending, isRepeated: boolean) {
    set({ pending: started, message: '' });
    keepSoon();
    const outcome = await outcomeOf(started, isRepeated);
    if (outcome?.kind === 'done') {
      // A draft that stays behind is found to be sent when it is resumed.
      await drafts.remove(started.request).catch(() => undefined);
      return set({ saved: outcome.record });
    }
    if (!outcome || !isShown) return;
    if (outcome.kind === 'lost')
      return say('لم نحسم نتيجة الإرسال. استأنف بالمرجع نفسه للتحقق دون طلب جديد.');
    say(peerErrorText(outcome.failure));
    // Whoever is turned away now has learned nothing about an earlier attempt.
    if (isRepeated && outcome.kind !== 'refused') return;
    set({ pending: null });
    await drafts.save(envelope()).catch(() => undefined);
  }

  return {
    get,
    subscribe,
    say,

    /** Reads what the device kept, and keeps what changes while it is shown. */
    show() {
      isShown = true;
      void restore();
      return () => {
        isShown = false;
        keeper.flush();
      };
    },

    edit,

    setQuantity(product: Id, quantity: number) {
      edit({ quantities: { ...get().draft.quantities, [product]: quantity } });
    },

    /** Takes in what the server told. */
    learn(told: { products?: readonly RequestedProduct[]; providers?: readonly PeerCaptain[] }) {
      const { products, providers } = get();
      set({
        products: merged(products, told.products),
        providers: merged(providers, told.providers),
      });
      keepSoon();
    },

    /** Sends what was begun before, else what `prepare` makes of the draft. */
    async send(prepare: () => object) {
      const { pending, isRunning, draft } = get();
      if (isRunning) return;
      try {
        const started = pending ?? { id: draft.id, request: draft.request, payload: prepare() };
        set({ isRunning: true });
        await deliver(started, pending !== null);
      } catch (failure) {
        say(peerErrorText(failure));
      } finally {
        set({ isRunning: false });
      }
    },
  };
}

export type RequestCompositionObject = ReturnType<typeof createRequestComposition>;
