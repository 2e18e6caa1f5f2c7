import { Pressable, View, type ViewStyle } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';
import { useKeptInView } from './use-kept-in-view';

interface ChoiceChipProps {
  label: string;
  on: boolean;
  onPress: () => void;
  /** One of a radio group, unless it stands for itself. */
  role?: 'radio' | 'checkbox' | 'switch' | 'button';
  /** An answer in a form, framed when it is taken; otherwise it filters what stands below, and is filled. */
  outline?: boolean;
  icon?: IconName;
  /** How many there are of it. */
  count?: number;
  disabled?: boolean;
  /** Takes no press for the moment; what surrounds it shows that. */
  locked?: boolean;
  /** Shares its row evenly with the others. */
  even?: boolean;
  /** A second line, such as why it can't be taken. */
  hint?: string;
  /** What a screen reader says instead. */
  spoken?: string;
  testID?: string;
}

interface Face {
  frame: ViewStyle;
  ink: string;
  pale: string;
}

function faceOf(colors: Palette, on: boolean, outline: boolean): Face {
  // The margin makes up for the thicker frame, so that nothing beside it moves.
  if (!on) return { frame: outline ? { margin: 1 } : {}, ink: colors.text, pale: colors.muted };
  const { action, soft, primary } = colors;
  return outline
    ? { frame: { borderWidth: 2, borderColor: action, backgroundColor: soft }, ink: primary, pale: primary }
    : { frame: { borderColor: action, backgroundColor: action }, ink: '#fff', pale: '#fff' };
}

/** A choice as a pill. */
export function ChoiceChip({
  label,
  on,
  onPress,
  role = 'radio',
  outline = false,
  icon,
  count,
  disabled = false,
  locked = false,
  even = false,
  hint,
  spoken,
  testID,
}: ChoiceChipProps) {
  const { colors, s } = useTheme();
  const { frame, ink, pale } = faceOf(colors, on, outline);
  const weight = on ? '700' : '400';
  return (
    <Pressable
      ref={useKeptInView(on)}
      role={role}
      aria-label={spoken ?? [label, count, hint].filter((part) => part !== undefined).join('، ')}
      aria-checked={role === 'button' ? undefined : on}
      aria-selected={role === 'button' ? on : undefined}
      aria-disabled={disabled || locked}
      disabled={disabled || locked}
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        { maxWidth: '100%', paddingVertical: 6 },
        even && { flex: 1, paddingHorizontal: 6 },
        frame,
        pressed && { opacity: 0.75, transform: [{ scale: 0.97 }] },
        disabled && { opacity: 0.45 },
      ]}
    >
      {icon && <Icon name={icon} size={16} color={on ? ink : colors.muted} />}
      <View style={{ flexShrink: 1 }}>
        <Text
          style={[
            { fontSize: 14, lineHeight: 22, fontWeight: weight, color: ink },
            even && { textAlign: 'center' },
          ]}
        >
          {label}
        </Text>
        {hint && <Text style={{ fontSize: 11, lineHeight: 16, color: pale }}>{hint}</Text>}
      </View>
      {count !== undefined && (
        <Text
          style={{
            flexShrink: 0,
            fontSize: 13,
            fontWeight: weight,
            fontVariant: ['tabular-nums'],
            color: pale,
          }}
        >
          {count}
        </Text>
      )}
    </Pressable>
  );
}
