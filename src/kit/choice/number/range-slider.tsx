/*
 * Draws a slider and turns touches, drags, keys and accessibility actions into new values. A touch
 * picks the value under the finger and a drag counts on from there; both go through `moveTo`,
 * which drops repeats. Keys and accessibility actions go through `stepBy`, one step from the
 * `value` prop. The caller owns the value, so the thumb moves when the new one comes back as a
 * prop.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isSideways, usePan } from '@/kit/motion/use-pan';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { shadow } from '@/kit/theme/shadow';
import { useUITheme } from '@/kit/theme/ui-context';
import { draggedBy, ratioOf, snap, valueAt } from './range-rules';
import { sliderKeys } from './slider-keys';

const THUMB = 28;

interface Props {
  value: number;
  min: number;
  max: number;
  step?: number;
  onChange: (value: number) => void;
  label: string;
  format?: (value: number) => string;
  disabled?: boolean;
  onHaptic?: (kind: 'selection') => void;
  testID?: string;
}

/** A number on a stepped range, growing from right to left. */
export function RangeSlider({
  value,
  min,
  max,
  step = 1,
  onChange,
  label,
  format = String,
  disabled = false,
  onHaptic,
  testID,
}: Props) {
  const { brand, brandFill = brand, inkSoft, line, surface } = useUITheme();
  // Stays 0 until the first layout; `travel` is 0 as well then, and touches change nothing.
  const [width, setWidth] = useState(0);
  const swelling = useSinking(1.18);
  const range = { min, max, step };
  // The way of the thumb's centre, which stays half a thumb away from both ends. A width of 328
  // leaves 300, so a quarter of the range lies 75 from the right.
  const travel = Math.max(0, width - THUMB);
  const place = ratioOf(value, range) * travel;

  // A reported value counts at once, and the caller's own from its next drawing on.
  const live = useRef(value);
  useLayoutEffect(() => {
    live.current = value;
  });
  // The value at which the current drag began, from which `dx` is counted.
  const start = useRef(value);
  const report = (next: number) => {
    onChange(next);
    onHaptic?.('selection');
  };
  // Compares with `live` and not with `value`, because several moves can arrive before the caller
  // renders again and would report the same number repeatedly.
  const moveTo = (next: number) => {
    if (next === live.current) return;
    live.current = next;
    report(next);
  };
  // Snapping brings an end that lies off the grid back onto it: from 0 to 10 by 3, a step down
  // from 10 gives 7, which becomes 6.
  const stepBy = (by: 1 | -1) => {
    const next = snap(value + by * step, range);
    if (!disabled && next !== value) report(next);
  };

  const panHandlers = usePan({
    takesTouch: () => !disabled,
    takesMove: (gesture) => !disabled && isSideways(gesture),
    onGrant: ({ nativeEvent }) => {
      swelling.touch.onPressIn();
      // Taking off half a thumb puts its centre under the finger. With a travel of 300, a touch at
      // 89 is a share of 0.25 from the left, which is 75 on a range from 0 to 100.
      if (travel > 0) moveTo(valueAt((nativeEvent.locationX - THUMB / 2) / travel, range));
      // Must follow `moveTo`, so that the drag starts from the value just touched.
      start.current = live.current;
    },
    onMove: ({ dx }) => {
      // Counted from the start of the drag, so rounding to steps doesn't add up. On a travel of
      // 300, 30 to the right turns 50 into 40.
      if (travel > 0) moveTo(draggedBy(dx / travel, start.current, range));
    },
    onRelease: swelling.touch.onPressOut,
    onCancel: swelling.touch.onPressOut,
  });

  return (
    <View style={{ opacity: disabled ? 0.55 : 1 }}>
      <View
        accessible
        focusable={!disabled}
        role="slider"
        aria-label={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={format(value)}
        aria-disabled={disabled}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
        {...sliderKeys(stepBy)}
        {...panHandlers}
        testID={testID}
        onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
        style={{ height: touch, justifyContent: 'center' }}
      >
        <View style={[styles.track, { left: THUMB / 2, backgroundColor: line }]} />
        <View style={[styles.track, { width: place, backgroundColor: brandFill }]} />
        <Animated.View
          style={[
            styles.thumb,
            { right: place, borderColor: brandFill, backgroundColor: surface },
            shadow({ color: '#000000', opacity: 0.12, blur: 4, drop: 2, elevation: 2 }),
            swelling.style,
          ]}
        />
      </View>
      <View style={[rtlRow, { justifyContent: 'space-between' }]}>
        <T size={12} color={inkSoft}>
          {format(min)}
        </T>
        <T size={12} color={inkSoft}>
          {format(max)}
        </T>
      </View>
    </View>
  );
}

/**
 * Track and thumb take no touches, so `locationX` is measured from the slider itself and not from
 * one of them.
 */
const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    right: THUMB / 2,
    height: 6,
    borderRadius: 3,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderWidth: 3,
    borderRadius: THUMB / 2,
    pointerEvents: 'none',
  },
});
