/*
 * Swaps one step for another: the old content moves out, is replaced while invisible, and the new
 * one moves in. `shown` holds what is on screen and lags behind the props during the exit;
 * `isLeaving` is that difference. The end of the exit sets `arrives` and calls `swap`, and the
 * render that follows runs the effect again for the entrance. Touches are off while a step leaves.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';

export type Direction = 'forward' | 'back';

interface PeerStageProps {
  /** The step; its content follows every change, and another step takes its place in two moves. */
  stageKey: string | number;
  direction?: Direction;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const AWAY = 10;
/**
 * Forward, the old step goes from 0 to 10 and the new one comes from −18 to 0; back turns both
 * signs.
 */
const NEAR = 18;

export function PeerStage({ stageKey, direction = 'forward', style, children }: PeerStageProps) {
  const { motion } = useForegroundMotion();
  const [shown, setShown] = useState({ key: stageKey, content: children });
  const opacity = useAnimatedValue(1);
  const offset = useAnimatedValue(0);
  const arrives = useRef(false);
  const isLeaving = stageKey !== shown.key;
  const side = direction === 'forward' ? 1 : -1;

  const showNewest = () => setShown({ key: stageKey, content: children });
  // Set during render, so React draws again before anything stale is shown. It covers new children
  // of the same step and, without motion, a new step. The state then equals the props, which ends
  // the repeat.
  if (isLeaving ? !motion : children !== shown.content) showNewest();

  // Reads the props at the end of the exit, so the newest children are shown.
  const swap = useEffectEvent(showNewest);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another step begins anew from where this one has come
  useEffect(() => {
    if (isLeaving) {
      const leaving = Animated.parallel([
        glide(opacity, 0, peerMotion.leave, Easing.in(Easing.quad)),
        glide(offset, AWAY * side, peerMotion.leave, Easing.in(Easing.quad)),
      ]);
      leaving.start(({ finished }) => {
        // A stopped exit must not swap; the run that stopped it decides what comes next.
        if (!finished) return;
        arrives.current = true;
        opacity.setValue(0);
        offset.setValue(-NEAR * side);
        swap();
      });
      return () => leaving.stop();
    }
    // Covers the first mount and a return to the old step in mid-exit: the content stands in place
    // at once.
    if (!motion || !arrives.current) {
      opacity.setValue(1);
      offset.setValue(0);
      return;
    }
    arrives.current = false;
    const entering = Animated.parallel([
      glide(opacity, 1, peerMotion.enter, landing),
      glide(offset, 0, peerMotion.enter, landing),
    ]);
    entering.start();
    return () => entering.stop();
  }, [isLeaving, stageKey, side, motion, opacity, offset]);

  return (
    <Animated.View
      style={[
        { gap: 12 },
        style,
        { opacity, transform: [{ translateX: offset }], pointerEvents: isLeaving ? 'none' : 'auto' },
      ]}
    >
      {shown.content}
    </Animated.View>
  );
}
