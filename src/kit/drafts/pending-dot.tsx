/*
 * Fades and scales a small dot in a corner of its parent as changes come and go. The dot stays
 * mounted while off, at opacity 0, so that its exit can be seen; only its testID goes at once. It
 * takes no touches and is hidden from screen readers.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { QUICK } from './quick';

interface Props {
  on: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Marks a place that holds changes not yet approved. */
export function PendingDot({ on, style, testID }: Props) {
  const theme = useUITheme();
  const still = useReduceMotion();
  // Both values start where the first on puts them, so a dot that is on from the start does not
  // fade in.
  const [opacity] = useState(() => new Animated.Value(on ? 1 : 0));
  const [scale] = useState(() => new Animated.Value(on ? 1 : 0.9));

  useEffect(() => {
    const ms = on ? 180 : 140;
    // Reduced motion animates opacity alone. Without this jump, a dot first drawn while off would
    // appear at 0.9 of its size and stay there.
    if (still) scale.setValue(1);
    const change = still
      ? glide(opacity, on ? 1 : 0, QUICK)
      : Animated.parallel([glide(opacity, on ? 1 : 0, ms), glide(scale, on ? 1 : 0.9, ms)]);
    change.start();
    return () => change.stop();
  }, [on, still, opacity, scale]);

  return (
    <Animated.View
      aria-hidden
      testID={on ? testID : undefined}
      style={[
        {
          position: 'absolute',
          top: 5,
          left: 7,
          width: 12,
          height: 12,
          borderRadius: 6,
          borderWidth: 1.5,
          borderColor: theme.surface,
          backgroundColor: theme.gold,
          pointerEvents: 'none',
        },
        style,
        { opacity, transform: [{ scale }] },
      ]}
    />
  );
}
