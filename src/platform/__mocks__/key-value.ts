/*
 * Keeps texts in a Map that lives as long as the loaded module, so entries stay until they are
 * removed; a missing key reads as null.
 */
import type { keyValue as native } from '@/platform/key-value';

const entries = new Map<string, string>();

export const keyValue: typeof native = {
  get: async (key) => entries.get(key) ?? null,
  async set(key, text) {
    entries.set(key, text);
  },
  async remove(...keys) {
    for (const key of keys) entries.delete(key);
  },
  keys: async () => [...entries.keys()],
};
