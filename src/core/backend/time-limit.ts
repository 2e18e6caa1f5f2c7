import { NetworkError } from './errors';

/**
 * Gives `work` a time limit, and ends it with `given`. Platforms word a lost connection in many ways, so every failure
 * is our own.
 */
export async function within<T>(
  limit: number,
  given: AbortSignal | null | undefined,
  work: (signal: AbortSignal) => Promise<T>,
) {
  const abort = new AbortController();
  let end = () => {};
  const ended = new Promise<never>((_, reject) => {
    end = () => {
      reject(new Error('timeout'));
      abort.abort();
    };
  });
  const timer = setTimeout(end, limit);
  given?.addEventListener('abort', end);
  if (given?.aborted) end();
  try {
    return await Promise.race([work(abort.signal), ended]);
  } catch (cause) {
    throw new NetworkError({ cause });
  } finally {
    clearTimeout(timer);
    given?.removeEventListener('abort', end);
  }
}
