import { useRef, useState } from 'react';
import { useTurns } from '@/core/answers/use-turns';
import { buzz } from '@/shipping/widgets/buzz';

/** The link to WhatsApp, or the picture. */
type Sharing = 'wa' | 'img';

/** Shares one thing at a time, and keeps why the last one failed. */
export function useShareRun() {
  const begin = useTurns();
  const isRunning = useRef(false);
  const [busy, setBusy] = useState<Sharing | null>(null);
  const [error, setError] = useState('');

  const run = async (key: Sharing, work: () => Promise<void>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isShown = begin();
    setBusy(key);
    setError('');
    try {
      await work();
      buzz('select');
    } catch (failure) {
      if (isShown()) {
        setError((failure instanceof Error && failure.message) || 'تعذّرت المشاركة. أعد المحاولة.');
        buzz('error');
      }
    } finally {
      isRunning.current = false;
      if (isShown()) setBusy(null);
    }
  };

  return { busy, error, run };
}
