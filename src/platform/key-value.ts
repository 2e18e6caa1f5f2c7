import storage from 'expo-sqlite/kv-store';

/** Unencrypted texts by name. One text may be larger than 10 MB. */
export const keyValue = {
  get: (key: string): Promise<string | null> => storage.getItemAsync(key),
  set: (key: string, text: string): Promise<void> => storage.setItemAsync(key, text),
  remove: (...keys: string[]): Promise<void> => storage.multiRemove(keys),
  keys: (): Promise<string[]> => storage.getAllKeysAsync(),
};
