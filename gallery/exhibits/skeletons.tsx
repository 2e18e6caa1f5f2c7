/*
 * Draws the loading placeholders side by side for comparison: a block at its default and at a
 * given size, cards with one and four lines, and a list of two.
 */
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { SkeletonCard } from '@/kit/content/skeleton-card';
import { SkeletonList } from '@/kit/content/skeleton-list';
import type { Exhibit } from '../exhibit';

export const exhibits: Exhibit[] = [
  {
    name: 'skeletons',
    draw: () => (
      <>
        <SkeletonBlock />
        <SkeletonBlock width={120} height={40} />
        <SkeletonCard lines={1} amount={false} />
        <SkeletonCard lines={4} />
        <SkeletonList count={2} />
      </>
    ),
  },
];
