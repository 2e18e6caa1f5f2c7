/*
 * Turns an amount into text, splits it into slots and lets these roll, grow or shrink when the
 * text changes. The slots are kept in state because those that leave must outlive the figure they
 * belonged to. A slot reports back twice: its measured width, which the others use for sizing, and
 * its key once it has shrunk away. The whole figure is spoken from the outer view at once, while
 * the moving row is hidden from screen readers.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { type DrumLook, drumText } from './drum-look';
import { type RollDirection, rollDirection } from './drum-roll';
import { carryLeaving, type DrumSlot, drumSlots } from './drum-slots';
import { pumpFigure } from './figure';
import { Slot, type SlotKind } from './slot';

/**
 * Caps the growth by the theme: with a text scale of 1.5, size 40 becomes 52 and not 60.
 */
const LARGEST_SCALE = 1.3;

interface Props {
  value: number;
  color: string;
  /** Before the theme's text scale. */
  size?: number;
  hidden?: boolean;
  /** Stands at the left of the figures; none for an empty text. */
  currency?: string;
  /**
   * Replaces the spoken figure, also while the amount is hidden.
   */
  accessibilityLabel?: string;
  /**
   * False where a parent speaks for the counter.
   */
  accessible?: boolean;
  /** Draws each digit as a drum in its own window. */
  drum?: boolean;
  /** Shades the drums. */
  shade?: string;
  /** Changes without rolling. */
  still?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** An amount whose digits roll like those of a fuel pump. */
export function PumpCounter({
  value,
  color,
  size = 40,
  hidden = false,
  currency = 'ل.س',
  accessibilityLabel,
  accessible = true,
  drum = false,
  shade,
  still = false,
  testID,
  style,
}: Props) {
  const { textScale = 1 } = useUITheme();
  // A hidden counter doesn't move, so an amount that changes meanwhile takes its new slots without
  // leaving ones.
  const moving = !useReduceMotion() && !still && !hidden;
  const { text, direction, slots, forget } = useFigure(value, moving);
  const [widths, setWidths] = useState({ digit: 0, separator: 0 });
  // Several slots may report the same width; returning the known object then spares a render.
  const measure = (kind: SlotKind, width: number) =>
    setWidths((known) => (known[kind] === width ? known : { ...known, [kind]: width }));

  // The theme's scale is applied here, which is why the texts below switch off the system's font
  // scaling. At a size of 22 a drum figure is 28 high with 3 on either side of the digit.
  const fontSize = Math.round(size * Math.min(textScale, LARGEST_SCALE));
  const look: DrumLook = {
    height: Math.round(1.25 * fontSize),
    fontSize,
    color,
    drum,
    shade,
    padX: drum ? Math.max(2, Math.round(0.12 * fontSize)) : 0,
    gap: drum ? 2 : 0,
  };
  // An empty currency is filtered out and leaves no space behind the figure.
  const spoken = hidden ? 'المبلغ مخفي' : [text, currency].filter(Boolean).join(' ');
  const figure = { bold: true, center: true, fixed: true, allowFontScaling: false, color };

  return (
    <View
      accessible={accessible}
      role={accessible ? 'group' : undefined}
      aria-label={accessible ? (accessibilityLabel ?? spoken) : undefined}
      testID={testID}
      style={[{ alignItems: 'center' }, style]}
    >
      <View aria-hidden style={{ flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' }}>
        {currency ? (
          <T
            {...figure}
            size={Math.round(0.42 * fontSize)}
            style={{ marginBottom: Math.round(0.16 * look.height), marginRight: 6, opacity: 0.85 }}
          >
            {currency}
          </T>
        ) : null}
        {hidden ? (
          <T {...figure} size={fontSize} style={drumText(look)}>
            ••••
          </T>
        ) : (
          slots.map((slot) => (
            <Slot
              key={slot.key}
              slot={slot}
              direction={direction}
              moving={moving}
              look={look}
              widths={widths}
              onWidth={measure}
              onGone={forget}
            />
          ))
        )}
      </View>
    </View>
  );
}

interface Figure {
  text: string;
  /**
   * Kept to find the direction of the next roll, since the text can't be compared as a number.
   */
  value: number;
  /** The way in which the digits roll. */
  direction: RollDirection;
  slots: DrumSlot[];
}

/** The figure of an amount, together with what of the one before is still leaving. */
function useFigure(value: number, moving: boolean) {
  const text = pumpFigure(value);
  const [figure, setFigure] = useState<Figure>(() => ({
    text,
    value,
    direction: 0,
    slots: drumSlots('', text),
  }));
  // Setting state while rendering makes React render again before it shows anything, so new text
  // never appears with old slots. The comparison ends the loop, and it goes by text: a change from
  // 12.001 to 12.002 moves nothing. Without motion every slot is made afresh as staying, which
  // also drops those still leaving.
  if (text !== figure.text)
    setFigure({
      text,
      value,
      direction: rollDirection(figure.value, value),
      slots: moving ? carryLeaving(figure.slots, drumSlots(figure.text, text)) : drumSlots('', text),
    });

  // Checks the state as well as the key, because a late report must not remove a slot that has
  // meanwhile come back in the same place. The update works on the latest figure, so several slots
  // can go in one batch.
  const forget = (key: string) =>
    setFigure((shown) => ({
      ...shown,
      slots: shown.slots.filter((slot) => slot.key !== key || slot.state !== 'leave'),
    }));
  return { ...figure, forget };
}
