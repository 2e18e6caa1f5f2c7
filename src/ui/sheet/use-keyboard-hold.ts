import { useEffect, useState } from 'react';
import { useKeyboardHeight } from '@/platform/keyboard';

const SETTLE_MS = 400;

/** True while the keyboard moves or shows: layout transitions would fight it. */
export function useKeyboardHold(): boolean {
  const isShown = useKeyboardHeight() > 0;
  const [isHeld, setHeld] = useState(isShown);
  if (isShown && !isHeld) setHeld(true);
  useEffect(() => {
    if (isShown) return;
    const release = setTimeout(() => setHeld(false), SETTLE_MS);
    return () => clearTimeout(release);
  }, [isShown]);
  return isHeld;
}
