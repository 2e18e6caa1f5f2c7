/*
 * Seals and opens bytes with AES-256-GCM from Node's crypto. A sealed text is the base64 of nonce,
 * ciphertext and tag in this order: 5 bytes become 12 + 5 + 16 = 33 before encoding. Since open
 * cuts the text apart by the same lengths, both methods must change together.
 */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import type { sealing as native, SealingKey } from '@/platform/sealing';

const algorithm = 'aes-256-gcm';
const nonceLength = 12;
const tagLength = 16;

const withKey = (key: Buffer): SealingKey => ({
  hex: async () => key.toString('hex'),
  async seal(bytes) {
    // Drawn anew for each call, because GCM must not use a nonce twice with the same key.
    const nonce = randomBytes(nonceLength);
    const cipher = createCipheriv(algorithm, key, nonce);
    return Buffer.concat([nonce, cipher.update(bytes), cipher.final(), cipher.getAuthTag()]).toString(
      'base64',
    );
  },
  async open(sealed) {
    const combined = Buffer.from(sealed, 'base64');
    const decipher = createDecipheriv(algorithm, key, combined.subarray(0, nonceLength));
    decipher.setAuthTag(combined.subarray(-tagLength));
    const hidden = combined.subarray(nonceLength, -tagLength);
    // final throws if the tag does not match, so a wrong key or an altered text rejects instead of
    // giving bytes.
    return new Uint8Array(Buffer.concat([decipher.update(hidden), decipher.final()]));
  },
});

export const sealing: typeof native = {
  createKey: async () => withKey(randomBytes(32)),
  // Needs 64 hex digits; a key of another length is refused only when it is used to seal or open.
  importKey: async (hex) => withKey(Buffer.from(hex, 'hex')),
};
