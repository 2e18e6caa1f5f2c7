/*
 * Draws one toast and runs its life from entrance to exit. The countdown, a press on the card and
 * the action button all end in the same `close`, which plays the exit and then calls `onGone`. The
 * owner has to keep the card mounted until that call, because the exit is drawn here.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { meaningColors } from '@/kit/theme/meaning';
import { shadow } from '@/kit/theme/shadow';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { StateGlyph } from './state-glyph';
import type { ToastItem } from './toast-context';

export function ToastCard({ toast, onGone }: { toast: ToastItem; onGone: () => void }) {
  const theme = useUITheme();
  // The default serves the drawing. `useVisit` gets the toast as it came, and there a missing
  // meaning is simply not a problem.
  const { meaning = 'done', title, message, action } = toast;
  const { ink, fill } = meaningColors(theme, meaning);
  const { entrance, close, act } = useVisit(toast, onGone);

  return (
    <Animated.View
      style={{
        opacity: entrance,
        transform: [{ translateY: between(entrance, -24, 0) }, { scale: between(entrance, 0.96, 1) }],
      }}
    >
      <Pressable
        role="alert"
        aria-live="polite"
        accessibilityHint="اضغط للإخفاء"
        onPress={close}
        style={[
          rtlRow,
          {
            gap: 10,
            paddingVertical: 12,
            paddingHorizontal: 14,
            borderWidth: 1,
            borderColor: theme.line,
            borderRadius: theme.radius.md,
            backgroundColor: theme.surface,
            overflow: 'hidden',
          },
          shadow({ color: '#08341d', opacity: 0.14, blur: 18, drop: 8, elevation: 6 }),
        ]}
      >
        <View style={{ position: 'absolute', top: 0, bottom: 0, right: 0, width: 4, backgroundColor: ink }} />
        <View
          style={{
            width: 34,
            height: 34,
            borderRadius: 17,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: fill,
          }}
        >
          <StateGlyph meaning={meaning} size={22} />
        </View>
        <View style={{ flex: 1 }}>
          <T bold fixed numberOfLines={2}>
            {title}
          </T>
          {message ? (
            <T fixed size={13} color={theme.inkSoft} numberOfLines={3}>
              {message}
            </T>
          ) : null}
        </View>
        {action && (
          <Pressable
            role="button"
            hitSlop={8}
            onPress={() => act(action.onPress)}
            style={({ pressed }) => ({
              minHeight: 40,
              justifyContent: 'center',
              paddingHorizontal: 12,
              borderRadius: theme.radius.sm,
              backgroundColor: pressed ? fill : 'transparent',
              transform: [{ scale: pressed ? 0.97 : 1 }],
            })}
          >
            <T bold fixed size={14} color={ink}>
              {action.label}
            </T>
          </Pressable>
        )}
      </Pressable>
    </Animated.View>
  );
}

/** From the entrance to the exit; whoever closes first wins. */
function useVisit({ meaning, action, durationMs = duration.toast }: ToastItem, onGone: () => void) {
  const still = useReduceMotion();
  const [entrance] = useState(() => new Animated.Value(still ? 1 : 0));
  // Refs, not state: a second press sees the change at once, without waiting for a render. There
  // are two of them because an action may still run after closing has begun.
  const closing = useRef(false);
  const hasActed = useRef(false);

  const close = () => {
    if (closing.current) return;
    closing.current = true;
    // With reduced motion there is no exit to wait for, so the toast is gone within this call.
    if (still) onGone();
    else glide(entrance, 0, duration.exit).start(onGone);
  };

  /** Still possible while the card leaves by itself, but only once. */
  const act = (work: () => void) => {
    // The work runs before the card closes. If the countdown has already begun the exit, `close`
    // does nothing and that exit goes on to its end.
    if (hasActed.current) return;
    hasActed.current = true;
    work();
    close();
  };

  useEffect(() => {
    // Also completes the card when reduced motion is turned on during the entrance.
    if (still) entrance.setValue(1);
    else glide(entrance, 1, duration.enter).start();
  }, [still, entrance]);

  // A problem that offers a way out waits for an answer.
  const stays = meaning === 'problem' && action !== undefined;
  // Calls the `close` of the latest render. `onGone` may be a new function at every render; as a
  // dependency it would start the countdown anew each time.
  const timeUp = useEffectEvent(close);
  useEffect(() => {
    // A problem without an action still leaves when its time is up.
    if (stays) return;
    // Runs from the first showing, entrance included. Another toast coming or going renders this
    // card again but leaves its countdown alone.
    const countdown = setTimeout(() => timeUp(), durationMs);
    return () => clearTimeout(countdown);
  }, [stays, durationMs]);

  return { entrance, close, act };
}
