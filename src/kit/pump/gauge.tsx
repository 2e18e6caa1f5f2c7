/*
 * Draws a bar whose fill is as wide as the track and slides sideways, clipped by the track,
 * instead of being resized. The layout reports the width first; fill and ticks wait for it, since
 * both are placed in pixels. The ratio drives an animated level, while the ticks are placed
 * directly from their share.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { T } from '@/kit/text/t';
import type { TickMark } from './meter-model';

interface Props {
  /** What is left, from 0 to 1. */
  ratio: number;
  ticks: readonly TickMark[];
  hidden: boolean;
  /**
   * Colours the track, the ticks and their labels; the fill has its own colour.
   */
  ink: string;
  fill: string;
  calm: boolean;
  /** Along the lower edge of a card, without labels. */
  compact: boolean;
}

/** Empties from the left, and meets a tick when the request equals its amount. */
export function Gauge({ ratio, ticks, hidden, ink, fill, calm, compact }: Props) {
  // 0 until the first layout, which keeps fill and ticks from being drawn at a wrong place.
  const [width, setWidth] = useState(0);
  const level = useLevel(ratio, calm);
  // Labels hang below the bar, so they need 12 of padding, half of which the negative margin takes
  // back from what follows.
  const hasLabels = !compact && ticks.some(({ label }) => label);
  const height = compact ? 4 : 6;

  // A tick's box is 16 wide, so taking off 8 centres it on its place. At 0.25 of a width of 200
  // its right edge is at 42 and its middle at 50, where the fill's left edge stands when the ratio
  // is 0.25.
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
      style={
        compact
          ? { position: 'absolute', left: 0, right: 0, bottom: 0 }
          : { paddingBottom: hasLabels ? 12 : 0, marginBottom: hasLabels ? -6 : 0 }
      }
    >
      <View style={{ height, borderRadius: compact ? 0 : 3, overflow: 'hidden' }}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: ink, opacity: hidden ? 0.12 : 0.2 }]} />
        {!hidden && width > 0 && (
          <Animated.View
            style={{
              width,
              height,
              backgroundColor: fill,
              transform: [{ translateX: between(level, width, 0) }],
            }}
          />
        )}
      </View>
      {width > 0 &&
        ticks.map(({ at, label }) => (
          <View key={at} style={[styles.tick, { right: Math.round(at * width) - 8 }]}>
            <View
              style={[
                { width: 2, backgroundColor: ink },
                compact ? { height, opacity: 0.7 } : { height: 10, top: -2, borderRadius: 1, opacity: 0.55 },
              ]}
            />
            {label && !compact ? (
              <T center size={10} color={ink} numberOfLines={1} style={styles.label}>
                {label}
              </T>
            ) : null}
          </View>
        ))}
    </View>
  );
}

function useLevel(ratio: number, calm: boolean) {
  // Starts at the first ratio, so the gauge doesn't fill up when it is first shown.
  const [level] = useState(() => new Animated.Value(ratio));
  useEffect(() => {
    // Without motion the level jumps, and there is no animation to clean up.
    if (calm) {
      level.setValue(ratio);
      return;
    }
    const change = glide(level, ratio, duration.enter);
    change.start();
    // Stops a glide that is still under way before a newer ratio starts its own.
    return () => change.stop();
  }, [ratio, calm, level]);
  return level;
}

const styles = StyleSheet.create({
  tick: { position: 'absolute', top: 0, width: 16, alignItems: 'center' },
  label: { position: 'absolute', top: 7, width: 16, lineHeight: 12, opacity: 0.7 },
});
