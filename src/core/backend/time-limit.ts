import { NetworkError } from './errors';

/** Gives `work` a time limit. Platforms word a lost connection in many ways, so every failure is our own. */
export async function within<T>(
  limit: number,
  given: AbortSignal | null | undefined,
  work: (signal: AbortSignal) => Promise<T>,
) {
  const abort = new AbortController();
  const passOn = () => abort.abort();
  given?.addEventListener('abort', passOn);
  if (given?.aborted) passOn();

  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error('timeout'));
      abort.abort();
    }, limit);
  });
  try {
    return await Promise.race([work(abort.signal), late]);
  } catch (cause) {
    throw new NetworkError({ cause });
  } finally {
    clearTimeout(timer);
    given?.removeEventListener('abort', passOn);
  }
}
