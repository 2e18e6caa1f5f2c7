import { File, Paths } from 'expo-file-system';
import { createDownloadResumable } from 'expo-file-system/legacy';

export interface DownloadOptions {
  /** Bytes written, and bytes expected in all (0 or less when the server does not say). */
  onProgress?: (written: number, expected: number) => void;
  signal?: AbortSignal;
}

/** Files are named by their address. */
export const files = {
  /** Where a file of this name lies in the application's cache. */
  inCache: (name: string): string => new File(Paths.cache, name).uri,
  /** Bytes of the file; null when there is none. */
  async size(uri: string): Promise<number | null> {
    const file = new File(uri);
    return file.exists ? file.size : null;
  },
  readBytes: (uri: string): Promise<Uint8Array> => new File(uri).bytes(),
  async writeBytes(uri: string, bytes: Uint8Array): Promise<void> {
    new File(uri).write(bytes);
  },
  /** Replaces what lies at the target. */
  move: (from: string, to: string): Promise<void> => new File(from).move(new File(to), { overwrite: true }),
  /** A file that is not there counts as removed. */
  async remove(uri: string): Promise<void> {
    const file = new File(uri);
    if (file.exists) file.delete();
  },
  /** An address under which other applications may read the file. */
  contentUri: async (uri: string): Promise<string> => new File(uri).contentUri,
  /** Gives the HTTP status, whatever it is, or null when the download was cancelled. */
  async download(
    url: string,
    to: string,
    { onProgress, signal }: DownloadOptions = {},
  ): Promise<number | null> {
    if (signal?.aborted) return null;
    const download = createDownloadResumable(url, to, {}, (progress) =>
      onProgress?.(progress.totalBytesWritten, progress.totalBytesExpectedToWrite),
    );
    const cancel = () => {
      download.cancelAsync().catch(() => undefined);
    };
    signal?.addEventListener('abort', cancel);
    try {
      return (await download.downloadAsync())?.status ?? null;
    } finally {
      signal?.removeEventListener('abort', cancel);
    }
  },
};
