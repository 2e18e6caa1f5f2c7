/*
 * Exercises the vault through the platform's storage modules, looking at stored names as well as
 * returned values. A second `createVault()` stands for a restart: it has no remembered texts or
 * key and must read both from storage.
 */
import { keyValue } from '@/platform/key-value';
import { secureStore } from '@/platform/secure-store';
import { createVault } from './create-vault';

beforeEach(async () => {
  await keyValue.remove(...(await keyValue.keys()));
  await secureStore.remove('ov-captain-key');
});

test('keeps values sealed, and each build apart', async () => {
  await createVault().set('device', { id: 'x' });
  await createVault('test').set('device', 'other');
  expect((await keyValue.keys()).sort()).toEqual(['ov-captain-v2:device', 'test:captain:device']);
  expect(await keyValue.get('ov-captain-v2:device')).not.toContain('device');
  expect(await createVault().get('device')).toEqual({ id: 'x' });
  expect(await createVault().get('nothing')).toBeNull();
});

// The leading byte order mark is easily lost in decoding, and the emoji takes two UTF-16 units
// that must not be parted. The text is 320,001 units long.
test('keeps a long Arabic text as it is', async () => {
  const text = `\ufeff${'سامر 😀 '.repeat(40_000)}`;
  const vault = createVault();
  await vault.set('long', text);
  expect((await vault.get('long')) === text).toBe(true);
});

test('refuses a value that is too large and keeps the one before', async () => {
  const vault = createVault();
  // The JSON around an empty value takes 22 characters, so the largest value has 6,291,434. One
  // more fails before anything is written.
  const frame = JSON.stringify({ key: 'k', value: '' }).length;
  const largest = 'x'.repeat(6 * 1024 * 1024 - frame);
  await vault.set('k', largest);
  await expect(vault.set('k', `${largest}x`)).rejects.toThrow('حجم النسخة المحلية كبير');
  expect((await vault.get('k')) === largest).toBe(true);
});

test('forgets entries of a lost key, one by one, and goes on with a new key', async () => {
  await createVault().set('old', 1);
  await secureStore.remove('ov-captain-key');
  const vault = createVault();
  // Creates the new key. Reading `old` then fails to open it and removes that entry alone.
  await vault.set('new', 2);
  expect(await vault.get('old')).toBeNull();
  expect(await keyValue.keys()).toEqual(['ov-captain-v2:new']);
  expect(await createVault().get('new')).toBe(2);
});

// The entry opens, but the key sealed inside it differs from the one asked for. That gives null
// without a removal.
test('does not read an entry that was moved to another key, and leaves it', async () => {
  const vault = createVault();
  await vault.set('logged-out', false);
  await keyValue.set('ov-captain-v2:preferences:u', (await keyValue.get('ov-captain-v2:logged-out')) ?? '');
  expect(await vault.get('preferences:u')).toBeNull();
  expect(await keyValue.keys()).toContain('ov-captain-v2:preferences:u');
});

test('asks for the key once, and again after a failure', async () => {
  const read = jest.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('locked'));
  const vault = createVault();
  await expect(Promise.all([vault.set('a', 1), vault.set('b', 2)])).rejects.toThrow('locked');
  await Promise.all([vault.set('a', 1), vault.set('b', 2)]);
  // Both writes share one failed read, and the second pair shares one that succeeds.
  expect(read).toHaveBeenCalledTimes(2);
  read.mockRestore();
});

test('replaces a key that cannot be read twice in a row, with all that it sealed', async () => {
  await createVault().set('preferences:u', 1);
  // Fails only once, so the immediate second attempt saves the key and its entries.
  const read = jest.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('locked'));
  const vault = createVault();
  await vault.replaceDamagedKey();
  expect(await vault.get('preferences:u')).toBe(1);

  read.mockRejectedValue(new Error('Could not decrypt the value'));
  const later = createVault();
  await later.replaceDamagedKey();
  read.mockRestore();
  expect([await keyValue.keys(), await secureStore.get('ov-captain-key')]).toEqual([[], null]);
  // The same vault works on, because a failed key read isn't kept.
  await later.set('logged-out', true);
  expect(await createVault().get('logged-out')).toBe(true);
});

test("removes one captain's entries and nothing else", async () => {
  const vault = createVault();
  // `private:u2:` stays because the removed prefix, `private:u:`, ends with a colon.
  const kept = ['private:u2:snapshot', 'preferences:u', 'device'];
  for (const key of [...kept, 'private:u:snapshot', 'private:u:prepared']) await vault.set(key, 1);
  await vault.clearAccount('u');
  expect((await keyValue.keys()).sort()).toEqual(kept.map((key) => `ov-captain-v2:${key}`).sort());
});
