/*
 * Drives a panel's opacity and vertical offset from one animated value, `show`, which runs between
 * 0 and 1, and tells the caller through `present` whether to keep rendering the panel.
 */
import { useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';

/**
 * Serves as the slide's distance until `measure` has received the real height from a layout event.
 */
const UNMEASURED = 80;

/** Slides a panel in from below the screen's edge; it stays present until it has slid out again. */
export function useFooterSlide(wanted: boolean) {
  const still = useReduceMotion();
  const [height, setHeight] = useState(UNMEASURED);
  const [show] = useState(() => new Animated.Value(wanted ? 1 : 0));
  const [lingers, setLingers] = useState(wanted);
  // With reduced motion no slide ends to clear `lingers`, so the panel goes as soon as `wanted`
  // does.
  const present = wanted || (lingers && !still);
  if (lingers !== present) setLingers(present);

  useEffect(() => {
    if (still) {
      show.setValue(wanted ? 1 : 0);
      return;
    }
    const slide = glide(show, wanted ? 1 : 0, wanted ? duration.enter : duration.exit);
    // A slide stopped by the cleanup ends with `finished` false and leaves `lingers` alone.
    slide.start(({ finished }) => finished && setLingers(wanted));
    return () => slide.stop();
  }, [wanted, still, show]);

  return {
    present,
    measure: (event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height),
    style: {
      opacity: show,
      transform: [{ translateY: between(show, height, 0) }],
    },
  };
}
