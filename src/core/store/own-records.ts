import type { PreparedMap } from '@/core/basket/picking';
import type { Vault } from '@/core/vault/create-vault';
import { privateKey } from '@/core/vault/private-key';
import { normalizePreferences } from '@/domain/preferences';
import type { Id } from '@/domain/records/vocabulary';
import { preferencesKey } from './preferences-key';

export const preparedKey = (owner: Id): string => privateKey(owner, 'prepared');
export const snapshotKey = (owner: Id): string => privateKey(owner, 'snapshot');

/** What this device keeps of a captain who comes on screen, besides the snapshot. */
export async function readOwnRecords(owner: Id, read: Vault['get']) {
  const [prefs, prepared] = await Promise.all([
    read(preferencesKey(owner)),
    read<PreparedMap>(preparedKey(owner)),
  ]);
  return { prefs: normalizePreferences(prefs), prepared: prepared ?? {} };
}
