/*
 * Draws a row of radio tabs that filter the stock by state, with a highlight that slides to the
 * chosen one. The measured width of the track gives the width of a tab, and that gives the
 * highlight its size and its offset, so no highlight is drawn before the first layout. The choice
 * belongs to the caller: a press only reports a key, and the highlight moves when `value` changes.
 */
import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { StockPage } from '@/domain/records/stock';
import type { StateFilter } from '@/stock/list/source/use-stock';
import { useSliding } from '@/ui/controls/use-sliding';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The order is the order on screen, starting from the right. Each key also picks its number out of
 * `counts`. A dot is a function because the palette is known only while rendering; a tab without
 * one shows its label alone.
 */
const tabs: readonly { key: StateFilter; label: string; dot?: (colors: Palette) => string }[] = [
  { key: 'all', label: 'الكل' },
  { key: 'low', label: 'منخفض', dot: (colors) => colors.warning },
  { key: 'out', label: 'نفد', dot: (colors) => colors.red },
  { key: 'reserved', label: 'محجوز', dot: (colors) => colors.accent },
];

/**
 * Serves as the padding of the track and as the inset of the highlight, so the two stay aligned.
 */
const MARGIN = 4;

interface Props {
  value: StateFilter;
  counts: StockPage['counts'];
  /** Whether it is known how much is reserved. */
  levels: boolean;
  onChange: (tab: StateFilter) => void;
}

/** The list by how much is left, with the number of products in each state. */
export function StateTabs({ value, counts, levels, onChange }: Props) {
  const { colors } = useTheme();
  // The full width of the track, padding included; 0 until it has been laid out.
  const [width, setWidth] = useState(0);
  // Everything below counts `shown`, not `tabs`, so three tabs fill the track as evenly as four.
  const shown = levels ? tabs : tabs.filter(({ key }) => key !== 'reserved');
  // Before layout 0 - 8 would be negative, so it is held at 0. A track of 328 with four tabs gives
  // (328 - 8) / 4 = 80 each.
  const tabWidth = Math.max(0, width - 2 * MARGIN) / shown.length;
  // A value with no tab, such as `reserved` while `levels` is false, gives -1; holding it at 0
  // keeps the highlight inside the track. With four tabs of 80 the first then lies at 80 * 3 = 240
  // and the last at 0.
  const chosen = Math.max(
    0,
    shown.findIndex(({ key }) => key === value),
  );
  // From the left edge: the first tab is the rightmost.
  const position = useSliding(tabWidth * (shown.length - 1 - chosen), 240);
  return (
    <View
      role="radiogroup"
      aria-label="حالة المخزون"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{
        flexDirection: 'row-reverse',
        padding: MARGIN,
        borderRadius: 18,
        backgroundColor: colors.soft,
      }}
    >
      {tabWidth > 0 && (
        <Animated.View
          style={{
            position: 'absolute',
            left: MARGIN,
            top: MARGIN,
            bottom: MARGIN,
            width: tabWidth,
            borderRadius: 14,
            backgroundColor: colors.card,
            transform: [{ translateX: position }],
          }}
        />
      )}
      {shown.map(({ key, label, dot }) => (
        <Pressable
          key={key}
          role="radio"
          aria-label={`${label} ${counts[key]}`}
          aria-checked={key === value}
          onPress={() => onChange(key)}
          style={{ flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center' }}
        >
          <Text
            numberOfLines={1}
            selectable={false}
            style={{
              fontSize: 17,
              lineHeight: 25,
              fontWeight: '700',
              textAlign: 'center',
              fontVariant: ['tabular-nums'],
              color: key === value ? colors.primary : colors.text,
            }}
          >
            {counts[key]}
          </Text>
          <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 5 }}>
            {dot && (
              <View
                style={{
                  width: 7,
                  height: 7,
                  borderRadius: 4,
                  backgroundColor: dot(colors),
                  opacity: counts[key] === 0 ? 0.35 : 1,
                }}
              />
            )}
            <Text
              numberOfLines={1}
              selectable={false}
              style={{
                fontSize: 12.5,
                lineHeight: 20,
                fontWeight: '700',
                textAlign: 'center',
                color: key === value ? colors.primary : colors.muted,
              }}
            >
              {label}
            </Text>
          </View>
        </Pressable>
      ))}
    </View>
  );
}
