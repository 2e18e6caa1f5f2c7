/*
 * Draws an icon on a rounded, tinted square whose colours come from the tone. It is hidden from
 * screen readers, so the status must also be given in words nearby.
 */
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface DepositMarkProps {
  size: number;
  tone?: Tone;
  icon?: IconName;
}

/** What a deposit has come to, at a glance. */
export function DepositMark({ size, tone = 'info', icon = 'walletin' }: DepositMarkProps) {
  // The rest scales with size: 56 gives a corner radius of 16.8 and an icon of 28.
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{
        width: size,
        height: size,
        flexShrink: 0,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size * 0.3,
        backgroundColor: fill,
      }}
    >
      <Icon name={icon} size={size / 2} color={ink} />
    </View>
  );
}
