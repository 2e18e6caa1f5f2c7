import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { createKeptRequest } from '@/core/requests/kept-request';
import type { ClosedRound, RoundPreview } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';

/** Both outlive the screen: a round that was closed without an answer would be followed by an empty one. */
const request = createKeptRequest();
let unanswered: { owner: Id; seen: RoundPreview } | undefined;

/** What the answer would have told, read from the preview of the round that follows. */
function closedAs(seen: RoundPreview, { previous, from }: RoundPreview): ClosedRound | undefined {
  if (!previous || previous.round_no === seen.previous?.round_no) return undefined;
  return { round_no: previous.round_no, period_from: seen.from, period_to: from, snapshot: seen };
}

async function answerTo(owner: Id, seen: RoundPreview): Promise<ClosedRound> {
  const { last_seq, previous } = seen;
  try {
    return await api.closeRound(request.idFor(owner, previous?.round_no, last_seq), last_seq);
  } catch (failure) {
    const next = failure instanceof NetworkError && (await api.roundPreview().catch(() => undefined));
    const closed = next && closedAs(seen, next);
    if (closed) return closed;
    throw failure;
  }
}

/**
 * Closes the round as the captain has seen it, and looks for it when the answer is lost. Nothing comes back once
 * a later visit has found it closed, or closes it again: what became of it is told there.
 */
export async function closeRound(owner: Id, seen: RoundPreview): Promise<ClosedRound | undefined> {
  const sent = { owner, seen };
  unanswered = sent;
  try {
    const closed = await answerTo(owner, seen);
    if (unanswered !== sent) return undefined;
    unanswered = undefined;
    return closed;
  } catch (failure) {
    if (unanswered !== sent) return undefined;
    throw failure;
  }
}

/** The round that was closed without an answer, once the preview of the next one names it. It is told once. */
export function findClosed(owner: Id, next: RoundPreview): ClosedRound | undefined {
  const closed = unanswered?.owner === owner ? closedAs(unanswered.seen, next) : undefined;
  if (closed) unanswered = undefined;
  return closed;
}
