import { useEffect, useRef, useState } from 'react';
import { normalizeBarcode } from '@/domain/stock/barcode';
import { clock } from '@/platform/clock';
import { useHaptic } from '@/ui/theme/use-haptic';
import type { ScanAnswer, ScanPhase } from './scan-phase';

/** So long a camera that rests on a barcode does not read it again. */
const SAME_CODE_MS = 2500;
const ADDED_STAYS_MS = 1600;

const scanning: ScanPhase = { kind: 'scanning' };
const nothingYet = { code: '', at: Number.NEGATIVE_INFINITY };

/** Has one code at a time looked up, and shows what came of it. */
export function useScan(onCode: (code: string) => Promise<ScanAnswer>) {
  const haptic = useHaptic();
  const [phase, setPhase] = useState(scanning);
  /** Known before the next drawing: the camera goes on reading meanwhile. */
  const isReading = useRef(true);
  const isRunning = useRef(false);
  const isOpen = useRef(false);
  const last = useRef(nothingYet);
  const returning = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      clearTimeout(returning.current);
    };
  }, []);

  const show = (next: ScanPhase) => {
    isReading.current = next.kind === 'scanning';
    setPhase(next);
  };

  function tell(code: string, answer: ScanAnswer) {
    if (answer.kind === 'close') return;
    haptic(answer.kind === 'added' ? 'success' : 'warning');
    show({ code, ...answer });
    if (answer.kind === 'added') returning.current = setTimeout(() => show(scanning), ADDED_STAYS_MS);
  }

  function fail(code: string, failure: unknown) {
    haptic('warning');
    const message = failure instanceof Error ? failure.message : 'تحقق من الاتصال ثم أعد المحاولة.';
    show({ kind: 'failed', code, message });
  }

  function lookUp(text: string) {
    const code = normalizeBarcode(text);
    const { code: lastCode, at } = last.current;
    if (isRunning.current || code === '') return;
    if (code === lastCode && clock.monotonic() - at < SAME_CODE_MS) return;
    isRunning.current = true;
    clearTimeout(returning.current);
    show({ kind: 'looking', code });
    onCode(code)
      .then((answer) => isOpen.current && tell(code, answer))
      .catch((failure: unknown) => isOpen.current && fail(code, failure))
      .finally(() => {
        isRunning.current = false;
        last.current = { code, at: clock.monotonic() };
      });
  }

  /** Wanted by the captain: also a code that was only just looked up. */
  function lookUpAgain(text: string) {
    if (!isRunning.current) last.current = nothingYet;
    lookUp(text);
  }

  return {
    phase,
    read: (text: string) => {
      if (isReading.current) lookUp(text);
    },
    lookUp: lookUpAgain,
    /** What the button under a result does. */
    again: () => {
      if (phase.kind === 'failed') return lookUpAgain(phase.code);
      last.current = nothingYet;
      show(scanning);
    },
  };
}
