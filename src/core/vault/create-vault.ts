import { keyValue } from '@/platform/key-value';
import { type SealingKey, sealing } from '@/platform/sealing';
import { secureStore } from '@/platform/secure-store';
import { bytesToText, textToBytes } from '@/platform/text-bytes';
import { privateKey } from './private-key';
import { storageNames } from './storage-names';

const MAX_LENGTH = 6 * 1024 * 1024;

/** The device's encrypted store of JSON values. */
export interface Vault {
  /** The stored value; null when there is none or it cannot be read. */
  get<Value>(key: string): Promise<Value | null>;
  set(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
  /** Removes every entry whose key begins with `start`. */
  removeAll(start: string): Promise<void>;
  /** Removes what belongs to one captain; their preferences stay. */
  clearAccount(owner: string): Promise<void>;
}

/** The key travels inside the sealed entry: an entry moved to another key is not read. */
interface Entry<Value> {
  key: string;
  value: Value;
}

export function createVault(namespace?: string): Vault {
  const { entryPrefix, keyItem } = storageNames(namespace);
  let sealingKey: Promise<SealingKey> | undefined;

  async function loadKey() {
    const stored = await secureStore.get(keyItem);
    if (stored) return sealing.importKey(stored);
    const created = await sealing.createKey();
    await secureStore.set(keyItem, await created.hex());
    return created;
  }

  function obtainKey() {
    sealingKey ??= loadKey().catch((failure) => {
      sealingKey = undefined;
      throw failure;
    });
    return sealingKey;
  }

  async function removeAll(start: string) {
    const names = await keyValue.keys();
    const found = names.filter((name) => name.startsWith(entryPrefix + start));
    if (found.length > 0) await keyValue.remove(...found);
  }

  return {
    async get<Value>(key: string) {
      const name = entryPrefix + key;
      const sealed = await keyValue.get(name);
      if (sealed === null) return null;
      const opener = await obtainKey();
      try {
        const entry: Entry<Value> = JSON.parse(await bytesToText(await opener.open(sealed)));
        return entry.key === key ? entry.value : null;
      } catch {
        await keyValue.remove(name);
        return null;
      }
    },

    async set(key, value) {
      const text = JSON.stringify({ key, value } satisfies Entry<unknown>);
      if (text.length > MAX_LENGTH) throw new Error('حجم النسخة المحلية كبير');
      const sealer = await obtainKey();
      await keyValue.set(entryPrefix + key, await sealer.seal(await textToBytes(text)));
    },

    remove: (key) => keyValue.remove(entryPrefix + key),
    removeAll,
    clearAccount: (owner) => removeAll(privateKey(owner, '')),
  };
}
