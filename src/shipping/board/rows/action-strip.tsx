/*
 * Draws a wide bordered button with an icon, a bold label, a muted hint and a small turned chevron
 * at the end. It has no state of its own beyond the pressed look; the caller supplies the wording,
 * the tone and what a press does.
 */
import { Pressable, View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface ActionStripProps {
  label: string;
  /**
   * Read out after the label as one phrase; on screen it takes the remaining width and is cut
   * after two lines.
   */
  hint: string;
  icon: IconName;
  tone: Tone;
  onPress: () => void;
  testID: string;
}

/** What can be done for all parcels of a section at once. */
export function ActionStrip({ label, hint, icon, tone, onPress, testID }: ActionStripProps) {
  const { colors, s } = useTheme();
  // The ink draws border, icons and label. The fill appears only during a press; at rest the
  // background is that of a card.
  const { ink, fill } = toneColors(colors, tone);
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={`${label}، ${hint}`}
      onPress={onPress}
      style={({ pressed }) => ({
        ...rtlRow,
        gap: 8,
        minHeight: 48,
        paddingVertical: 6,
        paddingHorizontal: 12,
        borderWidth: 1.5,
        borderRadius: 14,
        borderColor: ink,
        backgroundColor: pressed ? fill : colors.card,
      })}
    >
      <Icon name={icon} size={20} color={ink} />
      <Text style={{ fontSize: 15, fontWeight: '700', color: ink }}>{label}</Text>
      <Text numberOfLines={2} style={[s.muted, { flex: 1 }]}>
        {hint}
      </Text>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={14} color={ink} />
      </View>
    </Pressable>
  );
}
