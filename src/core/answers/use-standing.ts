import { useEffectEvent, useInsertionEffect } from 'react';

/**
 * For as long as the screen stands, also behind a card that hides it: other effects end there, and what was begun would
 * be taken for left. `begin` and its end must change nothing that is drawn. A screen that goes while it is hidden has
 * no end.
 */
export function useStanding(begin: () => () => void) {
  const start = useEffectEvent(begin);
  useInsertionEffect(() => start(), []);
}
