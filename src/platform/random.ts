/*
 * Gives random UUIDs and bytes straight from expo-crypto.
 */
import { getRandomBytes, randomUUID } from 'expo-crypto';

export const random = {
  uuid: (): string => randomUUID(),
  bytes: (count: number): Uint8Array => getRandomBytes(count),
};
