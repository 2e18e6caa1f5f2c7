import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import type { Id } from '@/domain/records/vocabulary';
import type { ClubClaim } from '@/domain/records/wallet';
import { announce } from '@/platform/announcements';
import { clock } from '@/platform/clock';
import { haptic } from '@/platform/haptics';
import { type ClubRefusal, clubRefusal, deliveryOutcome, unread } from './club-refusal';
import { type ClubField, clubChanges } from './club-rules';

export interface LoadProblem {
  message: string;
  isNetwork: boolean;
}

interface Lists {
  /** Undefined until they are loaded, null when the server has no club. */
  claims?: ClubClaim[] | null;
  problem: LoadProblem | null;
  loadedAt: number | null;
}

/** The claims that the captain hands over, read anew whenever asked. */
function useClaims() {
  const [lists, setLists] = useState<Lists>({ problem: null, loadedAt: null });
  const begin = useNewestOnly();

  /** Gives its own answer back, also when a newer one shows by then; nothing after a failure. */
  const load = () => {
    const isNewest = begin();
    return api.clubRewards().then(
      (claims) => {
        if (isNewest()) setLists({ claims, problem: null, loadedAt: clock.now() });
        return claims;
      },
      (failure: unknown) => {
        const problem = { message: messageOf(failure), isNetwork: failure instanceof NetworkError };
        if (isNewest()) setLists((before) => ({ ...before, problem }));
        return undefined;
      },
    );
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  return { ...lists, load };
}

export interface Delivery {
  busy: boolean;
  refusal: ClubRefusal | null;
  /** Grows with every refusal, also with the same one again. */
  refusalKey: number;
  /** The captain has looked at what changed. */
  reviewed: boolean;
  changed: ClubField[];
  done: ClubClaim | null;
}

const idle: Delivery = {
  busy: false,
  refusal: null,
  refusalKey: 0,
  reviewed: false,
  changed: [],
  done: null,
};

interface Tried {
  delivered?: ClubClaim;
  refusal?: ClubRefusal;
  changed?: ClubField[];
  isLost?: boolean;
}

/** Hands a reward over once; after a failure the list says what really became of it. */
function tryDelivery(claim: ClubClaim, wasSent: boolean, load: ReturnType<typeof useClaims>['load']) {
  return api.deliverClubReward(claim.claim_id, claim.revision).then(
    (answer): Tried => {
      const outcome = deliveryOutcome(answer);
      return outcome === 'delivered' ? { delivered: { ...claim, ...answer } } : { refusal: outcome };
    },
    async (failure: unknown): Promise<Tried> => {
      const claims = await load();
      const fresh = claims?.find(({ claim_id }) => claim_id === claim.claim_id);
      // A refusal says nothing about the delivery before it, whose answer was lost.
      const isLost = failure instanceof NetworkError || (wasSent && claims === undefined);
      if ((isLost || wasSent) && fresh?.stage === 'fulfilled') return { delivered: fresh, isLost: true };
      const refusal = clubRefusal(failure instanceof Error ? failure.message : '', isLost);
      const changed = refusal.kind === 'stale' && fresh ? clubChanges(claim, fresh) : [];
      return { refusal: claims === undefined ? unread(refusal) : refusal, changed, isLost };
    },
  );
}

interface RewardsOptions {
  /** Rewards whose delivery was recorded from this phone, or may have been without an answer. */
  sent: Set<Id>;
  readonly: boolean;
  haptics: boolean;
}

/** The rewards, the one that is open, and its delivery. */
export function useRewards({ sent, readonly, haptics }: RewardsOptions) {
  const { claims, problem, loadedAt, load } = useClaims();
  const [isRefreshing, setRefreshing] = useState(false);
  const [opened, setOpened] = useState<ClubClaim | null>(null);
  const [delivery, setDelivery] = useState(idle);
  const isSending = useRef(false);
  const begin = useNewestOnly();

  const own = claims?.find(({ claim_id }) => claim_id === opened?.claim_id);
  const shown = opened && (own ?? opened);
  const change = (part: Partial<Delivery>) => setDelivery((before) => ({ ...before, ...part }));

  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };

  const tell = ({ delivered, refusal, changed = [] }: Tried) => {
    if (haptics) haptic(delivered ? 'success' : 'error');
    if (delivered) {
      change({ refusal: null, done: delivered });
      announce(`تم تسليم الجائزة #${delivered.request_no}`);
    } else if (refusal) {
      setDelivery((before) => ({
        ...before,
        refusal,
        changed,
        reviewed: false,
        refusalKey: before.refusalKey + 1,
      }));
      announce(refusal.title);
    }
  };

  const deliver = async () => {
    if (!shown || isSending.current || readonly) return;
    isSending.current = true;
    const isOpen = begin();
    change({ busy: true });
    const tried = await tryDelivery(shown, sent.has(shown.claim_id), load);
    if (tried.isLost || tried.delivered) sent.add(shown.claim_id);
    if (!isOpen()) return;
    tell(tried);
    // After a failure the list has been read already.
    if (tried.isLost === undefined) await load();
    isSending.current = false;
    change({ busy: false });
  };

  const show = (claim: ClubClaim | null) => {
    setDelivery(idle);
    setOpened(claim);
  };

  return {
    claims,
    problem,
    loadedAt,
    isRefreshing,
    refresh,
    shown,
    /** The open claim is still the captain's. */
    isMine: own !== undefined,
    delivery,
    open: (claim: ClubClaim) => show(claim),
    close: () => show(null),
    deliver: () => void deliver(),
    markReviewed: () => change({ reviewed: true }),
    reload: () => {
      change({ refusal: null, changed: [] });
      void refresh();
    },
  };
}

export type Rewards = ReturnType<typeof useRewards>;
