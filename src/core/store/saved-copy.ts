import { AccessError, NetworkError } from '@/core/backend/errors';
import type { PreparedMap } from '@/core/basket/picking';
import { privateKey } from '@/core/vault/private-key';
import { normalizePreferences } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Gate } from './captain-store';
import type { Memory } from './memory';
import { preferencesKey } from './preferences-key';
import type { Run } from './refresh';
import type { StoreServices } from './services';

const isLostConnection = (failure: unknown) =>
  !(failure instanceof Error) ||
  failure instanceof NetworkError ||
  /network|fetch|timeout|اتصال/i.test(failure.message);

/** What a refresh does when it failed: it shows the last saved copy, or locks. */
export function createSavedCopy({ vault }: StoreServices, memory: Memory) {
  async function findCopy(run: Run): Promise<CaptainSnapshot | null> {
    const held = memory.get().snapshot;
    const user = run.session?.user.id;
    if (held && (user === undefined || held.owner === user)) return held;
    if (user === undefined) return null;
    return run.still(vault.get<CaptainSnapshot>(privateKey(user, 'snapshot')).catch(() => null));
  }

  async function lock(run: Run, failure: unknown, isLost: boolean, user: Id | undefined) {
    let gate: Gate = isLost ? 'offline' : 'unavailable';
    if (failure instanceof AccessError) {
      gate = 'access';
      memory.accessBlocked = true;
      if (user !== undefined)
        await run.still(vault.remove(privateKey(user, 'snapshot')).catch(() => undefined));
    }
    memory.publish({ gate, readonly: true, error: '' });
  }

  async function takeOver(run: Run, owner: Id) {
    if (memory.get().snapshot?.owner === owner) return;
    const read = <Value>(key: string) => vault.get<Value>(key).catch(() => null);
    const [preferences, prepared] = await run.still(
      Promise.all([read(preferencesKey(owner)), read<PreparedMap>(privateKey(owner, 'prepared'))]),
    );
    memory.prepared = prepared ?? {};
    memory.publish({ prefs: normalizePreferences(preferences), prepared: memory.prepared });
  }

  return async function showSavedCopy(run: Run, failure: unknown): Promise<false> {
    await run.still(Promise.resolve());
    const isLost = isLostConnection(failure);
    const user = run.session?.user.id ?? memory.get().snapshot?.owner;
    const copy = isLost && !memory.accessBlocked ? await findCopy(run) : null;
    if (!copy || !memory.isReadable(copy, user ?? '')) {
      await lock(run, failure, isLost, user);
      return false;
    }
    await takeOver(run, copy.owner);
    memory.show(copy, {
      readonly: true,
      error: 'تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا',
      gate: null,
    });
    return false;
  };
}
