/*
 * Checks the fingerprint lock through its public methods: enrolling and turning off, telling a
 * lost key from a cancelled prompt, and staying quiet when the secure store fails.
 */
import { secureStore } from '@/platform/secure-store';
import { biometric } from './biometric';

// Without this, a store that rejects in one test would go on rejecting in the next.
afterEach(() => jest.restoreAllMocks());

test('the enrolled captain opens the lock, and nobody once it is off', async () => {
  await biometric.enable('salma');
  expect(await biometric.owner()).toBe('salma');
  expect(await biometric.unlock('salma')).toBe('ok');
  expect(await biometric.unlock('omar')).toBe('changed');

  await biometric.disable();
  expect(await biometric.owner()).toBeNull();
  expect(await biometric.unlock('salma')).toBe('changed');
});

// The pattern ignores case, and one match is enough. The third failure is a bare string, which
// covers the branch that has no message to read.
test.each([
  [new Error('Key PERMANENTLY invalidated by the user'), 'changed'],
  [new Error('Could not decrypt the value'), 'changed'],
  ['KeyPermanentlyInvalidatedException', 'changed'],
  [new Error('User canceled the authentication'), 'cancelled'],
])('a failed read (%s) counts as %s', async (failure, result) => {
  jest.spyOn(secureStore, 'get').mockRejectedValue(failure);
  expect(await biometric.unlock('salma')).toBe(result);
});

test('a phone that fails is a phone without the lock', async () => {
  // This method answers without a promise, so its failure is thrown and not rejected.
  jest.spyOn(secureStore, 'canUseFingerprint').mockImplementation(() => {
    throw new Error('no hardware');
  });
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('locked'));
  jest.spyOn(secureStore, 'remove').mockRejectedValue(new Error('locked'));
  expect(biometric.available()).toBe(false);
  expect(await biometric.owner()).toBeNull();
  await expect(biometric.disable()).resolves.toBeUndefined();
});
