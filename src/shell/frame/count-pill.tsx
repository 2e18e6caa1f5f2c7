/*
 * Draws a count as a small badge that its parent places through style. Lets touches through to the
 * button beneath.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** How many things wait behind a button; nothing while none does. */
export function CountPill({ count, style }: { count: number; style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  if (count <= 0) return null;
  // A single digit gives a circle, 20 by 20 with radius 10; longer texts widen it. From 100 on it
  // reads "99+", and large system fonts do not enlarge it.
  return (
    <View
      style={[
        {
          position: 'absolute',
          minWidth: 20,
          height: 20,
          paddingHorizontal: 5,
          borderRadius: 10,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.accent,
          pointerEvents: 'none',
        },
        style,
      ]}
    >
      <Text
        maxFontSizeMultiplier={1}
        style={{ fontSize: 11, fontWeight: '700', textAlign: 'center', color: colors.onAccent }}
      >
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}
