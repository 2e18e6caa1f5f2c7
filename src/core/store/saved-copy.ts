import { AccessError, NetworkError } from '@/core/backend/errors';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Gate } from './captain-store';
import type { Memory } from './memory';
import { readOwnRecords, snapshotKey } from './own-records';
import type { Run } from './run';
import type { StoreServices } from './services';

const isLostConnection = (failure: unknown) =>
  !(failure instanceof Error) ||
  failure instanceof NetworkError ||
  /network|fetch|timeout|اتصال/i.test(failure.message);

function gateOf(failure: unknown): Gate {
  if (failure instanceof AccessError) return 'access';
  return isLostConnection(failure) ? 'offline' : 'unavailable';
}

/** What a refresh does when it failed: it shows the last saved copy, or locks. */
export function createSavedCopy(vault: StoreServices['vault'], memory: Memory) {
  const readIfPossible = <Value>(key: string) => vault.get<Value>(key).catch(() => null);

  async function findCopy({ user }: Run): Promise<CaptainSnapshot | null> {
    const held = memory.get().snapshot;
    if (held && (user === undefined || held.owner === user)) return held;
    return user === undefined ? null : readIfPossible<CaptainSnapshot>(snapshotKey(user));
  }

  async function lock(run: Run, failure: unknown, user: Id | undefined): Promise<false> {
    const gate = gateOf(failure);
    if (gate === 'access') {
      memory.accessBlocked = true;
      if (user !== undefined) await vault.remove(snapshotKey(user)).catch(() => undefined);
      run.check();
    }
    memory.publish({ gate, readonly: true, error: '', loading: false });
    return false;
  }

  return async function showSavedCopy(run: Run, failure: unknown): Promise<false> {
    run.check();
    const shown = memory.get().snapshot?.owner;
    const user = run.user ?? shown;
    const copy = isLostConnection(failure) && !memory.accessBlocked ? await findCopy(run) : null;
    run.check();
    if (!copy || !memory.isReadable(copy, user)) return lock(run, failure, user);

    const own = copy.owner === shown ? null : await readOwnRecords(copy.owner, readIfPossible);
    run.check();
    memory.prepared = own?.prepared ?? memory.prepared;
    memory.publish({
      ...own,
      snapshot: copy,
      readonly: true,
      error: 'تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا',
      gate: null,
      loading: false,
    });
    return false;
  };
}
