/*
 * Draws a checkbox row whose state belongs to the parent. One animated value from useDrawn sets
 * both the opacity of the green layer and the stroke of the check on it, so the two appear and
 * vanish together.
 */
import { Animated, Pressable, View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AnimatedCheck } from './animated-check';
import { useDrawn } from './use-drawn';

interface CheckRowProps {
  on: boolean;
  label: string;
  /**
   * Drawn under the label, and joined to it as one spoken name for the whole row.
   */
  detail: string;
  disabled: boolean;
  /**
   * Carries no value: the parent works out the new state from the one it passed as `on`.
   */
  onToggle: () => void;
}

/** Something that the customer has to say before the captain ticks it. */
export function CheckRow({ on, label, detail, disabled, onToggle }: CheckRowProps) {
  const { colors, s } = useTheme();
  const drawn = useDrawn(on);
  // The green layer lies at inset -2 because the box has a border of 2: without it the grey frame
  // would stay visible around the fill.
  return (
    <Pressable
      role="checkbox"
      aria-label={`${label}. ${detail}`}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onToggle}
      style={{
        ...rtlRow,
        gap: 12,
        minHeight: 64,
        // The thicker frame takes its room from inside.
        padding: on ? 11 : 12,
        borderWidth: on ? 2 : 1,
        borderRadius: 16,
        borderColor: on ? colors.green : colors.border,
        backgroundColor: on ? colors.successFill : colors.card,
      }}
    >
      <View style={{ width: 28, height: 28, borderRadius: 9, borderWidth: 2, borderColor: colors.field }}>
        <Animated.View
          style={{
            position: 'absolute',
            inset: -2,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 9,
            backgroundColor: colors.green,
            opacity: drawn,
          }}
        >
          <AnimatedCheck progress={drawn} color={colors.dark ? colors.card : '#fff'} width={3} />
        </Animated.View>
      </View>
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>{label}</Text>
        <Text style={s.muted}>{detail}</Text>
      </View>
    </Pressable>
  );
}
