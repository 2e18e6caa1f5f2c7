/*
 * Shows one digit through a clipped window by shifting a tall strip of figures behind it. The
 * wheel and its animated position are made once and outlive renders; an effect hands it each new
 * digit, to roll to when `moving` and to stand at otherwise. The strip follows the position
 * without a new render.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { T } from '@/kit/text/t';
import { withAlpha } from '@/kit/theme/colors';
import { type DrumLook, drumText } from './drum-look';
import { drumStrip, type RollDirection } from './drum-roll';
import { createWheel } from './wheel-motion';

/**
 * One figure a line, so position times `height` finds a figure: at a height of 40, position 12
 * shifts the strip up by 480.
 */
const STRIP = drumStrip().join('\n');

interface Props {
  digit: number;
  /** How many digits stand to its right. */
  place: number;
  direction: RollDirection;
  /** Rolls up from 0 when it first shows. */
  entering: boolean;
  moving: boolean;
  look: DrumLook;
  /** Told of the wheel's own width, once it has settled. */
  onWidth?: (width: number) => void;
}

/** One digit in its window, which rolls to the next. */
export function Wheel({ digit, place, direction, entering, moving, look, onWidth }: Props) {
  const { height, fontSize, color, drum, shade, padX } = look;
  const [wheel] = useState(() => createWheel(entering ? 0 : digit));
  // Reads `direction` and `place` when a roll begins; a change in them alone starts none.
  const roll = useEffectEvent((to: number) => wheel.roll(to, direction, place));

  useEffect(() => {
    if (moving) roll(digit);
    else wheel.stand(digit);
  }, [digit, moving, wheel]);
  // `stop` itself is the cleanup, so no roll runs on after unmounting.
  useEffect(() => wheel.stop, [wheel]);

  return (
    <View
      onLayout={onWidth && (({ nativeEvent }) => onWidth(nativeEvent.layout.width))}
      style={{
        height,
        paddingHorizontal: padX,
        borderRadius: drum ? Math.round(0.2 * fontSize) : 0,
        overflow: 'hidden',
      }}
    >
      {drum && <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: 0.09 }]} />}
      <Animated.View style={{ transform: [{ translateY: Animated.multiply(wheel.position, -height) }] }}>
        <T bold center fixed allowFontScaling={false} size={fontSize} color={color} style={drumText(look)}>
          {STRIP}
        </T>
      </Animated.View>
      {drum && shade ? <Shades height={Math.round(0.3 * height)} color={shade} /> : null}
    </View>
  );
}

/** The drum curves away above and below. */
function Shades({ height, color }: { height: number; color: string }) {
  const dark = withAlpha(color, 0.85);
  // The same colour with no opacity, so that the fade keeps its hue.
  const clear = withAlpha(color, 0);
  const place = { position: 'absolute', left: 0, right: 0, height } as const;
  return (
    <>
      <LinearGradient colors={[dark, clear]} style={[place, { top: 0 }]} />
      <LinearGradient colors={[clear, dark]} style={[place, { bottom: 0 }]} />
    </>
  );
}
