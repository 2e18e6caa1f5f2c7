/*
 * Checks the scenes from both ends: the tracks that buildScene makes, and the choice and timing by
 * which pickScene and sceneGap put scenes in a row. Tracks are read at exact instants, and chances
 * are measured by running evenly spaced draws through the picker, so nothing here depends on real
 * randomness.
 */
import { buildScene } from './build-scene';
import { pickScene, sceneGap, scenesFor } from './pick-scene';
import { familyOf, SCENE_FAMILIES, SCENES, type SceneId } from './scene-ids';
import { REST, type SceneChannel, type SceneKeyframe } from './track';

const room = { tour: { dx: 64, dy: -12 }, roll: 28, up: 200, dir: 1 as const };

/** The value that a track has reached at an instant that ends one of its keyframes. */
function at(keyframes: readonly SceneKeyframe[] | undefined, instant: number) {
  // Adds up the durations until they equal the instant. An instant in the middle of a keyframe
  // matches nothing and gives undefined, so the tables below may name only ends of keyframes.
  let ms = 0;
  return keyframes?.find((keyframe) => {
    ms += keyframe.ms;
    return ms === instant;
  })?.to;
}

test.each(SCENES)('%s moves in step and comes back to rest', (id) => {
  for (const dir of [1, -1] as const) {
    // The direction also serves as the spin, so both senses of a turn are covered.
    const scene = buildScene(id, { ...room, dir }, dir);
    expect(scene).toMatchObject({ id, family: familyOf(id) });
    expect(SCENE_FAMILIES).toContain(scene?.family);
    for (const [channel, keyframes] of Object.entries(scene?.tracks ?? {})) {
      // The channel is compared along with the value so that a failure names it.
      expect([channel, keyframes.reduce((sum, { ms }) => sum + ms, 0)]).toEqual([channel, scene?.total]);
      // These two end on a full turn, which looks like rest; every other track must end on its
      // value in REST.
      const turns = channel === 'rotate' && ['flip.somersault', 'spin.turn'].includes(id);
      expect([channel, keyframes.at(-1)?.to]).toEqual([
        channel,
        turns ? 360 * dir : Object.entries(REST).find(([name]) => name === channel)?.[1],
      ]);
    }
  }
});

// The inner keys are milliseconds from the start of the scene. In hop.single, y reaches -44 at 140
// + 270 = 410.
test.each<[SceneId, number, Partial<Record<SceneChannel, Record<number, number>>>]>([
  ['hop.single', 1380, { y: { 410: -44, 700: 0, 1070: -12 }, x: { 700: 14 }, rotate: { 410: 7 } }],
  [
    'hop.double',
    1380,
    { y: { 310: -24, 490: 0, 870: -34 }, x: { 490: 12, 1090: 0 }, scaleX: { 1180: 1.13 } },
  ],
  [
    'flip.somersault',
    1170,
    { y: { 420: -64, 710: 0 }, rotate: { 700: 360 }, scaleY: { 810: 0.82, 950: 1.05 } },
  ],
  ['flip.roll', 1360, { x: { 580: 20, 1220: 0 }, rotate: { 580: 360, 1220: -5 } }],
  ['spin.turn', 1140, { rotate: { 220: -28, 900: 368 }, y: { 580: -8 }, scaleX: { 580: 0.94, 940: 1 } }],
  [
    'dance.sway',
    1540,
    { x: { 620: 10 }, y: { 150: -5, 460: -5, 780: -5, 1100: -5, 1400: -10 }, wr: { 1340: -3 } },
  ],
  [
    'dance.bounce',
    1220,
    { y: { 170: -12, 490: -12, 830: -18, 1000: 0 }, rotate: { 640: -7 }, wr: { 740: 4 } },
  ],
  ['tour.arc', 1680, { x: { 640: 64 }, gy: { 640: -12 }, y: { 380: -32, 640: -12, 1240: -28 } }],
  [
    'tour.steps',
    1600,
    { x: { 280: 32, 560: 64, 1140: 32, 1420: 0 }, gy: { 560: -12 }, y: { 140: -20, 420: -26 } },
  ],
  ['greet.bow', 1060, { rotate: { 400: 16, 800: -4 }, y: { 400: 5 }, wr: { 460: -6, 800: 3 } }],
  ['greet.nod', 840, { rotate: { 150: 8, 300: -1, 450: 6 }, y: { 450: 2 }, wr: { 250: 4, 400: -2 } }],
  [
    'fetch.walk',
    2370,
    { wx: { 500: 13, 890: 26, 1280: 38, 2110: 0 }, arm: { 1610: 1, 2310: 0 }, wr: { 1710: -6 } },
  ],
])('%s lasts %d ms and keeps its beats', (id, total, beats) => {
  const scene = buildScene(id, room);
  expect(scene?.total).toBe(total);
  const tracks = new Map(Object.entries(scene?.tracks ?? {}));
  // Rebuilds the shape of the expected table from the real tracks, reading only the instants it
  // names.
  const reached = Object.entries(beats).map(([channel, instants]) => [
    channel,
    Object.fromEntries(
      Object.keys(instants).map((instant) => [instant, at(tracks.get(channel), Number(instant))]),
    ),
  ]);
  expect(Object.fromEntries(reached)).toEqual(beats);
});

