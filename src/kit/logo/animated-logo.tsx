import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { between } from '@/kit/motion/between';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { Emblem } from './emblem';
import { createLogoValues, type LogoVariant, playLogo, setLogoScene } from './logo-motion';

interface Props {
  size?: number;
  /** "wait" goes on turning and breathing after the entrance. */
  mode?: 'intro' | 'wait';
  /** Takes the emblem's place after the entrance. */
  image?: ImageSourcePropType;
  /** Without it the logo stands complete and still. */
  active?: boolean;
  /** Empty for a logo that only decorates. */
  label?: string;
  testID?: string;
  variant?: LogoVariant;
  onSettled?: () => void;
  onDone?: () => void;
  /** The picture could not be loaded; without another one the emblem stays. */
  onImageError?: () => void;
}

/** What tells two pictures apart, though their source is a new object at every redraw. */
const pictureOf = (image?: ImageSourcePropType) =>
  typeof image === 'object' ? JSON.stringify(image) : image;

export function AnimatedLogo({
  size = 120,
  mode = 'intro',
  image,
  active = true,
  label = 'شعار Olvessa',
  testID,
  variant,
  onSettled,
  onDone,
  onImageError,
}: Props) {
  const still = useReduceMotion() || !active;
  const wait = mode === 'wait';
  const [broken, setBroken] = useState<string | number>();
  const source = pictureOf(image);
  const picture = variant || source === broken ? undefined : source;

  const [values] = useState(() => {
    const parts = createLogoValues();
    setLogoScene(parts, { still, wait, picture, variant });
    return parts;
  });
  const settled = useEffectEvent(() => onSettled?.());
  const done = useEffectEvent(() => onDone?.());

  // Before the picture is drawn: a new scene must not flash up in the pose of the last one.
  useLayoutEffect(
    () =>
      playLogo(values, { still, wait, picture, variant }, { settled: () => settled(), done: () => done() }),
    [values, still, wait, picture, variant],
  );

  const { reveal, gather, breathe, tick } = values;
  return (
    <View accessible role="img" aria-label={label} testID={testID} style={{ width: size, height: size }}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            opacity: between(variant === 'done' ? gather : reveal, 1, 0),
            transform: [{ scale: between(reveal, 1, 0.82) }, { scale: between(breathe, 1, 1.035) }],
          },
        ]}
      >
        <Emblem size={size} values={values} />
      </Animated.View>
      {variant === 'done' && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
            { opacity: tick, transform: [{ scale: between(tick, 0.8, 1) }] },
          ]}
        >
          <StateGlyph meaning="done" size={0.9 * size} play={!still} />
        </Animated.View>
      )}
      {picture !== undefined && image !== undefined && (
        <Animated.Image
          source={image}
          accessible={false}
          onError={() => {
            setBroken(picture);
            onImageError?.();
          }}
          style={{
            position: 'absolute',
            width: size,
            height: size,
            borderRadius: 0.24 * size,
            opacity: reveal,
            transform: [{ scale: between(reveal, 0.9, 1) }],
          }}
        />
      )}
    </View>
  );
}
