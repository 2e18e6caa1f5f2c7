/*
 * Draws a labelled, pressable field for a chosen name and animates the name when it changes. The
 * parent owns the value: a press only calls `onPress`, and a new name arrives later as a prop.
 * `useLanding` turns that change into two animated numbers, `land` for the name and the pin and
 * `flash` for the ring around the border, and the field ties its opacities and offsets to them.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { ChevronDown, PinOutline, SolidPin } from './glyphs';
import { placeTiming } from './timing';

interface Props {
  label: string;
  placeholder: string;
  /** The chosen name; empty for none. */
  value: string;
  error?: string;
  onPress: () => void;
  /** Milliseconds before a new value lands. */
  delay: number;
  /** Shows a pin that lands with the value. */
  area?: boolean;
}

/** Shows a chosen place and opens the sheet to choose another. */
export function PlaceField({ label, placeholder, value, error, onPress, delay, area = false }: Props) {
  const { brand, danger, fieldLine, gold, heroFrom, inkSoft, radius, surface } = useUITheme();
  const { land, flash } = useLanding(value, delay);
  // At `land` 0 the name is invisible and the outlined pin shows; at 1 the solid pin has taken its
  // place. The solid pin falls a little too far and comes back: it starts at -10, passes -4 at
  // 0.3, reaches 2 at 0.6 and settles at 0. The accessible label stays the placeholder, while
  // `aria-valuetext` carries the choice.
  return (
    <View style={{ gap: 6 }}>
      <T size={13} color={inkSoft}>
        {label}
      </T>
      <Pressable
        role="button"
        aria-label={placeholder}
        aria-valuetext={value || placeholder}
        onPress={onPress}
        style={({ pressed }) => [
          rtlRow,
          {
            gap: 10,
            minHeight: touch + 12,
            paddingHorizontal: 14,
            borderWidth: 1,
            borderColor: error ? danger : (fieldLine ?? inkSoft),
            borderRadius: radius.md,
            backgroundColor: surface,
            opacity: pressed ? 0.65 : 1,
          },
        ]}
      >
        <Animated.View
          style={[styles.ring, { borderColor: brand, borderRadius: radius.md + 1, opacity: flash }]}
        />
        {area && (
          <View style={styles.pin}>
            <Animated.View style={[styles.layer, { opacity: between(land, 1, 0) }]}>
              <PinOutline color={inkSoft} />
            </Animated.View>
            <Animated.View
              style={[
                styles.layer,
                {
                  opacity: land,
                  transform: [
                    {
                      translateY: land.interpolate({ inputRange: [0, 0.6, 1], outputRange: [-10, 2, 0] }),
                    },
                  ],
                },
              ]}
            >
              <SolidPin body={gold} dot={heroFrom} />
            </Animated.View>
          </View>
        )}
        {value ? (
          <Animated.View
            style={{ flex: 1, opacity: land, transform: [{ translateY: between(land, -10, 0) }] }}
          >
            <T bold size={16} numberOfLines={1}>
              {value}
            </T>
          </Animated.View>
        ) : (
          <T size={16} numberOfLines={1} color={inkSoft} style={{ flex: 1 }}>
            {placeholder}
          </T>
        )}
        <ChevronDown color={inkSoft} />
      </Pressable>
      {error ? (
        <T size={13} color={danger} aria-live="polite">
          {error}
        </T>
      ) : null}
    </View>
  );
}

/** A new value drops into the field, and the field lights up once. */
function useLanding(value: string, delay: number) {
  const still = useReduceMotion();
  const [land] = useState(() => new Animated.Value(value ? 1 : 0));
  const [flash] = useState(() => new Animated.Value(0));
  // The value handled last. It equals `value` on mount, so a name chosen beforehand stands at rest
  // instead of dropping in.
  const shown = useRef(value);
  // As an effect event it reads the latest `delay` and motion setting without depending on them: a
  // changed delay alone must not replay the landing.
  const change = useEffectEvent(() => {
    // Without a name, or with reduced motion, both numbers jump to their end and there is nothing
    // to stop later.
    if (!value || still) {
      land.setValue(value ? 1 : 0);
      flash.setValue(0);
      return undefined;
    }
    // Hides the new name before the wait. Left at 1, it would stand there through the whole delay
    // with no way left to go.
    land.setValue(0);
    const landing = Animated.sequence([
      Animated.delay(delay),
      Animated.parallel([
        glide(land, 1, placeTiming.land),
        Animated.sequence([glide(flash, 1, 110), glide(flash, 0, 320)]),
      ]),
    ]);
    landing.start();
    // Runs when the value changes again or the field unmounts, so an old landing cannot go on
    // driving `land` against a new one.
    return () => landing.stop();
  });
  // A layout effect runs before the paint, so `land` is back at 0 before the new name is first
  // seen.
  useLayoutEffect(() => {
    if (shown.current === value) return;
    shown.current = value;
    return change();
  }, [value]);
  return { land, flash };
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: -2, // one point outside the border
    bottom: -2,
    left: -2,
    right: -2,
    borderWidth: 2,
    pointerEvents: 'none',
  },
  pin: { width: 24, height: 24 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
