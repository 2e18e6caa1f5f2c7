import { useLayoutEffect, useRef, useState } from 'react';

/** The height that the panel had when it was asked to hold it, or that of its next content if that is taller. */
export function useHeldHeight(isHeld: boolean) {
  const latest = useRef<number>(undefined);
  const awaitsContent = useRef(false);
  const [height, setHeight] = useState<number>();
  // Before the picture is drawn: the content may have become shorter in the same moment.
  useLayoutEffect(() => {
    awaitsContent.current = isHeld;
    setHeight(isHeld ? latest.current : undefined);
  }, [isHeld]);

  const onLayout = (next: number) => {
    latest.current = next;
    if (!awaitsContent.current) return;
    awaitsContent.current = false;
    setHeight((held = 0) => Math.max(held, next));
  };
  return { height, onLayout };
}
