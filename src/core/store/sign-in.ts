import { within } from '@/core/backend/time-limit';
import type { StoreOperations } from './captain-store';
import type { Leftovers } from './leftovers';
import type { Memory } from './memory';
import type { createRefresh } from './refresh';
import type { StoreServices } from './services';
import { takeAll } from './take-all';

/** How long the next sign-in waits for a server that does not answer. */
const LONGEST_FAREWELL = 10_000;

const ignored = () => undefined;

export function createSignIn(
  { api, vault, session, unbindPush }: StoreServices,
  memory: Memory,
  leftovers: Leftovers,
  { refresh, giveUp }: Pick<ReturnType<typeof createRefresh>, 'refresh' | 'giveUp'>,
): Pick<StoreOperations, 'login' | 'logout'> {
  async function signIn(id: string, password: string) {
    memory.generation += 1;
    memory.authBusy = true;
    try {
      await memory.inflight;
      await vault.replaceDamagedKey();
      // A session can have ended so late that no refresh has seen to it yet.
      await leftovers.remove();
      await api.login(id, password);
      leftovers.expect();
      await vault.remove('logged-out');
    } finally {
      // From here on a sign-out may begin, and the mark is its own.
      memory.authBusy = false;
    }
    await refresh();
  }

  async function login(id: string, password: string) {
    if (memory.isBusy()) return;
    memory.mutating = true;
    memory.publish({ busy: true, error: '' });
    try {
      await signIn(id, password);
    } catch {
      memory.publish({ error: 'فشل الدخول: تحقق من رقم الموبايل وكلمة المرور' });
    } finally {
      memory.mutating = false;
      memory.publish({ busy: memory.isBusy(), loading: false });
    }
  }

  async function leaveBackend() {
    // It can't be read any more once the mark stands.
    const left = await session.stored().catch(ignored);
    // From the card of a storage that can't be read, this is the way to the sign-in.
    await vault.replaceDamagedKey();
    await vault.set('logged-out', true);
    // Before the mark stands, a renewal of the session would begin anew.
    giveUp();
    // The phone may be switched off while the network is waited for.
    await leftovers.removeEntries().catch(ignored);
    // Heard late, it harms nobody: the next binding waits for the unbinding, and a token ends its own session only.
    const tellServer = () => Promise.all([unbindPush(), left && session.end(left.access_token)]);
    await Promise.all([
      session.signOut().catch(ignored),
      within(LONGEST_FAREWELL, null, tellServer).catch(ignored),
    ]);
    leftovers.settle();
  }

  async function logout() {
    if (memory.authBusy) return;
    memory.authBusy = true;
    memory.generation += 1;
    memory.accessBlocked = false;
    memory.clear({ busy: true, gate: null, loading: false });
    try {
      // What ran meanwhile may have kept a session.
      await takeAll([leaveBackend, () => memory.inflight, leftovers.removeEntries]);
    } finally {
      memory.authBusy = false;
      memory.publish({ busy: memory.isBusy() });
    }
  }

  return { login, logout };
}
