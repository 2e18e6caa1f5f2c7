/*
 * Drives the slide control without a view, on fake timers. `open` makes a slide, records its
 * haptics, its last phase and its offset, and calls `begin`; tests then touch it through `grab`,
 * `move` and `release`, or change the inputs through `set`, which passes them to `follow`. Offsets
 * are negative, as the thumb goes left.
 */
import { createSlide, type SlideInputs, type SlidePhase } from './slide-control';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** A thumb with 300 points to go; `state` is its phase and where it stands. */
function open(fields: Partial<SlideInputs> = {}) {
  const felt: string[] = [];
  const onConfirm = jest.fn();
  let inputs: SlideInputs = {
    ...{ travel: 300, still: false, disabled: false, busy: false, done: false },
    onConfirm,
    onHaptic: (kind) => felt.push(kind),
    ...fields,
  };
  let phase: SlidePhase | undefined;
  let x = 0;
  const slide = createSlide(inputs, (next) => {
    phase = next;
  });
  slide.values.offset.addListener(({ value }) => {
    x = value;
  });
  slide.begin();
  return {
    ...slide,
    felt,
    onConfirm,
    state: () => [phase, Math.round(x)],
    set: (changes: Partial<SlideInputs>) => {
      inputs = { ...inputs, ...changes };
      slide.follow(inputs);
    },
    grab: (dx: number) => {
      slide.grant();
      slide.move(dx);
    },
  };
}

test.each([{ busy: true }, { done: true }])(
  'a finger that came down before %j sends nothing, then or later',
  async (work) => {
    const slide = open();
    slide.grab(-280);
    slide.set(work);
    await wait(400);
    slide.move(-100);
    expect(slide.state()).toEqual([Object.keys(work)[0], -300]);
    expect(slide.canSlide()).toBe(false);
    slide.activate();
    // After `busy` this changes nothing; after `done` it starts work, so that both cases fail on
    // the next line.
    slide.set({ busy: true, done: false });
    slide.set({ busy: false });
    // Long enough to spring home, but short of the 2500 ms for which a failure is shown.
    await wait(600);
    slide.move(-290);
    slide.release(-290, 0);
    expect(slide.state()).toEqual(['failed', 0]);
    expect(slide.onConfirm).not.toHaveBeenCalled();
  },
);

test('a thumb that is switched off under the finger stays and goes home', async () => {
  const slide = open();
  slide.grab(-280);
  slide.set({ disabled: true });
  slide.move(-100);
  expect(slide.state()).toEqual(['armed', -280]);
  // At 290 of 300 points this would send if the thumb were not disabled.
  slide.release(-290, -2);
  await wait(1000);
  expect(slide.state()).toEqual(['idle', 0]);
  expect(slide.onConfirm).not.toHaveBeenCalled();
});

test('a late answer to one request leaves the next one alone', async () => {
  const answers: (() => void)[] = [];
  const slide = open({ onConfirm: () => new Promise<void>((resolve) => answers.push(resolve)) });
  slide.activate();
  slide.activate();
  expect(answers).toHaveLength(1);
  slide.set({ busy: true });
  slide.set({ busy: false });
  await wait(3000);
  slide.activate();
  answers[0]?.();
  // Longer than the 900 ms allowed to a caller without a promise; a pending promise has no such
  // limit.
  await wait(2000);
  expect(slide.state()).toEqual(['launch', -300]);
  answers[1]?.();
  await wait(1000);
  expect(slide.state()).toEqual(['idle', 0]);
  expect(slide.felt).toEqual(['heavy', 'error', 'heavy']);
});

// A throw is turned into a settled promise, so the thumb comes back without the 900 ms wait.
test.each([
  ['throws', () => JSON.parse('{'), 0],
  ['answers nothing', () => undefined, 900],
])('a caller that %s gives the thumb back', async (_, onConfirm, ms) => {
  const slide = open({ onConfirm, still: true });
  slide.activate();
  expect(slide.state()).toEqual(['launch', -300]);
  await wait(ms);
  // Without motion the thumb still glides home, in 120 ms.
  await wait(60);
  expect(slide.state()[1]).toBeLessThan(0);
  await wait(100);
  expect(slide.state()).toEqual(['idle', 0]);
});

test('the next drag finds its plane again after a request that was over at once', async () => {
  const slide = open({ onConfirm: async () => undefined });
  let flight = 0;
  slide.values.flight.addListener(({ value }) => {
    flight = value;
  });
  // The promise settles within the 80 ms before take-off; landing must end that wait too, or the
  // plane would fly off afterwards and stay hidden.
  slide.activate();
  await wait(2000);
  expect([...slide.state(), flight]).toEqual(['idle', 0, 0]);
});

test('a thumb made for finished work stands in the ring and is not felt', () => {
  const slide = open({ done: true, travel: 0 });
  slide.set({ travel: 300 });
  expect(slide.state()).toEqual(['done', -300]);
  // With no work before it, the end of `done` is no failure: the phase stays 'done' and the thumb
  // locked.
  slide.set({ done: false });
  expect([slide.canSlide(), slide.felt]).toEqual([false, []]);
});

test('a failure is shown for a while, until the next touch at the latest', async () => {
  const slide = open();
  // Untouched, the failure ends by its timer, as 1000 + 1600 ms is past 2500; in the second round
  // `grant` ends it.
  for (const touch of [false, true]) {
    slide.set({ busy: true });
    slide.set({ busy: false });
    await wait(1000);
    expect(slide.state()).toEqual(['failed', 0]);
    if (touch) slide.grant();
    else await wait(1600);
    expect(slide.state()).toEqual(['idle', 0]);
  }
});
