/*
 * Draws an icon in the middle of a 40 by 40 square, both coloured by the tone; `flexShrink` at 0
 * keeps the square from being squeezed when it stands in a row beside long text.
 */
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

/** Tells at a glance what a row is about. */
export function Tile({ icon, tone }: { icon: IconName; tone: Tone }) {
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <View
      style={{
        width: 40,
        height: 40,
        flexShrink: 0,
        borderRadius: 13,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: fill,
      }}
    >
      <Icon name={icon} size={20} color={ink} />
    </View>
  );
}
