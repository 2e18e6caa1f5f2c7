/*
 * Draws the packing screen: a progress card, an error line and the products. It keeps no state: a
 * press hands the key of a row to `onPick`, and the result shows when the owner passes new rows
 * and counts. The `basketView` preference chooses between two groups, tiles and a plain list, and
 * one `draw` function makes the rows for all of them, so they behave alike in each view.
 */
import type { ReactNode } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PickingRow } from '@/core/basket/picking';
import type { Preferences } from '@/domain/preferences';
import { preparedPercent } from '@/orders/home/day';
import { Empty } from '@/ui/controls/empty';
import { Icon } from '@/ui/icons/icon';
import { FillBar } from '@/ui/motion/fill-bar';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface BasketProps {
  /** Products with pieces left come first. */
  rows: PickingRow[];
  /**
   * Only shown as text in the card; it plays no part in the percentage.
   */
  ordersCount: number;
  /** What is left to pack, and the whole of it, in the unit that the captain counts in. */
  remaining: number;
  total: number;
  /**
   * `basketCount` picks the word for the unit, `basketView` the layout, and a large `font` rules
   * out tiles.
   */
  prefs: Pick<Preferences, 'basketView' | 'basketCount' | 'font'>;
  disabled: boolean;
  onPick: (key: string) => void;
  error: string;
}

function Progress({ remaining, total, ordersCount, prefs }: BasketProps) {
  const { colors, s } = useTheme();
  // Being done hangs on the count alone, whatever the percentage comes to.
  const isDone = remaining === 0;
  // Only the word changes here. The owner must already have counted `remaining` and `total` in the
  // same unit, or the label would not fit the number.
  const unit = prefs.basketCount === 'kinds' ? 'صنف متبقٍ' : 'قطعة متبقية';
  const ink = isDone ? colors.green : colors.primary;
  const percent = preparedPercent(remaining, total);
  return (
    <View
      style={{
        gap: 8,
        padding: 14,
        borderRadius: 18,
        backgroundColor: isDone ? colors.successFill : colors.soft,
      }}
    >
      <View style={s.row}>
        <Icon name={isDone ? 'checkc' : 'box'} color={ink} />
        <Text aria-live="polite" style={{ flex: 1, fontWeight: '700' }}>
          {isDone ? 'جاهز للتوصيل' : `${remaining} ${unit}`}
        </Text>
        <Text style={{ fontWeight: '700', color: ink }}>{`${percent}%`}</Text>
      </View>
      <FillBar percent={percent} color={ink} track={colors.border} />
      <Text style={s.muted}>{`${ordersCount} طلب قيد التوصيل`}</Text>
    </View>
  );
}

interface RowProps {
  row: PickingRow;
  isTile: boolean;
  disabled: boolean;
  onPick: (key: string) => void;
}

/**
 * Shown as a checkbox, but it does not tick itself: the mark follows from `remaining`. A press
 * sends the same key whether the row is packed or not, so the owner decides what a second press
 * means.
 */
function Row({ row: { key, name, quantity, remaining }, isTile, disabled, onPick }: RowProps) {
  const { colors, s } = useTheme();
  const isPacked = remaining === 0;
  // The three parts are built once and only ordered by layout: a tile puts icon and count on one
  // line above the texts, a list row puts the texts between them.
  const icon = (
    <Icon name={isPacked ? 'checkc' : 'box'} size={23} color={isPacked ? colors.green : colors.primary} />
  );
  const count = <Text style={{ fontWeight: '700', color: colors.primary }}>{`×${quantity}`}</Text>;
  // In a list row the texts take the width left between icon and count; in a tile they stand in a
  // column and keep their own height.
  const texts = (
    <View style={{ flex: isTile ? undefined : 1 }}>
      <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
      <Text style={s.muted}>{isPacked ? 'تم التجهيز' : `باقي ${remaining} من ${quantity}`}</Text>
    </View>
  );
  return (
    <Pressable
      role="checkbox"
      aria-checked={isPacked}
      aria-disabled={disabled}
      aria-label={`${name}، ${quantity} قطعة`}
      disabled={disabled}
      onPress={() => onPick(key)}
      style={({ pressed }) => [
        {
          minHeight: 64,
          width: isTile ? '48%' : undefined,
          padding: 12,
          borderRadius: 16,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: isPacked ? colors.successFill : pressed ? colors.soft : colors.card,
        },
        isTile ? { gap: 6 } : [s.row, { gap: 12 }],
      ]}
    >
      {isTile ? (
        <>
          <View style={[s.row, { justifyContent: 'space-between' }]}>
            {icon}
            {count}
          </View>
          {texts}
        </>
      ) : (
        <>
          {icon}
          {texts}
          {count}
        </>
      )}
    </Pressable>
  );
}

/** Two groups: what still has to be packed, and what is. */
function Groups({ rows, draw }: { rows: PickingRow[]; draw: (row: PickingRow) => ReactNode }) {
  // Filtering keeps the incoming order within each group.
  const groups = [
    { title: 'بانتظار التجهيز', rows: rows.filter(({ remaining }) => remaining > 0) },
    { title: 'تم تجهيزها', rows: rows.filter(({ remaining }) => remaining === 0) },
  ];
  // A group without rows goes together with its heading, so no heading counts 0. Three rows of
  // which one is packed give headings with 2 and 1.
  return groups
    .filter((group) => group.rows.length > 0)
    .map((group) => (
      <View key={group.title} style={{ gap: 8 }}>
        <Text style={{ fontSize: 14, fontWeight: '700' }}>{`${group.title} · ${group.rows.length}`}</Text>
        {group.rows.map(draw)}
      </View>
    ));
}

/** The products to pack for the orders on their way. */
export function Basket(props: BasketProps) {
  const { rows, prefs, disabled, onPick, error } = props;
  const { width, fontScale } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Stands after the hooks, which have to run in the same order on every render, also when the
  // list becomes empty.
  if (rows.length === 0) return <Empty title="لا توجد منتجات للتجهيز" />;

  // All three must hold. A window of 375 with no side insets and a font scale of 1.2 passes; one
  // of 360 with an inset of 10 leaves 350 and falls back to the list.
  const hasRoom = width - insets.left - insets.right >= 360 && fontScale <= 1.2 && prefs.font !== 'large';
  const isTiled = prefs.basketView === 'tiles' && hasRoom;
  const draw = (row: PickingRow) => (
    <Row key={row.key} row={row} isTile={isTiled} disabled={disabled} onPick={onPick} />
  );
  // Two tiles of 48% leave 4% of the width between them, and the gap of 8 has to fit into that or
  // each tile would wrap onto its own line. It fits from a width of 200 up.
  const tiles = { flexDirection: 'row-reverse', flexWrap: 'wrap', justifyContent: 'space-between' } as const;
  return (
    <View testID={`basket-view-${prefs.basketView}`} style={{ gap: 12 }}>
      <Progress {...props} />
      <AlertLine text={error} />
      {prefs.basketView === 'progress' ? (
        <Groups rows={rows} draw={draw} />
      ) : (
        <View style={[{ gap: 8 }, isTiled && tiles]}>{rows.map(draw)}</View>
      )}
    </View>
  );
}
