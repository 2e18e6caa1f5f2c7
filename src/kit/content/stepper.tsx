/*
 * Draws the steps of a task from right to left as numbered circles on a line that is filled up to
 * the current one. Comparing each index with the current step gives its state, and from that
 * follow its colours, its glyph, its spoken ending and whether it can be pressed. A change of step
 * moves the line and lets the new circle spring up at the same time. Labels serve as keys and must
 * therefore differ from one another.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { glide, redraw } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/**
 * The line behind the circles is placed by hand: a padding of 6 and half of 32 put their middle at
 * 22, and the line starts at 21. Another size needs another position there.
 */
const CIRCLE = 32;

/** The digits of ordinal things in Arabic texts. */
const ordinal = (number: number) => `${number}`.replace(/\d/g, (digit) => '٠١٢٣٤٥٦٧٨٩'.charAt(Number(digit)));

interface Props {
  /** Their names, the first at the right. */
  steps: readonly string[];
  /** Counts from 0. */
  current: number;
  /** Leads back to a step that has been reached; without it the steps are only shown. */
  onStep?: (index: number) => void;
}

/** How far a person has come through the steps of a task. */
export function Stepper({ steps, current, onStep }: Props) {
  const { brand, line } = useUITheme();
  const { progress, pop } = useProgress(current);
  // Half a column, so the line runs from the middle of the first circle to that of the last: 12.5%
  // on either side with 4 steps. With a single step the range of the progress still ends at 1,
  // because both ends of an interpolation must not coincide.
  const edge = `${50 / steps.length}%` as const;
  return (
    <View style={{ flexDirection: 'row-reverse', minHeight: 48 }}>
      <View
        accessible
        role="progressbar"
        aria-valuemin={1}
        aria-valuemax={steps.length}
        aria-valuenow={current + 1}
        aria-valuetext={`الخطوة ${current + 1} من ${steps.length}: ${steps[current] ?? ''}`}
        style={{
          position: 'absolute',
          top: 21,
          left: edge,
          right: edge,
          height: 3,
          borderRadius: 2,
          backgroundColor: line,
        }}
      >
        <Animated.View
          style={{
            alignSelf: 'flex-end',
            height: 3,
            borderRadius: 2,
            backgroundColor: brand,
            width: progress.interpolate({
              inputRange: [0, Math.max(1, steps.length - 1)],
              outputRange: ['0%', '100%'],
              extrapolate: 'clamp',
            }),
          }}
        />
      </View>
      {steps.map((label, index) => (
        <Step
          key={label}
          label={label}
          number={index + 1}
          state={Math.sign(index - current)}
          pop={pop}
          onPress={onStep && (() => onStep(index))}
        />
      ))}
    </View>
  );
}

interface StepProps {
  label: string;
  number: number;
  /** Below 0 for a finished step, 0 for the current one. */
  state: number;
  /**
   * One value shared by all steps, but applied by the current one only.
   */
  pop: Animated.Value;
  onPress?: () => void;
}

/**
 * The whole column is the button, label included, so the target is larger than the circle.
 */
function Step({ label, number, state, pop, onPress }: StepProps) {
  const theme = useUITheme();
  const isFinished = state < 0;
  const isCurrent = state === 0;
  // Steps ahead can't be pressed even with a handler; the current one and those before it can.
  const isOff = !onPress || state > 0;
  // Finished steps show a glyph on a soft ground, the current one is filled, and those ahead have
  // only a border.
  const fill = () => {
    if (isFinished) return theme.successSoft;
    return isCurrent ? (theme.brandFill ?? theme.brand) : theme.surface;
  };
  // Added to the label for screen readers, as colour and glyph are not read out. A step ahead gets
  // no ending.
  const ending = () => {
    if (isFinished) return '، مكتملة';
    return isCurrent ? '، الحالية' : '';
  };
  return (
    <Pressable
      role="button"
      aria-label={label + ending()}
      aria-selected={isCurrent}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onPress}
      style={{ flex: 1, alignItems: 'center', gap: 6, paddingTop: 6 }}
    >
      <Animated.View
        style={{
          width: CIRCLE,
          height: CIRCLE,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: state > 0 ? 2 : 0,
          borderColor: theme.line,
          borderRadius: CIRCLE / 2,
          backgroundColor: fill(),
          transform: isCurrent ? [{ scale: pop }] : [],
        }}
      >
        {isFinished ? (
          <StateGlyph meaning="done" size={22} />
        ) : (
          <T bold center fixed size={14} color={isCurrent ? theme.onBrand : theme.inkSoft}>
            {ordinal(number)}
          </T>
        )}
      </Animated.View>
      <T
        center
        fixed
        bold={isCurrent}
        size={12}
        numberOfLines={2}
        color={isCurrent ? theme.ink : theme.inkSoft}
        style={{ paddingHorizontal: 2 }}
      >
        {label}
      </T>
    </Pressable>
  );
}

/**
 * Holds the animated values of the line and the current circle. The line starts at the current
 * step and so doesn't run in from 0 at the first drawing, while the circle does pop then.
 */
function useProgress(current: number) {
  const still = useReduceMotion();
  const [progress] = useState(() => new Animated.Value(current));
  const [pop] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // Sets both to their end, also when motion is switched off halfway through a change.
    if (still) {
      progress.setValue(current);
      pop.setValue(1);
      return;
    }
    // The new current circle jumps to 85% of its size and springs back from there while the line
    // moves on.
    pop.setValue(0.85);
    const change = Animated.parallel([
      redraw(progress, current, duration.enter),
      glide(pop, 1, duration.enter, ease.pop),
    ]);
    change.start();
    // A quick second change stops the first, so that two animations never pull at the same values.
    return () => change.stop();
  }, [current, still, progress, pop]);
  return { progress, pop };
}
