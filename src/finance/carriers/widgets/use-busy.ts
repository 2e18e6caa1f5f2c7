import { useState } from 'react';

/** Whether something is on its way to the server; the screen around hears of it too, for it must not be left then. */
export function useBusy(tell: (busy: boolean) => void) {
  const [isBusy, setBusy] = useState(false);
  const hold = (isHeld: boolean) => {
    setBusy(isHeld);
    tell(isHeld);
  };
  return [isBusy, hold] as const;
}
