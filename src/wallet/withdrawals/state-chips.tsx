/*
 * Draws a strip of filter chips, each with the number of requests in its state. `StateChips`
 * decides which states appear and counts them, while `StateChip` draws one of them and keeps
 * itself in view when chosen. The chosen state is owned by the parent and changes only through
 * `onChoose`.
 */
import { Pressable, View } from 'react-native';
import { type PickupState, pickupStates } from '@/domain/account/withdrawals';
import type { WithdrawalPage } from '@/domain/records/wallet';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StateChipsProps {
  counts: WithdrawalPage['counts'];
  chosen: PickupState;
  onChoose: (state: PickupState) => void;
}

/**
 * Shown even with a count of 0. Order on the strip comes from `pickupStates`, not from this list.
 */
const always: readonly PickupState[] = ['all', 'new', 'in_progress', 'no_answer', 'delivered'];

/**
 * The total is summed from the single states: counts of 2 new and 1 delivered give 3 for `all`. A
 * state without an entry counts as 0.
 */
const countOf = (counts: WithdrawalPage['counts'], state: PickupState): number =>
  state === 'all' ? Object.values(counts).reduce((sum, count) => sum + count, 0) : (counts[state] ?? 0);

/** The states that requests are in, those first that a captain always looks for. */
export function StateChips({ counts, chosen, onChoose }: StateChipsProps) {
  const { colors, s } = useTheme();
  // The chosen state stays even when its count falls to 0; otherwise the chip would vanish and
  // nothing would show which filter is on. An unchosen `cancelled` with no requests is left out.
  const shown = pickupStates.filter(
    ([state]) => always.includes(state) || state === chosen || countOf(counts, state) > 0,
  );
  return (
    <RtlStrip fade={colors.bg} keyboardShouldPersistTaps="handled">
      <View style={s.row}>
        {shown.map(([state, label]) => (
          <StateChip
            key={state}
            testID={`pickup-filter-${state}`}
            label={label}
            count={countOf(counts, state)}
            isChosen={state === chosen}
            onPress={() => onChoose(state)}
          />
        ))}
      </View>
    </RtlStrip>
  );
}

interface StateChipProps {
  label: string;
  count: number;
  /**
   * Drives the colours, the selected state told to screen readers and the scrolling into view.
   */
  isChosen: boolean;
  onPress: () => void;
  testID: string;
}

function StateChip({ label, count, isChosen, onPress, testID }: StateChipProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      ref={useKeptInView(isChosen)}
      testID={testID}
      role="button"
      aria-label={`${label} ${count}`}
      aria-selected={isChosen}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        isChosen && { borderColor: colors.navy, backgroundColor: colors.navy },
        pressed && { opacity: 0.75 },
      ]}
    >
      <Text style={{ fontSize: 14, fontWeight: '700', color: isChosen ? '#fff' : colors.text }}>{label}</Text>
      <View
        style={{
          minWidth: 24,
          alignItems: 'center',
          paddingHorizontal: 7,
          paddingTop: 1, // digits stand high in their line
          borderRadius: 12,
          backgroundColor: isChosen ? 'rgba(255,255,255,0.18)' : colors.soft,
        }}
      >
        <Text
          style={{
            fontSize: 12,
            fontWeight: '700',
            textAlign: 'center',
            color: isChosen ? '#fff' : colors.primary,
          }}
        >
          {count}
        </Text>
      </View>
    </Pressable>
  );
}
