/*
 * Shows two brand drawings, the flower and the plus word, across sizes, colours, reliefs and
 * curves. Both demos are stateless and share one wrapping row style and one relief computed at
 * load.
 */
import { View } from 'react-native';
import { OlvessaFlower } from '@/kit/brand/olvessa-flower';
import { PlusWord } from '@/kit/brand/plus-word';
import { markRelief } from '@/kit/brand/relief';
import { rtlRow } from '@/kit/text/layout';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * Being an array, this can be nested inside another style array, where later entries win: the last
 * row of Words raises the gap from 20 to 48 that way.
 */
const row = [rtlRow, { gap: 20, flexWrap: 'wrap' as const }];
/**
 * Derived once from a single colour. Its flower part goes to OlvessaFlower and its word part to
 * PlusWord, so both samples change with this one value.
 */
const blue = markRelief('#1F5F7A');

function Flowers() {
  // The backing prop is shown with two kinds of value, the name 'surface' and a colour taken from
  // the theme. The element without props shows the component's own defaults.
  const { brand, gold, surface } = useUITheme();
  return (
    <View style={{ gap: 20, padding: 16, borderRadius: 24, backgroundColor: surface }}>
      <View style={row}>
        <OlvessaFlower size={200} shade={1} backing="surface" label="أولفيسا" />
        <OlvessaFlower size={96} shade={1} />
      </View>
      <View style={row}>
        <OlvessaFlower size={72} shade={2} backing={gold} />
        <OlvessaFlower />
        <OlvessaFlower size={48} side={false} />
        <OlvessaFlower size={48} relief={blue.flower} />
        <OlvessaFlower size={48} color={brand} />
        <OlvessaFlower size={30} color={brand} />
      </View>
    </View>
  );
}

/**
 * Passing null for halo is a case of its own, next to a word of the same cap height that leaves
 * halo out. The two curved words differ in cap, bend and radius at once.
 */
const Words = () => (
  <View style={{ gap: 24 }}>
    <PlusWord cap={64} label="PLUS" />
    <View style={row}>
      <PlusWord />
      <PlusWord cap={24} />
      <PlusWord cap={24} halo={null} />
      <PlusWord cap={24} relief={blue.word} />
    </View>
    <View style={[row, { paddingVertical: 24, gap: 48 }]}>
      <PlusWord cap={30} bend={1} radius={90} />
      <PlusWord cap={20} bend={0.5} radius={60} />
    </View>
  </View>
);

export const exhibits: Exhibit[] = [
  { name: 'flower', draw: () => <Flowers /> },
  { name: 'plus-word', draw: () => <Words /> },
];
