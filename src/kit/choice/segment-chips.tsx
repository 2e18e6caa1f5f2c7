/*
 * Draws the options as chips that wrap onto further rows. The parent says which index is chosen,
 * and a press hands an index back through `choose`, so nothing is remembered here. On the web
 * `radioKeys` finds the chips by the role and the disabled state that SegmentButton sets.
 */
import { View } from 'react-native';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { radioKeys } from './radio-keys';
import { SegmentButton } from './segment-button';
import type { SegmentChoice } from './segment-choice';

export function SegmentChips({ label, options, chosen, disabled, choose, testID }: SegmentChoice) {
  const theme = useUITheme();
  // Four chips go two by two at 45%, where 30% could put three in one row and leave the last
  // alone. Growing then fills what is left of each row.
  const minWidth = options.length === 4 ? '45%' : '30%';
  return (
    <View
      role="radiogroup"
      aria-label={label}
      testID={testID}
      style={[rtlRow, { flexWrap: 'wrap', gap: 8 }]}
      {...radioKeys}
    >
      {options.map((option, index) => (
        <SegmentButton
          key={option.key}
          option={option}
          chosen={index === chosen}
          disabled={disabled || option.disabled === true}
          onPress={() => choose(index)}
          style={{
            flexGrow: 1,
            minWidth,
            minHeight: touch,
            justifyContent: 'center',
            paddingHorizontal: 14,
            paddingVertical: 6,
            borderRadius: 999,
            backgroundColor: index === chosen ? (theme.brandFill ?? theme.brand) : theme.brandSoft,
          }}
          pressedStyle={{ transform: [{ scale: 0.97 }] }}
        >
          <T size={14} bold center numberOfLines={2} color={index === chosen ? theme.onBrand : theme.brand}>
            {option.label}
          </T>
        </SegmentButton>
      ))}
    </View>
  );
}
