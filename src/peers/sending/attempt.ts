import { AccessError, NetworkError } from '@/core/backend/errors';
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

function problemWith(failure: unknown) {
  if (isUncertain(failure)) return { kind: 'lost' } as const;
  const isDenied = failure instanceof AccessError || lacksPeerWork(failure);
  return { kind: isDenied ? 'denied' : 'refused', failure } as const;
}

/** Sends something as its owner and reads back what the server made of it. */
export async function attempt<Sent>(
  sender: Sender,
  send: () => Promise<unknown>,
  read: () => Promise<Sent>,
): Promise<Outcome<Sent>> {
  const problem = await problemOf(sender);
  if (problem) return problem;
  try {
    await send();
  } catch (failure) {
    return problemWith(failure);
  }
  // From here on it is recorded, whatever becomes of the reading.
  return read().then(
    (record) => ({ kind: 'done', record }),
    () => ({ kind: 'lost' }),
  );
}
