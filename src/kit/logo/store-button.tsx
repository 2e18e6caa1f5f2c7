/*
 * Draws a pill-shaped button with the logo, a label and an optional count. One value between 0 and
 * 1 carries the press: it shrinks the pill and lights the ring around the logo together. The outer
 * pressable speaks for the whole button, count included, so the logo inside is given an empty
 * label.
 */
import { useState } from 'react';
import { Animated, type ImageSourcePropType, Pressable, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { Chevron } from '@/kit/text/chevron';
import { digits } from '@/kit/text/digits';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { shadow } from '@/kit/theme/shadow';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { AnimatedLogo } from './animated-logo';

interface Props {
  image?: ImageSourcePropType;
  label?: string;
  hint?: string;
  /**
   * Zero draws no bubble and adds nothing to the spoken label. With 12 the bubble shows 9+, while
   * the spoken label still carries 12.
   */
  badge?: number;
  onPress: () => void;
  testID?: string;
}

/** The way to everything behind the brand: the logo, lit by a ring while it is pressed. */
export function StoreButton({ image, label = 'متجرك', hint, badge = 0, onPress, testID }: Props) {
  const theme = useUITheme();
  const still = useReduceMotion();
  // Created once and kept in state, so a redraw in the middle of a press does not throw the value
  // away.
  const [pressed] = useState(() => new Animated.Value(0));
  // Reduced motion keeps the feedback but jumps straight to its end. At 1 the pill stands at 0.95
  // of its size and the ring is opaque at 1.08; at 0 the ring is invisible.
  const press = (to: number, ms: number) => (still ? pressed.setValue(to) : glide(pressed, to, ms).start());

  return (
    <Pressable
      role="button"
      aria-label={badge ? `${label}، ${badge}` : label}
      accessibilityHint={hint}
      hitSlop={4}
      testID={testID}
      onPress={onPress}
      onPressIn={() => press(1, duration.press)}
      onPressOut={() => press(0, duration.feedback)}
    >
      <Animated.View
        style={[
          rtlRow,
          {
            gap: 8,
            minHeight: 48,
            paddingRight: 12,
            paddingLeft: 4,
            borderWidth: 1,
            borderColor: theme.line,
            borderRadius: 24,
            backgroundColor: theme.surface,
            transform: [{ scale: between(pressed, 1, 0.95) }],
          },
          shadow({ color: '#000000', opacity: 0.06, blur: 6, drop: 2, elevation: 2 }),
        ]}
      >
        <View style={{ width: 40, height: 40, alignItems: 'center', justifyContent: 'center' }}>
          <Animated.View
            style={{
              position: 'absolute',
              width: 40,
              height: 40,
              borderWidth: 2,
              borderRadius: 20,
              borderColor: theme.gold,
              opacity: pressed,
              transform: [{ scale: between(pressed, 0.85, 1.08) }],
            }}
          />
          <View
            style={{
              width: 36,
              height: 36,
              borderRadius: 18,
              backgroundColor: theme.brandSoft,
              overflow: 'hidden',
            }}
          >
            <AnimatedLogo size={36} image={image} label="" />
          </View>
          {badge > 0 && <Count value={badge} />}
        </View>
        <T bold fixed size={14} numberOfLines={1} style={{ flexShrink: 1 }}>
          {label}
        </T>
        <Chevron size={14} strokeWidth={2.4} color={theme.inkSoft} />
      </Animated.View>
    </Pressable>
  );
}

/**
 * Sits beside the clipped logo disc rather than inside it, so the disc's hidden overflow cannot
 * cut it off. Minimum width and height are both 18 with a radius of 9: a narrow digit gets a
 * circle, and wider text stretches it into a pill. The border takes the surface colour to set the
 * bubble off from the logo, and the left-to-right direction keeps the plus after the 9.
 */
function Count({ value }: { value: number }) {
  const theme = useUITheme();
  return (
    <View
      style={{
        position: 'absolute',
        top: -2,
        right: -2,
        minWidth: 18,
        height: 18,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: 2,
        borderWidth: 2,
        borderColor: theme.surface,
        borderRadius: 9,
        backgroundColor: theme.danger,
      }}
    >
      <T
        bold
        fixed
        center
        size={10}
        color={theme.surface}
        style={{ lineHeight: 13, writingDirection: 'ltr' }}
      >
        {value > 9 ? '9+' : digits(value)}
      </T>
    </View>
  );
}
