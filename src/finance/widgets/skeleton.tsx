import type { DimensionValue } from 'react-native';
import { SkeletonBlock } from '@/kit/content/skeleton-block';

/** Stands where figures are still on their way. */
export const Skeleton = ({ height, width }: { height: number; width?: DimensionValue }) => (
  <SkeletonBlock height={height} width={width} radius={14} />
);
