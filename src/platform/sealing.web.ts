/*
 * Seals bytes with the browser's AES-GCM. The result is Base64 of the nonce followed by the
 * ciphertext, and open splits it at the same 12 bytes. Keys are made extractable, because hex has
 * to export them.
 */
import { createPause } from './pause';
import type { sealing as native, SealingKey } from './sealing';

const algorithm = 'AES-GCM';
const nonceLength = 12;
const LONG = 256 * 1024;

const withKey = (key: CryptoKey): SealingKey => ({
  hex: async () => new Uint8Array(await crypto.subtle.exportKey('raw', key)).toHex(),
  async seal(bytes) {
    // A nonce must not repeat under one key, or AES-GCM loses its protection.
    const iv = crypto.getRandomValues(new Uint8Array(nonceLength));
    // The key hides all of it in one go, which is long enough by itself.
    const pause = createPause(bytes.length < LONG ? 'now' : undefined);
    // Input under 256 KiB counts its time from here and normally goes straight on; longer input
    // first gives the screen a turn.
    await pause();
    const hidden = await crypto.subtle.encrypt({ name: algorithm, iv }, key, bytes);
    await pause();
    // The ciphertext ends with a 16-byte tag: 100 bytes of input give 12 + 116 = 128.
    const combined = new Uint8Array(nonceLength + hidden.byteLength);
    combined.set(iv);
    combined.set(new Uint8Array(hidden), nonceLength);
    return combined.toBase64();
  },
  async open(sealed) {
    const combined = Uint8Array.fromBase64(sealed);
    const iv = combined.subarray(0, nonceLength);
    return new Uint8Array(
      await crypto.subtle.decrypt({ name: algorithm, iv }, key, combined.subarray(nonceLength)),
    );
  },
});

export const sealing: typeof native = {
  createKey: async () =>
    withKey(await crypto.subtle.generateKey({ name: algorithm, length: 256 }, true, ['encrypt', 'decrypt'])),
  importKey: async (hex) =>
    withKey(
      await crypto.subtle.importKey('raw', Uint8Array.fromHex(hex), algorithm, true, ['encrypt', 'decrypt']),
    ),
};
