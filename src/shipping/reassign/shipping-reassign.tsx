import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { DirectionalSwap } from '@/shipping/switcher/directional-swap';
import { CandidateList } from './candidate-list';
import { ReassignConfirm } from './reassign-confirm';
import { ReassignDone } from './reassign-done';
import { isReassigned, pairOf, type ReassignPair } from './reassign-pair';

interface ShippingReassignProps {
  order: Order;
  currency: string;
  /** Makes the move; the message of its failure is shown. */
  onConfirm: (source: Id, target: Id, note: string) => Promise<unknown>;
  onClose: () => void;
}

interface FailedMove {
  pair: ReassignPair;
  message: string;
  /** The server may have made the move all the same. */
  isLost: boolean;
}

const views = { list: 0, confirm: 1, done: 2 } as const;

/** Gives a parcel that nobody fetched to another order, where it lies. */
export function ShippingReassign({ order, currency, onConfirm, onClose }: ShippingReassignProps) {
  const {
    answer,
    error: loadError,
    isAsking,
    again,
  } = useAnswer(order.id, () => api.shippingReassignCandidates(order.id));
  const [pair, setPair] = useState<ReassignPair | null>(null);
  const [moved, setMoved] = useState<ReassignPair | null>(null);
  const [failed, setFailed] = useState<FailedMove | null>(null);
  const [isUnderstood, setUnderstood] = useState(false);
  const [note, setNote] = useState('');

  const pick = (next: ReassignPair | null) => {
    setPair(next);
    setUnderstood(false);
    setFailed(null);
  };
  const move = async (chosen: ReassignPair) => {
    setFailed(null);
    try {
      await onConfirm(chosen.source.id, chosen.target.id, note);
      setMoved(chosen);
    } catch (failure) {
      setFailed({ pair: chosen, message: messageOf(failure), isLost: failure instanceof NetworkError });
      throw failure;
    }
  };

  // After a lost answer only the order itself tells whether the parcel has moved.
  const done = moved ?? (failed?.isLost && isReassigned(order, failed.pair) ? failed.pair : null);
  const view = done ? 'done' : pair ? 'confirm' : 'list';
  return (
    <DirectionalSwap index={views[view]}>
      {view === 'list' && (
        <CandidateList
          order={order}
          currency={currency}
          candidates={isAsking ? undefined : answer}
          error={loadError}
          onPick={(candidate) => answer && pick(pairOf(answer.role, order, candidate))}
          onRetry={() => void again()}
          onClose={onClose}
        />
      )}
      {view === 'confirm' && pair && (
        <ReassignConfirm
          {...pair}
          note={note}
          isUnderstood={isUnderstood}
          error={failed?.pair === pair ? failed.message : ''}
          onNote={setNote}
          onUnderstand={setUnderstood}
          onConfirm={() => move(pair)}
          onBack={() => pick(null)}
        />
      )}
      {done && <ReassignDone {...done} onClose={onClose} />}
    </DirectionalSwap>
  );
}
