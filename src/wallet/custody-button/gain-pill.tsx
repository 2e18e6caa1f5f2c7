/*
 * Draws a bordered pill in the theme's success colours around text that the caller has already
 * formatted, sign included. The digits have equal widths, and the text keeps to one line and is
 * cut rather than wrapped when room is short.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** An amount that joins the captain's custody. */
export function GainPill({ text, testID }: { text: string; testID?: string }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        minHeight: 32,
        justifyContent: 'center',
        paddingHorizontal: 12,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: colors.green,
        backgroundColor: colors.successFill,
      }}
    >
      <Text
        testID={testID}
        numberOfLines={1}
        style={{
          fontSize: 16,
          fontWeight: '700',
          textAlign: 'center',
          fontVariant: ['tabular-nums'],
          color: colors.green,
        }}
      >
        {text}
      </Text>
    </View>
  );
}
