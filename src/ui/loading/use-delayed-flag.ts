import { useEffect, useRef, useState } from 'react';
import { flagStep } from '@/ui/loading/flag-step';
import { shippingMotion } from '@/ui/motion/shipping-motion';

/** A busy flag without flicker: quick work never shows it, longer work shows it for a minimum time. */
export function useDelayedFlag(
  active: boolean,
  delay: number = shippingMotion.saveDelay,
  minimum: number = shippingMotion.saveMin,
): boolean {
  const [shown, setShown] = useState(false);
  const shownAt = useRef(0);

  useEffect(() => {
    const step = flagStep(active, shown, shownAt.current, Date.now(), delay, minimum);
    if (step.kind === 'none' || step.kind === 'cancel') return;
    const show = step.kind === 'wait-show';
    const timer = setTimeout(() => {
      if (show) shownAt.current = Date.now();
      setShown(show);
    }, step.ms);
    return () => clearTimeout(timer);
  }, [active, shown, delay, minimum]);

  return shown;
}
