/*
 * Lays out the steps that can be recorded for a parcel, from the likeliest to the rarest: the
 * primary card, quick outcomes of contacting the customer, the other steps, then reassigning and
 * cancelling. The grouping comes ready in groups, and each choice is reported through onChoose.
 * The one piece of state is whether the longer list of other steps is unfolded.
 */
import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { ShippingOp } from '@/domain/shipping/steps';
import { between } from '@/kit/motion/between';
import { duration } from '@/kit/motion/timing';
import { touch } from '@/kit/text/layout';
import type { ShippingOpGroups } from '@/shipping/step-sheet/op-groups';
import { Row } from '@/shipping/widgets/row';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { useFollower } from '@/ui/motion/use-follower';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { OpCard } from './op-card';
import { QuickOutcome } from './quick-outcome';

interface ChooseListProps {
  groups: ShippingOpGroups;
  /** The least height of a card. */
  height: number;
  /**
   * Reaches the cards and the quick outcomes, but not the row that unfolds the other steps, so the
   * list can still be opened and read meanwhile.
   */
  disabled: boolean;
  /** What will happen by itself. */
  auto?: string;
  onChoose: (op: ShippingOp) => void;
}

/** More of the less likely steps than this hide behind a row. */
const MOST_SHOWN = 3;

/** The steps that may be recorded now, the next one first. */
export function ChooseList({ groups, auto, ...card }: ChooseListProps) {
  // The rest props, named card, are height, disabled and onChoose, handed unchanged to each
  // OpCard. Anything added to ChooseListProps without being picked out in the signature would
  // reach the cards too.
  const { colors, s } = useTheme();
  const { primary, quick, others, cancel, reassign } = groups;
  // Three other steps are shown right away; with four, they wait behind a row that reads "(4)". If
  // the list later shrinks to three, the row goes and the steps show whatever isOpen says.
  const isCollapsible = others.length > MOST_SHOWN;
  const [isOpen, setOpen] = useState(false);
  // Keying the primary card by its step gives a new step a fresh card, without state left from the
  // previous one. The unfolded steps enter one after another, the third after two stagger
  // intervals, while a short list gets no delay.
  return (
    <View style={{ gap: 10 }}>
      <Text role="heading" style={{ fontSize: 17, fontWeight: '700' }}>
        الخطوة التالية
      </Text>
      {auto && (
        <View style={[s.row, { alignItems: 'flex-start' }]}>
          <Icon name="hourglass" size={18} color={colors.info} />
          <Text style={{ flex: 1, fontSize: 13, lineHeight: 21, color: colors.info }}>{auto}</Text>
        </View>
      )}
      {primary && <OpCard key={primary} main op={primary} {...card} />}
      {quick.length > 0 && (
        <>
          <Text style={[s.muted, { fontWeight: '700' }]}>نتيجة التواصل مع الزبون</Text>
          <View role="toolbar">
            <Row wrap>
              {quick.map((op) => (
                <QuickOutcome key={op} op={op} disabled={card.disabled} onChoose={card.onChoose} />
              ))}
            </Row>
          </View>
        </>
      )}
      {isCollapsible && (
        <OthersToggle count={others.length} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      )}
      {(isOpen || !isCollapsible) &&
        others.map((op, index) => (
          <Entrance key={op} delay={isCollapsible ? index * duration.stagger : 0} distance={16}>
            <OpCard op={op} {...card} />
          </Entrance>
        ))}
      {reassign && <OpCard op="reassign" {...card} />}
      {cancel && <OpCard op="cancel_by_customer" {...card} />}
    </View>
  );
}

interface OthersToggleProps {
  count: number;
  isOpen: boolean;
  onPress: () => void;
}

/**
 * The open state belongs to ChooseList; this row shows it and reports presses. The count is part
 * of the label, so it is both seen and spoken.
 */
function OthersToggle({ count, isOpen, onPress }: OthersToggleProps) {
  const { colors, s } = useTheme();
  // Follows the state between 0 and 1, which is mapped to a half turn of the chevron.
  const turn = useFollower(isOpen ? 1 : 0, { duration: 350 });
  const label = `عمليات أخرى (${count})`;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-expanded={isOpen}
      onPress={onPress}
      style={({ pressed }) => [s.row, { minHeight: touch, opacity: pressed ? 0.7 : 1 }]}
    >
      <Text style={{ fontWeight: '700', color: colors.primary }}>{label}</Text>
      <Animated.View style={turn && { transform: [{ rotate: between(turn, '0deg', '180deg') }] }}>
        <Icon name="chev" size={18} />
      </Animated.View>
    </Pressable>
  );
}