test('a scene plays towards the side that the mark faces, in the room that it has', () => {
  // The way out of the roll ends at 120 + 460 = 580 ms, where x shows how far it went.
  const roll = (fields: object) => at(buildScene('flip.roll', { ...room, ...fields })?.tracks.x, 580);
  expect([roll({ roll: 40 }), roll({ roll: 8 }), roll({ roll: -5, dir: -1 }), roll({ dir: -1 })]).toEqual([
    20, 8, 0, -20,
  ]);
  // The default room has no tour, so the arc is played without leaving the place.
  expect(buildScene('tour.arc')?.tracks.x?.every(({ to }) => to === 0)).toBe(true);
  expect(buildScene('hop.triple', room)).toBeUndefined();
});

/** The scenes that can follow and their weights, found by drawing through the whole range. */
function odds(choice: Omit<Parameters<typeof pickScene>[0], 'random'>, sum: number) {
  // The sum must be the total weight of the candidates. Each draw then stands for 1/200 of weight,
  // and a weight of 1.25 is met by 250 draws; with a wrong sum the counts no longer match.
  const draws = 200 * sum;
  const counts: Record<string, number> = {};
  for (let draw = 0; draw < draws; draw++) {
    // The added half keeps a draw off the border between two scenes. When nothing is picked, the
    // template turns undefined into the key "undefined".
    const id = `${pickScene({ ...choice, random: () => (draw + 0.5) / draws })}`;
    counts[id] = (counts[id] ?? 0) + 1;
  }
  return Object.fromEntries(Object.entries(counts).map(([id, count]) => [id, count / 200]));
}

const lively = { personality: 'lively', room } as const;
/**
 * The tour is the third scene from the end, so it still bars big ones; one more scene pushes it
 * out of the last three.
 */
const after: SceneId[] = ['tour.arc', 'greet.bow', 'hop.single'];
// The weight of a family is shared among its scenes in the pool: 2.5 for hop becomes 1.25 each.
// After greet.bow only greet.nod is fresh, so it gets the whole 3.
test.each([
  [
    'the first scene is a small one',
    { ...lively, history: [] },
    8,
    {
      'hop.single': 1.25,
      'hop.double': 1.25,
      'dance.sway': 1.25,
      'dance.bounce': 1.25,
      'greet.bow': 1.5,
      'greet.nod': 1.5,
    },
  ],
  [
    'after a big one come small ones, and none again',
    { ...lively, history: after },
    7,
    { 'spin.turn': 1.5, 'dance.sway': 1.25, 'dance.bounce': 1.25, 'greet.nod': 3 },
  ],
  [
    'three scenes later big ones are back',
    { ...lively, history: [...after, 'dance.sway'] },
    10,
    {
      'hop.double': 2.5,
      'flip.somersault': 0.5,
      'flip.roll': 0.5,
      'spin.turn': 1.5,
      'tour.steps': 1,
      'greet.nod': 3,
      'fetch.walk': 1,
    },
  ],
  [
    'a calm mark has four scenes',
    { ...lively, personality: 'calm', history: ['greet.bow', 'hop.double'] },
    5.5,
    { 'greet.nod': 3, 'dance.sway': 2.5 },
  ],
  [
    'little room leaves little scenes',
    { ...lively, room: { roll: 0, up: 16, dir: 1 }, history: ['hop.single'] },
    7,
    { 'spin.turn': 1.5, 'dance.sway': 2.5, 'greet.bow': 1.5, 'greet.nod': 1.5 },
  ],
  [
    'too little room leaves none',
    { ...lively, room: { roll: 0, up: 5, dir: 1 }, history: ['greet.bow'] },
    1,
    { undefined: 1 },
  ],
  ['a still mark plays none', { ...lively, personality: 'still', history: [] }, 1, { undefined: 1 }],
] satisfies [string, Omit<Parameters<typeof pickScene>[0], 'random'>, number, object][])(
  '%s',
  (_, choice, sum, weights) => expect(odds(choice, sum)).toEqual(weights),
);

// The side reach may use the margin of 16 as well. With 0 to roll, the 20 of both scenes is too
// much; with 13 it fits, but flip.roll also wants at least 14.
test.each([
  [0, ['flip.roll', 'fetch.walk']],
  [13, ['flip.roll']],
  [14, []],
])('with %d points to roll these are left out: %j', (roll, missing) => {
  // A family can't follow itself, so one history would always hide some scenes; four from
  // different families together show all that fit. The sum of 1 is enough, as only the ids matter.
  const picked = new Set(
    (['hop.single', 'spin.turn', 'greet.bow', 'dance.sway'] as const).flatMap((last) =>
      Object.keys(odds({ ...lively, room: { roll, up: 200, dir: 1 }, history: [last] }, 1)),
    ),
  );
  // The rooms above have no tour, so tours could never be picked.
  const withoutTour = scenesFor('lively').filter((id) => familyOf(id) !== 'tour');
  expect(withoutTour.filter((id) => !picked.has(id))).toEqual(missing);
});

test('scenes are apart by personality', () => {
  // Gives the middle of a range, such as 3500 between 2500 and 4500.
  const half = () => 0.5;
  expect([sceneGap('lively', half, true), sceneGap('lively', half), sceneGap('calm', half)]).toEqual([
    3500, 12000, 19000,
  ]);
  expect(sceneGap('still', half, true)).toBeUndefined();
});
