import { delMany, get, keys, set } from 'idb-keyval';
import type { keyValue as native } from './key-value';

export const keyValue: typeof native = {
  get: async (key) => (await get<string>(key)) ?? null,
  set: (key, text) => set(key, text),
  remove: (...names) => delMany(names),
  keys: () => keys<string>(),
};
