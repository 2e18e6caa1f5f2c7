import * as SecureStore from 'expo-secure-store';

/** The phone releases and replaces the item only after a fingerprint; the text tells the captain what for. */
export interface Guard {
  fingerprint: string;
}

const usual: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
};

/** Android never replaces a damaged key of its own: what can't be kept under the usual one gets another. */
const spare: SecureStore.SecureStoreOptions = { ...usual, keychainService: 'spare' };

const guarded = ({ fingerprint }: Guard): SecureStore.SecureStoreOptions => ({
  ...usual,
  requireAuthentication: true,
  authenticationPrompt: fingerprint,
});

async function remove(key: string) {
  await SecureStore.deleteItemAsync(key, usual);
  await SecureStore.deleteItemAsync(key, spare);
}

/** Small secrets, kept by the operating system: readable on this phone only, and only while it is unlocked. */
export const secureStore = {
  async get(key: string, guard?: Guard): Promise<string | null> {
    if (guard) return SecureStore.getItemAsync(key, guarded(guard));
    return (await SecureStore.getItemAsync(key, usual)) ?? SecureStore.getItemAsync(key, spare);
  },
  async set(key: string, text: string, guard?: Guard): Promise<void> {
    if (guard) return SecureStore.setItemAsync(key, text, guarded(guard));
    try {
      await SecureStore.setItemAsync(key, text, usual);
    } catch {
      await remove(key);
      await SecureStore.setItemAsync(key, text, spare);
    }
  },
  remove,
  canUseFingerprint: (): boolean => SecureStore.canUseBiometricAuthentication(),
};
