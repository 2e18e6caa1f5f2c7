/*
 * Draws a single-row strip in the two colours of a tone: an icon, a text that takes the width left
 * over and, if an action is given, a button after it. It keeps no state, so whether the strip is
 * there and what a press does both rest with the caller. The alert role marks it for screen
 * readers.
 */
import { Pressable, View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { rtlRow, touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface NoticeProps {
  tone: Tone;
  icon: IconName;
  text: string;
  /**
   * Without it no button is drawn. The label is both the visible text and the spoken name.
   */
  action?: { label: string; onPress: () => void };
  testID: string;
}

/** Why the board may not show everything. */
export function Notice({ tone, icon, text, action, testID }: NoticeProps) {
  // The ink colours icon, text and button label alike; the fill lies behind them.
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <View
      testID={testID}
      role="alert"
      style={{
        ...rtlRow,
        gap: 8,
        minHeight: 48,
        paddingVertical: 6,
        paddingHorizontal: 12,
        borderRadius: 14,
        backgroundColor: fill,
      }}
    >
      <Icon name={icon} size={18} color={ink} />
      <Text style={{ flex: 1, fontSize: 13, color: ink }}>{text}</Text>
      {action && (
        <Pressable
          role="button"
          aria-label={action.label}
          hitSlop={8}
          onPress={action.onPress}
          style={({ pressed }) => ({
            minHeight: touch,
            justifyContent: 'center',
            opacity: pressed ? 0.7 : 1,
          })}
        >
          <Text style={{ fontSize: 14, fontWeight: '700', color: ink }}>{action.label}</Text>
        </Pressable>
      )}
    </View>
  );
}
