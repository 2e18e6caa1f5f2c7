/*
 * Draws a bar filled from the right, with the viewer's own part laid over the whole share, and
 * captions below. Both shares are brought into range first and then go through `useScale`, which
 * either sets them directly or glides to them.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

interface Props {
  /** From 0 to 1. */
  share: number;
  /** The viewer's own part of the share. */
  mineShare?: number;
  /** Below the bar, at its right end. */
  leading: string;
  /** At its left end. */
  trailing?: string;
  label: string;
  /** Grows when it shows, and moves to every change. */
  animated?: boolean;
  testID?: string;
}

/**
 * NaN and both infinities become 0, so a share computed as 0 / 0 shows an empty bar. Finite values
 * are clamped: 1.2 becomes 1.
 */
const fraction = (value: number) => (Number.isFinite(value) ? Math.min(1, Math.max(0, value)) : 0);

/** How much of something is taken, and by whom. */
export function ShareBar({
  share,
  mineShare = 0,
  leading,
  trailing,
  label,
  animated = false,
  testID,
}: Props) {
  const { brand, gold, inkSoft, surfaceAlt } = useUITheme();
  const all = fraction(share);
  // The own part cannot reach beyond the whole: with a share of 0.3, a part of 0.5 is drawn as
  // 0.3.
  const mine = Math.min(all, fraction(mineShare));
  // The hook stands first on purpose: behind `animated &&` it would be skipped in some renders.
  const moves = !useReduceMotion() && animated;
  const allScale = useScale(all, moves);
  const mineScale = useScale(mine, moves);
  // A layer is as wide as the track and shrinks towards its right edge, so a scale of 0.4 covers
  // the right 40%.
  const layer = (color: string, scaleX: Animated.Value) => (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: color, transformOrigin: 'right', transform: [{ scaleX }] },
      ]}
    />
  );
  return (
    <View testID={testID} style={{ gap: 6 }}>
      <View
        accessible
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(100 * all)}
        style={{ height: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: surfaceAlt }}
      >
        {layer(brand, allScale)}
        {mine > 0 && layer(gold, mineScale)}
      </View>
      <View style={[rtlRow, { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 }]}>
        <T size={12} color={inkSoft}>
          {leading}
        </T>
        {trailing ? (
          <T size={12} color={inkSoft}>
            {trailing}
          </T>
        ) : null}
      </View>
    </View>
  );
}

function useScale(share: number, moves: boolean) {
  // Starts at 0 to grow into view, or at the share itself so that the first frame is already
  // right.
  const [scale] = useState(() => new Animated.Value(moves ? 0 : share));
  useEffect(() => {
    if (!moves) {
      // Also ends a glide that was under way when motion was turned off.
      scale.setValue(share);
      return;
    }
    // Starts from where the bar stands: a change halfway through goes on from there and does not
    // jump.
    const change = glide(scale, share, duration.screen);
    change.start();
    return () => change.stop();
  }, [share, moves, scale]);
  return scale;
}
