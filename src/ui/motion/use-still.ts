import { useReduceMotion } from '@/kit/theme/ui-context';
import { useMotion } from '@/ui/theme/use-motion';

/** Whether the captain or the phone wants nothing to move. */
export function useStill(): boolean {
  const motion = useMotion();
  const reduced = useReduceMotion();
  return reduced || !motion;
}
