/*
 * Draws one labelled bar per row, all on a common scale, and lets them grow together. A single
 * animated value is shared by the bars and restarts when the row values change, while each bar's
 * share is worked out anew on every render.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { redraw } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { figures, largest } from './figures';
import { GrowingBar } from './growing-bar';

export interface FlowRow {
  key: string;
  label: string;
  text: string;
  /**
   * The sign is dropped for the bar's length, so text has to show the direction.
   */
  value: number;
}

interface Props {
  rows: readonly FlowRow[];
  footer?: ReactNode;
}

/** Money in against money out. */
export function FlowBars({ rows, footer }: Props) {
  const theme = useUITheme();
  // Joined to a string so that the effect compares contents: a new array holding the same 100 and
  // -50 gives "100,-50" again and restarts nothing.
  const growth = useGrowthOf(rows.map((row) => row.value).join());
  // At least 1, so rows of nothing divide 0 by 1 rather than by 0. For 100 and -50 the scale is
  // 100 and the shares are 1 and 0.5.
  const scale = largest(rows);
  // Tracks can only be compared when they are equally long, so all amounts take the width of the widest.
  const [amountWidth, setAmountWidth] = useState(72);
  return (
    <View style={{ gap: 10 }}>
      {rows.map((row, index) => (
        <View
          key={row.key}
          accessible
          role="group"
          aria-label={`${row.label} ${row.text}`}
          style={[rtlRow, { gap: 10 }]}
        >
          <T size={13} numberOfLines={1} color={theme.inkSoft} style={{ width: 78 }}>
            {row.label}
          </T>
          <View style={{ flex: 1 }}>
            <GrowingBar
              height={10}
              share={Math.abs(row.value) / scale}
              color={index === 0 ? (theme.brandFill ?? theme.brand) : theme.inkSoft}
              growth={growth}
            />
          </View>
          <View
            onLayout={({ nativeEvent }) =>
              setAmountWidth((widest) => Math.max(widest, nativeEvent.layout.width))
            }
            style={{ minWidth: amountWidth }}
          >
            <T size={14} bold numberOfLines={1} style={[figures, { textAlign: 'left' }]}>
              {row.text}
            </T>
          </View>
        </View>
      ))}
      {footer}
    </View>
  );
}

/** Grows anew whenever the values are others, never for a mere redraw. */
function useGrowthOf(values: string) {
  const still = useReduceMotion();
  const [growth] = useState(() => new Animated.Value(still ? 1 : 0));
  const drawn = useRef<string | undefined>(undefined);

  // Before the picture is drawn: new values must not flash at full width.
  useLayoutEffect(() => {
    // Nothing is drawn at first, so the first run counts as a change and the bars grow on mount.
    const others = drawn.current !== values;
    // Recorded before the early return, so values that came in under reduced motion aren't
    // animated later when motion is allowed again.
    drawn.current = values;
    if (still || !others) {
      growth.setValue(1);
      return;
    }
    // An earlier run leaves growth at 1; without going back to 0 there would be nothing left to
    // animate.
    growth.setValue(0);
    const grow = redraw(growth, 1, 360);
    grow.start();
    return () => grow.stop();
  }, [values, still, growth]);

  return growth;
}
