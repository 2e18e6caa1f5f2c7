/*
 * Shows one changed field as a card: its label, the old value struck through, the new value in
 * bold, and a button that takes the change back. The values form one accessible group with a
 * single spoken sentence, so the arrow and the strike-through are not needed to understand it. The
 * undo button stays outside that group to remain reachable by itself. The row holds no draft
 * state; it reports the change's key and leaves the rest to its parent.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import type { DraftChange } from '@/domain/draft-changes';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { Press } from './press';
import { QUICK } from './quick';
import { UndoGlyph } from './undo-glyph';

interface Props {
  change: DraftChange;
  /**
   * The row's place in the list, which only sets how long its entrance waits.
   */
  index?: number;
  /**
   * Receives the key of the change, not its index, so it stays right when rows above have gone.
   */
  onUndo: (key: string) => void;
  disabled?: boolean;
  /** Drawings ahead of the old and the new value. */
  before?: ReactNode;
  after?: ReactNode;
  /** Stands at once, without an entrance. */
  still?: boolean;
}

/** The arrow stays with the new value when a long one takes a line of its own. */
const value = [rtlRow, { gap: 8, flexShrink: 1 }];

/** One row of a review: what changed, from what, to what, and the way back. */
export function ChangeRow({
  change,
  index = 0,
  onUndo,
  disabled = false,
  before,
  after,
  still = false,
}: Props) {
  const theme = useUITheme();
  const entrance = useEntrance(index, still);
  return (
    <Animated.View
      style={[
        rtlRow,
        {
          gap: 10,
          padding: 12,
          borderWidth: 1,
          borderColor: theme.line,
          borderRadius: theme.radius.md,
          backgroundColor: theme.surface,
        },
        entrance,
      ]}
    >
      <View
        accessible
        role="group"
        aria-label={`${change.label}: من ${change.before} إلى ${change.after}`}
        style={{ flex: 1, gap: 2 }}
      >
        <T size={13} color={theme.inkSoft}>
          {change.label}
        </T>
        <View style={[rtlRow, { flexWrap: 'wrap', gap: 8 }]}>
          <View style={value}>
            {before}
            <T
              numberOfLines={2}
              color={theme.inkSoft}
              style={{ flexShrink: 1, textDecorationLine: 'line-through' }}
            >
              {change.before}
            </T>
          </View>
          <View style={value}>
            <T aria-hidden color={theme.brand}>
              ←
            </T>
            {after}
            <T bold numberOfLines={2} style={{ flexShrink: 1 }}>
              {change.after}
            </T>
          </View>
        </View>
      </View>
      <Press
        label={`التراجع عن تغيير ${change.label}`}
        onPress={() => onUndo(change.key)}
        disabled={disabled}
        style={(pressed) => ({
          width: touch,
          height: touch,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: touch / 2,
          backgroundColor: pressed ? theme.brandSoft : theme.surfaceAlt,
        })}
      >
        <UndoGlyph color={theme.brand} />
      </Press>
    </Animated.View>
  );
}

/** Rows come in one after another; from the third on, together. */
function useEntrance(index: number, still: boolean) {
  const reduced = useReduceMotion();
  // The initialiser runs once, so later drawings keep the same animated value. A still row starts
  // at 1 and is visible from its first frame.
  const [shown] = useState(() => new Animated.Value(still ? 1 : 0));
  // Fixed at the first drawing: a row that moves up after an undo keeps its delay and does not
  // enter again. Index 0 waits nothing, 1 waits one stagger, and 2, 3 or 9 wait two.
  const [delay] = useState(() => Math.min(index, 2) * duration.stagger);

  // Runs again when still or reduced changes. The cleanup first stops the running entrance, so a
  // row that becomes still halfway jumps to full opacity and no old animation pulls it back.
  useEffect(() => {
    if (still) {
      shown.setValue(1);
      return;
    }
    // Reduced motion drops the stagger and keeps only a short fade.
    const entrance = reduced
      ? glide(shown, 1, QUICK)
      : Animated.sequence([Animated.delay(delay), glide(shown, 1, 220)]);
    entrance.start();
    return () => entrance.stop();
  }, [still, reduced, shown, delay]);

  // One value drives both fade and shift, so they end together. Under reduced motion the shift
  // goes from 0 to 0 and the row stays in place.
  return {
    opacity: shown,
    transform: [{ translateY: between(shown, reduced ? 0 : 10, 0) }],
  };
}
