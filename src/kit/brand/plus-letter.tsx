import Svg, { Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { PLUS_CAP_UNITS, PLUS_LETTERS } from './plus-letters';
import type { WordRelief } from './relief';
import { useDrawingId } from './use-drawing-id';

/** What a drawing needs around its letter, in the units of the outlines. */
const MARGIN = 260;

/** Shares of the capital's height. */
const DEPTH = 0.11;
const SHADOW = 0.17;

interface Props {
  /** Its place in the word. */
  index: number;
  /** The height of a capital. */
  cap: number;
  relief: WordRelief;
  /** A thin band around the letter; none without a colour. */
  halo?: string | null;
  /** The turn of its holder in degrees: what falls from the letter still falls straight down. */
  tilt?: number;
  dark?: boolean;
}

/** One raised letter, drawn around the corner of a holder without a size. */
export function PlusLetter({ index, cap, relief, halo, tilt = 0, dark = false }: Props) {
  const id = `${useDrawingId()}face`;
  const glyph = PLUS_LETTERS[index];
  if (!glyph) return null;

  const units = PLUS_CAP_UNITS / cap;
  const width = glyph.width + 2 * MARGIN;
  const height = PLUS_CAP_UNITS + 2 * MARGIN;
  const radians = (tilt * Math.PI) / 180;
  const dropped = (share: number) => {
    const way = share * PLUS_CAP_UNITS;
    return `translate(${Math.sin(radians) * way} ${Math.cos(radians) * way})`;
  };
  const outlined = (color: string, points: number) => ({
    fill: color,
    stroke: color,
    strokeWidth: points * units,
    strokeLinejoin: 'round' as const,
  });

  return (
    <Svg
      width={width / units}
      height={height / units}
      viewBox={`${-width / 2} ${-height / 2} ${width} ${height}`}
      style={{
        position: 'absolute',
        left: -width / units / 2,
        top: -height / units / 2,
        pointerEvents: 'none',
      }}
    >
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1="0" y1="-350" x2="0" y2="350">
          <Stop offset="0" stopColor={relief.crest} />
          <Stop offset="0.55" stopColor={relief.body} />
          <Stop offset="1" stopColor={relief.edge} />
        </LinearGradient>
      </Defs>
      {halo ? (
        <>
          <Path d={glyph.d} {...outlined(halo, 3.2)} />
          <Path d={glyph.d} {...outlined(halo, 3.2)} transform={dropped(DEPTH)} />
        </>
      ) : null}
      <G opacity={dark ? 0.4 : 0.18}>
        <Path d={glyph.d} {...outlined(relief.side, 0.9)} transform={dropped(SHADOW)} />
      </G>
      {[0.25, 0.5, 0.75, 1].map((part) => (
        <Path key={part} d={glyph.d} fill={relief.side} transform={dropped(part * DEPTH)} />
      ))}
      <Path d={glyph.d} {...outlined(relief.rim, 0.3)} fill={`url(#${id})`} strokeOpacity={0.45} />
    </Svg>
  );
}
