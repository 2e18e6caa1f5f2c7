/*
 * Draws one tab of a strip: a name with a piece count beside it. The parent owns the choice and
 * passes it in as `on`; a press only reports back through `onPress`. That one flag drives the
 * colours, the weight of the name, the selected state for screen readers and the ref from
 * useKeptInView.
 */
import { Pressable, View } from 'react-native';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface CompanyChipProps {
  name: string;
  pieces: number;
  on: boolean;
  onPress: () => void;
  testID: string;
}

export function CompanyChip({ name, pieces, on, onPress, testID }: CompanyChipProps) {
  const { colors, s } = useTheme();
  // Name and count share this ink, so both turn white together when the chip is filled with navy.
  const ink = on ? '#fff' : colors.text;
  return (
    <Pressable
      ref={useKeptInView(on)}
      testID={testID}
      role="tab"
      aria-selected={on}
      aria-label={`${name}: ${pieces} قطعة`}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        on && { borderColor: colors.navy, backgroundColor: colors.navy },
        pressed && { opacity: 0.75 },
      ]}
    >
      <Text style={{ fontSize: 14, fontWeight: on ? '700' : '400', color: ink }}>{name}</Text>
      <View
        style={{
          minWidth: 26,
          paddingHorizontal: 7,
          borderRadius: 12,
          backgroundColor: on ? '#FFFFFF33' : colors.soft,
        }}
      >
        <Text
          style={{
            fontSize: 13,
            fontWeight: '700',
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
            color: ink,
          }}
        >
          {pieces}
        </Text>
      </View>
    </Pressable>
  );
}
