/*
 * Shows one number above its label in a tinted box. The box takes an equal share of its row, so
 * several can stand side by side.
 */
import { View } from 'react-native';
import type { Tone } from '@/domain/looks';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  label: string;
  value: number;
  tone: Tone;
}

/** A figure of the report. */
export function Stat({ label, value, tone }: Props) {
  const { colors } = useTheme();
  // The fill follows the tone in every case, but for a neutral tone the number takes the normal
  // text colour instead of the ink.
  const { ink, fill } = toneColors(colors, tone);
  // The box is one element for screen readers and speaks label and value together. A long label
  // shrinks from size 12 to 9 at the least before it is cut off.
  return (
    <View
      accessible
      aria-label={`${label}: ${value}`}
      style={{
        flex: 1,
        alignItems: 'center',
        paddingVertical: 10,
        paddingHorizontal: 4,
        borderRadius: 16,
        backgroundColor: fill,
      }}
    >
      <Text
        style={{
          fontSize: 24,
          lineHeight: 36,
          fontWeight: '700',
          textAlign: 'center',
          fontVariant: ['tabular-nums'],
          color: tone === 'neutral' ? colors.text : ink,
        }}
      >
        {value}
      </Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.75}
        style={{ fontSize: 12, lineHeight: 19, textAlign: 'center', color: colors.text }}
      >
        {label}
      </Text>
    </View>
  );
}
