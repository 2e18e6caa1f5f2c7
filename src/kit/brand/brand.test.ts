/*
 * Guards the brand artwork and the arithmetic around it: the petals of the flower, the detail for
 * each size, the colour tones made from a tint, and the placing and outlines of the plus letters.
 * Most cases compare exact numbers or colours, so a change of the artwork shows up here.
 */
import {
  FLOWER_BACKING,
  FLOWER_PETALS,
  FLOWER_PIECE_CENTRES,
  FLOWER_PIECES,
  flowerDetail,
} from './flower-artwork';
import { plusLayout } from './plus-layout';
import { PLUS_LETTERS } from './plus-letters';
import { FLOWER_RELIEF, markRelief } from './relief';

test('the rosette has three rings of eight petals', () => {
  expect(FLOWER_PIECES.join('')).toBe(FLOWER_PETALS);
  expect(FLOWER_PETALS + FLOWER_BACKING).toMatch(/^[MCLZ\d ]+$/);
  // The distance of each piece from (500, 500), the middle of the rosette.
  const ways = FLOWER_PIECE_CENTRES.map(([x, y]) => Math.hypot(x - 500, y - 500));
  const within = (from: number, to: number) => ways.filter((way) => way > from && way < to).length;
  expect([within(378, 390), within(228, 244), within(103, 116)]).toEqual([8, 8, 8]);
});

// The limits belong to the larger step: 100 has a rim of 5 but 99.9 has 3, and 50 still has 3 but
// 49.9 has none.
test.each([
  [100, 5, 1],
  [99.9, 3, 0.985],
  [50, 3, 0.985],
  [49.9, 0, 0.975],
])('at a size of %d a piece has a rim of %d and an inset of %d', (size, rim, inset) =>
  expect(flowerDetail(size)).toEqual({ rim, inset }),
);

test.each([
  [undefined, '#B4DC8E #81BA5A #5E9A3C #3D6D25'],
  ['', '#B4DC8E #81BA5A #5E9A3C #3D6D25'],
  ['#1f5f7a', '#8EC5DC #5A9EBA #3C7E9A #25586D'],
  ['#4A6253', '#A3C8B0 #6DA783 #508664 #375B44'],
])('the tint %s gives %s', (tint, tones) => {
  const { flower } = markRelief(tint);
  // Joining the values pins the order of the keys too.
  expect(Object.values(flower).join(' ')).toBe(tones);
  // Even without a tint a new object comes back, not the shared constant.
  expect(flower).not.toBe(FLOWER_RELIEF);
});

test.each([
  [false, '#5E9A3C #4C7D31 #3F6728 #31511F #31511F'],
  [true, '#C4E3A5 #81BA5A #5E9A3C #2D491D #2D491D'],
])('on a dark surface: %s, the word has the tones %s', (dark, tones) =>
  expect(Object.values(markRelief(undefined, dark).word).join(' ')).toBe(tones),
);

const straight = [-19.4645, -6.8176, 6.6652, 20.2219].map((x) => [x, 0, 0]);
// No bend or a radius of 0 both give the straight row. On the arc, the distance along the row is
// kept: 20.2219 / 40 is 0.50555 rad, or 28.9658°, which puts x at 40 · sin = 19.3715 and y at 40 ·
// (1 − cos) = 5.0036.
test.each([
  [0, 40, straight],
  [1, 0, straight],
  [
    1,
    40,
    [
      [-18.7054, 4.6431, -27.8808],
      [-6.7847, 0.5796, -9.7656],
      [6.6344, 0.554, 9.5472],
      [19.3715, 5.0036, 28.9658],
    ],
  ],
])('letters bent by %d on a radius of %d', (bend, radius, poses) => {
  // The || 0 turns -0 into 0, which toEqual would tell apart.
  const round = (value: number) => Math.round(1e4 * value) / 1e4 || 0;
  expect(plusLayout(11, bend, radius).map(({ x, y, rotate }) => [x, y, rotate].map(round))).toEqual(poses);
});

test.each(PLUS_LETTERS)('the letter $char is one line around its own centre', ({ d, width }) => {
  expect(d.match(/[A-Z]/g)?.join('')).toMatch(/^M[LQ]+$/);
  const numbers = d.match(/-?[\d.]+/g)?.map(Number) ?? [];
  // M, L and Q take their numbers in pairs, so the even places hold the x values.
  const across = numbers.filter((_, at) => at % 2 === 0);
  expect([Math.min(...across), Math.max(...across)]).toEqual([-width / 2, width / 2]);
});
