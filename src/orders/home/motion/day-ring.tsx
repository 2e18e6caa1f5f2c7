/*
 * Draws the day's progress as a ring around the number of finished orders and puts a tick in its
 * place when the day is complete. Two animated values carry it: one is the drawn share of the
 * ring, the other fades the number out while the tick fades in and grows. On completion the tick
 * waits for as long as the ring takes to draw. With motion off both values jump to their end.
 */
import { useContext, useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { DrawnCircle } from '@/kit/motion/drawn-stroke';
import { haptic } from '@/platform/haptics';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { UiContext } from '@/ui/theme/ui-context';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

const STROKE = 9;
/**
 * Also the wait before the tick, so that it springs in as the ring closes; the two need to stay
 * equal.
 */
const DRAWING_MS = 600;

interface DayRingProps {
  done: number;
  total: number;
  size: number;
  track: string;
  fill: string;
  ink: string;
  muted: string;
  play: boolean;
}

/** The arc's length, from nothing to the whole circle. */
function useArc(fraction: number, play: boolean) {
  const { motion } = useContext(UiContext);
  // play affects just the starting point. Without it the arc starts at its fraction and the first
  // drawing has no distance to cover, while later changes still animate.
  const arc = useAnimatedValue(motion && play ? 0 : fraction);
  useEffect(() => {
    if (!motion) {
      arc.setValue(fraction);
      return;
    }
    const draw = Animated.timing(arc, {
      toValue: fraction,
      duration: DRAWING_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    draw.start();
    // Stops a drawing that is under way when the fraction changes; the next one goes on from where
    // the arc stands.
    return () => draw.stop();
  }, [arc, fraction, motion]);
  return arc;
}

/** The tick that takes the count's place: celebrated when the day is completed before the captain's eyes. */
function useCompletion(isComplete: boolean) {
  const { motion, prefs } = useContext(UiContext);
  const { haptics } = prefs;
  const mark = useAnimatedValue(isComplete ? 1 : 0);
  // Starts with the state at mount, so a day that is already complete shows its tick without a
  // spring or a haptic.
  const wasComplete = useRef(isComplete);
  useEffect(() => {
    // Handles everything except the step from incomplete to complete. It also lowers the ref when
    // the day is no longer complete, so the next completion is celebrated again.
    if (!isComplete || wasComplete.current) {
      mark.setValue(isComplete ? 1 : 0);
      wasComplete.current = isComplete;
      return;
    }
    // Raised before the wait. If motion or haptics change meanwhile, the cleanup cancels the timer
    // and the new run takes the branch above, which shows the tick at once.
    wasComplete.current = true;
    if (!motion) {
      mark.setValue(1);
      if (haptics) haptic('success');
      return;
    }
    mark.setValue(0);
    const celebration = setTimeout(() => {
      if (haptics) haptic('success');
      Animated.spring(mark, { toValue: 1, speed: 14, bounciness: 12, useNativeDriver: native }).start();
    }, DRAWING_MS);
    return () => clearTimeout(celebration);
  }, [isComplete, motion, haptics, mark]);
  return mark;
}

export function DayRing({ done, total, size, track, fill, ink, muted, play }: DayRingProps) {
  // Capped so that 5 of 4 still draws one full circle; a total of 0 gives an empty ring and avoids
  // the division.
  const fraction = total > 0 ? Math.min(1, done / total) : 0;
  // Without the check on total, an empty day of 0 of 0 would count as complete.
  const isComplete = total > 0 && done >= total;
  const arc = useArc(fraction, play);
  const mark = useCompletion(isComplete);
  // A stroke lies half inside and half outside its path. At a size of 100 the radius is 45.5, and
  // 4.5 of stroke beyond it reaches 50, exactly the edge of the box.
  const radius = (size - STROKE) / 2;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: STROKE, fill: 'none' };
  const count = { fontSize: 26, lineHeight: 32, fontWeight: '700', color: ink, textAlign: 'center' } as const;

  // In the ring's transform the last entry acts first: the rotation brings the circle's start from
  // the right to the top, then the mirroring reverses its direction. In the other order the arc
  // would start at the bottom.
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      {/* It begins at the top and runs the way Arabic is read. */}
      <Svg
        width={size}
        height={size}
        style={[StyleSheet.absoluteFill, { transform: [{ scaleX: -1 }, { rotate: '-90deg' }] }]}
      >
        <Circle {...circle} stroke={track} />
        <DrawnCircle
          {...circle}
          stroke={fill}
          strokeLinecap="round"
          drawn={arc}
          // A round cap would leave a dot where nothing is done.
          opacity={fraction === 0 ? 0 : 1}
        />
      </Svg>
      {isComplete ? (
        <>
          <Animated.View style={{ opacity: mark.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) }}>
            <Text style={count}>{done}</Text>
          </Animated.View>
          <Animated.View
            style={{
              position: 'absolute',
              opacity: mark,
              transform: [{ scale: mark.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1] }) }],
            }}
          >
            <Icon name="check" size={34} color={fill} />
          </Animated.View>
        </>
      ) : (
        <>
          <RollingNumber
            value={done}
            format={String}
            // The line is taller than its digits: the total moves up to them.
            style={[count, { marginBottom: -10, fontVariant: ['tabular-nums'] }]}
          />
          <Text style={{ fontSize: 11, lineHeight: 16, color: muted, textAlign: 'center' }}>
            {total > 0 ? `من ${total}` : 'اليوم'}
          </Text>
        </>
      )}
    </View>
  );
}
