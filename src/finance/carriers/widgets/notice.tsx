/*
 * Draws an icon and a text in a tinted box, and makes the whole box a button when it is given an
 * onPress. Both forms share one box style and one content, built before the choice is made, so
 * they differ just in the press behaviour, the spoken label and the chevron at the end.
 */
import { Pressable, View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Chevron } from '@/kit/text/chevron';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  tone: Tone;
  icon: IconName;
  text: string;
  /** Makes it the way to what it speaks of. */
  onPress?: () => void;
  /**
   * Takes the place of the text for screen readers on the pressable form; the plain box ignores
   * it.
   */
  spoken?: string;
  testID?: string;
}

/** Something that the captain should know, on a ground of its own. */
export function Notice({ tone, icon, text, onPress, spoken, testID }: Props) {
  const { ink, fill } = toneColors(useTheme().colors, tone);
  const box = {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: fill,
  } as const;
  const content = (
    <>
      <Icon name={icon} size={20} color={ink} />
      <Text style={{ flex: 1, fontSize: 14, lineHeight: 23 }}>{text}</Text>
    </>
  );
  if (!onPress)
    return (
      <View testID={testID} style={box}>
        {content}
      </View>
    );
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={spoken}
      onPress={onPress}
      style={({ pressed }) => [box, pressed && { opacity: 0.75 }]}
    >
      {content}
      <Chevron size={18} color={ink} />
    </Pressable>
  );
}
