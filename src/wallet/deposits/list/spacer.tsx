import { useEffect, useEffectEvent } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { redraw } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

interface SpacerProps {
  height: number;
  isClosing: boolean;
  /** Between it and the row above. */
  gap: number;
  onClosed: () => void;
}

/** The room of a card that has left the end of the list, so that nothing jumps under the flying amount. */
export function Spacer({ height, isClosing, gap, onClosed }: SpacerProps) {
  const size = useAnimatedValue(1);
  const closed = useEffectEvent(onClosed);
  useEffect(() => {
    if (!isClosing) return;
    const close = redraw(size, 0, duration.exit, ease.inOut);
    close.start(({ finished }) => finished && closed());
    return () => close.stop();
  }, [isClosing, size]);
  return <Animated.View style={{ height: between(size, 0, height), marginTop: between(size, -gap, 0) }} />;
}
