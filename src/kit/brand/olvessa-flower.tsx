/*
 * Draws the emblem as layers stacked in a square of `size`: an optional shade, an optional side
 * edge, then the face on top. The exact brand green selects the raised drawing, where `Lights`
 * defines three gradients and `Pieces` paints the petals once with each. Another colour gives a
 * single flat pass. The gradients and the fills that refer to them are tied together by one id
 * prefix, so both must use the same suffixes.
 */
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';
import { useUITheme } from '@/kit/theme/ui-context';
import {
  FLOWER_BACKING,
  FLOWER_PIECE_CENTRES,
  FLOWER_PIECES,
  FLOWER_VIEWBOX,
  flowerDetail,
} from './flower-artwork';
import { FLOWER_SHADE_DROP, FLOWER_SIDE_DROP, FlowerShade, FlowerSide } from './flower-layers';
import { FLOWER_GREEN, FLOWER_RELIEF, type FlowerRelief } from './relief';
import { useDrawingId } from './use-drawing-id';

interface Props {
  size?: number;
  /** The brand's own green draws the emblem in relief, any other colour draws it flat. */
  color?: string;
  /**
   * Read in the raised drawing only; a flat emblem ignores these tones.
   */
  relief?: FlowerRelief;
  /** Fills the gaps between the petals; "surface" takes the theme's. */
  backing?: string;
  /**
   * Takes effect in the raised drawing only, so a flat emblem has no side even when this is true.
   */
  side?: boolean;
  /** Strength of the shade; 0 for none. */
  shade?: number;
  /** Without one the emblem is decoration. */
  label?: string;
  testID?: string;
}

/** The brand's flower. */
export function OlvessaFlower({
  size = 48,
  color = FLOWER_GREEN,
  relief = FLOWER_RELIEF,
  backing,
  side = true,
  shade = 0,
  label,
  testID,
}: Props) {
  const { surface } = useUITheme();
  const id = useDrawingId();
  // Compares the strings as they are: "#81ba5a" in lower case counts as another colour and draws
  // flat.
  const isRaised = color === FLOWER_GREEN;
  const { rim, inset } = flowerDetail(size);
  // A drop counts in 1/56 of the size. At size 48 the side's 0.9 becomes 0.9 * 48 / 56, about
  // 0.77, and the shade's 2 becomes about 1.71.
  const below = (drop: number) =>
    ({ position: 'absolute', left: 0, top: (drop * size) / 56, width: size, height: size }) as const;

  return (
    <View
      {...(label ? { accessible: true, role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
      testID={testID}
      style={{ width: size, height: size }}
    >
      {shade !== 0 && (
        <View style={below(FLOWER_SHADE_DROP)}>
          <FlowerShade size={size} strength={shade} />
        </View>
      )}
      {isRaised && side && (
        <View style={below(FLOWER_SIDE_DROP)}>
          <FlowerSide size={size} color={relief.side} />
        </View>
      )}
      <Svg width={size} height={size} viewBox={FLOWER_VIEWBOX} style={{ position: 'absolute' }}>
        {isRaised && <Lights id={id} relief={relief} />}
        {backing ? <Path d={FLOWER_BACKING} fill={backing === 'surface' ? surface : backing} /> : null}
        {isRaised ? (
          <>
            <Pieces inset={inset} fill={`url(#${id}dome)`} rim={rim} rimColor={relief.side} />
            <Pieces inset={inset} fill={`url(#${id}heart)`} />
            <Pieces inset={inset} fill={`url(#${id}light)`} />
          </>
        ) : (
          <Pieces inset={inset} fill={color} />
        )}
      </Svg>
    </View>
  );
}

interface PiecesProps {
  inset: number;
  fill: string;
  rim?: number;
  rimColor?: string;
}

/**
 * The rim is passed with the dome fill alone. On all three passes its 0.4 opacity would add up to
 * a much darker line.
 */
const Pieces = ({ inset, fill, rim = 0, rimColor }: PiecesProps) =>
  FLOWER_PIECES.map((piece, index) => {
    // Shrinks a petal around its own centre, so the gaps widen evenly. With an inset of 0.9 and a
    // centre at x 300, a point at x 400 goes to 100, then 90, then 390.
    const [x, y] = FLOWER_PIECE_CENTRES[index] ?? [0, 0];
    return (
      <Path
        key={piece}
        d={piece}
        fill={fill}
        {...(rim > 0 && { stroke: rimColor, strokeWidth: rim, strokeOpacity: 0.4 })}
        transform={inset === 1 ? undefined : `translate(${x} ${y}) scale(${inset}) translate(${-x} ${-y})`}
      />
    );
  });

/** A dome on each petal, a darker heart, and light that falls from above on the whole. */
const Lights = ({ id, relief }: { id: string; relief: FlowerRelief }) => (
  <Defs>
    <RadialGradient id={`${id}dome`} cx="0.5" cy="0.5" r="0.62" fx="0.5" fy="0.5">
      <Stop offset="0" stopColor={relief.crest} />
      <Stop offset="0.5" stopColor={relief.body} />
      <Stop offset="1" stopColor={relief.edge} />
    </RadialGradient>
    <RadialGradient
      id={`${id}heart`}
      gradientUnits="userSpaceOnUse"
      cx="500"
      cy="500"
      r="140"
      fx="500"
      fy="500"
    >
      <Stop offset="0" stopColor={relief.side} stopOpacity="0.25" />
      <Stop offset="0.43" stopColor={relief.side} stopOpacity="0.25" />
      <Stop offset="1" stopColor={relief.side} stopOpacity="0" />
    </RadialGradient>
    <LinearGradient id={`${id}light`} gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="1000">
      <Stop offset="0" stopColor="#FFFFFF" stopOpacity="0.24" />
      <Stop offset="0.45" stopColor="#FFFFFF" stopOpacity="0" />
      <Stop offset="0.7" stopColor="#0B2A10" stopOpacity="0" />
      <Stop offset="1" stopColor="#0B2A10" stopOpacity="0.2" />
    </LinearGradient>
  </Defs>
);
