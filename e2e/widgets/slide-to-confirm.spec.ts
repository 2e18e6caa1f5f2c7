/*
 * Slides, taps and presses the confirming control, and checks when it sends, where its thumb ends
 * up and what is felt on the way. The thumb rests on the right at x 346 and docks on the left at
 * 44, so a slide forward makes x smaller. `moveTo` and `hold` let the stopped clock go on together
 * with the pointer, which fixes the speed of each gesture; `slide` adds the release. After that a
 * test has to run the clock itself before it looks at the thumb.
 */
import { expect, type Page } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, type Point } from './pointer';

const REST = { x: 346, y: 44 };
const DOCK = 44;
const HINT_MS = 1500;

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

// The time of these tests goes on step by step, however slow the machine is.
test.beforeEach(async ({ page }) => {
  // Installed before the page loads, so that its timers belong to this clock from the start.
  await page.clock.install();
  await page.goto('/?show=slide-to-confirm&theme=cedar&motion=on');
  await page.getByTestId('request').waitFor();
  await stopClock(page);
  await page.clock.runFor(HINT_MS);
});

/** Moves the pointer as a hand does, 100 points in a tenth of a second. */
async function moveTo(page: Page, from: Point, to: Point) {
  // Each step covers at most 16 points and takes 16 ms: 80 points make 5 steps. A way of no length
  // still makes one move.
  const steps = Math.max(1, Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / 16));
  for (let step = 1; step <= steps; step++) {
    await page.mouse.move(
      from.x + ((to.x - from.x) * step) / steps,
      from.y + ((to.y - from.y) * step) / steps,
    );
    await page.clock.runFor(16);
  }
}

/** Puts the pointer down, leads it along and stops; it stays down. */
async function hold(page: Page, ...points: Point[]) {
  const [start = REST, ...way] = points;
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.clock.runFor(16);
  let last = start;
  for (const point of way) {
    await moveTo(page, last, point);
    last = point;
  }
  // The pause makes the release a still one. A test that wants a quick release calls `moveTo`
  // after `hold` and lets go at once.
  await page.clock.runFor(150);
}

async function slide(page: Page, ...points: Point[]) {
  await hold(page, ...points);
  await page.mouse.up();
}

const at = (x: number, y = REST.y) => ({ x, y });
const thumb = async (page: Page, name = 'request') =>
  Math.round((await centreOf(page.getByTestId(`${name}-thumb`))).x);
const sent = (page: Page, times: number) => expect(page.getByTestId('count')).toHaveText(`أُرسل ${times} مرة`);
const says = (page: Page, text: string, name = 'request') =>
  expect(page.getByTestId(name).getByText(text).first()).toBeVisible();

test('a slide into the ring sends once; the thumb comes back from a failure and stays after a success', async ({
  page,
}) => {
  await hold(page, REST, at(50));
  await says(page, 'أفلتي للإرسال');
  await sent(page, 0);
  await page.mouse.up();
  await page.clock.runFor(300);
  expect(await thumb(page)).toBe(DOCK);
  await expect(page.getByTestId('request')).toHaveAttribute('aria-busy', 'true');

  // While the request runs, nothing that a finger does counts.
  await slide(page, at(DOCK), at(100));
  await slide(page, at(DOCK));
  expect(await thumb(page)).toBe(DOCK);
  await sent(page, 1);

  // The two gestures above took 230 and 166 ms, so with the 300 before them the request is 2196 ms
  // old when its failure is looked for.
  await page.clock.runFor(1500);
  await says(page, 'تعذّر الإرسال، اسحبي مرة أخرى');
  await page.clock.runFor(1000);
  expect(await thumb(page)).toBe(REST.x);
  await slide(page, REST, at(50));
  await page.clock.runFor(2000);
  await says(page, 'أُرسل الطلب');
  await sent(page, 2);
  expect(await thumb(page)).toBe(DOCK);
  await expect(page.getByTestId('felt')).toHaveText(
    'light light medium heavy error light light medium heavy success',
  );
});

