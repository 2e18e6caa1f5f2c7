/*
 * Draws a ring and then a sign inside it, as strokes that grow from nothing or stand complete from
 * the start. `StateGlyph` picks sign and colour from the meaning and decides whether there is
 * motion; `Strokes` owns the two animated values and runs them one after the other.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import Svg from 'react-native-svg';
import { DrawnCircle, DrawnPath } from '@/kit/motion/drawn-stroke';
import { redraw } from '@/kit/motion/glide';
import { type Meaning, meaningColors } from '@/kit/theme/meaning';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/**
 * Paths in the 24 by 24 viewBox. `length` must not fall short of the path's real length: the tick
 * measures about 4.3 + 8.8 = 13.1 and has 14, the cross about 19.2 and has 20. Measure again when
 * a path changes.
 */
const marks: Record<Meaning, { d: string; length: number }> = {
  done: { d: 'M7.5 12.4 L10.6 15.4 L16.6 9', length: 14 },
  attention: { d: 'M12 7.2 L12 12.8 M12 16.2 L12 16.6', length: 12 },
  problem: { d: 'M8.6 8.6 L15.4 15.4 M15.4 8.6 L8.6 15.4', length: 20 },
  info: { d: 'M12 11 L12 16.6 M12 7.6 L12 8', length: 12 },
};

interface Props {
  meaning: Meaning;
  size?: number;
  /** Draws itself when shown; otherwise it stands complete. */
  play?: boolean;
  color?: string;
}

/** The mark of a meaning: a ring, then the sign in it. What stands beside it says the same in words. */
export function StateGlyph({ meaning, size = 24, play = true, color }: Props) {
  const theme = useUITheme();
  // Reduced motion wins over `play`.
  const still = useReduceMotion() || !play;
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Strokes
        key={meaning} // a new meaning is drawn from nothing
        mark={marks[meaning] ?? marks.info}
        size={size}
        still={still}
        color={color ?? meaningColors(theme, meaning).ink}
      />
    </View>
  );
}

interface StrokesProps {
  mark: { d: string; length: number };
  size: number;
  still: boolean;
  color: string;
}

function Strokes({ mark, size, still, color }: StrokesProps) {
  // Set at the first render too, so that a still glyph is complete before the effect has run.
  const [ring] = useState(() => new Animated.Value(still ? 1 : 0));
  const [sign] = useState(() => new Animated.Value(still ? 1 : 0));

  useEffect(() => {
    // `still` can change while the glyph is mounted: it then completes at once, or goes back to
    // nothing and is drawn again.
    ring.setValue(still ? 1 : 0);
    sign.setValue(still ? 1 : 0);
    if (still) return;
    // The sign waits for the ring: 260 ms and then 220 ms, 480 ms in all.
    const drawing = Animated.sequence([redraw(ring, 1, 260), redraw(sign, 1, 220)]);
    drawing.start();
    return () => drawing.stop();
  }, [still, ring, sign]);

  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <DrawnCircle
        drawn={ring}
        cx={12}
        cy={12}
        r={10}
        transform="rotate(-90 12 12)"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
      />
      <DrawnPath
        drawn={sign}
        {...mark}
        stroke={color}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
