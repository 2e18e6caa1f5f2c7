/*
 * Runs the stock check and tracks it as a phase, the last answer and an error text. Each check
 * clears the error, awaits `confirm`, holds a quick answer back, then stores the result and
 * announces it with a haptic. A failure ends in the error phase and keeps the earlier answer.
 */
import { useEffect, useRef, useState } from 'react';
import type { StockConfirmation } from '@/domain/records/stock';
import { announce } from '@/platform/announcements';
import { clock } from '@/platform/clock';
import { haptic } from '@/platform/haptics';

export type HoldCheckPhase = 'idle' | 'checking' | 'cleared' | 'short' | 'error';

/** An answer that flashes by looks as if nothing had been checked. */
const SHORTEST_CHECK_MS = 700;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function tell({ cleared }: StockConfirmation) {
  announce(cleared ? 'اكتمل مخزون الطلب' : 'ما زال الطلب ينتظر مخزوناً');
  haptic(cleared ? 'success' : 'warning');
}

const phaseAfter = ({ cleared }: StockConfirmation) => (cleared ? 'cleared' : 'short');

/** Has the server look again whether the warehouse covers an order. */
export function useHoldCheck(confirm: () => Promise<StockConfirmation>) {
  const [phase, setPhase] = useState<HoldCheckPhase>('idle');
  const [answer, setAnswer] = useState<StockConfirmation>();
  const [error, setError] = useState('');
  const isShown = useRef(false);

  useEffect(() => {
    // Set in the effect and not just as the initial value, so it is true again if React reruns the
    // effect after a cleanup.
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const check = async () => {
    setPhase('checking');
    setError('');
    const start = clock.monotonic();
    try {
      const next = await confirm();
      // An answer after 100 ms waits 600 more; one after 900 ms gives -200, which becomes 0.
      await pause(Math.max(0, start + SHORTEST_CHECK_MS - clock.monotonic()));
      if (!isShown.current) return;
      setAnswer(next);
      setPhase(phaseAfter(next));
      tell(next);
    } catch (failure) {
      if (!isShown.current) return;
      // An error with an empty message, or a thrown value that is no Error, gets the general text.
      setError((failure instanceof Error && failure.message) || 'تعذّر التحقق الآن');
      setPhase('error');
    }
  };

  return { phase, answer, error, check };
}
