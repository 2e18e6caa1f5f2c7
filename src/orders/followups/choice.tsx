/*
 * Draws a single answer as a radio button that can be disabled with a reason. It holds no state:
 * the parent says through on whether it is chosen and reacts to onPress.
 */
import { Pressable } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ChoiceProps {
  label: string;
  on: boolean;
  onPress: () => void;
  disabled?: boolean;
  /** Why it can't be taken; shown while it is disabled. */
  hint?: string;
}

/**
 * Disabled goes first, so such an answer stays at 0.45 whether pressed or not; otherwise a press
 * dims it to 0.75.
 */
const opacity = (disabled: boolean, pressed: boolean) => {
  if (disabled) return 0.45;
  return pressed ? 0.75 : 1;
};

/** One answer of a question that has a single answer. */
export function Choice({ label, on, onPress, disabled = false, hint }: ChoiceProps) {
  // The hint is read out with the label whenever it is given, but is drawn only while the answer
  // is disabled. The column direction puts it beneath the label.
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="radio"
      aria-label={hint ? `${label}، ${hint}` : label}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        { flexDirection: 'column', gap: 0, paddingVertical: 6 },
        on ? { borderWidth: 2, borderColor: colors.action, backgroundColor: colors.soft } : { margin: 1 },
        { opacity: opacity(disabled, pressed) },
      ]}
    >
      <Text style={{ fontSize: 14, lineHeight: 22, ...(on && { fontWeight: '700', color: colors.primary }) }}>
        {label}
      </Text>
      {disabled && hint && <Text style={[s.muted, { fontSize: 11, lineHeight: 16 }]}>{hint}</Text>}
    </Pressable>
  );
}
