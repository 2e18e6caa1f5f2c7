/*
 * Draws a coloured box with an icon and a text, in one of two forms. With a link the whole box is
 * a button; otherwise it is an alert that may hold a button of its own. Both forms share the same
 * content and box, and the tone gives the ink and the fill.
 */
import { Pressable, View, type ViewStyle } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Chevron } from '@/kit/text/chevron';
import { rtlRow, touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  tone: Tone;
  icon: IconName;
  text: string;
  /** What can be done about it. */
  action?: { label: string; onPress: () => void };
  /** Makes all of it the way to what it speaks of. */
  link?: { label: string; onPress: () => void };
  testID?: string;
}

/** Where less is left beside the action, it goes under the text. */
const TEXT = 140;

/**
 * The wrapping is what lets the action drop to a line of its own when the text asks for more room
 * than is left.
 */
const shape: ViewStyle = {
  ...rtlRow,
  flexWrap: 'wrap',
  gap: 10,
  minHeight: 48,
  paddingVertical: 8,
  paddingHorizontal: 14,
  borderRadius: 16,
};

/** Something that the captain should know, on a ground of its own. */
export function Notice({ tone, icon, text, action, link, testID }: Props) {
  const { ink, fill } = toneColors(useTheme().colors, tone);
  // Grows with the reader's text size: at a scale of 1.5 the text asks for 210 instead of 140, so
  // the action moves below it sooner.
  const textRoom = TEXT * useTextScale();
  const box = { ...shape, backgroundColor: fill };
  const content = (
    <>
      <Icon name={icon} size={20} color={ink} />
      <Text style={{ flexGrow: 1, flexShrink: 1, flexBasis: textRoom, fontSize: 14, lineHeight: 23 }}>
        {text}
      </Text>
    </>
  );
  // Comes first and returns, so an action passed along with a link isn't drawn: one button would
  // otherwise stand inside another.
  if (link)
    return (
      <Pressable
        testID={testID}
        role="button"
        aria-label={link.label}
        onPress={link.onPress}
        style={({ pressed }) => [box, pressed && { opacity: 0.75 }]}
      >
        {content}
        <Chevron size={18} color={ink} />
      </Pressable>
    );
  return (
    <View testID={testID} role="alert" style={box}>
      {content}
      {action && (
        <Pressable
          role="button"
          aria-label={action.label}
          hitSlop={8}
          onPress={action.onPress}
          style={({ pressed }) => ({
            minHeight: touch,
            marginRight: 'auto',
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
