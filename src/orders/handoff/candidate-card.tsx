/*
 * Draws one captain as a radio option in the handoff form. The card holds no state: the parent
 * says whether it is chosen and gets the tap through onPress, so choosing this card and clearing
 * another both happen there. The pills for the area, the shared warehouse and the warehouse's name
 * appear when their values are truthy, while the count of open orders shows even at 0.
 */
import { Pressable, View } from 'react-native';
import type { HandoffCandidate } from '@/domain/records/order';
import { Icon } from '@/ui/icons/icon';
import { PillRow } from '@/ui/pills/pill-row';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Hint } from './hint';

interface CandidateCardProps {
  candidate: HandoffCandidate;
  /**
   * Drives aria-checked, the border and the tick together, so what is seen and what a screen
   * reader announces stay the same.
   */
  isChosen: boolean;
  onPress: () => void;
}

export function CandidateCard({ candidate, isChosen, onPress }: CandidateCardProps) {
  const { colors, s } = useTheme();
  const { id, name, covers_area, same_warehouse, open_orders, warehouse } = candidate;
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      testID={`candidate-${id}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.card,
        { gap: 8, padding: 14 },
        // The wider border takes its room from the padding, so that nothing moves.
        isChosen && { borderWidth: 2, borderColor: colors.primary, padding: 13 },
        pressed && { backgroundColor: colors.soft },
      ]}
    >
      <View style={s.row}>
        <Icon name="user" size={20} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{name}</Text>
        {isChosen && <Icon name="checkc" size={20} color={colors.green} />}
      </View>
      <PillRow>
        {covers_area && <Hint label="يغطي منطقة الطلب" />}
        {same_warehouse && <Hint label="مستودعك نفسه" />}
        <Hint label={`${open_orders} طلب مفتوح`} />
        {warehouse && <Hint label={warehouse} />}
      </PillRow>
    </Pressable>
  );
}
