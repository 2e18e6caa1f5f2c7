/*
 * Draws the round handle at the right end of the track and puts the pan handlers on its outer
 * view, so a drag begins on the disc and not on the whole track. A halo lies behind the disc with
 * the same geometry, and the styles in `looks` move and fade both. Until the slide is done,
 * chevron and plane are stacked in one centre; afterwards a single glyph replaces them.
 */
import { Animated, type GestureResponderHandlers, StyleSheet } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { useUITheme } from '@/kit/theme/ui-context';
import { PAD, type slideLooks, THUMB } from './slide-looks';
import { Chevron, Plane } from './slide-marks';

interface Props {
  looks: ReturnType<typeof slideLooks>;
  isDone: boolean;
  panHandlers: GestureResponderHandlers;
  testID?: string;
}

export function SlideThumb({ looks, isDone, panHandlers, testID }: Props) {
  const { brand, brandFill = brand, onBrand } = useUITheme();
  // Fills the square host, so a radius of half `THUMB` gives a full circle.
  const disc = { ...StyleSheet.absoluteFill, borderRadius: THUMB / 2, backgroundColor: brandFill };
  return (
    <Animated.View aria-hidden testID={testID} {...panHandlers} style={[styles.host, looks.thumbHost]}>
      <Animated.View style={[disc, looks.halo]} />
      <Animated.View style={[disc, styles.centred, looks.thumb]}>
        {isDone ? (
          <StateGlyph meaning="done" size={28} color={onBrand} />
        ) : (
          <>
            <Animated.View style={looks.chevron}>
              <Chevron size={24} color={onBrand} />
            </Animated.View>
            <Animated.View style={[StyleSheet.absoluteFill, styles.centred, looks.plane]}>
              <Plane size={22} color={onBrand} />
            </Animated.View>
          </>
        )}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', top: PAD, right: PAD, width: THUMB, height: THUMB },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
