import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { useTyped } from '@/kit/text/use-typed';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

type Own = 'value' | 'defaultValue' | 'onChange' | 'onChangeText' | 'editable' | 'readOnly' | 'aria-label';

export interface TextFieldProps extends Omit<TextInputProps, Own> {
  ref?: Ref<TextInput>;
  /** What a screen reader says. */
  label: string;
  value: string;
  onChange: (text: string) => void;
  /**
   * What stays of the typed text, such as its digits. It belongs here: an owner that keeps something else than
   * it was told changes nothing on the screen.
   */
  filter?: (text: string) => string;
  /** The text can't stay as it is. */
  error?: boolean;
  disabled?: boolean;
  /** Takes no text for the moment; what surrounds it shows that. */
  locked?: boolean;
}

const styles = StyleSheet.create({
  tall: { textAlignVertical: 'top' },
  // What the frame gains the padding gives, so that the text stays where it is.
  thick: { borderWidth: 2, paddingHorizontal: 13, paddingVertical: 9 },
});

/** A text on one line; with `multiline` on several, at least as high as its `minHeight`. */
export function TextField({
  label,
  value,
  onChange,
  filter,
  error = false,
  disabled = false,
  locked = false,
  onFocus,
  onBlur,
  style,
  ...props
}: TextFieldProps) {
  const { colors, s } = useTheme();
  const scale = useTextScale();
  const [typed, setTyped] = useTyped(value);
  const [isFocused, setFocused] = useState(false);
  const own = StyleSheet.flatten<TextStyle>([
    s.input,
    props.multiline && styles.tall,
    isFocused && [styles.thick, { borderColor: colors.primary }],
    error && [styles.thick, { borderColor: colors.red }],
    style,
  ]);
  return (
    <TextInput
      placeholderTextColor={colors.muted}
      {...props}
      aria-label={label}
      editable={!disabled && !locked}
      value={typed}
      onChangeText={(text) => {
        const kept = filter ? filter(text) : text;
        setTyped(kept);
        onChange(kept);
      }}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[own, { fontSize: (own.fontSize ?? 16) * scale }, disabled && { opacity: 0.6 }]}
    />
  );
}
