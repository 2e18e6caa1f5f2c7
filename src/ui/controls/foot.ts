import { useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/** How many pieces with buttons stand at the foot of the screen, over what scrolls. */
const foot = createStore(() => ({ pieces: 0 }));

const add = (pieces: number) => foot.setState((before) => ({ pieces: before.pieces + pieces }));

/** Keeps toasts away from the foot of the screen for as long as the calling piece has its buttons there. */
export function useFoot(isTaken = true) {
  useLayoutEffect(() => {
    if (!isTaken) return;
    add(1);
    return () => add(-1);
  }, [isTaken]);
}

export const useFootTaken = (): boolean => useStore(foot, ({ pieces }) => pieces > 0);
