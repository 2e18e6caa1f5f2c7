/*
 * Draws a pressable chip that is filled when chosen and presents itself to the screen reader as a
 * radio or a button. It keeps no state: the owner passes isChosen and reacts to onPress.
 */
import { Pressable } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ChoiceChipProps {
  label: string;
  /**
   * Sets the filled look in both roles, but is announced as checked only for a radio; a button
   * leaves aria-checked undefined.
   */
  isChosen: boolean;
  onPress: () => void;
  /** A button unless it is one of a radio group. */
  role?: 'button' | 'radio';
  /** What the screen reader says instead. */
  spoken?: string;
  testID?: string;
}

export function ChoiceChip({
  label,
  isChosen,
  onPress,
  role = 'radio',
  spoken = label,
  testID,
}: ChoiceChipProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role={role}
      aria-label={spoken}
      aria-checked={role === 'radio' ? isChosen : undefined}
      testID={testID}
      onPress={onPress}
      style={[s.chip, isChosen && { backgroundColor: colors.action, borderColor: colors.action }]}
    >
      <Text numberOfLines={1} style={[{ fontSize: 14 }, isChosen && { color: '#fff', fontWeight: '700' }]}>
        {label}
      </Text>
    </Pressable>
  );
}
