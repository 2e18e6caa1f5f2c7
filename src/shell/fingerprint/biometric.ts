import { secureStore } from '@/platform/secure-store';

/** "changed": the phone's fingerprints or the enrolled account are no longer the ones enrolled. */
export type BiometricResult = 'ok' | 'changed' | 'cancelled';

/** Released by the phone only after a fingerprint. */
const GUARDED = 'ov-captain-biometric';
const OWNER = 'ov-captain-biometric-owner';

const lostKey = /invalidated|permanently|could not decrypt|unable to decrypt/i;

const ignore = () => undefined;

/** The fingerprint lock of this phone. It holds the id of the captain who enrolled, and no password. */
export const biometric = {
  available(): boolean {
    try {
      return secureStore.canUseFingerprint();
    } catch {
      return false;
    }
  },

  /** Who enrolled on this phone. */
  owner: (): Promise<string | null> => secureStore.get(OWNER).catch(() => null),

  async enable(owner: string): Promise<void> {
    await secureStore.set(GUARDED, owner, { fingerprint: 'أكّد بصمتك لحفظ الدخول على هذا الجهاز' });
    await secureStore.set(OWNER, owner);
  },

  async disable(): Promise<void> {
    await Promise.all([secureStore.remove(GUARDED).catch(ignore), secureStore.remove(OWNER).catch(ignore)]);
  },

  async unlock(owner: string): Promise<BiometricResult> {
    try {
      const enrolled = await secureStore.get(GUARDED, { fingerprint: 'افتح كابتن Olvessa' });
      return enrolled === owner ? 'ok' : 'changed';
    } catch (failure) {
      const reason = failure instanceof Error ? failure.message : String(failure);
      return lostKey.test(reason) ? 'changed' : 'cancelled';
    }
  },
};
