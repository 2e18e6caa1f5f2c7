/*
 * Fills a list's place with skeleton cards while it loads, and presents them to a screen reader as
 * one labelled progress bar instead of separate cards.
 */
import { View } from 'react-native';
import { SkeletonCard } from '@/kit/content/skeleton-card';
import { busy } from './busy';

interface Props {
  label: string;
  count?: number;
  lines?: number;
  amount?: boolean;
  testID?: string;
}

export const ListLoading = ({
  label,
  count = 3,
  lines = 2,
  amount = true,
  testID = 'list-loading',
}: Props) => (
  <View {...busy(label)} testID={testID} style={{ alignSelf: 'stretch', gap: 10 }}>
    {Array.from({ length: count }, (_, index) => index).map((card) => (
      <SkeletonCard key={card} lines={lines} amount={amount} />
    ))}
  </View>
);
