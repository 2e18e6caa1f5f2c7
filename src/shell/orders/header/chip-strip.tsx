/*
 * Draws the status chips with their counts and a last button that shows more or fewer of them.
 * Which chips appear, and in what order, is left to shownChips. The strip keeps no selection of
 * its own: a press writes listTab or chipsExpanded to the host, and the next drawing follows from
 * those.
 */
import { Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { StatusChip } from '@/contract/host-state';
import { primaryChips } from '@/shell/host/status-chips';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { shownChips } from './shown-chips';

interface ChipProps {
  label: string;
  count: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * useKeptInView is a hook, though it is called inside a prop, so it has to run at every drawing
 * and cannot move behind a condition.
 */
function Chip({ label, count, isSelected, onPress }: ChipProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      ref={useKeptInView(isSelected)}
      role="button"
      aria-label={`حالة ${label}`}
      aria-selected={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        { opacity: pressed ? 0.7 : 1 },
        isSelected && {
          backgroundColor: colors.navy,
          borderColor: colors.dark ? colors.primary : colors.navy,
        },
      ]}
    >
      <Text
        selectable={false}
        style={{ fontSize: 14, fontWeight: '700', color: isSelected ? '#FFFFFF' : colors.text }}
      >
        {label}
      </Text>
      <Text
        selectable={false}
        style={{ fontSize: 13, fontWeight: '700', color: isSelected ? colors.accent : colors.muted }}
      >
        {count}
      </Text>
    </Pressable>
  );
}

function MoreChips({ host: { chipsExpanded, listTab, set } }: { host: Host }) {
  const { colors, s } = useTheme();
  // The tint shows that the chosen status is not a primary one: it appears for postponed and not
  // for delivered, whether the strip is expanded or not.
  return (
    <Pressable
      role="button"
      aria-label="المزيد من الحالات"
      aria-expanded={chipsExpanded}
      onPress={() => set({ chipsExpanded: !chipsExpanded })}
      style={[s.chip, !primaryChips.includes(listTab) && { backgroundColor: colors.soft }]}
    >
      <Text selectable={false} style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>
        {chipsExpanded ? 'أقل' : 'المزيد'}
      </Text>
      <View style={{ transform: [{ rotate: chipsExpanded ? '-90deg' : '90deg' }] }}>
        <Icon name="chev" size={16} />
      </View>
    </Pressable>
  );
}

/** The lists by status. */
export function ChipStrip({ host }: { host: Host }) {
  const { bg } = useTheme().colors;
  const { listTab, chipCounts, chipsExpanded, prefs, refs, set } = host;
  // The chosen chip is passed along with the counts, so the choice of chips can take it into
  // account while the strip is folded.
  const chips = shownChips({
    counts: chipCounts,
    selected: listTab,
    isExpanded: chipsExpanded,
    statusOrder: prefs.statusOrder,
  });
  const choose = (chip: StatusChip) => {
    // Jumps to the top before the list changes, so the new one does not begin at the old scroll
    // position. Without a mounted list the ref is empty and the jump is skipped.
    refs.ordersList.current?.toTop(false);
    // The limit returns to its starting value together with the chip; a limit of 300 reached in
    // one list would otherwise carry over to the next.
    set({ listTab: chip, listLimit: 100 });
  };
  // The margin of -16 lets the chips scroll out to both edges, and the inner padding of 16 puts
  // the first one back in line. The row is reversed, so that first chip stands at the right.
  return (
    <View style={{ marginHorizontal: -16 }}>
      <RtlStrip fade={bg} keyboardShouldPersistTaps="handled">
        <View style={{ flexDirection: 'row-reverse', gap: 8, paddingHorizontal: 16 }}>
          {chips.map(([chip, label]) => (
            <Chip
              key={chip}
              label={label}
              count={chipCounts[chip] ?? 0}
              isSelected={chip === listTab}
              onPress={() => choose(chip)}
            />
          ))}
          <MoreChips host={host} />
        </View>
      </RtlStrip>
    </View>
  );
}
