/*
 * Draws product pictures from a few rounded boxes on a pale ground and returns them as PNG bytes.
 * For each point, the boxes are blended over the ground in the order they are listed. Finished
 * pictures stay in a map for the life of the process, so a shape and hue are drawn once.
 */
import { type Colour, png } from './png';

const SIZE = 192;

/** A rounded box: centre, half its width and height, radius of its corners, and how dark it is. */
type Box = [x: number, y: number, halfWidth: number, halfHeight: number, radius: number, shade: number];

/**
 * Coordinates run from -80 to 80 with the origin in the middle and y growing downwards. Later
 * boxes cover earlier ones, so order matters. A shade of 0 paints the ground colour, which cuts
 * the opening in the bag's handle.
 */
const shapes: Record<string, Box[]> = {
  bottle: [
    [0, 14, 26, 42, 12, 0.62],
    [0, -38, 10, 14, 3, 0.62],
    [0, -56, 14, 8, 3, 0.4],
    [0, 18, 26, 16, 0, 0.95],
  ],
  jar: [
    [0, 12, 38, 32, 12, 0.62],
    [0, -30, 34, 10, 4, 0.4],
    [0, 14, 38, 12, 0, 0.95],
  ],
  box: [
    [0, 6, 40, 40, 6, 0.62],
    [0, -26, 40, 8, 6, 0.4],
    [0, 12, 16, 14, 4, 0.95],
  ],
  tube: [
    [0, -10, 20, 42, 8, 0.62],
    [0, 46, 14, 10, 3, 0.4],
    [0, -12, 12, 22, 4, 0.95],
  ],
  pan: [
    [-14, 6, 38, 26, 14, 0.5],
    [44, -6, 24, 6, 5, 0.35],
    [-14, -14, 42, 6, 5, 0.7],
  ],
  towel: [
    [0, 22, 46, 14, 10, 0.62],
    [0, -4, 46, 12, 10, 0.75],
    [0, -28, 46, 12, 10, 0.88],
  ],
  bag: [
    [0, 12, 38, 34, 10, 0.62],
    [0, -28, 20, 14, 12, 0.45],
    [0, -24, 12, 10, 8, 0],
    [0, 10, 12, 8, 4, 0.95],
  ],
};

/** How far a point lies outside a box; negative inside. */
function distance([centreX, centreY, halfWidth, halfHeight, radius]: Box, x: number, y: number): number {
  // For the box [0, 14, 26, 42, 12] and its centre point, outX is -14 and outY is -30. The result
  // is -14 - 12 = -26, the way to the nearest side.
  const outX = Math.abs(x - centreX) - halfWidth + radius;
  const outY = Math.abs(y - centreY) - halfHeight + radius;
  return Math.hypot(Math.max(outX, 0), Math.max(outY, 0)) + Math.min(Math.max(outX, outY), 0) - radius;
}

function hsl(hue: number, saturation: number, lightness: number): Colour {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (shift: number) => {
    const position = (shift + hue / 30) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(position - 3, 9 - position, 1))));
  };
  return [channel(0), channel(8), channel(4)];
}

const mix = (below: Colour, above: Colour, cover: number): Colour => [
  below[0] + (above[0] - below[0]) * cover,
  below[1] + (above[1] - below[1]) * cover,
  below[2] + (above[2] - below[2]) * cover,
];

function draw(boxes: Box[], hue: number): Buffer {
  const scale = SIZE / 160;
  return png(SIZE, (column, row) => {
    const x = column / scale - 80;
    const y = row / scale - 80;
    const ground = hsl(hue, 0.45, 0.93 - 0.06 * (row / SIZE));
    return boxes.reduce<Colour>((colour, box) => {
      // Softens the edge over one pixel: a point on the outline is covered by half, and half a
      // pixel further in or out gives 1 or 0. The distance is scaled first because boxes are
      // measured in units of 1.2 pixels.
      const cover = Math.min(1, Math.max(0, 0.5 - distance(box, x, y) * scale));
      const shade = box[5];
      return cover === 0 ? colour : mix(colour, shade === 0 ? ground : hsl(hue, 0.42, shade), cover);
    }, ground);
  });
}

const drawn = new Map<string, Buffer>();

/** A plain picture of a product's packaging, in one colour. */
export function picture(shape: string, hue: number): Buffer {
  // Hues a full turn apart share a picture, so 400 and 40 give the same key. An unknown shape is
  // drawn as a box but kept under its own name.
  const key = `${shape} ${hue % 360}`;
  const known = drawn.get(key) ?? draw(shapes[shape] ?? shapes.box ?? [], hue % 360);
  drawn.set(key, known);
  return known;
}
