import { NetworkError } from '@/core/backend/errors';

const missing = /could not find the function|PGRST202|schema cache/i;
const lost = /network|timeout|fetch|تعذّر الاتصال|انقطع/i;

const textOf = (failure: unknown): string => (failure instanceof Error ? failure.message : '');

/** Whether the server does not know work between captains at all. */
export const lacksPeerWork = (failure: unknown): boolean => missing.test(textOf(failure));

/** What a failure tells the captain, in the server's own words where it has some. */
export const peerErrorText = (failure: unknown): string =>
  lacksPeerWork(failure)
    ? 'العمليات بين الكباتن غير متاحة بعد على الخادم.'
    : textOf(failure) || 'تعذّر إكمال العملية. حاول مجدداً.';

/** What keeps the captain from going on; empty where nothing does. */
export function problemOf(work: () => void): string {
  try {
    work();
    return '';
  } catch (failure) {
    return peerErrorText(failure);
  }
}

/** Whether a failed call may still have reached the server. */
export const isUncertain = (failure: unknown): boolean =>
  failure instanceof NetworkError || (!lacksPeerWork(failure) && lost.test(textOf(failure)));

/** For `catch`: hands a failure on in the words that the captain reads. */
export function inPeerWords(failure: unknown): never {
  throw new Error(peerErrorText(failure));
}
