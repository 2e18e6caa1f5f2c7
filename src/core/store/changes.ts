import { type PreparedMap, reconcilePrepared } from '@/core/basket/picking';
import { privateKey } from '@/core/vault/private-key';
import { normalizePreferences } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { SnapshotPatch, StoreOperations } from './captain-store';
import type { Memory } from './memory';
import { preferencesKey } from './preferences-key';

interface Refreshing {
  refresh: () => Promise<boolean>;
  reconcileAfterChange: () => Promise<void>;
}

export function createChanges(
  memory: Memory,
  { refresh, reconcileAfterChange }: Refreshing,
): Pick<StoreOperations, 'mutate' | 'savePreferences' | 'savePrepared'> {
  /** The snapshot, while it may be changed. */
  function changeable(refusal: string): CaptainSnapshot {
    const { snapshot, readonly, gate } = memory.get();
    if (
      !snapshot ||
      readonly ||
      gate ||
      memory.accessBlocked ||
      !memory.online ||
      !memory.isReadable(snapshot)
    )
      throw new Error(refusal);
    return snapshot;
  }

  function applyPatch(snapshot: CaptainSnapshot, patch: SnapshotPatch) {
    memory.patches += 1;
    const patched = patch(snapshot);
    const reconciled = reconcilePrepared(patched.orders, memory.prepared);
    if (JSON.stringify(reconciled) !== JSON.stringify(memory.prepared)) {
      memory.publishPrepared(reconciled);
      memory.write(privateKey(patched.owner, 'prepared'), reconciled).catch(() => undefined);
    }
    memory.show(patched);
    void reconcileAfterChange();
  }

  async function mutate<Result>(work: () => Promise<Result>, patch?: SnapshotPatch): Promise<Result> {
    if (memory.mutating) throw new Error('انتظر اكتمال العملية الحالية');
    const { owner } = changeable('هذه العملية تحتاج اتصالًا وجلسة صالحة');
    const { generation } = memory;
    memory.mutating = true;
    memory.publishBusy();
    try {
      const result = await work();
      if (generation !== memory.generation) throw new Error('تغير الحساب أثناء العملية');
      const held = memory.get().snapshot;
      if (patch && held?.owner === owner) applyPatch(held, patch);
      else {
        // A refresh that began before the change may not know of it yet.
        await memory.inflight;
        await refresh();
      }
      return result;
    } finally {
      memory.mutating = false;
      memory.publishBusy();
    }
  }

  async function savePreferences(change: Parameters<StoreOperations['savePreferences']>[0]) {
    const { snapshot, prefs: before } = memory.get();
    if (!snapshot) return;
    const prefs = normalizePreferences({ ...before, ...change });
    memory.publish({ prefs });
    try {
      await memory.write(preferencesKey(snapshot.owner), prefs);
    } catch (failure) {
      const now = memory.get();
      if (now.snapshot?.owner === snapshot.owner && now.prefs === prefs) memory.publish({ prefs: before });
      throw failure;
    }
  }

  async function savePrepared(update: (map: PreparedMap) => PreparedMap) {
    const { owner } = changeable('تأكيد التجهيز يحتاج اتصالًا ببيانات الطلب الحالية');
    const before = memory.prepared;
    const next = update(before);
    memory.prepared = next;
    try {
      await memory.write(privateKey(owner, 'prepared'), next);
    } catch (failure) {
      // What was shown meanwhile may hold the map that could not be kept.
      if (memory.prepared === next) memory.publishPrepared(before);
      throw failure;
    }
    if (memory.get().snapshot?.owner === owner) memory.publishPrepared(memory.prepared);
  }

  return { mutate, savePreferences, savePrepared };
}
