import { useRef } from 'react';

/** What went out may be recorded though its answer was lost: what is on show is read again when the captain is back. */
export function useDoubt(tellBusy: (isBusy: boolean) => void, readAgain: () => void) {
  const isInDoubt = useRef(false);
  const changed = () => {
    isInDoubt.current = false;
    readAgain();
  };
  return {
    /** For a child that sends something, or has its answer. */
    setBusy(isBusy: boolean) {
      isInDoubt.current ||= isBusy;
      tellBusy(isBusy);
    },
    /** The server has told of a change. */
    changed,
    /** The child has gone. */
    left() {
      if (isInDoubt.current) changed();
    },
  };
}
