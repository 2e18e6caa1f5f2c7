/*
 * Joins a label, a multiline text box of at most 500 characters and an error line into one field,
 * with the text held by the parent.
 */
import { View } from 'react-native';
import { FieldLabel } from '@/shipping/widgets/field-label';
import { FieldError } from '@/ui/fields/field-error';
import { TextField } from '@/ui/fields/text-field';

interface NoteFieldProps {
  value: string;
  locked: boolean;
  required?: boolean;
  label?: string;
  /**
   * Empty means no error.
   */
  error?: string;
  onChange: (text: string) => void;
}

/** What the captain has to say about a step. */
export function NoteField({
  value,
  locked,
  required = false,
  label = 'ملاحظة',
  error = '',
  onChange,
}: NoteFieldProps) {
  // The spoken label says required or optional in either case. On screen, a required field says so
  // in its placeholder, and an optional one leaves it to FieldLabel.
  const spoken = `${label} ${required ? '(مطلوب)' : '(اختياري)'}`;
  return (
    <View>
      <FieldLabel label={label} optional={!required} />
      <TextField
        multiline
        label={spoken}
        placeholder={required ? spoken : label}
        maxLength={500}
        value={value}
        onChange={onChange}
        error={error !== ''}
        locked={locked}
        style={{ minHeight: 80, maxHeight: 120 }}
      />
      <FieldError message={error} />
    </View>
  );
}
