/*
 * Sends a notice and turns the attempt into a phase, a failure text, an elapsed time and a shake.
 * One attempt sets the owner busy, waits for the answer or the time limit, and then either fails
 * or shows the success and passes the receipt on. A failed notice stays with its owner, who can
 * send it again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { announce } from '@/platform/announcements';
import { clock } from '@/platform/clock';
import { inTime } from '@/shipping/in-time';
import { buzz } from '@/shipping/widgets/buzz';
import { useShake } from '@/ui/motion/use-shake';
import { useStill } from '@/ui/motion/use-still';
import type { TakenNotice } from './captured-receipt';
import { STALLED, uploadFailureMessage, uploadTiming } from './upload-progress';

/**
 * A good attempt goes from uploading through done back to rest; a bad one ends in failed, from
 * which send starts over.
 */
type Phase = 'rest' | 'uploading' | 'done' | 'failed';

interface NoticeUploadOptions {
  upload: (notice: TakenNotice) => Promise<ShippingReceipt>;
  onBusy: (isBusy: boolean) => void;
  onStored: (receipt: ShippingReceipt, notice: TakenNotice) => void;
}

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Milliseconds since the work began, told once a second. */
function useElapsed(isRunning: boolean): number {
  const [elapsed, setElapsed] = useState(0);
  useEffect(() => {
    if (!isRunning) return;
    const start = clock.monotonic();
    // Measured from the start and not counted in ticks, so a late tick still gives the right time.
    const timer = setInterval(() => setElapsed(clock.monotonic() - start), 1000);
    return () => {
      clearInterval(timer);
      // Without this a retry would open with the last attempt's time and call itself slow at once.
      setElapsed(0);
    };
  }, [isRunning]);
  return elapsed;
}

/**
 * A rejection becomes a value, so send carries on after it and frees isRunning.
 */
type Outcome = { receipt: ShippingReceipt } | { failure: string };

/** What has become of the picture by the time that the captain stops waiting. */
const outcomeOf = (work: Promise<ShippingReceipt>): Promise<Outcome> =>
  inTime(work, uploadTiming.giveUp, STALLED).then(
    (receipt) => ({ receipt }),
    (reason: unknown) => ({ failure: uploadFailureMessage(reason) }),
  );

/** Uploads one picture at a time, and tells how it goes. */
export function useNoticeUpload({ upload, onBusy, onStored }: NoticeUploadOptions) {
  const still = useStill();
  const { x: shift, run: shake } = useShake();
  const begin = useNewestOnly();
  // A ref changes at once, so a second press is turned away even before the next render.
  const isRunning = useRef(false);
  const [{ phase, failure }, setState] = useState<{ phase: Phase; failure: string }>({
    phase: 'rest',
    failure: '',
  });
  const elapsed = useElapsed(phase === 'uploading');

  // An attempt that is no longer shown ends without a word to the owner, so unmounting has to lift
  // the busy flag.
  const tellIdle = useEffectEvent(() => onBusy(false));
  useEffect(() => () => tellIdle(), []);

  const rest = () => setState({ phase: 'rest', failure: '' });

  const fail = (message: string) => {
    setState({ phase: 'failed', failure: message });
    shake();
    buzz('error');
    announce(message);
  };

  const showDone = async () => {
    setState({ phase: 'done', failure: '' });
    buzz('success');
    announce('تم رفع إشعار الشحن');
    if (!still) await pause(uploadTiming.doneShow);
  };

  const send = async (notice: TakenNotice) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isShown = begin();
    setState({ phase: 'uploading', failure: '' });
    onBusy(true);
    const outcome = await outcomeOf(upload(notice));
    if (isShown() && 'receipt' in outcome) await showDone();
    isRunning.current = false;
    // The receipt is dropped here, and the owner still holds the notice under its old request.
    if (!isShown()) return;
    onBusy(false);
    if ('failure' in outcome) return fail(outcome.failure);
    // This hook outlives the preview, so a later picture must not find the phase at done.
    rest();
    onStored(outcome.receipt, notice);
  };

  return { phase, failure, elapsed, shift, send, rest };
}
