/*
 * Draws one character of the figure, a digit as a wheel and anything else as plain text, and
 * animates the room it takes. A slot that enters or leaves gets an explicit width, scaled by its
 * presence; a settled one has its natural width and reports it for the others to use. When a
 * leaving slot has reached 0, it reports its key so that the owner can remove it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, View } from 'react-native';
import { redraw } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { T } from '@/kit/text/t';
import { type DrumLook, drumText } from './drum-look';
import type { RollDirection } from './drum-roll';
import type { DrumSlot } from './drum-slots';
import { Wheel } from './wheel';

/**
 * Measured apart, as a comma is narrower than a digit.
 */
export type SlotKind = 'digit' | 'separator';

/** The last measured widths of settled slots, from which others grow and shrink; 0 while unknown. */
export type SlotWidths = Record<SlotKind, number>;

interface Props {
  slot: DrumSlot;
  direction: RollDirection;
  moving: boolean;
  look: DrumLook;
  widths: SlotWidths;
  onWidth: (kind: SlotKind, width: number) => void;
  /** A leaving slot has shrunk away. */
  onGone: (key: string) => void;
}

/** One character of the figure, which widens into its place and shrinks out of it. */
export function Slot({ slot, direction, moving, look, widths, onWidth, onGone }: Props) {
  const { fontSize, drum, padX, gap } = look;
  const kind = slot.digit === undefined ? 'separator' : 'digit';
  const isEntering = slot.state === 'enter';
  const { presence, isSizing } = usePresence(slot.state !== 'leave', isEntering && moving, moving, () =>
    onGone(slot.key),
  );

  // Until a width is measured it is estimated from the font size: a drum digit at 40 with a
  // padding of 5 and a gap of 2 gets 25 + 10 + 2 = 37. The gap is added afterwards because the
  // wheel inside it is what gets measured.
  const width =
    kind === 'digit'
      ? (widths.digit || Math.round(0.62 * fontSize) + 2 * padX) + gap
      : widths.separator || Math.round(0.32 * fontSize);
  // A slot that is changing size must not report, or the others would take over a width that isn't
  // final.
  const isSettled = slot.state === 'stay' && !isSizing;
  const report = (measured: number) => {
    if (measured > 0) onWidth(kind, measured);
  };

  // The width is set just while sizing; afterwards the slot follows its content again. A digit
  // that enters rolls upwards whatever the direction of the figure.
  return (
    <Animated.View
      style={isSizing && { width: Animated.multiply(presence, width), opacity: presence, overflow: 'hidden' }}
    >
      {slot.digit === undefined ? (
        <View onLayout={isSettled ? ({ nativeEvent }) => report(nativeEvent.layout.width) : undefined}>
          <T
            bold
            center
            fixed
            allowFontScaling={false}
            size={fontSize}
            color={look.color}
            style={[drumText(look), drum && { width: Math.round(0.3 * fontSize), opacity: 0.7 }]}
          >
            {slot.char}
          </T>
        </View>
      ) : (
        <View style={{ paddingHorizontal: gap / 2 }}>
          <Wheel
            digit={slot.digit}
            place={slot.place}
            direction={isEntering ? 1 : direction}
            entering={isEntering && moving}
            moving={moving}
            look={look}
            onWidth={isSettled ? report : undefined}
          />
        </View>
      )}
    </Animated.View>
  );
}

/** From 0 for a slot that is gone to 1; while it changes, the slot takes its width from it. */
function usePresence(isThere: boolean, grows: boolean, moving: boolean, onGone: () => void) {
  // A slot that grows starts at 0, one that is simply there at 1.
  const [presence] = useState(() => new Animated.Value(grows ? 0 : 1));
  // Starts as true even for a slot that is mounted while leaving, so that the comparison below
  // notices it and lets it shrink.
  const [aim, setAim] = useState(true);
  const [isSizing, setSizing] = useState(grows);
  // Decided while rendering, so that the first frame of a change already has its explicit width.
  // If motion is switched off midway, sizing ends at once.
  if (aim !== isThere) {
    setAim(isThere);
    setSizing(moving);
  } else if (isSizing && !moving) setSizing(false);

  // Calls the latest callback without being a dependency; the parent passes a new function on each
  // render, which would otherwise restart the animation.
  const leave = useEffectEvent(onGone);
  useEffect(() => {
    const target = isThere ? 1 : 0;
    // Without motion the value jumps to its target, and a leaving slot is reported gone right
    // away.
    if (!moving) {
      presence.setValue(target);
      if (!isThere) leave();
    } else if (isSizing) {
      const change = isThere
        ? redraw(presence, 1, duration.enter)
        : redraw(presence, 0, duration.exit, ease.inOut);
      // An animation that was stopped reports that it hasn't finished. It must neither settle nor
      // remove the slot, which may have been taken again and be growing back.
      change.start(({ finished }) => {
        if (!finished) return;
        if (isThere) setSizing(false);
        else leave();
      });
      return () => change.stop();
    }
  }, [isThere, moving, isSizing, presence]);

  return { presence, isSizing };
}
