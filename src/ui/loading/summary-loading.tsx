/*
 * Stands in for a summary with three grey blocks, a short line, a taller one and a wide panel,
 * announced together as one progress bar.
 */
import { View } from 'react-native';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { busy } from './busy';

interface Props {
  label: string;
  testID?: string;
}

export const SummaryLoading = ({ label, testID = 'summary-loading' }: Props) => (
  <View {...busy(label)} testID={testID} style={{ alignSelf: 'stretch', alignItems: 'flex-end', gap: 10 }}>
    <SkeletonBlock width="45%" height={14} />
    <SkeletonBlock width="60%" height={30} />
    <SkeletonBlock height={72} />
  </View>
);
