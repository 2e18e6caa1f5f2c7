/*
 * Draws the emblem as layers on a 100-unit grid: a faint disc, a ring, eight petals with circles
 * over them, and a leaf on top. The caller owns the values and runs the motion; the code here only
 * maps them to strokes, opacity, scale and rotation. Petals and circles share one turning view,
 * while the ring and the leaf stay outside it and keep their place.
 */
import { useId } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { between } from '@/kit/motion/between';
import { DrawnCircle } from '@/kit/motion/drawn-stroke';
import { useUITheme } from '@/kit/theme/ui-context';
import type { LogoValues } from './logo-motion';

const GRID = '0 0 100 100';
/**
 * Degrees clockwise from the top: 90 puts a circle's centre at (67, 50). A petal's position in
 * this list also picks its bloom and pulse, so the list must not grow longer than those arrays.
 */
const EIGHTHS = [0, 45, 90, 135, 180, 225, 270, 315];

interface Props {
  size: number;
  values: LogoValues;
}

/**
 * The flower in its ring. Whatever fades, turns or grows is a view of its own: only views move without the
 * script thread.
 */
export function Emblem({ size, values }: Props) {
  const { gold, goldSoft } = useUITheme();
  // Keeps the gradient ids of two emblems apart. The petals of one emblem can share an id because
  // each defines the same gradient.
  const id = useId();
  return (
    <>
      <Svg style={StyleSheet.absoluteFill} viewBox={GRID}>
        <Circle cx={50} cy={50} r={44} fill={goldSoft} opacity={0.35} />
      </Svg>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: between(values.ringFade, 1, 0) }]}>
        <Svg style={StyleSheet.absoluteFill} viewBox={GRID}>
          <DrawnCircle
            drawn={values.ring}
            cx={50}
            cy={50}
            r={44}
            transform="rotate(-90 50 50)"
            stroke={gold}
            strokeWidth={3}
            strokeLinecap="round"
          />
        </Svg>
      </Animated.View>
      <Animated.View
        style={[StyleSheet.absoluteFill, { transform: [{ rotate: between(values.spin, '0deg', '360deg') }] }]}
      >
        {EIGHTHS.map((angle, index) => (
          <Petal key={angle} angle={angle} index={index} values={values} gradient={`${id}petal`} />
        ))}
        <Svg style={StyleSheet.absoluteFill} viewBox={GRID}>
          {EIGHTHS.map((angle) => (
            <DrawnCircle
              key={angle}
              drawn={values.circles}
              cx={50 + 17 * Math.sin((angle * Math.PI) / 180)}
              cy={50 - 17 * Math.cos((angle * Math.PI) / 180)}
              r={17}
              stroke="#f7ecd3"
              strokeWidth={1.1}
            />
          ))}
        </Svg>
      </Animated.View>
      <Leaf size={size} grown={values.leaf} gradient={`${id}leaf`} />
    </>
  );
}

interface PetalProps {
  angle: number;
  index: number;
  values: LogoValues;
  gradient: string;
}

/**
 * The path points straight up from the grid's centre, which is also the point the view turns and
 * scales about, so a petal's base stays put while its tip moves. The three scales multiply: a full
 * bloom at half a pulse stands at 1.06, and a gathered one without a pulse at 0.6.
 */
function Petal({ angle, index, values: { blooms, pulses, gather }, gradient }: PetalProps) {
  const bloom = blooms[index];
  const pulse = pulses[index];
  // An index without its two values draws nothing.
  if (!bloom || !pulse) return null;
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        {
          opacity: bloom,
          transform: [
            { rotate: `${angle}deg` },
            { scale: between(bloom, 0.2, 1) },
            { scale: between(pulse, 1, 1.12) },
            { scale: between(gather, 1, 0.6) },
          ],
        },
      ]}
    >
      <Svg style={StyleSheet.absoluteFill} viewBox={GRID}>
        <Defs>
          <LinearGradient id={gradient} gradientUnits="userSpaceOnUse" x1={50} y1={50} x2={50} y2={16}>
            <Stop offset={0} stopColor="#3f8f1c" />
            <Stop offset={1} stopColor="#7cc234" />
          </LinearGradient>
        </Defs>
        <Path d="M50 50 C63 38 63 24 50 16 C37 24 37 38 50 50 Z" fill={`url(#${gradient})`} />
      </Svg>
    </Animated.View>
  );
}

interface LeafProps {
  size: number;
  grown: Animated.Value;
  gradient: string;
}

/**
 * The leaf's path starts at (18, 18), the middle of its own 36-unit box, so it grows and swings
 * about its stem. The box scales with the emblem: at size 100 it is 36 wide and its middle lies at
 * (70, 20).
 */
const Leaf = ({ size, grown, gradient }: LeafProps) => (
  <Animated.View
    style={{
      position: 'absolute',
      top: 0.02 * size,
      left: 0.52 * size,
      width: 0.36 * size,
      height: 0.36 * size,
      opacity: grown,
      transform: [{ scale: grown }, { rotate: between(grown, '-24deg', '0deg') }],
    }}
  >
    <Svg style={StyleSheet.absoluteFill} viewBox="0 0 36 36">
      <Defs>
        <LinearGradient id={gradient} x1={0} y1={1} x2={1} y2={0}>
          <Stop offset={0} stopColor="#5aa51e" />
          <Stop offset={1} stopColor="#a6dc4a" />
        </LinearGradient>
      </Defs>
      <Path d="M18 18 C20 9 27 4 35 3 C34 11 28 17 18 18 Z" fill={`url(#${gradient})`} />
      <Path
        d="M18 18 C23 12 28 8 33 5"
        fill="none"
        stroke="#e6f5c8"
        strokeWidth={0.9}
        strokeLinecap="round"
      />
    </Svg>
  </Animated.View>
);
