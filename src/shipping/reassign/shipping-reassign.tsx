/*
 * Leads the captain through a handover in three views: choosing a counterpart, confirming the
 * pair, and reading the result. The view is derived from two pieces of state, `pair` and `moved`,
 * and not stored by itself. Candidates are asked for by the order's id; a picked one becomes a
 * source and target pair, which `move` passes to the caller. The caller reports success by calling
 * `done`, which may happen apart from the settling of its promise.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { DirectionalSwap } from '@/shipping/switcher/directional-swap';
import { CandidateList } from './candidate-list';
import { ReassignConfirm } from './reassign-confirm';
import { ReassignDone } from './reassign-done';
import { pairOf, type ReassignPair } from './reassign-pair';

interface ShippingReassignProps {
  order: Order;
  currency: string;
  /** Makes the move; the message of its failure is shown. `done` can come after that, once a lost answer is known. */
  onConfirm: (source: Id, target: Id, note: string, done: () => void) => Promise<unknown>;
  onClose: () => void;
}

/**
 * Position of each view in the sequence. The swap gets these numbers as its index, so they have to
 * follow the order in which the captain goes through the views.
 */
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
  // Kept apart from `pair` because it records a move that has been made, not one that is planned.
  // Once it is set, it decides the view whatever `pair` and `error` hold.
  const [moved, setMoved] = useState<ReassignPair | null>(null);
  const [isMoving, setMoving] = useState(false);
  const [error, setError] = useState('');
  const [isUnderstood, setUnderstood] = useState(false);
  const [note, setNote] = useState('');

  // Serves both ways: a pair opens the confirmation and null returns to the list. Consent and
  // error belong to one pair and are reset, or a tick given for one order would count for the
  // next. The note is kept.
  const pick = (next: ReassignPair | null) => {
    setPair(next);
    setUnderstood(false);
    setError('');
  };
  // `chosen` is fixed when the move starts, so a `done` that arrives late still shows the pair
  // that was sent.
  const move = async (chosen: ReassignPair) => {
    setError('');
    setMoving(true);
    try {
      // The promise resolving doesn't change the view by itself; that is left to `done`.
      await onConfirm(chosen.source.id, chosen.target.id, note, () => setMoved(chosen));
    } catch (failure) {
      setError(messageOf(failure));
      // Thrown again after the message is stored, so that the button that started the move learns
      // of the failure too.
      throw failure;
    } finally {
      setMoving(false);
    }
  };

  // `moved` is asked first, since `pair` is still set after a success and would otherwise hold the
  // view at the confirmation.
  const view = moved ? 'done' : pair ? 'confirm' : 'list';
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
          isMoving={isMoving}
          error={error}
          onNote={setNote}
          onUnderstand={setUnderstood}
          onConfirm={() => move(pair)}
          onBack={() => pick(null)}
        />
      )}
      {moved && <ReassignDone {...moved} onClose={onClose} />}
    </DirectionalSwap>
  );
}
