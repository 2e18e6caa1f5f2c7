import { AccessError } from '@/core/backend/errors';
import { type PreparedMap, reconcilePrepared } from '@/core/basket/picking';
import type { AuthSession } from '@/core/session/auth-session';
import { privateKey } from '@/core/vault/private-key';
import { normalizePreferences } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Memory } from './memory';
import { preferencesKey } from './preferences-key';
import { createSavedCopy } from './saved-copy';
import type { StoreServices } from './services';

/** Ends a run that a sign-in, a sign-out or a change has overtaken. */
class Overtaken extends Error {}

/** One run of a refresh: what it knows, and whether it may still show it. */
export interface Run {
  session: AuthSession | null;
  /** Passes a value on, unless the run was overtaken while waiting for it. */
  still: <Value>(value: Promise<Value>) => Promise<Value>;
}

export function createRefresh(services: StoreServices, memory: Memory) {
  const { api, vault } = services;
  const showSavedCopy = createSavedCopy(services, memory);

  function beginRun(): Run {
    const { generation, patches } = memory;
    const isFresh = () => generation === memory.generation && patches === memory.patches && !memory.authBusy;
    return {
      session: null,
      async still(value) {
        const settled = await value.then(
          (result) => () => result,
          (failure) => () => {
            throw failure;
          },
        );
        if (!isFresh()) throw new Overtaken();
        return settled();
      },
    };
  }

  /** The snapshot as the backend has it, when the session still belongs to the same user afterwards. */
  async function load(run: Run, session: AuthSession): Promise<CaptainSnapshot> {
    const captain = await api.profile(session);
    const snapshot = await run.still(api.load(session, captain));
    const now = await run.still(services.session.current());
    if (now?.user.id !== snapshot.owner) throw new AccessError('تغير الحساب أثناء التحقق');
    return { ...snapshot, tokenUntil: (now.expires_at ?? 0) * 1000 };
  }

  /** What this device keeps of a captain who comes on screen. */
  async function takeOver(run: Run, owner: Id) {
    if (memory.get().snapshot?.owner === owner) return;
    const [preferences, prepared] = await run.still(
      Promise.all([vault.get(preferencesKey(owner)), vault.get<PreparedMap>(privateKey(owner, 'prepared'))]),
    );
    memory.prepared = prepared ?? {};
    memory.publish({ prefs: normalizePreferences(preferences) });
  }

  async function store(run: Run, snapshot: CaptainSnapshot) {
    const reconciled = reconcilePrepared(snapshot.orders, memory.prepared);
    const isChanged = JSON.stringify(reconciled) !== JSON.stringify(memory.prepared);
    memory.prepared = reconciled;
    await run.still(memory.write(privateKey(snapshot.owner, 'snapshot'), snapshot));
    if (isChanged && memory.prepared === reconciled)
      await run.still(memory.write(privateKey(snapshot.owner, 'prepared'), reconciled));
  }

  async function showFresh(run: Run): Promise<boolean> {
    if (await vault.get('logged-out')) return false;
    run.session = await run.still(services.session.current());
    const { session } = run;
    if (!session) {
      memory.accessBlocked = false;
      memory.publish({ gate: null });
      await memory.clearShown();
      return false;
    }
    const held = memory.get().snapshot;
    if (held && held.owner !== session.user.id) {
      memory.publish({ gate: 'checking' });
      await run.still(memory.clearShown());
    }

    const snapshot = await load(run, session);
    await takeOver(run, snapshot.owner);
    await store(run, snapshot);
    if (!memory.isReadable(snapshot)) {
      memory.publish({ gate: 'unavailable' });
      return false;
    }
    memory.accessBlocked = false;
    memory.show(snapshot, { prepared: memory.prepared, readonly: !memory.online, error: '', gate: null });
    return true;
  }

  async function runOnce(): Promise<boolean> {
    const { generation } = memory;
    const run = beginRun();
    try {
      return await showFresh(run).catch((failure) => {
        if (failure instanceof Overtaken) throw failure;
        return showSavedCopy(run, failure);
      });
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
    if (memory.inflight) return memory.inflight;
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
  async function reconcileAfterChange() {
    isWanted = true;
    if (isFollowing) return;
    isFollowing = true;
    try {
      while (isWanted) {
        isWanted = false;
        await memory.inflight;
        isWanted = false;
        await refresh();
      }
    } catch {
      // The next refresh finds the same state.
    } finally {
      isFollowing = false;
    }
  }

  return { refresh, revalidate, reconcileAfterChange };
}
