/*
 * Puts the difference between received and expected money into words, in a colour that follows its
 * sign.
 */
import { differenceWords } from '@/domain/carriers/carrier-payment';
import type { AmountFormat } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  difference: Numeric;
  m: AmountFormat;
  size?: number;
  centred?: boolean;
}

/** How what was received compares with what was expected. */
export function Difference({ difference, m, size = 14, centred = false }: Props) {
  const { colors } = useTheme();
  // Converted once, so the colour and the words go by the same number.
  const value = Number(difference);
  // A difference of -500 gives the warning tone, 500 the info tone, and exactly 0 success.
  const tone = value < 0 ? 'warning' : value > 0 ? 'info' : 'success';
  return (
    <Text
      style={{
        fontSize: size,
        fontWeight: '700',
        textAlign: centred ? 'center' : 'right',
        color: toneColors(colors, tone).ink,
      }}
    >
      {differenceWords(value, m)}
    </Text>
  );
}
