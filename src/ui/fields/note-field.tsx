import { TextField, type TextFieldProps } from './text-field';

interface NoteFieldProps extends TextFieldProps {
  /** At least this high. */
  height?: number;
}

/** What the captain writes in a few sentences. */
export const NoteField = ({ height = 90, style, ...props }: NoteFieldProps) => (
  <TextField multiline {...props} style={[{ minHeight: height }, style]} />
);
