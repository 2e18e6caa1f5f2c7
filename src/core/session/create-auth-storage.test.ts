import { createVault, type Vault } from '@/core/vault/create-vault';
import { keyValue } from '@/platform/key-value';
import type { LegacyState } from '@/platform/native-installer';
import { createAuthStorage } from './create-auth-storage';

const KEY = 'sb-captain-native-auth';
const BACKEND = 'https://backend.test';
const USER = '0f0f0f0f-1111-4222-8333-444455556666';

const encoded = (value: unknown) =>
  btoa(JSON.stringify(value)).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

const legacy = (claims: object = {}, session: object = {}) =>
  JSON.stringify({
    access_token: `head.${encoded({ iss: `${BACKEND}/auth/v1`, sub: USER, mark: '?>?>', ...claims })}.signature`,
    refresh_token: 'refresh',
    user: { id: USER },
    ...session,
  });

let vault: Vault;
beforeEach(async () => {
  vault = createVault();
  await keyValue.remove(...(await keyValue.keys()));
});

function storageAfter(state: Partial<LegacyState>) {
  const olderBuild = {
    legacyState: jest.fn(async () => ({ read: true, signedOut: false, session: null, ...state })),
    clearPushBinding: jest.fn(async () => {}),
  };
  return { olderBuild, storage: createAuthStorage({ vault, backendUrl: BACKEND, olderBuild }) };
}

test("goes on with the older build's session, asked for once", async () => {
  const { olderBuild, storage } = storageAfter({ session: legacy() });
  expect(await Promise.all([storage.getItem(KEY), storage.getItem(KEY)])).toEqual([legacy(), legacy()]);
  await storage.removeItem(KEY);
  expect(await storage.getItem(KEY)).toBeNull();
  expect(olderBuild.legacyState).toHaveBeenCalledTimes(1);
});

test.each([
  ['issued by another backend', legacy({ iss: 'https://other.test/auth/v1' })],
  ['of another user', legacy({ sub: 'x' })],
  ['without a refresh token', legacy({}, { refresh_token: '' })],
  ['with a malformed user id', legacy({ sub: 'u' }, { user: { id: 'u' } })],
  ['that is too long', legacy({}, { more: 'x'.repeat(65_536) })],
  ['that cannot be read', 'not json'],
])('does not take over a session %s, and does not ask again', async (_, session) => {
  const { olderBuild, storage } = storageAfter({ session });
  expect(await storage.getItem(KEY)).toBeNull();
  expect(await storage.getItem(KEY)).toBeNull();
  expect(olderBuild.legacyState).toHaveBeenCalledTimes(1);
});

test('stays signed out when the older build was', async () => {
  const { olderBuild, storage } = storageAfter({ signedOut: true, session: legacy() });
  expect(await storage.getItem(KEY)).toBeNull();
  expect(await vault.get('logged-out')).toBe(true);
  expect(olderBuild.clearPushBinding).toHaveBeenCalled();
});

test('asks again when the older state could not be read', async () => {
  const { olderBuild, storage } = storageAfter({ session: legacy() });
  olderBuild.legacyState.mockRejectedValueOnce(new Error('locked'));
  expect(await storage.getItem(KEY)).toBeNull();
  expect(await storage.getItem(KEY)).toBe(legacy());
});

test('a sign-in wins over a session that is just being taken over', async () => {
  const { storage } = storageAfter({ session: legacy() });
  const reading = storage.getItem(KEY);
  await storage.setItem(KEY, 'new');
  await reading;
  expect(await storage.getItem(KEY)).toBe('new');
});

test('hands out no session while the captain is signed out, and clears them all', async () => {
  const { storage } = storageAfter({});
  await storage.setItem(KEY, 'session');
  await storage.setItem('test-captain-auth', 'other');
  await vault.set('logged-out', true);
  expect(await storage.getItem(KEY)).toBeNull();
  await vault.remove('logged-out');
  expect(await storage.getItem(KEY)).toBe('session');
  await storage.clear();
  expect(await storage.getItem(KEY)).toBeNull();
  expect(await storage.getItem('test-captain-auth')).toBeNull();
});
