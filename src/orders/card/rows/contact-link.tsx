import { Pressable } from 'react-native';
import type { ContactButton } from '@/orders/card/card-rules';
import { openLink } from '@/orders/card/outside';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  contact: ContactButton;
  size: number;
  onError: (text: string) => void;
}

const fills = { primary: 'soft', green: 'successFill', info: 'infoFill' } as const;

/** Opens a call, a chat or a map. */
export function ContactLink({ contact, size, onError }: Props) {
  const { colors } = useTheme();
  const { label, icon, url, color } = contact;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={url === null}
      onPress={() => url && openLink(url, onError)}
      style={({ pressed }) => ({
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 14,
        backgroundColor: colors[fills[color]],
        opacity: url === null ? 0.35 : pressed ? 0.7 : 1,
      })}
    >
      <Icon name={icon} size={20} color={colors[color]} />
    </Pressable>
  );
}
