import { useContext } from 'react';
import { haptic } from '@/platform/haptics';
import { UiContext } from './ui-context';

/** Plays a haptic when the captain wants them: a selection tick unless told otherwise. */
export function useHaptic(): (kind?: Parameters<typeof haptic>[0]) => void {
  const { haptics } = useContext(UiContext).prefs;
  return (kind = 'selection') => {
    if (haptics) haptic(kind);
  };
}
