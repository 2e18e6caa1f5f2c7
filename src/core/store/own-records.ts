import type { PreparedMap } from '@/core/basket/picking';
import type { Vault } from '@/core/vault/create-vault';
import { privateKey } from '@/core/vault/private-key';
import { normalizePreferences } from '@/domain/preferences';
import type { Id } from '@/domain/records/vocabulary';
import type { Memory } from './memory';
import { preferencesKey } from './preferences-key';

export const preparedKey = (owner: Id): string => privateKey(owner, 'prepared');
export const snapshotKey = (owner: Id): string => privateKey(owner, 'snapshot');

/**
 * Shows what this device keeps of a captain besides the snapshot, unless that was read before. `check` may end it
 * after the wait.
 */
export async function showOwnRecords(
  { get }: Pick<Vault, 'get'>,
  memory: Memory,
  owner: Id,
  check: () => void,
) {
  if (memory.ownRecordsOf === owner) return;
  const [prefs, prepared] = await Promise.all([
    get(preferencesKey(owner)),
    get<PreparedMap>(preparedKey(owner)),
  ]);
  check();
  if (memory.ownRecordsOf === owner) return;
  memory.ownRecordsOf = owner;
  memory.prepared = prepared ?? {};
  memory.publish({ prefs: normalizePreferences(prefs), prepared: memory.prepared });
}
