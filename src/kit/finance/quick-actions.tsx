/*
 * Measures its own width, has the items divided into rows for that width and draws each row from
 * the right.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { actionRows, GAP, IN_SHORT_ROW } from './action-rows';
import { QuickAction, type QuickActionItem } from './quick-action';

/** Round buttons for what a captain does most. */
export function QuickActions({ items }: { items: readonly QuickActionItem[] }) {
  // Stays 0 until the first layout, so the first render divides the items without a real width.
  const [width, setWidth] = useState(0);
  // With more than one row, short rows are filled up with empty flexible places so that their
  // buttons keep the column width; a row that is already full adds none.
  const rows = actionRows(items, width);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={{ gap: 16 }}>
      {rows.map((row) => (
        <View
          key={row[0]?.key}
          style={[rtlRow, { alignItems: 'flex-start', justifyContent: 'space-between', gap: GAP }]}
        >
          {row.map((item) => (
            <QuickAction key={item.key} item={item} />
          ))}
          {rows.length > 1 &&
            Array.from({ length: IN_SHORT_ROW - row.length }, (_, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: empty places are all alike
              <View key={place} style={{ flex: 1 }} />
            ))}
        </View>
      ))}
    </View>
  );
}
