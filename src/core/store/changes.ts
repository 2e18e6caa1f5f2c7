/*
 * Carries out what a captain changes: work sent to the backend, preferences and the prepared map.
 * mutate and settle both hand their work to one shared answerTo, and fail afterwards if
 * memory.generation moved meanwhile. mutate also holds memory.mutating for its whole run and
 * brings the snapshot up to date, by a patch or a refresh. savePreferences shows its value before
 * the write and takes it back on failure, while savePrepared publishes after the write.
 */
import type { PreparedMap } from '@/core/basket/picking';
import { normalizePreferences } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { SnapshotPatch, StoreOperations } from './captain-store';
import { createLostAnswers, type Trace } from './lost-answers';
import type { Memory } from './memory';
import { preparedKey, showOwnRecords } from './own-records';
import { preferencesKey } from './preferences-key';
import type { StoreServices } from './services';

const NEEDS_CONNECTION = 'هذه العملية تحتاج اتصالًا وجلسة صالحة';
const ACCOUNT_CHANGED = 'تغير الحساب أثناء العملية';

export function createChanges(
  vault: StoreServices['vault'],
  memory: Memory,
  refreshing: Pick<StoreOperations, 'refresh' | 'refreshAfterChange' | 'refreshAnew'>,
): Pick<StoreOperations, 'mutate' | 'settle' | 'savePreferences' | 'savePrepared'> {
  const answerTo = createLostAnswers(memory, refreshing);
  const { refreshAfterChange } = refreshing;

  const readOwnRecords = (owner: Id) =>
    showOwnRecords(vault, memory, owner, () => {
      if (memory.get().snapshot?.owner !== owner) throw new Error(ACCOUNT_CHANGED);
    });

  /** The snapshot, while it may be changed. */
  function changeable(refusal: string): CaptainSnapshot {
    // Nothing here waits, so callers get either a usable snapshot or an error before they have
    // changed anything.
    const { snapshot, readonly, gate } = memory.get();
    if (
      !snapshot ||
      readonly ||
      gate ||
      memory.accessBlocked ||
      !memory.connection.isOnline() ||
      !memory.isReadable(snapshot)
    )
      throw new Error(refusal);
    return snapshot;
  }

  function applyPatch(snapshot: CaptainSnapshot, patch: SnapshotPatch) {
    memory.patches += 1;
    const patched = patch(snapshot);
    // reconcile goes first because the publish below reads memory.prepared. A failed write is
    // swallowed, so the patched snapshot is shown all the same.
    if (memory.reconcile(patched.orders))
      memory.write(preparedKey(patched.owner), memory.prepared).catch(() => undefined);
    memory.publish({ snapshot: patched, prepared: memory.prepared });
    void refreshAfterChange();
  }

  /** For work that begins now: fails once its captain has left, so that nobody else is told what became of it. */
  function accountCheck() {
    // A sign-out event raises the generation: work begun at 3 that ends at 4 throws, even if the
    // same captain has signed in again.
    const { generation } = memory;
    return () => {
      if (generation !== memory.generation) throw new Error(ACCOUNT_CHANGED);
    };
  }

  async function mutate<Result>(
    work: () => Promise<Result>,
    patch?: SnapshotPatch,
    trace?: Trace<Result>,
  ): Promise<Result> {
    if (memory.mutating) throw new Error('انتظر اكتمال العملية الحالية');
    // No await stands between the check above and the flag below, so two calls cannot both pass. A
    // refusal here leaves the flag down.
    const before = changeable(NEEDS_CONNECTION);
    const checkAccount = accountCheck();
    memory.mutating = true;
    memory.publish({ busy: memory.isBusy() });
    try {
      const { result, isShown } = await answerTo(work, before, trace);
      checkAccount();
      if (isShown) return result;
      // Read again, because a refresh may have replaced the snapshot while the work ran; patching
      // the earlier one would undo it.
      const held = memory.get().snapshot;
      if (patch && held?.owner === before.owner) applyPatch(held, patch);
      else await refreshAfterChange();
      checkAccount();
      return result;
    } finally {
      memory.mutating = false;
      memory.publish({ busy: memory.isBusy() });
    }
  }

  // Leaves memory.mutating alone, so it can run inside the work of a mutate. It neither patches
  // nor refreshes.
  const settle: StoreOperations['settle'] = async (work, trace) => {
    const checkAccount = accountCheck();
    const { result } = await answerTo(work, changeable(NEEDS_CONNECTION), trace);
    checkAccount();
    return result;
  };

  async function savePreferences(change: Parameters<StoreOperations['savePreferences']>[0]) {
    const owner = memory.get().snapshot?.owner;
    // What could not be read yet must not be overwritten with substitutes.
    if (owner !== undefined && memory.ownRecordsOf !== owner) await readOwnRecords(owner);
    const { snapshot, prefs: before } = memory.get();
    if (!snapshot || snapshot.owner !== owner) return;
    const prefs = normalizePreferences({ ...before, ...change });
    memory.publish({ prefs });
    try {
      await memory.write(preferencesKey(snapshot.owner), prefs);
    } catch (failure) {
      const now = memory.get();
      // Compared by identity: if a second save published its own object while this write was
      // failing, that newer one stays on screen.
      if (now.snapshot?.owner === snapshot.owner && now.prefs === prefs) memory.publish({ prefs: before });
      throw failure;
    }
  }

  async function savePrepared(update: (map: PreparedMap) => PreparedMap) {
    const { owner } = changeable('تأكيد التجهيز يحتاج اتصالًا ببيانات الطلب الحالية');
    const before = memory.prepared;
    const next = update(before);
    // Set before the write, so that a second call meanwhile builds on this map instead of the one
    // before it.
    memory.prepared = next;
    try {
      await memory.write(preparedKey(owner), next);
    } catch (failure) {
      // What was shown meanwhile may hold the map that could not be kept.
      if (memory.prepared === next) {
        memory.prepared = before;
        memory.publish({ prepared: before });
      }
      throw failure;
    }
    // Publishes what memory holds now, not next, since a later call may already have replaced it.
    if (memory.get().snapshot?.owner === owner) memory.publish({ prepared: memory.prepared });
  }

  return { mutate, settle, savePreferences, savePrepared };
}
