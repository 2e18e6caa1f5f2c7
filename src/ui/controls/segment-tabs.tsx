/*
 * Draws a row of equal tabs, the first at the right, with a card that slides behind the chosen
 * one. The measured width of the row sets the width of a tab, which in turn decides the size of
 * the labels, whether badges show, and where the card goes. The choice itself belongs to the
 * owner: a press only reports its key through `onChange`.
 */
import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { useSliding } from './use-sliding';

export interface SegmentTab<Key extends string = string> {
  key: Key;
  label: string;
  /** Shown when it is not 0. */
  badge?: number;
}

/**
 * `Key` ties the three together: `value` and what `onChange` receives have the same type as the
 * keys of the items.
 */
interface SegmentTabsProps<Key extends string> {
  items: readonly SegmentTab<Key>[];
  value: Key;
  onChange: (key: Key) => void;
}

const MARGIN = 4;
/** Narrower tabs have smaller labels and no badges. */
const ROOMY = 72;

export function SegmentTabs<Key extends string>({ items, value, onChange }: SegmentTabsProps<Key>) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  // Stays 0 until the row has been laid out. A row of 308 leaves 300 inside its margins: four tabs
  // get 75 each and are roomy, five get 60 and are compact. The inner `max` keeps an empty list
  // from dividing by 0.
  const tabWidth = Math.max(0, width - 2 * MARGIN) / Math.max(1, items.length);
  const isCompact = tabWidth > 0 && tabWidth < ROOMY;
  // A `value` that matches no item gives -1, which is raised to 0 so that the card stays inside
  // the row. With four tabs of 75, index 0 puts it 225 from the left and index 3 puts it at 0.
  const selected = Math.max(
    0,
    items.findIndex(({ key }) => key === value),
  );
  // From the left edge: the first tab is the rightmost.
  const position = useSliding(tabWidth * (items.length - 1 - selected));
  // The card comes before the tabs so that it is painted beneath their labels.
  return (
    <View
      role="tablist"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{
        flexDirection: 'row-reverse',
        padding: MARGIN,
        borderRadius: 16,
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
            borderRadius: 12,
            backgroundColor: colors.card,
            transform: [{ translateX: position }],
          }}
        />
      )}
      {items.map(({ key, label, badge }) => (
        <Pressable
          key={key}
          role="tab"
          aria-label={label}
          aria-selected={key === value}
          onPress={() => onChange(key)}
          style={{
            flex: 1,
            minHeight: 44,
            flexDirection: 'row-reverse',
            alignItems: 'center',
            justifyContent: 'center',
            gap: 5,
            paddingHorizontal: 4,
          }}
        >
          <Text
            numberOfLines={label.includes(' ') ? 2 : 1} // a single word must not break
            selectable={false}
            style={{
              flexShrink: 1,
              fontSize: isCompact ? 12 : 13,
              fontWeight: '700',
              textAlign: 'center',
              color: key === value ? colors.primary : colors.muted,
            }}
          >
            {label}
          </Text>
          {Boolean(badge) && !isCompact && (
            <View
              style={{
                minWidth: 20,
                paddingHorizontal: 5,
                paddingTop: 1.5, // digits stand high in their line
                borderRadius: 10,
                alignItems: 'center',
                backgroundColor: colors.accent,
              }}
            >
              <Text style={{ fontSize: 11, fontWeight: '700', textAlign: 'center', color: colors.onAccent }}>
                {badge}
              </Text>
            </View>
          )}
        </Pressable>
      ))}
    </View>
  );
}
