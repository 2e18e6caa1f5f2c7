/*
 * Drives one card's offset, scale and opacity, first for a flight from a given rectangle into its
 * place and later for its exit. The flight waits for the first layout, because the card cannot be
 * measured before it; the exit starts from an effect when isLeaving turns true. Both work on the
 * same animated values, so the caller has to put the returned style and onLayout on the card's
 * view. Without motion both skip to the end and still report through onLanded and onGone.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { glide } from '@/kit/motion/glide';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

export interface CardMotion {
  /** Where the card stands in the window; null when it cannot be measured. */
  card: () => Promise<Rectangle | null>;
  /** Given for the order just made only: the place it flies from. */
  landing?: { from: Rectangle | null };
  onLanded: () => void;
  isLeaving: boolean;
  /** The card has left the screen. */
  onGone: () => void;
}

const FLIGHT = 520;
const EXIT = 400;

/** The flight swings out before it comes down. */
const arc = Easing.bezier(0.3, -0.45, 0.4, 1);

const center = ({ x, y, width, height }: Rectangle) => ({ x: x + width / 2, y: y + height / 2 });

/** A card's flight from the cart into its place, and its way out. */
export function useCardMotion({ card, landing, onLanded, isLeaving, onGone }: CardMotion) {
  const motion = useMotion();
  const hasLanded = useRef(false);
  const hasLeft = useRef(false);
  const x = useAnimatedValue(0);
  const y = useAnimatedValue(0);
  const scale = useAnimatedValue(1);
  // A card that is to land starts invisible, so that it does not flash in its final place while it
  // is being measured.
  const opacity = useAnimatedValue(landing ? 0 : 1);

  async function land({ from }: { from: Rectangle | null }) {
    const place = motion && from ? await card() : null;
    if (!from || !place) {
      opacity.setValue(1);
      return onLanded();
    }
    // Offsets count from the laid-out place: a start centred at 300 and a place centred at 100
    // give x = 200, which then glides to 0. Centres are compared, not corners, because scaling
    // works around the centre.
    x.setValue(center(from).x - center(place).x);
    y.setValue(center(from).y - center(place).y);
    scale.setValue(0.35);
    opacity.setValue(1);
    const fly = (value: Animated.Value, to: number, easing: EasingFunction) =>
      glide(value, to, FLIGHT, easing);
    Animated.parallel([
      fly(x, 0, Easing.out(Easing.cubic)),
      fly(y, 0, arc),
      Animated.sequence([
        fly(scale, 1.06, Easing.out(Easing.quad)),
        Animated.spring(scale, { toValue: 1, speed: 14, bounciness: 12, useNativeDriver: native }),
      ]),
    ]).start(onLanded);
  }
  const onLayout = () => {
    // Layout can be reported again whenever the size changes; the ref lets the flight run once.
    if (!landing || hasLanded.current) return;
    hasLanded.current = true;
    void land(landing);
  };

  const gone = useEffectEvent(onGone);
  const stand = useEffectEvent(() => {
    opacity.setValue(1);
    scale.setValue(1);
    x.setValue(0);
  });
  useEffect(() => {
    // Only a card whose exit had begun is put back; on the first mount this would show a landing
    // card too early.
    if (!isLeaving) {
      // The order is open again.
      if (hasLeft.current) stand();
      return;
    }
    hasLeft.current = true;
    if (!motion) return gone();
    const leave = (value: Animated.Value, to: number) => glide(value, to, EXIT, Easing.in(Easing.quad));
    const exit = Animated.parallel([leave(opacity, 0), leave(scale, 0.86), leave(x, -40)]);
    // Stopping the exit also calls back, with finished false, so a card that is reopened midway is
    // not reported as gone.
    exit.start(({ finished }) => {
      if (finished) gone();
    });
    return () => exit.stop();
  }, [isLeaving, motion, opacity, scale, x]);

  const style = {
    zIndex: landing ? 1 : 0,
    opacity,
    transform: [{ translateX: x }, { translateY: y }, { scale }],
  };
  return { style, onLayout };
}
