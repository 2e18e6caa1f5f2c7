/*
 * Draws grey placeholder cards in the measures of the real product row, so that the list does not
 * jump when the products arrive. Padding, gap, border and radius are repeated here by hand and
 * have to follow the row when it changes, while the picture size is shared with it. The density
 * comes from the preferences in the context, since no row is there to pass it.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { busy } from '@/ui/loading/busy';
import { UiContext } from '@/ui/theme/ui-context';
import { useTheme } from '@/ui/theme/use-theme';
import { pictureSizes } from './stock-row';

interface Props {
  /**
   * The stock screen keeps the default for a first load and asks for 3 while a refresh has no row
   * to show.
   */
  count?: number;
  label?: string;
}

/** Stands in for rows of products. */
export function StockSkeleton({ count = 5, label = 'جارٍ تحميل الجرد' }: Props) {
  const { colors, s } = useTheme();
  const density = useContext(UiContext).prefs.cardDensity;
  // Dense rows have no line of facts and no bar, so their two blocks are left out as well.
  const isDense = density === 'dense';
  return (
    <View {...busy(label)} style={{ gap: 8 }}>
      {Array.from({ length: count }, (_, index) => index).map((row) => (
        <View
          key={row}
          style={[
            s.row,
            {
              gap: 12,
              paddingHorizontal: 12,
              paddingVertical: isDense ? 7 : 10,
              borderWidth: 1,
              borderColor: colors.border,
              borderRadius: 16,
              backgroundColor: colors.card,
            },
          ]}
        >
          <SkeletonBlock width={pictureSizes[density]} height={pictureSizes[density]} radius={12} />
          <View style={{ flex: 1, gap: 9, alignItems: 'flex-end' }}>
            <SkeletonBlock width={row % 2 === 0 ? '70%' : '54%'} />
            {!isDense && <SkeletonBlock width="36%" height={11} />}
            {!isDense && <SkeletonBlock height={4} />}
          </View>
          <SkeletonBlock width={36} height={24} />
        </View>
      ))}
    </View>
  );
}
