import { Pressable } from 'react-native';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Turn } from '@/ui/motion/turn';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  open: boolean;
  /** What a press does now. */
  label: string;
  onPress: () => void;
}

/** A round button with a chevron that shows or hides what is below it. */
export function RoundToggle({ open, label, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-expanded={open}
      onPress={onPress}
      style={({ pressed }) => ({
        width: touch,
        height: touch,
        // The finger gets more room than the row.
        marginVertical: -7,
        marginHorizontal: -4,
        borderRadius: touch / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: pressed ? colors.soft : undefined,
      })}
    >
      <Turn open={open}>
        <Icon name="chev" size={20} color={colors.muted} />
      </Turn>
    </Pressable>
  );
}
