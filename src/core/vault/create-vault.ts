import { keyValue } from '@/platform/key-value';
import { type SealingKey, sealing } from '@/platform/sealing';
import { secureStore } from '@/platform/secure-store';
import { bytesToText, textToBytes } from '@/platform/text-bytes';
import { jsonText } from './json-text';
import { privateKey } from './private-key';
import { storageNames } from './storage-names';

const MAX_LENGTH = 6 * 1024 * 1024;
const SHORT = 16 * 1024;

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
  /** Begins anew when the key is damaged: nobody can read any more what it sealed. */
  replaceDamagedKey(): Promise<void>;
}

/** The key travels inside the sealed entry: an entry moved to another key is not read. */
interface Entry<Value> {
  key: string;
  value: Value;
}

interface Opened<Value> {
  text: string;
  entry: Entry<Value>;
}

export function createVault(namespace?: string): Vault {
  const { entryPrefix, keyItem } = storageNames(namespace);
  let sealingKey: Promise<SealingKey> | undefined;
  /** The texts of short entries, empty where there is none: the backend client reads its session at every call. */
  const known = new Map<string, string>();
  let writes = 0;

  /** Runs a change of the storage; what was read before or during it is not remembered. */
  async function write(work: () => Promise<void>) {
    writes += 1;
    known.clear();
    try {
      await work();
    } finally {
      writes += 1;
      known.clear();
    }
  }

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
    if (found.length > 0) await write(() => keyValue.remove(...found));
  }

  /** The entry's JSON text; an entry that can't be read is removed. */
  async function open<Value>(key: string): Promise<Opened<Value> | null> {
    const name = entryPrefix + key;
    const sealed = await keyValue.get(name);
    if (sealed === null) return null;
    const opener = await obtainKey();
    try {
      const text = await bytesToText(await opener.open(sealed));
      return { text, entry: JSON.parse(text) };
    } catch {
      await write(() => keyValue.remove(name));
      return null;
    }
  }

  async function read<Value>(key: string): Promise<Entry<Value> | null> {
    const text = known.get(key);
    if (text !== undefined) return text === '' ? null : JSON.parse(text);
    const before = writes;
    const opened = await open<Value>(key);
    const isShort = (opened?.text.length ?? 0) <= SHORT;
    if (isShort && before === writes) known.set(key, opened?.text ?? '');
    return opened?.entry ?? null;
  }

  return {
    async get<Value>(key: string) {
      const entry = await read<Value>(key);
      return entry?.key === key ? entry.value : null;
    },

    async set(key, value) {
      const text = await jsonText({ key, value } satisfies Entry<unknown>);
      if (text.length > MAX_LENGTH) throw new Error('حجم النسخة المحلية كبير');
      const sealer = await obtainKey();
      const sealed = await sealer.seal(await textToBytes(text));
      await write(() => keyValue.set(entryPrefix + key, sealed));
    },

    remove: (key) => write(() => keyValue.remove(entryPrefix + key)),
    removeAll,
    clearAccount: (owner) => removeAll(privateKey(owner, '')),

    async replaceDamagedKey() {
      try {
        // The secure store can fail for a moment.
        await obtainKey().catch(obtainKey);
      } catch {
        await removeAll('');
        await secureStore.remove(keyItem);
      }
    },
  };
}
