import { AccessError, NetworkError } from '@/core/backend/errors';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Gate } from './captain-store';
import type { Memory } from './memory';
import { showOwnRecords, snapshotKey } from './own-records';
import { Overtaken, type Run } from './run';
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
  async function findCopy({ user }: Run): Promise<CaptainSnapshot | null> {
    const held = memory.get().snapshot;
    if (held && (user === undefined || held.owner === user)) return held;
    return user === undefined ? null : vault.get<CaptainSnapshot>(snapshotKey(user)).catch(() => null);
  }

  /** Shows the copy for reading, and tells whether there was one that may be read. */
  async function showCopy(run: Run, user: Id | undefined): Promise<boolean> {
    const copy = memory.accessBlocked ? null : await findCopy(run);
    run.check();
    if (!copy || !memory.isReadable(copy, user)) return false;

    // What cannot be read now is read with the next refresh.
    await showOwnRecords(vault, memory, copy.owner, run.check).catch(() => undefined);
    run.check();
    memory.publish({
      snapshot: copy,
      readonly: true,
      error: 'تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا',
      gate: null,
      loading: false,
    });
    return true;
  }

  async function lock(run: Run, failure: unknown, user: Id | undefined) {
    const gate = gateOf(failure);
    if (gate === 'access') {
      memory.accessBlocked = true;
      if (user !== undefined) await vault.remove(snapshotKey(user)).catch(() => undefined);
      run.check();
    }
    memory.publish({ gate, readonly: true, error: '', loading: false });
  }

  return {
    async showSavedCopy(run: Run, failure: unknown): Promise<false> {
      run.check();
      const user = run.user ?? memory.get().snapshot?.owner;
      if (!isLostConnection(failure) || !(await showCopy(run, user))) await lock(run, failure, user);
      return false;
    },

    /** Shows the copy unless a refresh has shown something or was refused by then; what may not be read locks nothing. */
    async showAtOnce(run: Run) {
      const check = () => {
        run.check();
        if (memory.get().snapshot || memory.accessBlocked) throw new Overtaken();
      };
      await showCopy({ ...run, check }, run.user);
    },
  };
}
