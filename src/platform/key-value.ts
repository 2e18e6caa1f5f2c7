import storage from 'expo-sqlite/kv-store';

/** Unencrypted texts by name. One text may be larger than 10 MB. */
export const keyValue = {
  get: (key: string): Promise<string | null> => storage.getItemAsync(key),
  set: (key: string, text: string): Promise<void> => storage.setItemAsync(key, text),
  // Removing them together would lock the database, and whatever is read or written meanwhile would fail.
  remove: async (...keys: string[]): Promise<void> => {
    await Promise.all(keys.map((key) => storage.removeItemAsync(key)));
  },
  keys: (): Promise<string[]> => storage.getAllKeysAsync(),
};
