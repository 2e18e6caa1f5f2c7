import { useState } from 'react';
import { damascusDay } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';
import { useIsBehindCard } from '@/platform/card';
import { clock } from '@/platform/clock';

const read = (): Day => damascusDay(clock.now());

/** The day in Damascus. It never changes under the captain's eyes, only behind a card. */
export function useToday(): Day {
  const [today, setToday] = useState(read);
  const isBehindCard = useIsBehindCard();
  const [wasBehind, setWasBehind] = useState(isBehindCard);
  if (isBehindCard !== wasBehind) {
    setWasBehind(isBehindCard);
    setToday(read());
  }
  return today;
}
