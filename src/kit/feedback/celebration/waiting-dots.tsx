/*
 * Brightens and dims three dots in turn until it unmounts, or shows them bright and at rest when
 * `reduced` is set.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';

const DIM = 0.35;
const APART = 120;
const CYCLE = 860;
const BRIGHTEN = 260;
const DARKEN = 360;

/** Work that takes a moment. */
export function WaitingDots({ color, reduced }: { color: string; reduced: boolean }) {
  const [dots] = useState(() => [0, 1, 2].map(() => new Animated.Value(reduced ? 1 : DIM)));
  useEffect(() => {
    if (reduced) return;
    // The three branches must last equally long, or the dots would wait for the slowest before the
    // next round. The second one takes 120 + 260 + 360 + 120 = 860 ms; the closing delays are 240,
    // 120 and 0, so CYCLE cannot go below 860 without a negative delay.
    const loop = Animated.loop(
      Animated.parallel(
        dots.map((dot, index) =>
          Animated.sequence([
            Animated.delay(APART * index),
            glide(dot, 1, BRIGHTEN),
            glide(dot, DIM, DARKEN),
            Animated.delay(CYCLE - APART * index - BRIGHTEN - DARKEN),
          ]),
        ),
      ),
    );
    loop.start();
    return () => loop.stop();
  }, [reduced, dots]);
  return (
    <View aria-hidden style={{ flexDirection: 'row-reverse', gap: 4 }}>
      {dots.map((opacity, index) => (
        <Animated.View
          // biome-ignore lint/suspicious/noArrayIndexKey: three places that never change
          key={index}
          style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: color, opacity }}
        />
      ))}
    </View>
  );
}
