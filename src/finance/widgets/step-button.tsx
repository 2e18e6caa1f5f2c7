/*
 * An icon button for stepping through time, drawn from a single back icon. When disabled it fades
 * to 0.4 and takes no presses.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface StepProps {
  label: string;
  /**
   * Mirrors the back icon with a scaleX of -1, so it points the other way for the later step.
   */
  isNext?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One day or month earlier, which lies to the right, or later. */
export function StepButton({ label, isNext = false, disabled = false, onPress }: StepProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[s.iconButton, { opacity: disabled ? 0.4 : 1 }]}
    >
      <View style={{ transform: [{ scaleX: isNext ? -1 : 1 }] }}>
        <Icon name="back" size={20} color={colors.text} />
      </View>
    </Pressable>
  );
}