/**
 * Each entry has a name, the points after the start, how often it sends and what is felt. Entering
 * the ring gives `medium`, and going back to 150 adds `soft`. At 104 no `soft` has come yet, but
 * letting go there sends nothing.
 */
const ways: [string, Point[], number, string][] = [
  ['let go early', [at(120)], 0, 'light light'],
  ['taken back from the ring', [at(50), at(150)], 0, 'light light medium soft'],
  ['let go a little before the ring', [at(50), at(104)], 0, 'light light medium'],
  ['pushed behind its start', [at(386)], 0, ''],
  ['let go beyond the end', [at(2)], 1, 'light light medium heavy'],
  ['let go outside the track', [at(60, 400)], 1, 'light light medium heavy'],
];
for (const [name, points, times, felt] of ways)
  test(`a thumb ${name} sends ${times} times`, async ({ page }) => {
    await slide(page, REST, ...points);
    await page.clock.runFor(1000);
    expect(await thumb(page)).toBe(times ? DOCK : REST.x);
    await sent(page, times);
    await expect(page.getByTestId('felt')).toHaveText(felt);
  });

test('a quick release sends from half-way, but not back towards the start', async ({ page }) => {
  await hold(page, REST, at(100));
  await moveTo(page, at(100), at(180));
  await page.mouse.up();
  await page.clock.runFor(1000);
  await sent(page, 0);

  await hold(page, REST);
  // No pause follows, so the thumb is let go at full speed at 140 and sends. A still release at
  // 120, which is further along, does not.
  await moveTo(page, REST, at(140));
  await page.mouse.up();
  await sent(page, 1);
});

test('a thumb on its way home is taken up where it is', async ({ page }) => {
  await slide(page, REST, at(126));
  // After 60 ms the thumb has to be between the two ends of its way home, clear of both 126 and
  // 346; otherwise the next grip would prove nothing.
  await page.clock.runFor(60);
  const flight = await thumb(page);
  expect(flight).toBeGreaterThan(140);
  expect(flight).toBeLessThan(326);

  await hold(page, at(flight), at(flight - 10));
  expect(Math.abs((await thumb(page)) - (flight - 10))).toBeLessThanOrEqual(1);
  await moveTo(page, at(flight - 10), at(DOCK));
  await page.mouse.up();
  await sent(page, 1);
});

test('two taps send, one tap does not', async ({ page }) => {
  const { y } = await centreOf(page.getByTestId('unanswered-thumb'));
  // The first tap brings the thumb from 346 to 86, where the second has to meet it. Without a
  // second tap it is back at its start after 4000 ms.
  const primed = at(REST.x - 260, y);
  await slide(page, at(REST.x, y));
  await page.clock.runFor(300);
  await says(page, 'اضغطي مرة أخرى للإرسال', 'unanswered');
  expect(await thumb(page, 'unanswered')).toBe(primed.x);
  await page.clock.runFor(4000);
  expect(await thumb(page, 'unanswered')).toBe(REST.x);

  await slide(page, at(REST.x, y));
  await page.clock.runFor(300);
  await slide(page, primed);
  await says(page, 'جارٍ إرسال الطلب…', 'unanswered');
  // Nobody reports any work, so the thumb comes back.
  await page.clock.runFor(2000);
  await says(page, 'لا يردّ أحد على هذا الطلب', 'unanswered');
  expect(await thumb(page, 'unanswered')).toBe(REST.x);
});

test('a finger slides it, and a keyboard presses it', async ({ page }) => {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', REST);
  for (let step = 1; step <= 12; step++) {
    // Twelve steps of 25 lead from 346 to 46, just short of the dock.
    const x = REST.x - 25 * step;
    await touch('touchMove', at(x, REST.y + step));
    // The browser hands a touch on in its own time, and may make one of several.
    await expect.poll(() => thumb(page)).toBe(x);
    await page.clock.runFor(16);
  }
  await touch('touchEnd');
  await sent(page, 1);

  // A running request ignores what is done to it, so the first one gets time to end before the key
  // is pressed.
  await page.clock.runFor(3000);
  await page.getByRole('button', { name: 'طلب القبض' }).press('Enter');
  await sent(page, 2);
});
