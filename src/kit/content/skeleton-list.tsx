/*
 * Stacks placeholder cards, four by default; lines and amount left undefined fall back to the
 * defaults of the card.
 */
import { View } from 'react-native';
import { SkeletonCard } from './skeleton-card';

interface Props {
  count?: number;
  lines?: number;
  amount?: boolean;
}

export const SkeletonList = ({ count = 4, lines, amount }: Props) => (
  <View style={{ gap: 12 }}>
    {Array.from({ length: count }, (_, index) => index).map((card) => (
      <SkeletonCard key={card} lines={lines} amount={amount} />
    ))}
  </View>
);
