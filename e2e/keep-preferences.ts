/*
 * Writes sealed preferences into the browser's storage before the application starts, so that it
 * finds them as if it had saved them itself. A random key goes to localStorage and the entry
 * encrypted with it goes to IndexedDB, under the names that the application's own vault uses.
 */
import { createCipheriv, randomBytes } from 'node:crypto';
import type { Page } from '@playwright/test';
import { preferencesKey } from '@/core/store/preferences-key';
import { storageNames } from '@/core/vault/storage-names';
import type { Preferences } from '@/domain/preferences';
import { captains } from '../backend/seed/people';
import type { World } from '../backend/world/world';

const { entryPrefix, keyItem } = storageNames();

function seal(key: Buffer, text: string): string {
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', key, nonce);
  // The layout is nonce, encrypted text, tag, then base64 over the whole. A text of 20 bytes gives
  // 12 + 20 + 16 = 48 bytes, or 64 characters. The tag exists only after final(), so the order of
  // the parts matters.
  return Buffer.concat([nonce, cipher.update(text), cipher.final(), cipher.getAuthTag()]).toString('base64');
}

/** The device remembers the captain's preferences, as after an earlier day. Call it before the first page. */
export async function keepPreferences(page: Page, world: World, value: Partial<Preferences>) {
  const user = world.captains.get(captains.me)?.auth_user_id;
  if (!user) throw new Error('The captain of this world cannot sign in.');
  const sealingKey = randomBytes(32);
  const key = preferencesKey(user);
  const entry = { name: entryPrefix + key, sealed: seal(sealingKey, JSON.stringify({ key, value })) };

  await page.addInitScript(
    ({ keyName, hex, name, sealed }) => {
      // An init script runs again at each navigation. Without this check a reload would put the
      // first preferences back over newer ones.
      if (localStorage.getItem(keyName)) return;
      localStorage.setItem(keyName, hex);
      const opening = indexedDB.open('keyval-store');
      // IndexedDB allows a store to be created only during an upgrade, which happens here when the
      // database is new.
      opening.onupgradeneeded = () => opening.result.createObjectStore('keyval');
      opening.onsuccess = () =>
        opening.result.transaction('keyval', 'readwrite').objectStore('keyval').put(sealed, name);
    },
    { keyName: `secure:${keyItem}`, hex: sealingKey.toString('hex'), ...entry },
  );
}
