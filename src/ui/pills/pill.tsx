import { Pressable, View, type ViewStyle } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  icon?: IconName;
  label: string;
  tone: Tone;
  /** What a screen reader says instead of the label. */
  spoken?: string;
  onPress?: () => void;
  testID?: string;
}

const shape = {
  ...rtlRow,
  gap: 5,
  flexShrink: 1,
  minHeight: 28,
  paddingVertical: 2,
  paddingHorizontal: 10,
  borderRadius: 14,
} as const satisfies ViewStyle;

const reach = { top: 8, bottom: 8 };

/** A small fact about an order on its tone's fill; with `onPress` it is a button. */
export function Pill({ icon, label, tone, spoken, onPress, testID }: Props) {
  const { colors } = useTheme();
  const { ink, fill } = toneColors(colors, tone);
  const content = (
    <>
      {icon && <Icon name={icon} size={14} color={ink} />}
      <Text
        // Cut at its end an amount would be another one.
        numberOfLines={2}
        style={{ flexShrink: 1, fontSize: 12.5, fontWeight: '700', color: ink }}
      >
        {label}
      </Text>
    </>
  );
  if (!onPress) {
    return (
      <View
        accessible
        aria-label={spoken ?? label}
        testID={testID}
        style={[shape, { backgroundColor: fill }]}
      >
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={spoken ?? label}
      testID={testID}
      hitSlop={reach}
      onPress={onPress}
      style={({ pressed }) => [
        shape,
        { minHeight: 32, borderRadius: 16, backgroundColor: fill, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      {content}
    </Pressable>
  );
}
