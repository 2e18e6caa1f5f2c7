/*
 * Draws one area as a pressable radio row, and plays the picking motion while it is being planted.
 * `AreaRow` builds the plain face once and either shows it or hands it to `Planted`, which lays a
 * coloured fill with a second face over it. One clock drives the row, the fill, the pin and the
 * check, so they stay in step. Both faces must keep the same layout, or the text would jump where
 * the fill's edge passes.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Check, PinOutline, SolidPin } from '@/kit/place/glyphs';
import type { PlaceArea } from '@/kit/place/names/place';
import type { NameRange } from '@/kit/place/names/search';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { isLight, withAlpha } from '@/kit/theme/colors';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { CheckReveal } from './check-reveal';
import { Marked } from './pieces';
import { plantFade, plantMotion, usePlantClock } from './planting';

/** On both sides of a row. */
const EDGE = 12;
/**
 * Size of the pin that lands on the icon's disc. Half of it is taken off the offset so that the
 * centres meet: 12 + 38 / 2 - 26 / 2 = 18 from the right with a second line, 12 + 26 / 2 - 26 / 2
 * = 12 without.
 */
const PIN = 26;

interface Props {
  area: PlaceArea;
  label: string;
  /** A second line: the name of its province. */
  sub?: string;
  range?: NameRange | null;
  chosen: boolean;
  /** It is being picked. */
  planting: boolean;
  onPick: (area: PlaceArea) => void;
}

export function AreaRow({ area, label, sub, range, chosen, planting, onPick }: Props) {
  const { brand, brandSoft, radius, surfaceAlt } = useUITheme();
  // Used until the first layout reports the real width; only the planting motion depends on it.
  const [width, setWidth] = useState(480);
  // While planting, the row below is drawn as not chosen, so that the fill and its check bring in
  // the chosen look. `aria-checked` still follows `chosen` alone.
  const isChosen = chosen && !planting;
  const face = { name: area.name, sub, range };
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={chosen}
      onPress={() => onPick(area)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {({ pressed }) => {
        // The same element serves both branches below: a planted row starts from just what was on
        // screen.
        const plain = (
          <Face
            {...face}
            bold={isChosen}
            color={isChosen ? brand : undefined}
            icon={<RowPin large={Boolean(sub)} chosen={isChosen} />}
            end={isChosen && <Check color={brand} />}
          />
        );
        return (
          <View
            style={[
              { borderRadius: radius.md, overflow: 'hidden' },
              isChosen && { backgroundColor: brandSoft },
              pressed && !isChosen && { backgroundColor: surfaceAlt },
            ]}
          >
            {planting ? (
              <Planted {...face} width={width}>
                {plain}
              </Planted>
            ) : (
              plain
            )}
          </View>
        );
      }}
    </Pressable>
  );
}

/**
 * `large` goes with a second line, where the pin stands on a tinted disc. Without one the disc is
 * transparent, so the outline is smaller and faded instead.
 */
function RowPin({ large, chosen }: { large: boolean; chosen: boolean }) {
  const { brand, gold, heroFrom, inkSoft } = useUITheme();
  if (chosen) return <SolidPin body={gold} dot={heroFrom} size={large ? 22 : 20} />;
  return large ? (
    <PinOutline color={brand} />
  ) : (
    <View style={{ opacity: 0.55 }}>
      <PinOutline color={inkSoft} size={18} />
    </View>
  );
}

/**
 * The face on the fill gets no `icon`: its disc stays empty for the pin that `Planted` draws above
 * it, yet still takes its room, which keeps the name in place.
 */
interface FaceProps {
  name: string;
  sub?: string;
  range?: NameRange | null;
  icon?: ReactNode;
  end?: ReactNode;
  bold?: boolean;
  color?: string;
  /** Drawn on the brand's fill. */
  on?: boolean;
}

/** What a row says. A picked one says it twice: as it was, and on the fill that sweeps over it. */
function Face({ name, sub, range, icon, end, bold = false, color, on = false }: FaceProps) {
  const { brandSoft, ink, inkSoft, onBrand } = useUITheme();
  // `Planted` repeats these two sizes to place its pin, so they must change together. The slot for
  // `end` also has a fixed width, so a check that appears can't rewrap the name.
  const disc = sub ? 38 : 26;
  const fill = on ? withAlpha(onBrand, 0.14) : brandSoft;
  return (
    <View
      style={[rtlRow, { gap: 12, minHeight: sub ? 64 : 50, paddingHorizontal: EDGE, paddingVertical: 8 }]}
    >
      <View
        style={[
          styles.centred,
          { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: sub ? fill : 'transparent' },
        ]}
      >
        {icon}
      </View>
      <View style={{ flex: 1 }}>
        <T size={16} bold={bold} numberOfLines={3} color={on ? onBrand : (color ?? ink)}>
          <Marked text={name} range={range} on={on} />
        </T>
        {sub ? (
          <T size={13} numberOfLines={1} color={on ? withAlpha(onBrand, 0.85) : inkSoft}>
            {sub}
          </T>
        ) : null}
      </View>
      <View style={[styles.centred, { width: 24 }]}>{end}</View>
    </View>
  );
}

interface PlantedProps {
  name: string;
  sub?: string;
  width: number;
  /** The row as it was. */
  children: ReactNode;
}

function Planted({ name, sub, width, children }: PlantedProps) {
  const { brand, brandFill = brand, gold, heroFrom, onBrand, radius, surfaceAlt } = useUITheme();
  const still = useReduceMotion();
  const clock = usePlantClock();
  // Computed even under reduced motion, because hooks and styles stay uniform that way; the flash
  // and the ripple come from here alone and are left out when `still` is set.
  const motion = plantMotion(clock, width);
  // Reduced motion swaps the styles of the row, the fill, its content and the pin for those of
  // `plantFade`, on the same clock.
  const looks = still ? plantFade(clock) : motion;
  // On a light fill the pin takes the text colour, with a dot that looks like a hole in it; on a
  // darker one it is gold.
  const pin = isLight(brandFill) ? { body: onBrand, dot: brandFill } : { body: gold, dot: heroFrom };
  return (
    // Cut here, where the row gives way: the fill that waits beside it would show at its edge.
    <Animated.View style={[{ borderRadius: radius.md, overflow: 'hidden' }, looks.row]}>
      {!still && (
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: surfaceAlt }, motion.flash]} />
      )}
      {children}
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            borderTopLeftRadius: radius.md,
            borderBottomLeftRadius: radius.md,
            backgroundColor: brandFill,
            overflow: 'hidden',
          },
          looks.fill,
        ]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, { justifyContent: 'center' }, looks.inFill]}>
          <Face
            on
            name={name}
            sub={sub}
            end={<CheckReveal clock={clock} reduced={still} color={onBrand} />}
          />
        </Animated.View>
      </Animated.View>
      <View style={[styles.pin, { right: EDGE + (sub ? 38 : 26) / 2 - PIN / 2 }]}>
        {!still && <Animated.View style={[styles.ripple, { borderColor: gold }, motion.ripple]} />}
        <Animated.View style={[{ transformOrigin: 'bottom' }, looks.pin]}>
          <SolidPin {...pin} size={PIN} />
        </Animated.View>
      </View>
    </Animated.View>
  );
}

/**
 * The pin's box spans the row's full height to centre its content, and lets touches through to the
 * row.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  pin: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: PIN,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ripple: {
    position: 'absolute',
    width: 26,
    height: 10,
    borderWidth: 2,
    borderRadius: 13,
    marginTop: 22, // its centre stands 11 below the middle
  },
});
