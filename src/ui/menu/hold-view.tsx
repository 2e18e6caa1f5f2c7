import { useState } from 'react';
import { Animated } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useNewest } from '@/kit/drafts/use-newest';
import { HOLD, type HoldViewProps, SLACK } from './hold';

/**
 * Tells a finger that rests on its content from one that taps or scrolls. Once it is held, what lies below the
 * finger no longer takes its release for a press, and neither does a hold around this one.
 */
export function HoldView({ onStart, onHeld, onEnd, ...view }: HoldViewProps) {
  const newest = useNewest({ onStart, onHeld, onEnd });
  // One for life: a changed gesture is told to the phone, and long lists draw this in every row.
  const [gesture] = useState(() =>
    Gesture.LongPress()
      .minDuration(HOLD)
      .maxDistance(SLACK)
      .runOnJS(true)
      .withTestId(view.testID ?? '')
      .onBegin(() => newest.current.onStart?.())
      .onStart(() => newest.current.onHeld())
      .onFinalize(() => newest.current.onEnd?.()),
  );
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View {...view} />
    </GestureDetector>
  );
}
