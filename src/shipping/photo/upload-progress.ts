/** Milliseconds of an upload. */
export const uploadTiming = {
  /** The captain is told that the connection is slow. */
  slowHint: 8000,
  giveUp: 45000,
  /** How long the success shows before the form goes on. */
  doneShow: 480,
} as const;

/** What an upload that was given up fails with. */
export const STALLED = 'STALLED';

export function uploadNotice(elapsed: number): 'none' | 'slow' | 'stalled' {
  if (elapsed >= uploadTiming.giveUp) return 'stalled';
  return elapsed >= uploadTiming.slowHint ? 'slow' : 'none';
}

/** The photo is kept whatever happens: every text says so, unless the server has words of its own. */
export function uploadFailureMessage(failure: unknown): string {
  const message = failure instanceof Error ? failure.message : '';
  if (message === STALLED) return 'الاتصال بطيء ولم يكتمل الرفع. أعد المحاولة بالصورة نفسها، لن تتكرر.';
  return message || 'تعذّر رفع الصورة. أعد المحاولة بالصورة نفسها.';
}
