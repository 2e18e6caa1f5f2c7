/*
 * Draws one round button with its label, optional caption and counter. The item decides the look:
 * the accent is filled with gold, the others get a bordered surface, and the icon is handed the
 * ink that goes with it. The counter is a component of its own that remembers the last count, so
 * it can tell a change from a mere render.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable } from 'react-native';
import { CountBadge } from '@/kit/badge/count-badge';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { digits } from '@/kit/text/digits';
import { touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { shadow } from '@/kit/theme/shadow';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { defaultTheme } from '@/kit/theme/ui-theme';
import { DIAMETER } from './action-rows';

/**
 * Both looks share colour, blur and drop; only strength and elevation differ, 0.14 and 3 for the
 * accent against 0.05 and 1 for the rest.
 */
const cast = (opacity: number, elevation: number) =>
  shadow({ color: '#000000', opacity, blur: 8, drop: 3, elevation });

export interface QuickActionItem {
  key: string;
  label: string;
  caption?: string;
  hint?: string;
  /**
   * Receives the ink of the chosen look, so a colour fixed inside the icon would ignore the
   * accent.
   */
  icon: (color: string) => ReactNode;
  /** A counter, shown when it is not 0. */
  badge?: number;
  /** The gold button of the row. */
  accent?: boolean;
  /**
   * Blocks the press, fades the whole button to 0.45 and is announced to screen readers.
   */
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

export function QuickAction({ item }: { item: QuickActionItem }) {
  const theme = useUITheme();
  const sinking = useSinking(0.96, duration.feedback);
  // A missing badge becomes 0, which is neither read nor drawn.
  const { badge = 0, disabled = false } = item;
  const look = item.accent
    ? {
        button: { backgroundColor: theme.gold, ...cast(0.14, 3) },
        ink: theme.onGold ?? defaultTheme.ink,
      }
    : {
        button: {
          backgroundColor: theme.surface,
          borderWidth: 1,
          borderColor: theme.line,
          ...cast(0.05, 1),
        },
        ink: theme.brand,
      };
  return (
    <Pressable
      role="button"
      aria-label={[item.label, badge ? digits(badge) : '', item.caption].filter(Boolean).join('، ')}
      accessibilityHint={item.hint}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={item.onPress}
      testID={item.testID}
      style={{ flex: 1, minHeight: touch + 24, alignItems: 'center', gap: 6, opacity: disabled ? 0.45 : 1 }}
      {...sinking.touch}
    >
      <Animated.View
        style={[
          {
            width: DIAMETER,
            height: DIAMETER,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: DIAMETER / 2,
          },
          look.button,
          sinking.style,
        ]}
      >
        {item.icon(look.ink)}
        <ActionBadge count={badge} />
      </Animated.View>
      <T size={12} bold center fixed numberOfLines={2}>
        {item.label}
      </T>
      {item.caption ? (
        <T size={11} center fixed numberOfLines={2} color={theme.inkSoft} style={{ marginTop: -4 }}>
          {item.caption}
        </T>
      ) : null}
    </Pressable>
  );
}

/** Pops whenever its count changes to another one. */
function ActionBadge({ count }: { count: number }) {
  const theme = useUITheme();
  const still = useReduceMotion();
  // Kept in state so that every render uses the same animated value; a new one each time would
  // lose a running pop.
  const [scale] = useState(() => new Animated.Value(1));
  // Starts at the current count, so a badge that is there from the beginning doesn't pop.
  const previous = useRef(count);

  useEffect(() => {
    const changed = previous.current !== count;
    // Updated before the guard, so changes that don't pop are remembered too. Going 3, 0, 3 pops
    // at the second 3, because the 0 was recorded in between.
    previous.current = count;
    if (!changed || count <= 0 || still) return;
    // The scale rests at 1, so it has to be made smaller before it can grow back.
    scale.setValue(0.6);
    const pop = glide(scale, 1, duration.enter, ease.pop);
    pop.start();
    // A count that changes again midway ends the old pop before the next one takes over the same
    // value.
    return () => pop.stop();
  }, [count, still, scale]);

  // Stands after the hooks, which must run in the same order on every render. The component also
  // stays mounted at 0, which lets a later change from 0 to 1 pop.
  if (count === 0) return null;
  return (
    <Animated.View style={{ position: 'absolute', top: -3, right: -3, transform: [{ scale }] }}>
      <CountBadge count={count} style={{ borderWidth: 2, borderColor: theme.surface }} />
    </Animated.View>
  );
}
