/*
 * A themed text input whose label is spoken and not drawn. The picked input props pass straight
 * through, while the label and height are handled here.
 */
import { TextInput, type TextInputProps } from 'react-native';
import { useTheme } from '@/ui/theme/use-theme';

interface NoteFieldProps
  extends Pick<
    TextInputProps,
    'value' | 'onChangeText' | 'placeholder' | 'maxLength' | 'autoFocus' | 'testID'
  > {
  label: string;
  /** Several lines, at least this high. */
  height?: number;
}

/**
 * Passing a height is what makes the field multiline, with its text starting at the top.
 */
export function NoteField({ label, height, ...props }: NoteFieldProps) {
  const { colors, s } = useTheme();
  return (
    <TextInput
      {...props}
      aria-label={label}
      placeholderTextColor={colors.muted}
      multiline={height !== undefined}
      style={[s.input, height !== undefined && { minHeight: height, textAlignVertical: 'top' }]}
    />
  );
}
