import { AccessError } from '@/core/backend/errors';
import type { AuthSession } from '@/core/session/auth-session';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { createPause } from '@/platform/pause';
import type { Leftovers } from './leftovers';
import type { Memory } from './memory';
import { preparedKey, showOwnRecords, snapshotKey } from './own-records';
import { beginRun, Overtaken, type Run } from './run';
import { withSameRecords } from './same-parts';
import { createSavedCopy } from './saved-copy';
import type { StoreServices } from './services';

export function createRefresh(services: StoreServices, memory: Memory, leftovers: Leftovers) {
  const { api, vault } = services;
  const { showSavedCopy, showAtOnce } = createSavedCopy(vault, memory);
  /** Gives up the run that is going on, and its requests. */
  let current = new AbortController();

  /** The snapshot as the backend has it, when the session still belongs to the same user afterwards. */
  async function load(run: Run, session: AuthSession): Promise<CaptainSnapshot> {
    const captain = await api.profile(session, run.signal);
    run.check();
    const snapshot = await api.load(session, captain, run.signal);
    run.check();
    const now = await services.session.current();
    run.check();
    if (now?.user.id !== snapshot.owner) throw new AccessError('تغير الحساب أثناء التحقق');
    return { ...snapshot, tokenUntil: (now.expires_at ?? 0) * 1000 };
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
    const answered = memory.connection.beginProof();
    if (await vault.get('logged-out')) {
      // Storage that could not be read for a moment had locked the application.
      memory.publish({ gate: null });
      await leftovers.remove();
      return false;
    }
    const session = await services.session.current();
    run.check();
    if (!session) {
      memory.accessBlocked = false;
      memory.clear({ gate: null });
      await leftovers.remove();
      return false;
    }
    leftovers.expect();
    run.user = session.user.id;
    const held = memory.get().snapshot;
    if (held && held.owner !== run.user) {
      await memory.clearShown({ gate: 'checking' });
      run.check();
    }

    const loaded = await load(run, session);
    const snapshot = await withSameRecords(memory.get().snapshot, loaded);
    run.check();
    await showOwnRecords(vault, memory, snapshot.owner, run.check);
    await keep(run, snapshot);
    run.check();
    if (!memory.isReadable(snapshot)) {
      memory.publish({ gate: 'unavailable' });
      return false;
    }
    const pause = createPause('now');
    for (const work of memory.workAhead) work(snapshot);
    await pause();
    run.check();
    memory.accessBlocked = false;
    answered();
    memory.publish({
      snapshot,
      prepared: memory.prepared,
      readonly: !memory.connection.isOnline(),
      error: '',
      gate: null,
      loading: false,
    });
    memory.tellDay(snapshot);
    return true;
  }

  async function runOnce(signal: AbortSignal): Promise<boolean> {
    const { generation } = memory;
    const run = beginRun(memory, signal);
    try {
      return await showFresh(run).catch((failure) => showSavedCopy(run, failure));
    } catch (failure) {
      if (failure instanceof Overtaken) return false;
      throw failure;
    } finally {
      // The run in place of one that was given up goes on loading.
      if (generation === memory.generation && !signal.aborted) memory.publish({ loading: false });
    }
  }

  function begin(): Promise<boolean> {
    current = new AbortController();
    const { signal } = current;
    const end = new Promise<boolean>((resolve) => {
      signal.addEventListener('abort', () => resolve(false));
    });
    return Promise.race([runOnce(signal), end]).finally(() => {
      memory.inflight = null;
    });
  }

  /** Every caller shares the run that is going on, and the one that takes its place. */
  async function refresh(): Promise<boolean> {
    if (memory.authBusy) return false;
    memory.inflight ??= begin();
    const { signal } = current;
    const isFresh = await memory.inflight;
    return signal.aborted ? refresh() : isFresh;
  }

  /** Locks what may no longer be read. */
  function revalidate() {
    const { snapshot, gate } = memory.get();
    if (!snapshot || gate || memory.accessBlocked || memory.authBusy || memory.isReadable(snapshot)) return;
    const isOnline = memory.connection.isOnline();
    memory.publish({ readonly: true, gate: isOnline ? 'checking' : 'offline' });
    if (isOnline) void refresh();
  }

  let following: Promise<boolean> | null = null;

  async function follow(): Promise<boolean> {
    let awaited: AbortSignal;
    do {
      awaited = current.signal;
      await memory.inflight?.catch(() => false);
    } while (memory.inflight !== null && !awaited.aborted);
    following = null;
    const { patches } = memory;
    const isFresh = await refresh();
    // A change that overtook this run has another one follow, and that is the one to wait for.
    return patches === memory.patches ? isFresh : refreshAfterChange();
  }

  /**
   * A run that is going on may have asked the backend before the change. So another one follows it, for all who ask
   * meanwhile.
   */
  function refreshAfterChange(): Promise<boolean> {
    following ??= follow();
    return following;
  }

  /** Ends the run that is going on: one that hangs on a line that is gone takes a minute to fail. */
  function giveUp() {
    current.abort();
    services.session.leaveLine();
  }

  /** The same at once, in place of the run that is going on. A sign-in waits for its end, though. */
  function refreshAnew(): Promise<boolean> {
    const next = refreshAfterChange();
    if (!memory.authBusy) giveUp();
    return next;
  }

  /** The saved day shows at once, while a refresh may go on trying. */
  async function showSavedDay() {
    const run = beginRun(memory);
    try {
      const session = await services.session.stored();
      if (session) await showAtOnce({ ...run, user: session.user.id });
    } catch {
      // The refresh tells what became of it.
    }
  }

  return { refresh, revalidate, refreshAfterChange, refreshAnew, giveUp, showSavedDay };
}
