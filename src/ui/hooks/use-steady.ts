import { useState } from 'react';
import { useNewest } from '@/kit/drafts/use-newest';

/**
 * The same function for life, which does what the latest drawing asks for. Long lists hand their views from record to
 * record: a button that is given this one needn't be drawn for the next record.
 */
export function useSteady<Given extends unknown[]>(
  work: (...given: Given) => void,
): (...given: Given) => void {
  const newest = useNewest(work);
  const [steady] = useState(
    () =>
      (...given: Given) =>
        newest.current(...given),
  );
  return steady;
}
