import { AccessError, NetworkError, RefusalError } from '@/core/backend/errors';
import type { Id } from '@/domain/records/vocabulary';
import { isUncertain, lacksPeerWork } from '@/peers/rules/failures';

/** What became of one attempt to send something. */
export type Outcome<Sent> =
  | { kind: 'done'; record: Sent }
  /** It may have reached the server: only the very same may follow. */
  | { kind: 'lost' }
  /** The server looked at it and said no. */
  | { kind: 'refused'; failure: unknown }
  /** The server turned the caller away before it looked. */
  | { kind: 'denied'; failure: unknown }
  /** The server was not asked. */
  | { kind: 'unsent'; failure: unknown };

export interface Sender {
  owner: Id;
  currentSession: () => Promise<{ user: { id: Id } } | null>;
  /** Said when somebody else is signed in by now. */
  strangerText: string;
}

async function problemOf({ owner, currentSession, strangerText }: Sender) {
  const stranger = { kind: 'unsent', failure: new Error(strangerText) } as const;
  try {
    const session = await currentSession();
    return session?.user.id === owner ? null : stranger;
  } catch (failure) {
    return failure instanceof NetworkError ? ({ kind: 'lost' } as const) : stranger;
  }
}

/** Whoever may not send at all has learned nothing about what was sent. */
const isDenial = (failure: unknown): boolean =>
  failure instanceof AccessError ||
  (failure instanceof RefusalError && failure.code === 'OV403') ||
  lacksPeerWork(failure);

function problemWith(failure: unknown) {
  if (isUncertain(failure)) return { kind: 'lost' } as const;
  return { kind: isDenial(failure) ? 'denied' : 'refused', failure } as const;
}

/**
 * Sends something as its owner and reads back what the server made of it. Something new that went out before, under the
 * same id, may be there already: then a refusal does not count.
 */
export async function attempt<Sent>(
  sender: Sender,
  send: () => Promise<unknown>,
  read: () => Promise<Sent>,
  mayBeThere = false,
): Promise<Outcome<Sent>> {
  const problem = await problemOf(sender);
  if (problem) return problem;
  try {
    await send();
  } catch (failure) {
    const refusal = problemWith(failure);
    if (refusal.kind !== 'refused' || !mayBeThere) return refusal;
    return read().then(
      (record) => ({ kind: 'done', record }),
      (unread: unknown) => (isUncertain(unread) ? { kind: 'lost' } : refusal),
    );
  }
  // From here on it is recorded, whatever becomes of the reading.
  return read().then(
    (record) => ({ kind: 'done', record }),
    () => ({ kind: 'lost' }),
  );
}
