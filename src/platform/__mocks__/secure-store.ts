/*
 * Keeps entries in a Map in memory, apart from those of key-value, and says that a fingerprint can
 * be used.
 */
import type { secureStore as native } from '@/platform/secure-store';

const entries = new Map<string, string>();

export const secureStore: typeof native = {
  get: async (key) => entries.get(key) ?? null,
  async set(key, text) {
    entries.set(key, text);
  },
  async remove(key) {
    entries.delete(key);
  },
  canUseFingerprint: () => true,
};
