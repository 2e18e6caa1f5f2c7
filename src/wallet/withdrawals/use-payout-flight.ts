import { type RefObject, useState } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { useMotion } from '@/ui/theme/use-motion';
import type { Flight } from './payout-flight';

type ViewRef = RefObject<View | null>;

/** Has a paid amount fly from its card to the custody button, where all of them can be found. */
export function usePayoutFlight(
  screen: ViewRef,
  fab: ViewRef,
  measure: (view: ViewRef) => Promise<Rectangle | null>,
) {
  const motion = useMotion();
  const [flight, setFlight] = useState<Flight | null>(null);

  /** Resolves when the amount has arrived; false when it could not set out. */
  async function fly(card: ViewRef, text: string): Promise<boolean> {
    if (!motion) return false;
    const [screenAt, fabAt, cardAt] = await Promise.all([measure(screen), measure(fab), measure(card)]);
    if (!screenAt || !fabAt || !cardAt) return false;
    await new Promise<void>((onEnd) =>
      setFlight({
        text,
        from: {
          x: cardAt.x + cardAt.width / 2 - 60 - screenAt.x,
          y: cardAt.y + cardAt.height / 2 - screenAt.y,
        },
        to: { x: fabAt.x + 20 - screenAt.x, y: fabAt.y - screenAt.y },
        onEnd,
      }),
    );
    setFlight(null);
    return true;
  }
  return { flight, fly };
}
