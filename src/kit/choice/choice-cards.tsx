import { View } from 'react-native';
import { ChoiceCard, type ChoiceOption } from './choice-card';
import { radioKeys } from './radio-keys';

interface Props {
  /** Names the group to a screen reader. */
  label: string;
  options: ChoiceOption[];
  /** Key of the chosen option. */
  value: string;
  onChange: (key: string) => void;
  testID?: string;
}

/** A choice whose options need a sentence each. */
export const ChoiceCards = ({ label, options, value, onChange, testID }: Props) => (
  <View role="radiogroup" aria-label={label} testID={testID} style={{ gap: 8 }} {...radioKeys}>
    {options.map((option) => (
      <ChoiceCard
        key={option.key}
        option={option}
        chosen={option.key === value}
        onPress={() => onChange(option.key)}
      />
    ))}
  </View>
);
