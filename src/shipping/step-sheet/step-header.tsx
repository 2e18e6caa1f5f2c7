/*
 * Lays out the top row of a step: a round back button, the title and a glyph on a tinted circle.
 * It keeps no state; the parent supplies the texts and decides where `onBack` leads.
 */
import { Pressable, View } from 'react-native';
import type { Tone } from '@/domain/looks';
import type { ShippingGlyphName } from '@/domain/shipping/steps';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface StepHeaderProps {
  title: string;
  glyph: ShippingGlyphName;
  tone: Tone;
  /**
   * Stops only the way back, which fades to half; title and glyph look the same.
   */
  disabled: boolean;
  onBack: () => void;
}

/** The step that the captain is at, and the way back from it. */
export function StepHeader({ title, glyph, tone, disabled, onBack }: StepHeaderProps) {
  const { colors, s } = useTheme();
  // Both colours come from one tone, so the glyph's `ink` stays matched to the `fill` behind it.
  const { ink, fill } = toneColors(colors, tone);
  // The title's `flex: 1` takes the spare width and pushes the glyph to the far end. The button's
  // opacity tests `disabled` before `pressed`, so a disabled button stays at 0.5.
  return (
    <View style={[s.row, { gap: 10 }]}>
      <Pressable
        role="button"
        aria-label="رجوع"
        aria-disabled={disabled}
        disabled={disabled}
        hitSlop={4}
        onPress={onBack}
        style={({ pressed }) => ({
          width: touch,
          height: touch,
          borderRadius: touch / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.soft,
          opacity: disabled ? 0.5 : pressed ? 0.7 : 1,
        })}
      >
        <Icon name="back" size={20} color={colors.text} />
      </Pressable>
      <Text role="heading" style={{ flex: 1, fontSize: 18, fontWeight: '700' }}>
        {title}
      </Text>
      <View
        style={{
          width: 36,
          height: 36,
          borderRadius: 18,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: fill,
        }}
      >
        <ShippingGlyph name={glyph} size={22} color={ink} />
      </View>
    </View>
  );
}
