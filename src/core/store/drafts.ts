import { privateKey } from '@/core/vault/private-key';
import type { Id } from '@/domain/records/vocabulary';
import type { StoreOperations } from './captain-store';
import type { Memory } from './memory';

/** What captains type and have not sent yet. It waits in the same queue as the removal at a sign-out. */
export function createDrafts(memory: Memory): Pick<StoreOperations, 'readDraft' | 'saveDraft'> {
  function checkOwner(owner: Id) {
    if (memory.get().snapshot?.owner !== owner)
      throw new Error('تغيّر حساب الدخول. افتح العملية من الحساب الحالي.');
  }

  return {
    async readDraft<Draft>(owner: Id, name: string) {
      checkOwner(owner);
      const draft = await memory.read<Draft>(privateKey(owner, name));
      checkOwner(owner);
      return draft;
    },

    async saveDraft(owner, name, draft) {
      checkOwner(owner);
      const key = privateKey(owner, name);
      await (draft === null ? memory.remove(key) : memory.write(key, draft));
    },
  };
}
