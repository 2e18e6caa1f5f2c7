/*
 * Draws the application's pill button as a face over a strip that shows below it, or as a flat
 * outlined one. The look props choose the colours, and a hook holds the two animated values, one
 * for the scale of the whole and one for how far the face sinks. The press handlers drive both
 * values, apart from what the press does for the caller.
 */
import {
  Animated,
  Easing,
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import type { Palette } from '@/ui/theme/palettes';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** How far the strip under a filled face shows below it. */
const LIP = 3;

interface ButtonLook {
  color?: string;
  outline?: boolean;
  accent?: boolean;
}

/**
 * What isn't taken out by name in Button ends up in its look object, so a new prop that has
 * nothing to do with colours must be named there.
 */
interface ButtonProps extends ButtonLook {
  label: string;
  onPress?: (event: GestureResponderEvent) => void;
  icon?: IconName;
  /** It leads to a further step. */
  forward?: boolean;
  /** A label that is too long goes on in a second line; others get smaller. */
  wraps?: boolean;
  disabled?: boolean;
  /**
   * Goes to the outermost view after the button's own styles, so an opacity or a transform in it
   * replaces the fading or the scaling.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The colour, given with six digits, under a shadow of 28 %. */
const shadeOf = (color: string) =>
  color.replace(/[\da-f]{2}/gi, (channel) =>
    Math.round(Number.parseInt(channel, 16) * 0.72)
      .toString(16)
      .padStart(2, '0'),
  );

/**
 * The order decides: outline wins over accent, and accent over a plain colour. A given colour
 * becomes the ink of an outlined button, but the face of the others.
 */
function colorsOf(colors: Palette, { color, outline, accent }: ButtonLook) {
  if (outline) return { face: colors.soft, ink: color ?? colors.primary, lip: 'transparent' };
  if (accent) return { face: color ?? colors.accent, ink: colors.onAccent, lip: '#A9833D' };
  // The strip is worked out from the face: #336699 has the channels 51, 102 and 153, which become
  // 37, 73 and 110, so the strip is #25496e.
  if (color) return { face: color, ink: '#fff', lip: shadeOf(color) };
  return { face: colors.action, ink: '#fff', lip: colors.navy };
}

/** A pill that sinks onto its lip under the finger, and always comes back up. */
function usePressed(canSink: boolean) {
  const scale = useAnimatedValue(1);
  // In points downwards. The face goes down by 2 of the 3 that the lip shows, so 1 stays in sight
  // under the finger.
  const sink = useAnimatedValue(0);

  const move = (toScale: number, speed: number, bounciness: number, toSink: number, duration: number) => {
    Animated.parallel([
      Animated.spring(scale, { toValue: toScale, speed, bounciness, useNativeDriver: native }),
      Animated.timing(sink, {
        toValue: toSink,
        duration,
        easing: Easing.out(Easing.quad),
        useNativeDriver: native,
      }),
    ]).start();
  };
  return {
    scale,
    sink,
    touch: {
      onPressIn: () => canSink && move(0.95, 40, 0, 2, 90),
      // Doesn't ask canSink: a button that is switched off after it went down must still be able
      // to rise.
      onPressOut: () => move(1, 20, 8, 0, 140),
    },
  };
}

export function Button({
  label,
  onPress,
  icon,
  forward = false,
  wraps = false,
  disabled = false,
  style,
  testID,
  ...look
}: ButtonProps) {
  const { colors, s } = useTheme();
  const { face, ink, lip } = colorsOf(colors, look);
  // An outlined button gets neither the strip nor the room for it below the face.
  const isRaised = !look.outline;
  // The hook stands before the &&, so it runs on each render; the other way round, a disabled
  // button would skip it and break the order of hooks.
  const { scale, sink, touch } = usePressed(useMotion() && !disabled);
  return (
    <Animated.View
      needsOffscreenAlphaCompositing={disabled} // else the lip shows through the faded face
      style={[{ flexShrink: 1, opacity: disabled ? 0.45 : 1, transform: [{ scale }] }, style]}
    >
      <Pressable
        {...touch}
        // It may have been switched off under the finger.
        onPress={(event) => !disabled && onPress?.(event)}
        disabled={disabled}
        testID={testID}
        role="button"
        aria-label={label}
        aria-disabled={disabled}
        style={isRaised && { paddingBottom: LIP }}
      >
        {isRaised && (
          <View
            style={{
              position: 'absolute',
              left: 0,
              right: 0,
              top: LIP,
              bottom: 0,
              borderRadius: 26,
              backgroundColor: lip,
            }}
          />
        )}
        <Animated.View
          style={[
            s.button,
            { paddingVertical: 6, backgroundColor: face, transform: [{ translateY: sink }] },
            look.outline && { borderWidth: 1, borderColor: colors.border },
          ]}
        >
          {icon && (
            <View style={{ flexShrink: 0 }}>
              <Icon name={icon} size={20} color={ink} />
            </View>
          )}
          <Text
            numberOfLines={wraps ? 2 : 1}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
            style={[s.buttonText, { color: ink }]}
          >
            {label}
          </Text>
          {forward && (
            <View style={{ flexShrink: 0, transform: [{ rotate: '90deg' }] }}>
              <Icon name="chev" size={18} color={ink} />
            </View>
          )}
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}
