/*
 * Draws a grey placeholder and, once its width is known, sends a band of light across it from
 * right to left, over and over. With reduced motion only the grey shape remains. The block is
 * hidden from screen readers, so whatever holds it has to say that something is loading.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

interface Props {
  width?: DimensionValue;
  height?: number;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A grey shape where content is still loading, with a light that sweeps across it. */
export function SkeletonBlock({ width = '100%', height = 14, radius, style }: Props) {
  const theme = useUITheme();
  const still = useReduceMotion();
  // Stays 0 until the first layout, since a width such as "100%" gives no pixels to travel. A
  // changed width also changes the key of the light, which then starts afresh with the right
  // distances.
  const [measured, setMeasured] = useState(0);
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      style={[
        {
          width,
          height,
          borderRadius: radius ?? Math.min(theme.radius.sm, height / 2),
          backgroundColor: theme.surfaceAlt,
          overflow: 'hidden',
        },
        style,
      ]}
    >
      {!still && measured > 0 && <Light key={measured} across={measured} />}
    </View>
  );
}

function Light({ across }: { across: number }) {
  const [sweep] = useState(() => new Animated.Value(0));

  // The loop has no end of its own, so it must be stopped when the light goes.
  useEffect(() => {
    const sweeping = Animated.loop(glide(sweep, 1, 1250, ease.inOut));
    sweeping.start();
    return () => sweeping.stop();
  }, [sweep]);

  // At 200 across, the band is 120 wide and moves from 200 to -120, so it begins and ends wholly
  // outside the block.
  const width = 0.6 * across;
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: 0,
        width,
        height: '100%',
        transform: [{ translateX: between(sweep, across, -width) }],
      }}
    >
      <LinearGradient
        colors={['rgba(255,255,255,0)', 'rgba(255,255,255,0.55)', 'rgba(255,255,255,0)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={{ flex: 1 }}
      />
    </Animated.View>
  );
}
