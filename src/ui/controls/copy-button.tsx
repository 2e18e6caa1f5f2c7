/*
 * Draws a button that puts a value on the clipboard and then says so for a short while. A press
 * waits for the copy, and success raises a brief flag; the icon, the words, the usual colours and
 * the spoken label all follow from that flag and fall back when it drops.
 */
import { Pressable } from 'react-native';
import { isolated } from '@/domain/isolated';
import { rtlRow } from '@/kit/text/layout';
import { copyText } from '@/platform/clipboard';
import { useBriefly } from '@/ui/hooks/use-briefly';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface CopyButtonProps {
  value: string;
  /** What is copied, for the screen reader. */
  label: string;
  /** Whether the value stands on the button, because it stands nowhere else. */
  showsValue?: boolean;
  /** For a ground that the theme's colours don't fit. */
  paint?: { ink: string; fill: string };
}

export function CopyButton({ value, label, showsValue = false, paint }: CopyButtonProps) {
  const { colors } = useTheme();
  const [isCopied, markCopied] = useBriefly(1600);
  // A given paint holds in both states, so there only the icon and the words tell of the copy.
  const { ink, fill } =
    paint ??
    (isCopied ? { ink: colors.green, fill: colors.successFill } : { ink: colors.primary, fill: colors.soft });
  // The spoken label takes the place of the text inside, so a value that stands on the button has
  // to be said here too.
  const spoken = showsValue
    ? { idle: `نسخ ${label} ${value}`, copied: `نُسخ ${label}` }
    : { idle: `نسخ ${label}`, copied: 'تم النسخ' };

  return (
    <Pressable
      role="button"
      aria-label={isCopied ? spoken.copied : spoken.idle}
      onPress={async () => {
        // A refused copy answers with false and leaves the button as it is, rather than confirming
        // something that didn't happen.
        if (await copyText(value)) markCopied();
      }}
      style={({ pressed }) => [
        rtlRow,
        {
          flexShrink: 1,
          minWidth: 48,
          minHeight: 48,
          justifyContent: 'center',
          gap: 6,
          paddingHorizontal: 12,
          borderRadius: 16,
          backgroundColor: fill,
          opacity: pressed ? 0.75 : 1,
        },
      ]}
    >
      <Icon name={isCopied ? 'check' : 'copy'} size={showsValue ? 18 : 20} color={ink} />
      {(isCopied || showsValue) && (
        <Text
          selectable={false}
          style={{
            fontSize: showsValue ? 14 : 12,
            fontWeight: '700',
            fontVariant: ['tabular-nums'],
            color: ink,
          }}
        >
          {isCopied ? 'تم النسخ' : isolated(value)}
        </Text>
      )}
    </Pressable>
  );
}
