import * as SecureStore from 'expo-secure-store';

/** The phone releases and replaces the item only after a fingerprint; the text tells the captain what for. */
export interface Guard {
  fingerprint: string;
}

const options = (guard?: Guard): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  ...(guard && { requireAuthentication: true, authenticationPrompt: guard.fingerprint }),
});

/** Small secrets, kept by the operating system: readable on this phone only, and only while it is unlocked. */
export const secureStore = {
  get: (key: string, guard?: Guard): Promise<string | null> => SecureStore.getItemAsync(key, options(guard)),
  set: (key: string, text: string, guard?: Guard): Promise<void> =>
    SecureStore.setItemAsync(key, text, options(guard)),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key, options()),
  canUseFingerprint: (): boolean => SecureStore.canUseBiometricAuthentication(),
};
