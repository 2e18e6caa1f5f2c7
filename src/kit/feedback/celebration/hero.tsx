/*
 * Draws the backdrop of the celebration's picture in layers: the glow, an arch in the card's
 * surface colour along the lower edge, the pulsing ring, and the children on top. The parent
 * drives the ring through an animated value, so a pulse needs no new render here. The whole is
 * hidden from screen readers.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  width: number;
  height: number;
  /** From 0 over 1 to 2 in one pulse. */
  ring: Animated.Value;
  children: ReactNode;
}

/** The picture's place: a glow that the card rises into in a soft arch, and a ring. */
export function Hero({ width, height, ring, children }: Props) {
  const { brandSoft, gold, goldSoft, surface } = useUITheme();
  // Taken from the shorter side so that the ring fits both layouts: a place of 328 by 172 gives
  // 0.82 × 172 ≈ 141 points.
  const diameter = 0.82 * Math.min(height, width);
  // Shared by the ring's opacity and scale. The ring is transparent at 0 and at 2, so `ring` can
  // jump back to 0 for another pulse unseen.
  const inputRange = [0, 1, 2];
  return (
    <View
      aria-hidden
      style={{ width, height, alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden' }}
    >
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          {/* A browser knows one radius only. */}
          <RadialGradient id="ovCelebrationGlow" cx="50%" cy="58%" r="60%" rx="58%" ry="62%">
            <Stop offset="0" stopColor={goldSoft} />
            <Stop offset="0.55" stopColor={brandSoft} stopOpacity="0.9" />
            <Stop offset="1" stopColor={surface} />
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill="url(#ovCelebrationGlow)" />
        <Path
          d={`M0 ${height}V${height - 18}Q${width / 2} ${height - 40} ${width} ${height - 18}V${height}Z`}
          fill={surface}
        />
      </Svg>
      <Animated.View
        style={{
          position: 'absolute',
          top: height / 2 - 6 - diameter / 2,
          width: diameter,
          height: diameter,
          borderWidth: 2.5,
          borderColor: gold,
          borderRadius: diameter / 2,
          pointerEvents: 'none',
          opacity: ring.interpolate({ inputRange, outputRange: [0, 0.85, 0] }),
          transform: [{ scale: ring.interpolate({ inputRange, outputRange: [0.88, 1, 1.16] }) }],
        }}
      />
      {children}
    </View>
  );
}
