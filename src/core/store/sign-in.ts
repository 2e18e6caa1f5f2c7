import { defaults } from '@/domain/preferences';
import type { StoreOperations } from './captain-store';
import type { Memory } from './memory';
import type { StoreServices } from './services';

const ignored = () => undefined;

export function createSignIn(
  { api, vault, session, unbindPush }: StoreServices,
  memory: Memory,
  refresh: () => Promise<boolean>,
): Pick<StoreOperations, 'login' | 'logout'> {
  async function login(id: string, password: string) {
    if (memory.mutating || memory.authBusy) return;
    memory.mutating = true;
    memory.publish({ busy: true, error: '' });
    memory.generation += 1;
    memory.authBusy = true;
    try {
      await memory.inflight;
      await api.login(id, password);
      await vault.remove('logged-out');
      memory.authBusy = false;
      await refresh();
    } catch {
      memory.publish({ error: 'فشل الدخول: تحقق من رقم الموبايل وكلمة المرور' });
    } finally {
      memory.mutating = false;
      memory.authBusy = false;
      memory.publishBusy();
      memory.publish({ loading: false });
    }
  }

  async function logout() {
    if (memory.authBusy) return;
    memory.authBusy = true;
    memory.generation += 1;
    const owner = memory.get().snapshot?.owner;
    memory.accessBlocked = false;
    memory.prepared = {};
    memory.show(null, { busy: true, prepared: {}, prefs: defaults, gate: null, loading: false });
    try {
      await vault.set('logged-out', true);
      await unbindPush().catch(ignored);
      await session.signOut().catch(ignored);
    } finally {
      // Whatever failed, nothing private may stay behind, and the next sign-in must be possible.
      try {
        await memory.inflight?.catch(ignored);
        await memory.written();
        await session.clear();
        if (owner !== undefined) await vault.clearAccount(owner);
      } finally {
        memory.authBusy = false;
        memory.publishBusy();
      }
    }
  }

  return { login, logout };
}
