/*
 * Offers the destinations for one place of the bar as chips and reports the pressed one. It
 * changes nothing itself: the parent works out the new layout.
 */
import { View } from 'react-native';
import { type TabDestination, type TabLayout, tabCatalog, tabIds } from '@/domain/tab-bar';
import { PickChip } from '@/settings/preferences/pick-chip';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface DestinationPickerProps {
  layout: TabLayout;
  slot: number;
  privateProfit: boolean;
  onPick: (id: TabDestination) => void;
}

/** What can stand in a place of the bar. A destination from another place changes places with this one's. */
export function DestinationPicker({ layout, slot, privateProfit, onPick }: DestinationPickerProps) {
  const { colors, s } = useTheme();
  // The account is left out of the choices, and profits appear only while private profit is on.
  const offered = tabIds.filter((id) => id !== 'account' && (id !== 'profits' || privateProfit));
  return (
    <View role="radiogroup" style={[s.row, { flexWrap: 'wrap' }]}>
      {offered.map((id) => {
        const { label, icon } = tabCatalog[id];
        // With profits in slot 2, the picker of slot 1 marks that chip with a swap icon and says
        // so aloud. The picker of slot 2 shows it as chosen instead.
        const isElsewhere = layout.includes(id) && layout[slot] !== id;
        return (
          <PickChip
            key={id}
            label={label}
            spoken={isElsewhere ? `${label}، يتبادل مكانه` : label}
            icon={icon}
            on={layout[slot] === id}
            onPress={() => onPick(id)}
          >
            {isElsewhere && <Icon name="swap" size={12} color={colors.muted} />}
          </PickChip>
        );
      })}
    </View>
  );
}
