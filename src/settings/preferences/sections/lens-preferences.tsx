/*
 * Shows one block for each list of orders, with a switch for grouping by area and a strip of chips
 * for the sort. The stored preference is parsed into one lens per list on each render. A change
 * travels up from a block as a whole lens, is put in place among the others, and leaves as the
 * serialized preference.
 */
import { View } from 'react-native';
import {
  type Lens,
  type LensKey,
  lensKeys,
  lensLabels,
  parseLenses,
  serializeLenses,
  sortChoices,
} from '@/domain/lenses/lenses';
import type { Preferences } from '@/domain/preferences';
import { PickChip } from '@/settings/preferences/pick-chip';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface LensPreferencesProps {
  /**
   * Asking for this field alone lets a parent pass its whole draft as the value and its `edit` as
   * the handler.
   */
  value: Pick<Preferences, 'lenses'>;
  onChange: (change: Pick<Preferences, 'lenses'>) => void;
}

/** How each list of orders is grouped and sorted. */
export function LensPreferences({ value, onChange }: LensPreferencesProps) {
  // The lists share one preference, so a change to one must write them all: the parsed lenses are
  // spread and the changed key laid over them.
  const lenses = parseLenses(value.lenses);
  const { border } = useTheme().colors;
  return (
    <View testID="lens-preferences">
      {lensKeys.map((key, place) => (
        <View key={key} style={place > 0 && { borderTopWidth: 1, borderTopColor: border }}>
          <ListLens
            list={key}
            lens={lenses[key]}
            onChange={(lens) => onChange({ lenses: serializeLenses({ ...lenses, [key]: lens }) })}
          />
        </View>
      ))}
    </View>
  );
}

interface ListLensProps {
  list: LensKey;
  lens: Lens;
  /**
   * Takes the complete lens. The switch and the chips each spread the current one first, so a new
   * sort keeps the grouping and the other way round.
   */
  onChange: (lens: Lens) => void;
}

function ListLens({ list, lens, onChange }: ListLensProps) {
  const { colors, s } = useTheme();
  const title = lensLabels[list];
  return (
    <View style={{ gap: 6, paddingVertical: 10 }}>
      <View style={[s.row, { paddingHorizontal: 14 }]}>
        <Text style={{ flex: 1, fontWeight: '700' }}>{title}</Text>
        <Text style={s.muted}>حسب المنطقة</Text>
        <FlexSwitch
          label={`حسب المنطقة في ${title}`}
          value={lens.group}
          onChange={(group) => onChange({ ...lens, group })}
        />
      </View>
      <RtlStrip fade={colors.card} contentContainerStyle={{ paddingHorizontal: 14 }}>
        <View role="radiogroup" aria-label={title} style={[s.row, { gap: 6 }]}>
          {sortChoices[list].map(({ key, label, icon }) => (
            <PickChip
              key={key}
              label={label}
              spoken={`${title}: ${label}`}
              icon={key === lens.sort ? 'check' : icon}
              on={key === lens.sort}
              onPress={() => onChange({ ...lens, sort: key })}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}
