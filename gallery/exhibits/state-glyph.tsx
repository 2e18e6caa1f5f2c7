/*
 * Draws the four listed meanings of StateGlyph in a row, once for each of three sizes.
 */
import { View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { rtlRow } from '@/kit/text/layout';
import type { Meaning } from '@/kit/theme/meaning';
import type { Exhibit } from '../exhibit';

const meanings: Meaning[] = ['done', 'attention', 'problem', 'info'];

export const exhibits: Exhibit[] = [
  {
    name: 'state-glyph',
    // Returns a bare array without a wrapper, so each row needs its own key; the size serves, as
    // no size repeats.
    draw: () =>
      [64, 24, 18].map((size) => (
        <View key={size} style={[rtlRow, { gap: 16 }]}>
          {meanings.map((meaning) => (
            <StateGlyph key={meaning} meaning={meaning} size={size} />
          ))}
        </View>
      )),
  },
];
