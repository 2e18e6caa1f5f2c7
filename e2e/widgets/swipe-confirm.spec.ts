import { expect, type Locator } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, drag, grab, type Point } from './pointer';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });
test.beforeEach(async ({ page }) => {
  await page.goto('/?show=swipe-confirm&theme=cedar&motion=on');
  // The thumb takes touches as soon as its track has been measured.
  await expect(page.getByTestId('delivery-thumb')).toHaveCSS('touch-action', 'none');
});

const REST = 344;

/** Where a finger finds the thumb, also while that shows the way. */
const placeOf = async (thumb: Locator) => ({ ...(await centreOf(thumb)), x: REST });

test('a drag to the end confirms once, and the thumb returns when the work is over', async ({ page }) => {
  // The work lasts until the test lets the time go on, however slow the machine is.
  await page.clock.install();
  await page.reload();
  const thumb = page.getByTestId('delivery-thumb');
  const place = async () => Math.round((await centreOf(thumb)).x);
  await expect(thumb).toHaveCSS('touch-action', 'none');
  const rest = await placeOf(thumb);

  await grab(page, rest, { x: -200 });
  await expect.poll(place).toBeLessThan(rest.x - 150);
  await page.mouse.move(rest.x - 330, rest.y, { steps: 5 });
  await expect.poll(place).toBeLessThan(60);
  await stopClock(page);
  await page.mouse.up();

  await expect(page.getByTestId('count')).toHaveText('أُكّد 1 مرة');
  await expect(page.getByTestId('delivery')).toHaveAttribute('aria-busy', 'true');
  await page.clock.runFor(1000);
  expect(await place()).toBe(46);
  await page.clock.resume();
  await expect.poll(place).toBe(REST);
  await drag(page, rest, { x: -330 });
  await expect(page.getByTestId('count')).toHaveText('أُكّد 2 مرة');
});

const strays: [string, Point][] = [
  ['a short drag', { x: -120, y: 0 }],
  ['a drag to the right', { x: 40, y: 0 }],
  ['a scroll that starts on the thumb', { x: -4, y: 200 }],
];
for (const [name, way] of strays)
  test(`${name} confirms nothing and leaves the thumb at rest`, async ({ page }) => {
    const thumb = page.getByTestId('delivery-thumb');
    const rest = await placeOf(thumb);
    await grab(page, rest, way);
    await page.waitForTimeout(100); // a hand that stops before it lets go
    await page.mouse.up();
    await expect.poll(async () => Math.round((await centreOf(thumb)).x)).toBe(REST);
    await expect(page.getByTestId('count')).toHaveText('أُكّد 0 مرة');
  });

test('a tap explains the gesture', async ({ page }) => {
  await page.getByTestId('delivery').click({ position: { x: 100, y: 30 } });
  await expect(page.getByText('اسحب الدائرة إلى اليسار')).toBeVisible();
  await expect(page.getByTestId('count')).toHaveText('أُكّد 0 مرة');
  await expect(page.getByText('اسحب الدائرة إلى اليسار')).toBeHidden();
});

test('the line from which a release confirms can be felt both ways', async ({ page }) => {
  const rest = await placeOf(page.getByTestId('delivery-thumb'));
  const felt = () => page.evaluate(() => window.device?.requests.haptics);
  // Far beyond the line: a busy browser can take some of the way for the beginning of the drag.
  await grab(page, rest, { x: -330 });
  await expect.poll(felt).toEqual(['selection']);
  await page.mouse.move(rest.x - 100, rest.y, { steps: 8 });
  await expect.poll(felt).toEqual(['selection', 'selection']);
  await page.mouse.move(rest.x - 330, rest.y, { steps: 8 });
  await page.mouse.up();
  await expect.poll(felt).toEqual(['selection', 'selection', 'selection', 'medium']);
});
