import { useState } from 'react';
import { useNewest } from '@/kit/drafts/use-newest';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { shake } from './shake';
import { useStill } from './use-still';

/** `x` is the sideways offset of what shakes; `run` stays the same function and shakes it once. */
export function useShake() {
  const x = useAnimatedValue(0);
  const still = useNewest(useStill());
  const [run] = useState(() => () => {
    if (!still.current) shake(x);
  });
  return { x, run };
}
