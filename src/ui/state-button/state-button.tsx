/*
 * Draws a button whose colours, text and mark follow the phase reported by `useStateButton`. A
 * press calls `run`, the hook moves the phase through saving to an outcome and back to idle, and a
 * new phase redraws the face through `faceOf`, `text` and `marks`. The animated values `shift` and
 * `tick` belong to the hook and are merely applied here; `scale`, the give under the finger, is
 * this component's own.
 */
import { ActivityIndicator, Animated, Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { glide } from '@/kit/motion/glide';
import { Icon } from '@/ui/icons/icon';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import type { Palette } from '@/ui/theme/palettes';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { type Phase, useStateButton } from './use-state-button';

/**
 * These choose the colours at rest and while saving; an outcome overrides both fill and ink.
 */
interface Look {
  outline?: boolean;
  danger?: boolean;
}

interface Props extends Look {
  label: string;
  savingLabel?: string;
  doneLabel?: string;
  icon?: IconName;
  /** Reports its own failure; the button only shows that there was one. */
  onPress: () => unknown;
  /**
   * Halves the opacity and blocks presses; work already running goes on and still shows its
   * outcome.
   */
  disabled?: boolean;
  testID?: string;
}

/** What a phase is filled with and what is written on it. */
function faceOf(phase: Phase, colors: Palette, { outline, danger }: Look) {
  // Outcomes are tested before the look, so even an outlined danger button turns solid green on
  // success. Idle and saving share the lines below them.
  if (phase === 'success') return { fill: colors.green, ink: colors.card };
  if (phase === 'error') return { fill: colors.dangerAction, ink: '#FFFFFF' };
  if (outline) return { fill: colors.card, ink: danger ? colors.red : colors.primary };
  return { fill: danger ? colors.dangerAction : colors.action, ink: '#FFFFFF' };
}

/** A button that shows on its own face how the work behind it goes, and then returns to rest. */
export function StateButton({
  label,
  savingLabel = 'جارٍ الحفظ…',
  doneLabel = 'تم',
  icon,
  onPress,
  disabled = false,
  outline = false,
  danger = false,
  testID,
}: Props) {
  const { colors } = useTheme();
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  // The label goes along because the hook announces it on success.
  const { phase, run, shift, tick } = useStateButton(onPress, doneLabel);

  const { fill, ink } = faceOf(phase, colors, { outline, danger });
  // Also the accessible name, so a screen reader meets the current phase and not a fixed label.
  const text = { idle: label, saving: savingLabel, success: doneLabel, error: 'تعذّر — أعد المحاولة' }[phase];
  // Just the mark of the current phase is mounted. At rest without an icon the entry is undefined,
  // and the 20 wide slot is left out so that the text stands centred alone.
  const marks = {
    idle: icon && <Icon name={icon} size={20} color={ink} />,
    saving: <ActivityIndicator size="small" color={ink} />,
    success: (
      <Animated.View style={{ transform: [{ scale: tick }] }}>
        <Icon name="checkc" size={20} color={ink} />
      </Animated.View>
    ),
    error: <Icon name="xc" size={20} color={ink} />,
  };

  // Shake and press scale sit on the outer view, so fill, border and text move as one.
  return (
    <Animated.View
      style={{
        alignSelf: 'stretch',
        opacity: disabled ? 0.5 : 1,
        transform: [{ translateX: shift }, { scale }],
      }}
    >
      <Pressable
        role="button"
        aria-label={text}
        aria-busy={phase === 'saving'}
        testID={testID}
        disabled={disabled || phase === 'saving'}
        // It may have been switched off under the finger.
        onPress={() => !disabled && run()}
        onPressIn={() => motion && glide(scale, 0.96, shippingMotion.press).start()}
        onPressOut={() =>
          Animated.spring(scale, { toValue: 1, speed: 30, bounciness: 8, useNativeDriver: native }).start()
        }
        style={{
          minHeight: 52,
          flexDirection: 'row-reverse',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 8,
          paddingHorizontal: 14,
          borderWidth: outline ? 1 : 0,
          borderColor: danger ? colors.red : colors.border,
          borderRadius: 26,
          backgroundColor: fill,
        }}
      >
        {marks[phase] && <View style={{ width: 20, alignItems: 'center' }}>{marks[phase]}</View>}
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={{ fontSize: 16, fontWeight: '700', color: ink, textAlign: 'center' }}
        >
          {text}
        </Text>
      </Pressable>
    </Animated.View>
  );
}
