/*
 * Draws a percentage as a bar and, if asked, lets it grow from nothing once after mounting.
 * `entrance` runs from 0 to 1 and is mapped to a width, so the animation knows nothing of the
 * percentage.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface FillBarProps {
  percent: number;
  color: string;
  track: string;
  play?: boolean;
}

/** A thin progress bar that fills from the right. */
export function FillBar({ percent, color, track, play = false }: FillBarProps) {
  const motion = useMotion();
  // Settled at the first render: a later change of `play` or of the motion setting neither starts
  // the bar again nor breaks it off.
  const [isPlayed] = useState(play && motion);
  const entrance = useAnimatedValue(isPlayed ? 0 : 1);
  useEffect(() => {
    if (!isPlayed) return;
    // A width cannot move on the UI thread.
    const fill = Animated.timing(entrance, {
      toValue: 1,
      duration: 600,
      delay: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    fill.start();
    return () => fill.stop();
  }, [entrance, isPlayed]);
  // Keeps the bar within its track: 130 fills it whole, -5 leaves it empty.
  const filled = Math.max(0, Math.min(100, percent));
  // At 40 percent, an `entrance` of 0.5 gives a width of 20%. Once it has reached 1, a new
  // percentage shows at once, without moving.
  const width = entrance.interpolate({ inputRange: [0, 1], outputRange: ['0%', `${filled}%`] });
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={{
        height: 6,
        borderRadius: 3,
        overflow: 'hidden',
        alignItems: 'flex-end',
        backgroundColor: track,
      }}
    >
      <Animated.View style={{ width, height: 6, borderRadius: 3, backgroundColor: color }} />
    </View>
  );
}
