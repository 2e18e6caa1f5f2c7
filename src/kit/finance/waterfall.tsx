/*
 * Lists the steps with their amounts and draws a bar under each, all measured against the largest
 * one. Every bar starts at the right edge, so it shows the size of its own step and not the
 * running balance. Growth is handed out by position, one animated value per step, and a single
 * effect starts them with rising delays.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { redraw } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import type { UITheme } from '@/kit/theme/ui-theme';
import { figures, largest } from './figures';
import { GrowingBar } from './growing-bar';

/** A step of no value still shows that it is there. */
const SMALLEST_SHARE = 0.02;

export interface WaterfallStep {
  key: string;
  label: string;
  text: string;
  /**
   * Only its size sets the bar's length; the sign is ignored, and minus changes the colour, not
   * the direction.
   */
  value: number;
  /**
   * Sets colour and emphasis only; nothing here adds the steps up or checks that a total agrees
   * with them.
   */
  kind: 'start' | 'plus' | 'minus' | 'total';
}

interface Props {
  steps: readonly WaterfallStep[];
  testID?: string;
}

/** How a balance was formed, step by step. */
export function Waterfall({ steps, testID }: Props) {
  const growths = useStepwiseGrowth(steps.length);
  // Steps of -200 and 0 give a scale of 200 and shares of 1 and 0, the latter raised to 0.02.
  const scale = largest(steps);
  return (
    <View testID={testID} style={{ gap: 4 }}>
      {steps.map((step, index) => (
        <Step
          key={step.key}
          step={step}
          share={Math.max(SMALLEST_SHARE, Math.abs(step.value) / scale)}
          growth={growths.each[index] ?? growths.first}
        />
      ))}
    </View>
  );
}

/**
 * The last fallback covers a kind outside the declared ones that arrives at run time.
 */
const colorOf = (theme: UITheme, kind: WaterfallStep['kind']) =>
  ({
    start: theme.brandFill ?? theme.brand,
    plus: theme.info,
    minus: theme.inkSoft,
    total: theme.gold,
  })[kind] ?? theme.inkSoft;

function Step({ step, share, growth }: { step: WaterfallStep; share: number; growth: Animated.Value }) {
  const theme = useUITheme();
  // A total gets a line above it, larger text and a thicker bar; a start shares just the bold
  // label.
  const total = step.kind === 'total';
  return (
    <View
      accessible
      role="group"
      aria-label={`${step.label} ${step.text}`}
      style={total && { marginTop: 4, paddingTop: 4, borderTopWidth: 1, borderTopColor: theme.line }}
    >
      <View style={[rtlRow, { gap: 8 }]}>
        <T size={total ? 15 : 14} bold={total || step.kind === 'start'} numberOfLines={2} style={{ flex: 1 }}>
          {step.label}
        </T>
        <T size={total ? 18 : 14} bold style={figures}>
          {step.text}
        </T>
      </View>
      <GrowingBar height={total ? 10 : 6} share={share} color={colorOf(theme, step.kind)} growth={growth} />
    </View>
  );
}

/** Steps grow one after another; the last one, the result, a little later and with a bounce. */
function useStepwiseGrowth(count: number) {
  const still = useReduceMotion();
  // Made once for the number of steps at mount. Steps added later find no value of their own and
  // use the first, which exists even for an empty list.
  const [growths] = useState(() => {
    const first = new Animated.Value(still ? 1 : 0);
    const others = Array.from({ length: Math.max(0, count - 1) }, () => new Animated.Value(still ? 1 : 0));
    return { first, each: [first, ...others] };
  });

  useEffect(() => {
    if (still) {
      for (const growth of growths.each) growth.setValue(1);
      return;
    }
    // Goes by position, not by kind, so the total has to come last for the bounce to fall on it.
    const last = growths.each.length - 1;
    // With four steps the delays are 0, 70, 140 and 290, the last being 3 * 70 + 80. A single step
    // is also the last and waits 80.
    const run = Animated.parallel(
      growths.each.map((growth, index) =>
        Animated.sequence([
          Animated.delay(index * 70 + (index === last ? 80 : 0)),
          redraw(growth, 1, 320, index === last ? ease.pop : ease.out),
        ]),
      ),
    );
    run.start();
    // Stops the whole group, including bars still waiting for their delay.
    return () => run.stop();
  }, [still, growths]);

  return growths;
}
