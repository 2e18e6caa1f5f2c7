/*
 * Stacks a number over its unit in a column that never shrinks and is at least 50 wide, so a long
 * title beside it has to wrap instead. Digits of equal width keep the numbers of neighbouring rows
 * level. Without a tone the number takes the plain text colour.
 */
import { View } from 'react-native';
import type { Tone } from '@/domain/looks';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

export interface FigureProps {
  value: number;
  unit: string;
  tone?: Tone;
}

/** The number that a row is about, at its end. */
export function Figure({ value, unit, tone }: FigureProps) {
  const { colors } = useTheme();
  return (
    <View style={{ flexShrink: 0, minWidth: 50, alignItems: 'center' }}>
      <Text
        style={{
          fontSize: 22,
          lineHeight: 32,
          fontWeight: '700',
          textAlign: 'center',
          fontVariant: ['tabular-nums'],
          color: tone ? toneColors(colors, tone).ink : colors.text,
        }}
      >
        {value}
      </Text>
      <Text style={{ fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.muted }}>{unit}</Text>
    </View>
  );
}
