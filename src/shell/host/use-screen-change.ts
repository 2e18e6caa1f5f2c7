import { useState } from 'react';
import type { ScreenKey } from '@/domain/screen-key';
import { changeOf, type ScreenChange } from './screens';

/** How the screen on show came in, known before its first drawing. */
export function useScreenChange(screen: ScreenKey): ScreenChange {
  const [change, setChange] = useState<ScreenChange>({ screen, kind: 'fade' });
  if (change.screen === screen) return change;
  const next = changeOf(change.screen, screen);
  setChange(next);
  return next;
}
