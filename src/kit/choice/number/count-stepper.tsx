/*
 * Draws a field for a whole number between a plus and a minus button. The caller owns the number:
 * typing and stepping both end in `onChange`, and the field shows the new count once it comes back
 * as `value`. A step asks the count rules for the next number within the range, while typed text
 * is parsed without being given the range. useNudge compares `value` with the one before and lets
 * a changed number slide in, unless the field has focus or motion is reduced.
 */
import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Pressable, TextInput, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow, touch } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useType } from '@/kit/text/use-type';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { canStep, steppedCount, typedCount } from './count-rules';

/**
 * Compares with null instead of testing for a falsy value, so a count of 0 is shown as "0" and not
 * as an empty field.
 */
const textOf = (count: number | null) => (count === null ? '' : `${count}`);

interface Props {
  /** Null is an empty field. */
  value: number | null;
  min: number;
  max: number;
  onChange: (value: number | null) => void;
  /** What is counted. */
  label: string;
  unit?: string;
  disabled?: boolean;
  /** Typed numbers may lie outside the range; the caller says so here. */
  invalid?: boolean;
  /**
   * Called just before `onChange` when a step changes the count; typing stays silent.
   */
  onHaptic?: (kind: 'selection') => void;
  inputRef?: Ref<TextInput>;
  onFocus?: () => void;
  testID?: string;
}

/** A whole number to type or to step. */
export function CountStepper({
  value,
  min,
  max,
  onChange,
  label,
  unit,
  disabled = false,
  invalid = false,
  onHaptic,
  inputRef,
  onFocus,
  testID,
}: Props) {
  const { theme, px } = useType();
  const [isFocused, setFocused] = useState(false);
  // Focus stands for typing here, so a step taken while the field still has focus changes the
  // number without a slide.
  const nudge = useNudge(value, isFocused);
  const range = { value, min, max };
  const can = canStep(range);
  const step = (by: 1 | -1) => {
    const next = steppedCount(range, by);
    // A step that leads nowhere ends here, with neither a haptic nor a report to the caller.
    if (next === value) return;
    onHaptic?.('selection');
    onChange(next);
  };
  // Invalid wins over focus, so a wrong number keeps its danger colour while it is being
  // corrected.
  const outline = () => {
    if (invalid) return theme.danger;
    return isFocused ? theme.brand : (theme.fieldLine ?? theme.line);
  };
  // A testID of "age" gives "age-more" and "age-less"; without one the buttons get none either.
  const button = (kind: 'more' | 'less') => ({ kind, testID: testID && `${testID}-${kind}` });

  return (
    <View testID={testID} style={{ alignItems: 'center', gap: 4 }}>
      <View style={[rtlRow, { gap: 14 }]}>
        <StepButton
          {...button('more')}
          label={`زيادة ${label}`}
          enabled={!disabled && can.more}
          onPress={() => step(1)}
        />
        <View
          style={{
            width: 112,
            height: 60,
            justifyContent: 'center',
            borderWidth: isFocused || invalid ? 2 : 1,
            borderColor: outline(),
            borderRadius: theme.radius.md,
            backgroundColor: theme.surface,
            overflow: 'hidden',
          }}
        >
          <Animated.View
            style={{
              opacity: nudge.interpolate({ inputRange: [-7, 0, 7], outputRange: [0.5, 1, 0.5] }),
              transform: [{ translateY: nudge }],
            }}
          >
            <TextInput
              ref={inputRef}
              value={textOf(value)}
              onChangeText={(text) => onChange(typedCount(text))}
              onFocus={() => {
                // The frame and the nudge need the focus too, so the caller's handler is called
                // from here and not handed straight to the input.
                setFocused(true);
                onFocus?.();
              }}
              onBlur={() => setFocused(false)}
              editable={!disabled}
              maxLength={5}
              keyboardType="number-pad"
              returnKeyType="done"
              selectTextOnFocus
              maxFontSizeMultiplier={1.25}
              aria-label={label}
              accessibilityHint={`من ${min} إلى ${max}`}
              testID={testID && `${testID}-input`}
              style={{
                height: 58,
                outlineStyle: 'solid', // the frame around it shows the focus
                outlineWidth: 0,
                padding: 0,
                textAlign: 'center',
                writingDirection: 'ltr',
                fontSize: px(26),
                fontVariant: ['tabular-nums'],
                color: theme.ink,
                fontFamily: theme.font.bold ?? theme.font.regular,
                fontWeight: theme.font.bold ? undefined : '700',
              }}
            />
          </Animated.View>
        </View>
        <StepButton
          {...button('less')}
          label={`إنقاص ${label}`}
          enabled={!disabled && can.less}
          onPress={() => step(-1)}
        />
      </View>
      {unit ? (
        <T center size={12} color={theme.inkSoft}>
          {unit}
        </T>
      ) : null}
    </View>
  );
}

/**
 * SVG paths that share the level stroke from 5 to 19, to which `more` adds an upright one. The
 * keys are also the allowed values of `kind`.
 */
const glyphs = { more: 'M12 5V19M5 12H19', less: 'M5 12H19' };

interface StepButtonProps {
  kind: keyof typeof glyphs;
  enabled: boolean;
  label: string;
  onPress: () => void;
  testID?: string;
}

/**
 * `enabled` blocks the press, tells assistive technology and fades the circle, so the three can't
 * disagree.
 */
function StepButton({ kind, enabled, label, onPress, testID }: StepButtonProps) {
  const { brand, brandFill = brand, brandSoft, onBrand } = useUITheme();
  const sinking = useSinking(0.95, duration.feedback);
  const size = touch + 8;
  const isMore = kind === 'more';
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!enabled}
      disabled={!enabled}
      hitSlop={6}
      onPress={onPress}
      testID={testID}
      {...sinking.touch}
    >
      <Animated.View
        style={[
          {
            width: size,
            height: size,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: size / 2,
            backgroundColor: isMore ? brandFill : brandSoft,
            opacity: enabled ? 1 : 0.4,
          },
          sinking.style,
        ]}
      >
        <LineGlyph d={glyphs[kind]} size={22} strokeWidth={2.4} color={isMore ? onBrand : brand} />
      </Animated.View>
    </Pressable>
  );
}

/** The way from which a stepped number slides into its place; a typed one stands still. */
function useNudge(value: number | null, isTyping: boolean) {
  // Reduced motion and typing have the same effect: the value is still remembered, but nothing
  // moves.
  const still = useReduceMotion();
  // Made once in state, so every render hands out the same animated value and a running slide
  // isn't lost.
  const [offset] = useState(() => new Animated.Value(0));
  const before = useRef(value);
  const standsStill = still || isTyping;
  // Runs before the new number is painted; a plain effect could show it in place for a moment
  // before it jumps to its starting offset.
  useLayoutEffect(() => {
    const last = before.current;
    // Remembered before the early return, so that typed and emptied values count as well. When
    // focus then leaves, the effect runs again, finds the value unchanged and doesn't replay a
    // slide.
    before.current = value;
    if (last === value || standsStill || last === null || value === null) return;
    // From 3 to 4 the number starts 7 below its place at half opacity and rises; from 4 to 3 it
    // starts 7 above and sinks.
    offset.setValue(value > last ? 7 : -7);
    const slide = glide(offset, 0, duration.press);
    slide.start();
    // Puts the number back in its place when a slide is cut short. The next run may return early,
    // for instance because the field got focus, and the number would otherwise stay shifted and
    // faint.
    return () => {
      slide.stop();
      offset.setValue(0);
    };
  }, [value, standsStill, offset]);
  return offset;
}
