/*
 * Adds a press or a long press to one control and explains it in a bubble. The gesture measures
 * the control in the window, and the stored anchor mounts the bubble. `tipPlace` turns anchor,
 * measured size and window width into a position. The countdown, the back action and a press
 * beside the bubble all lead to `hide`, which clears the anchor once the fade has ended.
 */
import { cloneElement, isValidElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { Window } from '@/kit/content/window';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { type Rect, tipPlace } from './tip-place';

const HOLD_MS = 350;
const STAYS_MS = 2600;

/** What the explained control must understand. */
interface Control {
  accessibilityHint?: string;
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: (event: GestureResponderEvent) => void;
  delayLongPress?: number;
}

interface Props {
  label: string;
  /** One control; anything else is drawn as it is. */
  children: ReactNode;
  trigger?: 'press' | 'longPress';
  maxWidth?: number;
}

/** Explains a control in a bubble that goes by itself. */
export function Tooltip({ label, children, trigger = 'longPress', maxWidth = 240 }: Props) {
  const [wrapper, setWrapper] = useState<View | null>(null);
  const [anchor, setAnchor] = useState<Rect>();
  // Kept here and not in the bubble, so that a second showing has a size to be placed with from
  // its first frame. At the very first it is 0 by 0, and the bubble stays transparent until its
  // layout is known.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // Must stay below the hooks: they have to run in the same order whatever the children are.
  if (!isValidElement<Control>(children)) return children;

  // A hint of the control's own wins over the label.
  const { accessibilityHint = label, onPress, onLongPress } = children.props;
  // Measured at each gesture, as the control may have moved since. The result is a new object even
  // in the same place, which is what makes it a new showing.
  const open = () => wrapper?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  const control: Control =
    trigger === 'press'
      ? {
          // The control's own handler is replaced, so it is called from here, and first. A handler
          // for the other gesture stays untouched.
          onPress: (event) => {
            onPress?.(event);
            open();
          },
        }
      : {
          delayLongPress: HOLD_MS,
          onLongPress: (event) => {
            onLongPress?.(event);
            open();
          },
        };
  return (
    <View ref={setWrapper} collapsable={false}>
      {cloneElement(children, { accessibilityHint, ...control })}
      {anchor && (
        <Bubble
          label={label}
          anchor={anchor}
          maxWidth={maxWidth}
          size={size}
          onSize={setSize}
          onGone={() => setAnchor(undefined)}
        />
      )}
    </View>
  );
}

interface BubbleProps {
  label: string;
  anchor: Rect;
  maxWidth: number;
  /** As last measured: the bubble needs it to find its place. */
  size: { width: number; height: number };
  onSize: (size: { width: number; height: number }) => void;
  onGone: () => void;
}

function Bubble({ label, anchor, maxWidth, size, onSize, onGone }: BubbleProps) {
  const { ink, surface, radius } = useUITheme();
  // The bubble may be as wide as the window less 16, which is the 8 that `tipPlace` keeps free at
  // either side. In a window of 240 it is at most 224 wide and then stands at left = 8.
  const { width: windowWidth } = useWindowDimensions();
  const { shown, hide } = useVisit(anchor, onGone);
  const { isBelow, left, top, arrow } = tipPlace(anchor, size, windowWidth);
  return (
    <Window onBack={hide}>
      <Pressable role="button" aria-label="إغلاق التلميح" onPress={hide} style={StyleSheet.absoluteFill} />
      <Animated.View
        accessible
        accessibilityRole="text"
        aria-live="polite"
        onLayout={({ nativeEvent: { layout } }) => onSize({ width: layout.width, height: layout.height })}
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          maxWidth: Math.min(maxWidth, windowWidth - 16),
          paddingHorizontal: 12,
          paddingVertical: 8,
          borderRadius: radius.sm,
          backgroundColor: ink,
          pointerEvents: 'none',
          opacity: size.width > 0 ? shown : 0,
          transform: [
            // Moved, not placed there: a bubble near the edge would take that for a lack of room.
            { translateX: left },
            { translateY: top },
            { translateY: between(shown, isBelow ? -6 : 6, 0) },
            { scale: between(shown, 0.92, 1) },
          ],
        }}
      >
        <View
          style={[
            styles.arrow,
            { left: arrow, backgroundColor: ink },
            isBelow ? { top: -5 } : { bottom: -5 },
          ]}
        />
        <T fixed size={13} color={surface}>
          {label}
        </T>
      </Animated.View>
    </Window>
  );
}

function useVisit(anchor: Rect, onGone: () => void) {
  const still = useReduceMotion();
  const [shown] = useState(() => new Animated.Value(0));
  // With reduced motion the glide takes 0 ms but is still started, because its end is what calls
  // `onGone`.
  const hide = () => glide(shown, 0, still ? 0 : duration.exit, ease.in).start(onGone);

  const show = useEffectEvent(() => {
    // Back to the start, so that a new anchor plays the entrance again.
    shown.setValue(still ? 1 : 0);
    if (!still) glide(shown, 1, duration.feedback, ease.pop).start();
  });
  // Keeps `hide` out of the dependencies: it is a new function at every render and would restart
  // the countdown.
  const timeUp = useEffectEvent(hide);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new anchor is a new showing
  useEffect(() => {
    show();
    // Counts from the showing, entrance included. The cleanup keeps an old countdown from closing
    // a newer showing early.
    const countdown = setTimeout(() => timeUp(), STAYS_MS);
    return () => clearTimeout(countdown);
  }, [anchor]);

  return { shown, hide };
}

/**
 * A square turned by 45 degrees. Moved out by 5, its centre lies 1 inside the bubble's edge; half
 * its diagonal is about 8.5, so the tip sticks out about 7.5 of the gap of 10.
 */
const styles = StyleSheet.create({
  arrow: { position: 'absolute', width: 12, height: 12, transform: [{ rotate: '45deg' }] },
});
