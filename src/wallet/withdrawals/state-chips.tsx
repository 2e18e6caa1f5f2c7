import { Pressable, View } from 'react-native';
import { type PickupState, pickupStates } from '@/domain/account/withdrawals';
import type { WithdrawalPage } from '@/domain/records/wallet';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StateChipsProps {
  counts: WithdrawalPage['counts'];
  chosen: PickupState;
  onChoose: (state: PickupState) => void;
}

const always: readonly PickupState[] = ['all', 'new', 'in_progress', 'no_answer', 'delivered'];

const countOf = (counts: WithdrawalPage['counts'], state: PickupState): number =>
  state === 'all' ? Object.values(counts).reduce((sum, count) => sum + count, 0) : (counts[state] ?? 0);

/** The states that requests are in, those first that a captain always looks for. */
export function StateChips({ counts, chosen, onChoose }: StateChipsProps) {
  const { colors, s } = useTheme();
  return (
    <RtlStrip fade={colors.bg} contentContainerStyle={{ flexDirection: 'row-reverse', gap: 8 }}>
      {pickupStates.map(([state, label]) => {
        const count = countOf(counts, state);
        const isChosen = state === chosen;
        if (!always.includes(state) && count === 0 && !isChosen) return null;
        return (
          <Pressable
            key={state}
            testID={`pickup-filter-${state}`}
            role="button"
            aria-label={`${label} ${count}`}
            aria-selected={isChosen}
            onPress={() => onChoose(state)}
            style={({ pressed }) => [
              s.chip,
              isChosen && { borderColor: colors.navy, backgroundColor: colors.navy },
              pressed && { opacity: 0.75 },
            ]}
          >
            <Text style={{ fontSize: 14, fontWeight: '700', color: isChosen ? '#fff' : colors.text }}>
              {label}
            </Text>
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
      })}
    </RtlStrip>
  );
}
