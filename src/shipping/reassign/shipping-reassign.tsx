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
  const [isDone, setDone] = useState(false);
  const [isUncertain, setUncertain] = useState(false);
  const [isUnderstood, setUnderstood] = useState(false);
  const [note, setNote] = useState('');
  const [error, setError] = useState('');

  const pick = (next: ReassignPair | null) => {
    setPair(next);
    setUnderstood(false);
    setError('');
  };
  const move = async ({ source, target }: ReassignPair) => {
    setError('');
    try {
      await onConfirm(source.id, target.id, note);
      setDone(true);
    } catch (failure) {
      setError(messageOf(failure));
      setUncertain(failure instanceof NetworkError);
      throw failure;
    }
  };

  // After a lost answer only the order itself tells whether the parcel has moved.
  const hasMoved = isDone || (isUncertain && pair !== null && isReassigned(order, pair));
  const view = !pair ? 'list' : hasMoved ? 'done' : 'confirm';
  return (
    <DirectionalSwap index={views[view]}>
      {!pair && (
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
      {pair && !hasMoved && (
        <ReassignConfirm
          {...pair}
          note={note}
          isUnderstood={isUnderstood}
          error={error}
          onNote={setNote}
          onUnderstand={setUnderstood}
          onConfirm={() => move(pair)}
          onBack={() => pick(null)}
        />
      )}
      {pair && hasMoved && <ReassignDone {...pair} onClose={onClose} />}
    </DirectionalSwap>
  );
}
