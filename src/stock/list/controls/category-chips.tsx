/*
 * Draws a sideways scrolling strip of chips that narrow the stock list to one category. It keeps
 * no state: the chosen key and the grouping flag come in as props and a press goes out through a
 * callback, so a chip changes its look once the owner passes new props. The strip is laid out from
 * the right.
 */
import { View } from 'react-native';
import type { StockCategory } from '@/domain/records/stock';
import { categoryKey } from '@/domain/stock/stock-page';
import { noCategory } from '@/stock/list/rows/list-rows';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  categories: readonly StockCategory[];
  /** The key of the category that the list holds to. */
  chosen?: string;
  /**
   * Shows only on the switch, which is left out as soon as `chosen` has a key.
   */
  grouped: boolean;
  /**
   * Null asks for all categories. Otherwise the whole record goes out, although the choice comes
   * back in `chosen` as a key.
   */
  onChoose: (category: StockCategory | null) => void;
  /**
   * Gets the value wanted next, the opposite of `grouped`.
   */
  onGroup: (grouped: boolean) => void;
}

/** The categories of the warehouse; while none is chosen the list can be grouped by them. */
export function CategoryChips({ categories, chosen, grouped, onChoose, onGroup }: Props) {
  const { bg } = useTheme().colors;
  return (
    <View style={{ marginHorizontal: -16 }}>
      <RtlStrip fade={bg} keyboardShouldPersistTaps="handled">
        <View style={{ flexDirection: 'row-reverse', gap: 8, paddingHorizontal: 16 }}>
          {chosen === undefined && (
            <ChoiceChip
              role="switch"
              icon="tag"
              label="حسب التصنيف"
              spoken="عرض المنتجات حسب التصنيف"
              on={grouped}
              onPress={() => onGroup(!grouped)}
            />
          )}
          <ChoiceChip
            outline
            label="كل التصنيفات"
            count={categories.reduce((sum, category) => sum + category.total, 0)}
            on={chosen === undefined}
            onPress={() => onChoose(null)}
          />
          {categories.map((category) => (
            <ChoiceChip
              key={categoryKey(category)}
              outline
              label={category.name ?? noCategory}
              count={category.total}
              on={chosen === categoryKey(category)}
              onPress={() => onChoose(category)}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}
