import type { Calls } from '@/core/backend/calls';
import { toError } from '@/core/backend/failure';
import { files } from '@/platform/files';

/** Where the storage keeps a file. */
export interface StoredPlace {
  bucket: string;
  path: string;
}

/** What the storage refused; a session that is no longer valid reads as everywhere else. */
const refusal = ({ message, statusCode }: { message: string; statusCode?: string }) =>
  toError({ message, code: statusCode === '401' ? statusCode : undefined });

interface ChosenFile {
  uri: string;
  mimeType: string;
  size: number;
}

/** An upload that is repeated because its answer was lost finds the file in its place. */
const isAlreadyStored = (refusal: { message: string; statusCode?: string }) =>
  refusal.statusCode === '409' ||
  refusal.statusCode === 'Duplicate' ||
  /already exists|duplicate/i.test(refusal.message);

/** Brings a file to its place; `changed` tells the captain that it is not the one that was announced. */
export async function storeFile(
  { client }: Calls,
  { bucket, path }: StoredPlace,
  { uri, mimeType, size }: ChosenFile,
  changed: string,
) {
  const bytes = await files.readBytes(uri);
  if (bytes.length !== size) throw new Error(changed);
  const { error } = await client.storage
    .from(bucket)
    .upload(path, bytes, { contentType: mimeType, upsert: false });
  if (error && !isAlreadyStored(error)) throw refusal(error);
}

export const storedFileOperations = ({ client }: Calls) => ({
  /** An address under which the file can be read for so many seconds. */
  async storedFileAddress({ bucket, path }: StoredPlace, seconds: number): Promise<string> {
    const { data, error } = await client.storage.from(bucket).createSignedUrl(path, seconds);
    if (error) throw refusal(error);
    return data.signedUrl;
  },
});
