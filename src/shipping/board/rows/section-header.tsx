/*
 * Draws the pressable head of a board section: a coloured bar, title and hint, a count and a
 * chevron for open or closed. Whether it is open is the caller's state. The count and the
 * section's key together decide between a calm and a strong look, which then runs through border,
 * background, title and count badge.
 */
import { Pressable, View } from 'react-native';
import type { ShippingBoardSection, ShippingSectionKey } from '@/domain/shipping/board';
import { rtlRow } from '@/kit/text/layout';
import { SectionChevron } from '@/shipping/widgets/section-chevron';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface SectionHeaderProps {
  section: ShippingBoardSection;
  /**
   * Given apart from the section; this number is shown, spoken and used for the strong look.
   */
  count: number;
  isOpen: boolean;
  onPress: () => void;
}

/** Their parcels need the captain now. */
const urgent: readonly ShippingSectionKey[] = ['return_due', 'pickup_due', 'failed'];

export function SectionHeader({ section, count, isOpen, onPress }: SectionHeaderProps) {
  // The key serves the test id and the urgency check. An empty hint gets no line of its own.
  const { key, title, hint, tone } = section;
  const { colors, s } = useTheme();
  const { ink, fill } = toneColors(colors, tone);
  // Both conditions must hold: an urgent section with 0 parcels stays calm, and so does one with
  // 20 parcels whose key isn't listed. When strong, the badge swaps its colours, with ink as
  // background and the card colour for the digits.
  const isStrong = count > 0 && urgent.includes(key);
  return (
    <Pressable
      testID={`section-${key}`}
      role="button"
      aria-expanded={isOpen}
      aria-label={`${title}: ${count} طلب، ${hint}`}
      accessibilityHint={isOpen ? 'اضغط للطي' : 'اضغط للفتح'}
      onPress={onPress}
      style={({ pressed }) => ({
        ...rtlRow,
        gap: 10,
        minHeight: 52,
        paddingVertical: 8,
        paddingHorizontal: 12,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: isStrong ? ink : colors.border,
        backgroundColor: pressed ? colors.soft : isStrong ? fill : colors.card,
      })}
    >
      <View style={{ width: 4, alignSelf: 'stretch', borderRadius: 2, backgroundColor: ink }} />
      <View style={{ flex: 1 }}>
        <Text
          numberOfLines={2}
          style={{ fontSize: 15, fontWeight: '700', color: isStrong ? ink : colors.text }}
        >
          {title}
        </Text>
        {hint !== '' && (
          <Text numberOfLines={2} style={s.muted}>
            {hint}
          </Text>
        )}
      </View>
      <View
        style={{
          minWidth: 32,
          paddingHorizontal: 8,
          borderRadius: 14,
          backgroundColor: isStrong ? ink : fill,
        }}
      >
        <RollingNumber
          value={count}
          format={String}
          style={{
            fontSize: 15,
            fontWeight: '700',
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
            // White, and dark where the ink is light.
            color: isStrong ? colors.card : ink,
          }}
        />
      </View>
      <SectionChevron isOpen={isOpen} />
    </Pressable>
  );
}
