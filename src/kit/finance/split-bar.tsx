/*
 * Draws a bar divided among the parts and, below it, a legend with each part's label and amount.
 * Positive values are summed once, and every piece gets its offset and width as a share of that
 * sum. One animated value scales both, so the pieces spread out from the right edge together.
 * Without a positive value only the empty track is drawn, but the legend remains.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { redraw } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { figures } from './figures';

export interface SplitPart {
  key: string;
  label: string;
  /** The amount, as text. */
  text: string;
  /**
   * Zero and negative values take no share of the bar, yet their label and text are still listed
   * and read.
   */
  value: number;
  /** "accent" is gold, everything else white. */
  tone?: string;
}

interface Props {
  parts: readonly SplitPart[];
  testID?: string;
}

/**
 * Used for the total, the offsets and the widths alike; if one of them counted negatives, the
 * pieces would no longer meet.
 */
const positive = (value: number) => Math.max(0, value);

/** One amount split into its shares, for a dark card. */
export function SplitBar({ parts, testID }: Props) {
  const theme = useUITheme();
  const growth = useFirstGrowth();
  // For 30, -5 and 10 this is 40, not 35, so the shares add up to 1: 0.75, 0 and 0.25.
  const total = parts.reduce((sum, part) => sum + positive(part.value), 0);
  const colorOf = (part: SplitPart) => (part.tone === 'accent' ? theme.gold : 'rgba(255,255,255,0.92)');
  // Serves offsets as well as widths, which keeps neighbours touching while they grow. Halfway, a
  // piece meant for 75% and 25% wide sits at 37.5% and is 12.5% wide.
  const grown = (share: number) => between(growth, '0%', `${share * 100}%`);
  // Sum of the parts before this one, over the total: 30, -5 and 10 start at 0, 0.75 and 0.75. It
  // divides by the total, so it may be called only when that is above 0, as the check in the
  // markup ensures.
  const startOf = (index: number) =>
    parts.slice(0, index).reduce((sum, part) => sum + positive(part.value), 0) / total;

  return (
    <View testID={testID} style={{ gap: 8 }}>
      <View
        accessible
        role="img"
        aria-label={parts.map((part) => `${part.label} ${part.text}`).join('، ')}
        style={{ height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.16)' }}
      >
        {total > 0 &&
          parts.map((part, index) => (
            <Animated.View
              key={part.key}
              style={{
                position: 'absolute',
                top: 0,
                bottom: 0,
                right: grown(startOf(index)),
                width: grown(positive(part.value) / total),
                paddingLeft: index < parts.length - 1 ? 2 : 0,
              }}
            >
              <View style={{ flex: 1, backgroundColor: colorOf(part) }} />
            </Animated.View>
          ))}
      </View>
      <View style={[rtlRow, { alignItems: 'flex-start', gap: 12 }]}>
        {parts.map((part) => (
          <View key={part.key} style={{ flex: 1 }}>
            <View style={[rtlRow, { gap: 6 }]}>
              <View style={{ width: 8, height: 8, borderRadius: 2, backgroundColor: colorOf(part) }} />
              <T size={12} numberOfLines={2} color="rgba(255,255,255,0.78)" style={{ flexShrink: 1 }}>
                {part.label}
              </T>
            </View>
            <T size={16} bold numberOfLines={1} adjustsFontSizeToFit color="#ffffff" style={figures}>
              {part.text}
            </T>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Grows once on mount. The values are no dependency, so later amounts change the widths at once
 * without a new animation.
 */
function useFirstGrowth() {
  const still = useReduceMotion();
  const [growth] = useState(() => new Animated.Value(still ? 1 : 0));

  useEffect(() => {
    if (still) {
      // Also finishes a growth that was under way when motion became reduced.
      growth.setValue(1);
      return;
    }
    const grow = redraw(growth, 1, 420);
    grow.start();
    return () => grow.stop();
  }, [still, growth]);

  return growth;
}
