import type { StoreOperations } from './captain-store';
import type { Memory } from './memory';
import type { StoreServices } from './services';

const ignored = () => undefined;

/** Takes every step, whatever became of the one before, then fails with the first failure. */
async function takeAll(steps: (() => unknown)[]) {
  const failures: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (failure) {
      failures.push(failure);
    }
  }
  if (failures.length > 0) throw failures[0];
}

export function createSignIn(
  { api, vault, session, unbindPush }: StoreServices,
  memory: Memory,
  refresh: () => Promise<boolean>,
): Pick<StoreOperations, 'login' | 'logout'> {
  async function signIn(id: string, password: string) {
    memory.generation += 1;
    memory.authBusy = true;
    try {
      await memory.inflight;
      await api.login(id, password);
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
    await vault.set('logged-out', true);
    await unbindPush().catch(ignored);
    await session.signOut().catch(ignored);
  }

  async function logout() {
    if (memory.authBusy) return;
    // Behind a lock nothing may be on screen, while the captain's day lies on the device.
    const owner = memory.get().snapshot?.owner ?? memory.user;
    memory.authBusy = true;
    memory.generation += 1;
    memory.accessBlocked = false;
    memory.clear({ busy: true, gate: null, loading: false });
    try {
      await takeAll([
        leaveBackend,
        () => memory.inflight,
        session.clear,
        () => owner !== undefined && memory.forget(owner),
      ]);
    } finally {
      memory.authBusy = false;
      memory.publish({ busy: memory.isBusy() });
    }
  }

  return { login, logout };
}
