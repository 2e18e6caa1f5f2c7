/*
 * Checks how a press on the mark moves through its phases, when the mark shows, and how long it
 * takes to settle. The phases and events are crossed into 84 pairs; the table below holds just the
 * pairs that lead somewhere, so a transition added to portalStep by mistake fails as well.
 */
import { type PortalEvent, type PortalPhase, portalStep } from './gestures';
import { settleMs } from './motion';
import { portalVisibility } from './visibility';

const phases: PortalPhase[] = ['rest', 'scene', 'pressed', 'armed', 'dragging', 'settling', 'opening'];
const events: PortalEvent[] = [
  ...(
    ['sceneStart', 'sceneEnd', 'pressIn', 'longPress', 'release', 'cancel', 'settled', 'opened'] as const
  ).map((type) => ({ type })),
  ...[2, 3, 10, 11].map((distance) => ({ type: 'move' as const, distance })),
];

/** Every pair that is not here changes nothing. */
const steps: Record<string, string> = {
  'rest sceneStart': 'scene',
  'scene sceneEnd': 'rest',
  'rest pressIn': 'pressed',
  'scene pressIn': 'pressed stopScene',
  'settling pressIn': 'pressed stopScene',
  'pressed longPress': 'armed lift',
  'pressed move 11': 'rest drop',
  'armed move 3': 'dragging',
  'armed move 10': 'dragging',
  'armed move 11': 'dragging',
  'pressed release': 'opening open',
  'armed release': 'rest drop',
  'dragging release': 'settling commit',
  'pressed cancel': 'rest drop',
  'armed cancel': 'rest drop',
  'dragging cancel': 'settling revert',
  'settling settled': 'rest',
  'opening opened': 'rest',
};

test.each(phases)('a mark in "%s" answers every event', (phase) => {
  for (const event of events) {
    // Gives keys such as "armed move 3", which relies on type coming before distance in the event.
    // The distances 2, 3, 10 and 11 lie on both sides of the two slops, 2 for armed and 10 for
    // pressed.
    const name = [phase, ...Object.values(event)].join(' ');
    const step = portalStep(phase, event);
    expect([name, step.phase, ...step.effects].join(' ')).toBe(`${name} ${steps[name] ?? phase}`);
  }
});

/**
 * The situation in which the mark is shown; a case overrides only the fields it is about.
 */
const free = { surface: 'orders', keyboard: false, overlay: false, locked: false, interacting: false };
test.each([
  [{}, 'shown'],
  [{ interacting: true }, 'quiet'],
  [{ surface: 'plus', interacting: true }, 'hidden'],
  [{ surface: 'layer' }, 'hidden'],
  [{ keyboard: true }, 'hidden'],
  [{ overlay: true }, 'hidden'],
  [{ locked: true }, 'hidden'],
])('with %j the mark is %s', (situation, presence) =>
  expect(portalVisibility({ ...free, ...situation })).toBe(presence),
);

// The sign of the distance doesn't matter: 250 + 600 / 12 = 300. The last case would reach 1000
// and is capped at 450.
test.each([
  [0, 250],
  [-600, 300],
  [1200, 350],
  [9000, 450],
])('over %d points it settles in %d ms', (distance, ms) => expect(settleMs(distance)).toBe(ms));
