/*
 * Draws the card's main button from a Step, either filled or in a quieter outlined style. While a
 * change is being saved, the label says so and the button is filled even for a quiet step.
 */
import { Pressable } from 'react-native';
import type { Step } from '@/orders/card/card-rules';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props extends Omit<Step, 'next'> {
  height: number;
  /**
   * With 1, the label may shrink to 75% of its size to fit on its line; with 2, it keeps its size
   * and wraps.
   */
  lines: 1 | 2;
  /**
   * Changes the words and colours only. It doesn't block a second press, which is up to
   * `disabled`, so the caller has to set that too.
   */
  changing: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The card's main button. */
export function StepButton({ icon, height, lines, changing, disabled, onPress, ...step }: Props) {
  const { s, colors } = useTheme();
  const label = changing ? 'جارٍ الحفظ…' : step.label;
  const quiet = step.quiet && !changing;
  const ink = quiet ? colors.primary : '#fff';
  const face = quiet
    ? { backgroundColor: colors.card, borderWidth: 1, borderColor: colors.border }
    : { backgroundColor: colors.action };
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        face,
        {
          flex: 1,
          justifyContent: 'center',
          gap: 5,
          minHeight: height,
          paddingHorizontal: 6,
          borderRadius: 14,
          opacity: disabled ? 0.65 : pressed ? 0.8 : 1,
        },
      ]}
    >
      <Icon name={icon} size={18} color={ink} />
      <Text
        numberOfLines={lines}
        adjustsFontSizeToFit={lines === 1}
        minimumFontScale={0.75}
        style={{ flexShrink: 1, fontSize: 15, fontWeight: '700', textAlign: 'center', color: ink }}
      >
        {label}
      </Text>
    </Pressable>
  );
}
