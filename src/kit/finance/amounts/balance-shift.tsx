/*
 * Shows a label with an old and a new amount, and flashes the new one when it changes. For a
 * screen reader the whole is one element with one sentence. `useFlash` remembers the amount last
 * shown and drives the opacity around the new one.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { figures } from '@/kit/finance/figures';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

interface Props {
  label: string;
  before: string | number;
  /** A new amount flashes. */
  after: string | number;
  /**
   * Colours the new amount; the old one stays soft either way.
   */
  tone?: 'up' | 'plain';
  /** The label stands above the amounts instead of beside them. */
  stacked?: boolean;
  /**
   * The new amount gets an id of its own from it: `fee` gives `fee-after`.
   */
  testID?: string;
}

/** An amount before and after a change. */
export function BalanceShift({ label, before, after, tone = 'plain', stacked = false, testID }: Props) {
  const { ink, inkSoft, success } = useUITheme();
  const opacity = useFlash(after);
  return (
    <View
      accessible
      role="group"
      aria-label={`${label}: قبل ${before}، بعد ${after}`}
      testID={testID}
      style={
        stacked
          ? { gap: 4 }
          : [rtlRow, { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, rowGap: 4 }]
      }
    >
      <T size={13} color={inkSoft} style={{ flexShrink: 1 }}>
        {label}
      </T>
      <View style={[rtlRow, { flexShrink: 1, flexWrap: 'wrap', gap: 8 }]}>
        <T size={14} color={inkSoft} style={figures}>
          {before}
        </T>
        <LineGlyph d="M19 12H6M11 7L6 12L11 17" size={18} color={inkSoft} />
        <Animated.View style={{ opacity }}>
          <T
            bold
            size={16}
            color={tone === 'up' ? success : ink}
            testID={testID && `${testID}-after`}
            style={figures}
          >
            {after}
          </T>
        </Animated.View>
      </View>
    </View>
  );
}

/** The opacity of an amount, which flashes when it is another one than before. */
function useFlash(amount: string | number) {
  const still = useReduceMotion();
  const [opacity] = useState(() => new Animated.Value(1));
  // Starts as the first amount, so mounting does not flash.
  const shown = useRef(amount);
  // A layout effect, because it runs before the screen is painted: otherwise the new amount could
  // show at full strength for a moment and then drop to 0.35.
  useLayoutEffect(() => {
    // Compared strictly, so 5 and "5" count as different amounts.
    if (shown.current === amount) return;
    // Noted before the check for reduced motion. Otherwise turning motion back on would flash a
    // change long past.
    shown.current = amount;
    if (still) return;
    opacity.setValue(0.35);
    const flash = glide(opacity, 1, duration.feedback);
    flash.start();
    return () => {
      flash.stop();
      // Needed when reduced motion is turned on during a flash: the next run returns early and
      // would leave the amount half faded.
      opacity.setValue(1);
    };
  }, [amount, still, opacity]);
  return opacity;
}
