/*
 * Draws a small pill with a label and an optional icon, in a strong ink on a fill that comes from
 * a tone or is thinned from a single colour.
 */
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface StatusBadgeProps {
  label: string;
  /** Takes the place of `color`. */
  tone?: Tone;
  /** Six hexadecimal digits. */
  color?: string;
  icon?: IconName;
}

export function StatusBadge({ label, tone, color, icon }: StatusBadgeProps) {
  const { colors } = useTheme();
  const own = color ?? colors.primary;
  // `1F` is appended as the alpha, 31 of 255 or about 12%: `#336699` gives `#3366991F`. That is
  // why the primary colour, used when none is given, needs six digits too.
  const { ink, fill } = tone ? toneColors(colors, tone) : { ink: own, fill: `${own}1F` };
  return (
    <View
      style={{
        alignSelf: 'flex-end',
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 4,
        minHeight: 24,
        paddingHorizontal: 9,
        paddingVertical: 2,
        borderRadius: 12,
        backgroundColor: fill,
      }}
    >
      {icon && <Icon name={icon} size={14} color={ink} />}
      <Text style={{ fontSize: 12, lineHeight: 20, fontWeight: '700', color: ink }}>{label}</Text>
    </View>
  );
}
