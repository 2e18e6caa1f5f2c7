/*
 * Draws the steps that `clubTimeline` derives from a claim as a column of circles, with each
 * step's label and time beside its circle. A row draws its own circle and the piece of line down
 * to the next one, so it has to look at its neighbour to colour that piece. Each row is a single
 * element for screen readers, which hear the label, whether it is done, and the time.
 */
import { View } from 'react-native';
import type { ClubClaim } from '@/domain/records/wallet';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { when } from '@/wallet/widgets/when';
import { clubTimeline } from './club-rules';

/**
 * Also the label's line height, which keeps a one-line label level with its circle.
 */
const CIRCLE = 22;

/** The reward's way from the marketer's wish into her hands. */
export function RewardTimeline({ task }: { task: ClubClaim }) {
  const { colors, s } = useTheme();
  const steps = clubTimeline(task);
  return steps.map(({ stage, label, at, done, current }, index) => {
    // Once the claim is fulfilled nothing is under way, so a done current step turns green with a
    // check instead of accent with a truck.
    const isOnTheWay = current && task.stage !== 'fulfilled';
    // After the last step the lookup gives undefined, which counts as not done.
    const isNextDone = steps[index + 1]?.done === true;
    // Being under way is tested first, because the current step can be done as well and would
    // otherwise turn green.
    const fill = isOnTheWay ? colors.accent : done ? colors.green : colors.card;
    return (
      <View
        key={stage}
        accessible
        aria-label={[label, done ? 'تم' : 'لم يحدث بعد', when(at)].filter(Boolean).join('، ')}
        style={[s.row, { alignItems: 'stretch', gap: 12, minHeight: 44 }]}
      >
        <View style={{ alignItems: 'center' }}>
          <View
            style={{
              width: CIRCLE,
              height: CIRCLE,
              borderRadius: CIRCLE / 2,
              borderWidth: done ? 0 : 1,
              borderColor: colors.border,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: fill,
            }}
          >
            {done && (
              <Icon
                name={isOnTheWay ? 'truck' : 'check'}
                size={13}
                color={isOnTheWay ? colors.onAccent : colors.dark ? colors.card : '#fff'}
              />
            )}
          </View>
          {index < steps.length - 1 && (
            <View style={{ flex: 1, width: 2, backgroundColor: isNextDone ? colors.green : colors.border }} />
          )}
        </View>
        <View style={{ flex: 1, paddingBottom: 10 }}>
          <Text
            style={{
              fontSize: 15,
              lineHeight: CIRCLE,
              fontWeight: current ? '700' : '400',
              color: done ? colors.text : colors.muted,
            }}
          >
            {label}
          </Text>
          {at !== '' && <Text style={[s.muted, { fontSize: 12 }]}>{when(at)}</Text>}
        </View>
      </View>
    );
  });
}
