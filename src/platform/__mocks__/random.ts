/*
 * Draws real randomness from Node, so results differ from run to run.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import type { random as native } from '@/platform/random';

export const random: typeof native = {
  uuid: randomUUID,
  // Copies the Buffer into a plain Uint8Array.
  bytes: (count) => new Uint8Array(randomBytes(count)),
};
