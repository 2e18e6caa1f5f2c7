/*
 * Collects a reason as one string held by the parent. Chips and text box both write it through
 * onChange, so a chip's text can be edited further in the box.
 */
import { View } from 'react-native';
import { buzz } from '@/shipping/widgets/buzz';
import { FieldLabel } from '@/shipping/widgets/field-label';
import { Row } from '@/shipping/widgets/row';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { FieldError } from '@/ui/fields/field-error';
import { TextField } from '@/ui/fields/text-field';

interface ReasonFieldProps {
  label: string;
  /** Reasons for one press. */
  chips: readonly string[];
  /**
   * Also decides which chip is lit: the trimmed text must equal it exactly. For a chip `late`, the
   * text ` late ` lights it and `late again` does not.
   */
  value: string;
  error: string;
  locked: boolean;
  onChange: (text: string) => void;
}

/** Why something went wrong: a common reason, or the captain's own words. */
export function ReasonField({ label, chips, value, error, locked, onChange }: ReasonFieldProps) {
  // A chip replaces the whole text, including words typed before.
  const choose = (chip: string) => () => {
    buzz('select');
    onChange(chip);
  };
  // Chips serve as their own keys, so the list must not hold the same text twice.
  return (
    <View style={{ gap: 8 }}>
      <FieldLabel label={label} />
      <Row wrap>
        {chips.map((chip) => (
          <ChoiceChip
            key={chip}
            outline
            role="button"
            label={chip}
            spoken={`سبب سريع: ${chip}`}
            on={value.trim() === chip}
            locked={locked}
            onPress={choose(chip)}
          />
        ))}
      </Row>
      <TextField
        multiline
        label={label}
        placeholder={`${label} (مطلوب)`}
        maxLength={500}
        value={value}
        onChange={onChange}
        error={error !== ''}
        locked={locked}
        style={{ minHeight: 80 }}
      />
      <FieldError message={error} />
    </View>
  );
}
