/*
 * Shows a small label beside the bubble for a few seconds and then reports it as seen. Two timers
 * start on mount, one to show it and one to end it, while its position follows the shared values
 * of the bubble without drawing the component again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import Reanimated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { SIZE } from './bubble-geometry';

const WIDTH = 150;

interface BubbleHintProps {
  x: SharedValue<number>;
  top: SharedValue<number>;
  windowWidth: number;
  onSeen: () => void;
}

/** Tells once that the bubble can be dragged; it rides along towards the middle of the screen. */
export function BubbleHint({ x, top, windowWidth, onSeen }: BubbleHintProps) {
  const { navy } = useTheme().colors;
  const [isShown, setShown] = useState(false);
  // Lets the timer call the newest `onSeen` without being a dependency, so a new callback does not
  // restart the wait.
  const report = useEffectEvent(onSeen);
  useEffect(() => {
    const appearance = setTimeout(() => setShown(true), 900);
    const end = setTimeout(() => {
      setShown(false);
      report();
    }, 4800);
    // A hint that is removed early is not reported as seen.
    return () => {
      clearTimeout(appearance);
      clearTimeout(end);
    };
  }, []);
  const place = useAnimatedStyle(() => {
    // In a window of 390, a bubble at 14 puts the label at 84, and one at 314 puts it at 156, so
    // it ends 8 before the bubble.
    const isLeft = x.get() < windowWidth / 2;
    const translateX = isLeft ? x.get() + SIZE + 8 : x.get() - WIDTH - 8;
    return { transform: [{ translateX }, { translateY: top.get() + 14 }] };
  });
  if (!isShown) return null;
  return (
    <Reanimated.View
      testID="basket-hint"
      style={[
        {
          position: 'absolute',
          left: 0,
          top: 0,
          width: WIDTH,
          paddingVertical: 4,
          borderRadius: 14,
          borderWidth: 1,
          borderColor: 'rgba(255,255,255,.16)', // sets it off from cards of its own colour
          backgroundColor: navy,
          pointerEvents: 'none',
        },
        place,
      ]}
    >
      <Text style={{ fontSize: 13, color: '#fff', textAlign: 'center' }}>اسحبني لأي مكان</Text>
    </Reanimated.View>
  );
}
