import { useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { messageOf } from '@/core/message-of';
import { buzz } from '@/shipping/widgets/buzz';

/** The link to WhatsApp, or the picture. */
type Sharing = 'wa' | 'img';

/** Why it could not be shared; nothing once it is. */
const failureOf = (work: () => Promise<void>): Promise<string> =>
  work().then(
    () => '',
    (failure: unknown) => messageOf(failure, 'تعذّرت المشاركة. أعد المحاولة.'),
  );

/** Shares one thing at a time, and keeps why the last one failed. */
export function useShareRun() {
  const begin = useNewestOnly();
  const isRunning = useRef(false);
  const [busy, setBusy] = useState<Sharing | null>(null);
  const [error, setError] = useState('');

  const run = async (key: Sharing, work: () => Promise<void>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isShown = begin();
    setBusy(key);
    setError('');
    const failure = await failureOf(work);
    isRunning.current = false;
    if (failure === '') buzz('select');
    if (!isShown()) return;
    setBusy(null);
    setError(failure);
    if (failure !== '') buzz('error');
  };

  return { busy, error, run };
}
