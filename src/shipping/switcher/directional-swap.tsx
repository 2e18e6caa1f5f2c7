import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface DirectionalSwapProps {
  /** The step shown: a later one comes in from the left, an earlier one from the right. */
  index: number;
  children: ReactNode;
  distance?: number;
  /** Fills the space it is given. */
  flex?: boolean;
}

/** Slides its content in from the side of travel whenever the step changes. */
export function DirectionalSwap({ index, children, distance = 28, flex = false }: DirectionalSwapProps) {
  const motion = useMotion();
  const progress = useAnimatedValue(1);
  const [step, setStep] = useState({ index, direction: 0 });
  if (index !== step.index) setStep({ index, direction: index > step.index ? -1 : 1 });

  // Before the new content is painted, or it would flash in its final place.
  useLayoutEffect(() => {
    if (!motion || step.direction === 0) return;
    progress.setValue(0);
    const slide = glide(progress, 1, 280);
    slide.start();
    return () => {
      slide.stop();
      progress.setValue(1);
    };
  }, [motion, progress, step]);

  return (
    <Animated.View
      style={[
        flex && { flex: 1 },
        {
          opacity: between(progress, 0.15, 1),
          transform: [{ translateX: between(progress, step.direction * distance, 0) }],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}
