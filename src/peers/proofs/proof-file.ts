/*
 * Holds the limits for an attached file and checks a picked one against them: name first, then
 * type, then size, throwing at the first that fails. What comes back has a trimmed name and a type
 * and size that are surely present.
 */
import { isolated } from '@/domain/isolated';
import type { PickedDocument } from '@/platform/document-picker';

export const peerProofTypes = ['image/jpeg', 'image/png', 'application/pdf'];
export const peerProofMaxBytes = 10 * 1024 * 1024;

const isControl = (character: string): boolean => character < ' ' || character === '\u007f';

/** Tests a file before anything is sent; the error's message is for the captain. */
export function validatePeerProof({ name: given, mimeType, size }: Omit<PickedDocument, 'uri'>) {
  const name = given.trim();
  // The length counts the trimmed name, but control characters are looked for in the name as
  // given, so a tab at its end is refused although trim would have removed it.
  if (name === '' || name.length > 120 || [...given].some(isControl))
    throw new Error('اسم المرفق غير صالح؛ اختر اسماً حتى120حرفاً.');
  if (mimeType === undefined || !peerProofTypes.includes(mimeType))
    throw new Error('اختر صورة JPEG أو PNG أو مستند PDF.');
  if (size === undefined || !Number.isInteger(size) || size < 1 || size > peerProofMaxBytes)
    throw new Error('حجم المرفق يجب أن يكون من بايت واحد حتى10MB.');
  return { name, mimeType, size };
}

export const kilobytes = (bytes: number): string => isolated(`${Math.ceil(bytes / 1024)} KB`);
