/*
 * Shows a label beside a dot whose colour and motion follow the sync state. The dot's hook
 * remembers the previous state, because the burst depends on the step from refreshing to fresh and
 * not on being fresh. A single animated value drives both opacity and scale, each reacting to its
 * own part of the range.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

export type SyncState = 'fresh' | 'refreshing' | 'stale';

interface Props {
  label: string;
  state: SyncState;
  onDark?: boolean;
  testID?: string;
}

/** How fresh the shown figures are. */
export function SyncChip({ label, state, onDark = false, testID }: Props) {
  const theme = useUITheme();
  const dot = useDotMotion(state);
  // The dot colour here serves fresh and refreshing; stale has one fixed colour on dark and light
  // alike.
  const colors = onDark
    ? { fill: 'rgba(255,255,255,0.14)', ink: 'rgba(255,255,255,0.92)', dot: '#7FE0A8' }
    : { fill: theme.surfaceAlt, ink: theme.inkSoft, dot: theme.success };
  return (
    <View
      accessible
      role="status"
      aria-live="polite"
      aria-label={label}
      testID={testID}
      style={[
        rtlRow,
        {
          gap: 6,
          minHeight: 28,
          paddingHorizontal: 10,
          borderRadius: 999,
          backgroundColor: colors.fill,
        },
      ]}
    >
      <Animated.View
        style={[
          {
            width: 8,
            height: 8,
            borderRadius: 4,
            backgroundColor: state === 'stale' ? '#F2C36B' : colors.dot,
          },
          dot,
        ]}
      />
      <T size={12} bold numberOfLines={1} color={colors.ink} style={{ flexShrink: 1 }}>
        {label}
      </T>
    </View>
  );
}

/** Pulses while figures are fetched, and bursts once when they have arrived. */
function useDotMotion(state: SyncState) {
  const still = useReduceMotion();
  const [value] = useState(() => new Animated.Value(1));
  const previous = useRef(state);

  useEffect(() => {
    // A chip that mounts as fresh, or turns fresh from stale, doesn't burst.
    const arrived = previous.current === 'refreshing' && state === 'fresh';
    previous.current = state;
    // A pulse may have been stopped while dim. Without this reset the dot would stay faint once
    // the state is stale.
    value.setValue(1);
    if (still) return;
    if (state === 'refreshing') {
      // Half the time to dim and half to brighten; each round starts and ends at 1, so the loop
      // repeats without a jump.
      const half = duration.breathe / 2;
      const pulse = Animated.loop(
        Animated.sequence([glide(value, 0.35, half, ease.breathe), glide(value, 1, half, ease.breathe)]),
      );
      pulse.start();
      // A loop doesn't end by itself, so it has to be stopped when the state changes or the chip
      // goes away.
      return () => pulse.stop();
    }
    if (arrived) {
      value.setValue(1.8);
      const burst = glide(value, 1, duration.enter);
      burst.start();
      return () => burst.stop();
    }
  }, [state, still, value]);

  // Below 1 only the opacity moves, above 1 only the scale: 0.35 gives a faint dot of normal size,
  // 1.4 an opaque one at 1.3 times its size. Clamping holds both within their ends.
  const inputRange = [0.35, 1, 1.8];
  return {
    opacity: value.interpolate({ inputRange, outputRange: [0.35, 1, 1], extrapolate: 'clamp' }),
    transform: [{ scale: value.interpolate({ inputRange, outputRange: [1, 1, 1.6], extrapolate: 'clamp' }) }],
  };
}
