/*
 * Draws a rounded chip with an icon and a text, and copies that text when pressed. Once the copy
 * has succeeded, the flag from `useBriefly` swaps the icon for a check and the spoken label for
 * one that says so.
 */
import { Pressable } from 'react-native';
import { copyText } from '@/platform/clipboard';
import { useBriefly } from '@/ui/hooks/use-briefly';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';

interface Props {
  text: string;
  /** What is copied, as in "copy the statement's number". */
  what: string;
  /**
   * Colours the icon and the text alike; `fill` is the ground behind them.
   */
  ink: string;
  fill: string;
}

/** A number that a press puts on the clipboard. */
export function CopyChip({ text, what, ink, fill }: Props) {
  const [isCopied, markCopied] = useBriefly(1600);
  return (
    <Pressable
      role="button"
      aria-label={isCopied ? `نُسخ ${what}` : `نسخ ${what} ${text}`}
      hitSlop={8}
      onPress={async () => {
        // A copy that reports no success leaves the chip as it was, so the check mark stands only
        // for a real one.
        if (await copyText(text)) markCopied();
      }}
      style={{
        flexShrink: 1,
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 6,
        minHeight: 32,
        paddingHorizontal: 12,
        borderRadius: 16,
        backgroundColor: fill,
      }}
    >
      <Icon name={isCopied ? 'check' : 'copy'} size={14} color={ink} />
      <Text
        selectable={false}
        style={{ fontSize: 13, fontWeight: '700', color: ink, writingDirection: 'ltr' }}
      >
        {text}
      </Text>
    </Pressable>
  );
}
