import { useEffect, useState } from 'react';
import { damascusDay } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';
import { card } from '@/platform/card';
import { clock } from '@/platform/clock';

const read = (): Day => damascusDay(clock.now());

/**
 * The day in Damascus. It never changes under the captain's eyes, only when a card is taken away: what a screen asks
 * for behind one may hang on a line that is gone.
 */
export function useToday(): Day {
  const [today, setToday] = useState(read);
  useEffect(
    () =>
      card.onChange((isUp) => {
        if (!isUp) setToday(read());
      }),
    [],
  );
  return today;
}
