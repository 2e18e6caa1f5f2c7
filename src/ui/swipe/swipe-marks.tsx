/*
 * Draws the small line marks of the swipe track as SVG. `Lines` gives arrow, check and chevrons a
 * shared stroke style, while `Arc` is a dashed circle of its own.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

interface LineProps {
  color: string;
  width?: number;
  height?: number;
  strokeWidth: number;
  children: ReactNode;
}

/**
 * Square marks are drawn on a 24 grid and scaled to their size; others get one unit per point, so
 * the chevron paths must fit 26 by 16.
 */
const Lines = ({ color, width = 22, height = 22, strokeWidth, children }: LineProps) => (
  <Svg
    width={width}
    height={height}
    viewBox={width === height ? '0 0 24 24' : `0 0 ${width} ${height}`}
    fill="none"
    stroke={color}
    strokeWidth={strokeWidth}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {children}
  </Svg>
);

interface Props {
  color: string;
}

export const Arrow = ({ color }: Props) => (
  <Lines color={color} strokeWidth={2.2}>
    <Path d="M19 12H5M11 6l-6 6 6 6" />
  </Lines>
);

export const Check = ({ color }: Props) => (
  <Lines color={color} strokeWidth={2.4}>
    <Path d="M5 12.6 10 17.4 19.2 7" />
  </Lines>
);

/** They fade toward the thumb, as if they ran ahead of it. */
export const Chevrons = ({ color }: Props) => (
  <Lines color={color} width={26} height={16} strokeWidth={2}>
    <Path d="M7 3 2 8l5 5" />
    <Path d="M15.5 3l-5 5 5 5" opacity={0.6} />
    <Path d="M24 3l-5 5 5 5" opacity={0.3} />
  </Lines>
);

/**
 * The circumference is 2π · 25, about 157, so a dash of 38 and a gap of 120 leave a single arc of
 * about 87 degrees. Radius plus half the stroke is 26.5, just inside the 27 from centre to edge.
 */
export const Arc = ({ color }: Props) => (
  <Svg width={54} height={54}>
    <Circle
      cx={27}
      cy={27}
      r={25}
      fill="none"
      stroke={color}
      strokeWidth={3}
      strokeLinecap="round"
      strokeDasharray="38 120"
    />
  </Svg>
);
