/*
 * Carries one product picture from one rectangle to another along an arc, then reports the end. A
 * single progress value runs from 0 to 1 and drives both translations and the scale, so the three
 * stay in step. The run starts on mount, so a further flight needs a fresh mount to start from 0
 * again.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, View } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { ProductPicture } from '@/ui/controls/product-picture';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';

const TILE = 56;
const TIME = 500;

/**
 * The corner that puts the tile's centre on the rectangle's centre: x 100 and width 200 give 100 +
 * 100 - 28 = 172.
 */
const corner = ({ x, y, width, height }: Rectangle) => ({
  x: x + width / 2 - TILE / 2,
  y: y + height / 2 - TILE / 2,
});

interface FlightProps {
  /** Both in the coordinates of the view that the flight lies in. */
  from: Rectangle;
  to: Rectangle;
  image?: string | null;
  label: string;
  onEnd: () => void;
}

/** A product's picture on its way into the cart. */
export function Flight({ from, to, image, label, onEnd }: FlightProps) {
  const { soft } = useTheme().colors;
  const progress = useAnimatedValue(0);
  // Reads the latest callback without being a dependency, so a new `onEnd` doesn't restart the
  // run.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const easing = Easing.inOut(Easing.cubic);
    const flight = Animated.timing(progress, {
      toValue: 1,
      duration: TIME,
      easing,
      useNativeDriver: native,
    });
    // Stopping on unmount also calls back, but with `finished` false, so `onEnd` follows only a
    // full run.
    flight.start(({ finished }) => finished && end());
    return () => flight.stop();
  }, [progress]);

  const start = corner(from);
  const target = corner(to);
  // Rises higher for wider distances: 0 across gives 80, 100 gives 130, and from 160 on it stays
  // at 160.
  const arc = Math.min(160, Math.abs(target.x - start.x) / 2 + 80);
  const along = (inputRange: number[], outputRange: number[]) =>
    progress.interpolate({ inputRange, outputRange });
  return (
    <View style={{ position: 'absolute', top: 0, left: 0, zIndex: 50, pointerEvents: 'none' }}>
      <Animated.View
        testID="cart-flight"
        style={{
          width: TILE,
          height: TILE,
          borderRadius: 16,
          overflow: 'hidden',
          backgroundColor: soft,
          elevation: 30,
          transform: [
            { translateX: along([0, 1], [start.x, target.x]) },
            { translateY: along([0, 0.45, 1], [start.y, Math.min(start.y, target.y) - arc, target.y]) },
            { scale: along([0, 0.2, 1], [1, 1.05, 0.3]) },
          ],
        }}
      >
        <ProductPicture name={label} image={image} size={TILE} radius={16} />
      </Animated.View>
    </View>
  );
}
