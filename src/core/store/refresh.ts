import { AccessError } from '@/core/backend/errors';
import type { AuthSession } from '@/core/session/auth-session';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Memory } from './memory';
import { preparedKey, readOwnRecords, snapshotKey } from './own-records';
import { beginRun, Overtaken, type Run } from './run';
import { withSameParts } from './same-parts';
import { createSavedCopy } from './saved-copy';
import type { StoreServices } from './services';

export function createRefresh(services: StoreServices, memory: Memory) {
  const { api, vault } = services;
  const showSavedCopy = createSavedCopy(vault, memory);

  /** The snapshot as the backend has it, when the session still belongs to the same user afterwards. */
  async function load(run: Run, session: AuthSession): Promise<CaptainSnapshot> {
    const captain = await api.profile(session);
    const snapshot = await api.load(session, captain);
    run.check();
    const now = await services.session.current();
    run.check();
    if (now?.user.id !== snapshot.owner) throw new AccessError('تغير الحساب أثناء التحقق');
    return { ...snapshot, tokenUntil: (now.expires_at ?? 0) * 1000 };
  }

  async function takeOver(run: Run, owner: Id) {
    if (memory.get().snapshot?.owner === owner) return;
    const { prefs, prepared } = await readOwnRecords(owner, vault.get);
    run.check();
    memory.prepared = prepared;
    memory.publish({ prefs });
  }

  async function keep(run: Run, snapshot: CaptainSnapshot) {
    run.check();
    const isChanged = memory.reconcile(snapshot.orders);
    const { prepared } = memory;
    await memory.write(snapshotKey(snapshot.owner), snapshot);
    run.check();
    if (isChanged && memory.prepared === prepared) await memory.write(preparedKey(snapshot.owner), prepared);
  }

  async function showFresh(run: Run): Promise<boolean> {
    if (await vault.get('logged-out')) return false;
    const session = await services.session.current();
    run.check();
    memory.user = session?.user.id;
    if (!session) {
      memory.accessBlocked = false;
      await memory.clearShown({ gate: null });
      return false;
    }
    run.user = session.user.id;
    const held = memory.get().snapshot;
    if (held && held.owner !== run.user) {
      await memory.clearShown({ gate: 'checking' });
      run.check();
    }

    const snapshot = withSameParts(memory.get().snapshot, await load(run, session));
    await takeOver(run, snapshot.owner);
    await keep(run, snapshot);
    run.check();
    if (!memory.isReadable(snapshot)) {
      memory.publish({ gate: 'unavailable' });
      return false;
    }
    memory.accessBlocked = false;
    memory.publish({
      snapshot,
      prepared: memory.prepared,
      readonly: !memory.online,
      error: '',
      gate: null,
      loading: false,
    });
    return true;
  }

  async function runOnce(): Promise<boolean> {
    const { generation } = memory;
    const run = beginRun(memory);
    try {
      return await showFresh(run).catch((failure) => showSavedCopy(run, failure));
    } catch (failure) {
      if (failure instanceof Overtaken) return false;
      throw failure;
    } finally {
      if (generation === memory.generation) memory.publish({ loading: false });
    }
  }

  /** Every caller shares the run that is going on. */
  async function refresh(): Promise<boolean> {
    if (memory.authBusy) return false;
    if (memory.inflight !== null) return memory.inflight;
    const run = runOnce().finally(() => {
      if (memory.inflight === run) memory.inflight = null;
    });
    memory.inflight = run;
    return run;
  }

  /** Locks what may no longer be read. */
  function revalidate() {
    const { snapshot, gate } = memory.get();
    if (!snapshot || gate || memory.accessBlocked || memory.authBusy || memory.isReadable(snapshot)) return;
    memory.publish({ readonly: true, gate: memory.online ? 'checking' : 'offline' });
    if (memory.online) void refresh();
  }

  let isWanted = false;
  let isFollowing = false;

  /** One refresh after any number of changes; those made while it runs cause one more. */
  async function refreshAfterChange() {
    isWanted = true;
    if (isFollowing) return;
    isFollowing = true;
    try {
      while (isWanted) {
        await memory.inflight;
        isWanted = false;
        await refresh();
      }
    } finally {
      isFollowing = false;
    }
  }

  return { refresh, revalidate, refreshAfterChange };
}
