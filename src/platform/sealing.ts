import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';

export interface SealingKey {
  hex(): Promise<string>;
  /** Gives Base64 text that holds everything but the key. */
  seal(bytes: Uint8Array<ArrayBuffer>): Promise<string>;
  /** Fails for another key and for a text that was tampered with. */
  open(sealed: string): Promise<Uint8Array>;
}

// The nonce's 12 bytes are exactly 16 characters of Base64.
const nonceCharacters = 16;

// On Android only the parts may be given as text; the combined form may not.
const unseal = (sealed: string) =>
  AESSealedData.fromParts(sealed.slice(0, nonceCharacters), sealed.slice(nonceCharacters));

const withKey = (key: AESEncryptionKey): SealingKey => ({
  hex: () => key.encoded('hex'),
  seal: async (bytes) => (await aesEncryptAsync(bytes, key)).combined('base64'),
  open: async (sealed) => aesDecryptAsync(unseal(sealed), key),
});

/** AES-GCM with 256 bits and a fresh nonce for every sealed text. */
export const sealing = {
  createKey: async (): Promise<SealingKey> => withKey(await AESEncryptionKey.generate()),
  importKey: async (hex: string): Promise<SealingKey> => withKey(await AESEncryptionKey.import(hex, 'hex')),
};
