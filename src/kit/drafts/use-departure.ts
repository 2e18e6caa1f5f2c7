import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { attempt } from './attempt';
import { useNewest } from './use-newest';

/** An apply that ends sooner never shows that it was busy. */
const BUSY_AFTER = 160;

export interface PagePoint {
  x: number;
  y: number;
}

interface Options {
  apply: (from: PagePoint) => Promise<void>;
  /** Whether the captain still wants to leave; they may go on editing before it ends. */
  leaving: boolean;
  onApplied: () => void;
}

const messageOf = (failure: unknown) => (failure instanceof Error ? failure.message : '');

/** Applies the changes on the way out, once at a time. */
export function useDeparture(options: Options) {
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const [isUnseen, setUnseen] = useState(false);
  const newest = useNewest(options);
  const running = useRef(false);
  const mounted = useRef(false);

  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);

  async function applyAndLeave({ nativeEvent }: GestureResponderEvent) {
    if (running.current) return;
    running.current = true;
    setError('');
    setUnseen(false);
    const slow = setTimeout(() => setBusy(true), BUSY_AFTER);
    // A press by keyboard has no place.
    const from = { x: nativeEvent.pageX ?? 0, y: nativeEvent.pageY ?? 0 };
    const outcome = await attempt(() => newest.current.apply(from));
    clearTimeout(slow);
    running.current = false;
    setBusy(false);
    const { leaving, onApplied } = newest.current;
    if (!outcome.done) {
      setError(messageOf(outcome.failure) || 'تعذّر حفظ التفضيلات. حاول مجدداً.');
      setUnseen(!leaving);
    } else if (mounted.current && leaving) onApplied();
  }

  return {
    busy,
    error,
    /** The apply failed after the question had gone. */
    isUnseen,
    forget: () => setUnseen(false),
    applyAndLeave,
    /** Other ways out wait for a running apply, even before it shows as busy. */
    unlessRunning: (leave: () => void) => {
      if (!running.current) leave();
    },
  };
}
