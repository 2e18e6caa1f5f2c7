import Svg, { ClipPath, Defs, G, Path } from 'react-native-svg';
import { FLOWER_BACKING, FLOWER_PIECES, FLOWER_VIEWBOX } from './flower-artwork';
import { FLOWER_RELIEF } from './relief';
import { useDrawingId } from './use-drawing-id';

/** How far the layers under the emblem stand below it, in 1/56 of its size. */
export const FLOWER_SHADE_DROP = 2;
export const FLOWER_SIDE_DROP = 0.9;

/** Each copy is larger and fainter, which makes a soft edge. */
const SHADES = [
  { scale: 1, opacity: 0.16 },
  { scale: 1.03, opacity: 0.08 },
  { scale: 1.06, opacity: 0.04 },
];

/** What the shade needs around the emblem, as a share of its size. */
const SPREAD = 0.04;

/**
 * Everything outside the emblem. The layer stands lower than the emblem by `drop`, so the hole stands higher by
 * as much.
 */
const Outside = ({ id, drop }: { id: string; drop: number }) => (
  <Defs>
    <ClipPath id={id}>
      <Path
        d={`M-200 -200H1200V1200H-200Z${FLOWER_BACKING}`}
        clipRule="evenodd"
        transform={`translate(0 ${(-drop * 1000) / 56})`}
      />
    </ClipPath>
  </Defs>
);

interface SideProps {
  size?: number;
  color?: string;
}

/** The edge on which the emblem stands. */
export function FlowerSide({ size = 48, color = FLOWER_RELIEF.side }: SideProps) {
  const id = `${useDrawingId()}out`;
  return (
    <Svg width={size} height={size} viewBox={FLOWER_VIEWBOX} style={{ pointerEvents: 'none' }}>
      <Outside id={id} drop={FLOWER_SIDE_DROP} />
      <Path d={FLOWER_BACKING} fill={color} clipPath={`url(#${id})`} clipRule="evenodd" />
    </Svg>
  );
}

interface ShadeProps {
  size?: number;
  strength?: number;
}

/** A soft shade around the emblem's lower part. */
export function FlowerShade({ size = 48, strength = 1 }: ShadeProps) {
  const id = `${useDrawingId()}out`;
  const spread = SPREAD * size;
  const edge = 1000 * SPREAD;
  return (
    <Svg
      width={size + 2 * spread}
      height={size + 2 * spread}
      viewBox={`${-edge} ${-edge} ${1000 + 2 * edge} ${1000 + 2 * edge}`}
      style={{ position: 'absolute', left: -spread, top: -spread, pointerEvents: 'none' }}
    >
      <Outside id={id} drop={FLOWER_SHADE_DROP} />
      <G clipPath={`url(#${id})`} clipRule="evenodd">
        {SHADES.map(({ scale, opacity }) => (
          <G
            key={scale}
            opacity={Math.min(1, opacity * strength)}
            transform={`translate(500 500) scale(${scale}) translate(-500 -500)`}
          >
            {FLOWER_PIECES.map((piece) => (
              <Path key={piece} d={piece} fill="#031a0c" />
            ))}
          </G>
        ))}
      </G>
    </Svg>
  );
}
