/*
 * Lays out a wrapping group of chips, one for "all" and one for each option, of which the one
 * matching the value is on. The value belongs to the caller; a press only reports the next one,
 * with undefined standing for no filter.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import type { FilterOption } from '@/shipping/board/section-filters';
import { buzz } from '@/shipping/widgets/buzz';
import { FilterChip } from './filter-chip';

interface FilterRowProps {
  label: string;
  options: readonly FilterOption[];
  value: string | undefined;
  onChange: (value: string | undefined) => void;
  testID: string;
}

/** Narrows a section down to one of several; nothing where there is nothing to choose. */
export function FilterRow({ label, options, value, onChange, testID }: FilterRowProps) {
  // Without options even the "all" chip would have nothing to undo.
  if (options.length === 0) return null;
  // Returns the press handler for one chip. Pressing the chip that is on clears the filter,
  // without the buzz that goes with a new choice.
  const choose = (next: string | undefined) => () => {
    if (next === value) return onChange(undefined);
    buzz('select');
    onChange(next);
  };
  return (
    <View role="group" aria-label={label} style={{ ...rtlRow, flexWrap: 'wrap', gap: 6 }}>
      <FilterChip
        testID={`${testID}-all`}
        label="الكل"
        spoken={`${label}: الكل`}
        on={value === undefined}
        onPress={choose(undefined)}
      />
      {options.map(({ key, label: name, count }) => (
        <FilterChip
          key={key}
          testID={`${testID}-${key}`}
          label={name}
          count={count}
          spoken={`${label}: ${name}، ${count}`}
          on={key === value}
          onPress={choose(key)}
        />
      ))}
    </View>
  );
}
