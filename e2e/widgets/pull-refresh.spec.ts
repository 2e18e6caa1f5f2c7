/*
 * Pulls the lists of the gallery down with a mouse and with touches, and checks when that
 * refreshes, when it does nothing and how the list comes back. Each test starts on a freshly
 * loaded page with motion on. The outcome is read from the page itself: `count` tells how often a
 * refresh was asked for, `pull-indicator` whether one is on show, and the place of the orders how
 * far the list is held down.
 */
import { expect } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, drag, grab, type Point } from './pointer';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });
test.beforeEach(async ({ page }) => {
  await page.goto('/?show=pull-refresh&theme=cedar&motion=on');
  await page.getByTestId('list').waitFor();
});

test('a pull past the trigger refreshes once and holds the list until the refresh has ended', async ({
  page,
}) => {
  // The refresh lasts until the test lets the time go on, however slow the machine is.
  await page.clock.install();
  // The page was already open when the clock was installed; loading it again makes the list start
  // under that clock.
  await page.reload();
  const list = page.getByTestId('list');
  await list.waitFor();
  await stopClock(page);
  const orders = list.getByTestId('orders');
  const rest = await centreOf(orders);
  const pulled = async () => Math.round((await centreOf(orders)).y - rest.y);

  await grab(page, rest, { y: 230 });
  // The one `selection` shows that the trigger has been passed, so the hand lets go only after it.
  await expect.poll(() => page.evaluate(() => window.device?.requests.haptics)).toEqual(['selection']);
  await page.mouse.up();

  await expect(list.getByTestId('count')).toHaveText('حُدّثت 1 مرة');
  await page.clock.runFor(1000);
  await expect(list.getByLabel('جارٍ التحديث')).toBeVisible();
  expect(await pulled()).toBe(56);
  // The refresh still runs after 1000 ms, with the list held 56 below its rest. A second full pull
  // during that time must not count: the number is still 1 once the list is back at 0.
  await drag(page, rest, { y: 230 });
  await page.clock.runFor(2000);
  expect(await pulled()).toBe(0);
  await expect(list.getByTestId('count')).toHaveText('حُدّثت 1 مرة');
});

/**
 * Each entry has a name, the way of the hand and how far the list is scrolled beforehand. The last
 * one goes 230 down, which refreshes from the top, so only the 200 already scrolled keep it from
 * doing so.
 */
const others: [string, Point, number][] = [
  ['a short pull', { x: 0, y: 150 }, 0],
  ['a sideways swipe', { x: 250, y: 150 }, 0],
  ['a pull in the middle of the list', { x: 0, y: 230 }, 200],
];
for (const [name, way, scrolled] of others)
  test(`${name} refreshes nothing`, async ({ page }) => {
    const list = page.getByTestId('list');
    await list.getByTestId('orders').evaluate((element, y) => {
      element.scrollTop = y;
    }, scrolled);
    await page.waitForTimeout(200); // the list has reported where it is
    await drag(page, { x: 100, y: 120 }, way);
    await expect(list.getByTestId('pull-indicator')).toHaveCSS('opacity', '0');
    await expect(list.getByTestId('count')).toHaveText('حُدّثت 0 مرة');
  });

test('the list returns by itself when its owner does not refresh', async ({ page }) => {
  const list = page.getByTestId('idle');
  await drag(page, await centreOf(list.getByText('طلب 1', { exact: true })), { y: 230 });
  await expect(list.getByLabel('جارٍ التحديث')).toBeVisible();
  // Nothing but the list itself can end this, so the indicator is awaited without any further
  // gesture.
  await expect(list.getByTestId('pull-indicator')).toHaveCSS('opacity', '0');
  await expect(list.getByTestId('count')).toHaveText('حُدّثت 1 مرة');
});

test('a list whose refresh has gone cannot be pulled, and keeps its place', async ({ page }) => {
  const list = page.getByTestId('idle');
  const orders = list.getByTestId('orders');
  const scrollTo = (top: number) =>
    orders.evaluate((element, y) => {
      element.scrollTop = y;
    }, top);
  await scrollTo(300);
  await list.getByRole('switch', { name: 'متصل' }).click();
  expect(await orders.evaluate((element) => element.scrollTop)).toBe(300);

  await scrollTo(0);
  const first = list.getByText('طلب 1', { exact: true });
  const rest = await centreOf(first);
  await grab(page, rest, { y: 150 });
  // Measured while the pointer is still down; with 0 digits the row may differ by less than half a
  // point.
  expect((await centreOf(first)).y).toBeCloseTo(rest.y, 0);
  await page.mouse.up();
  await expect(list.getByTestId('count')).toHaveText('حُدّثت 0 مرة');
});

test('a finger pulls at the top and scrolls elsewhere', async ({ page }) => {
  const list = page.getByTestId('list');
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const swipe = async (from: number, to: number) => {
    await touch('touchStart', { x: 200, y: from });
    // Twelve small moves make a swipe: from 120 to 380 each goes about 21.7 points. A touch that
    // ends has no points left to send.
    for (let step = 1; step <= 12; step++)
      await touch('touchMove', { x: 200, y: from + ((to - from) * step) / 12 });
    await touch('touchEnd');
  };

  await swipe(120, 380);
  await expect(list.getByTestId('count')).toHaveText('حُدّثت 1 مرة');
  // The first refresh has to be over before the finger moves again.
  await expect(list.getByTestId('pull-indicator')).toHaveCSS('opacity', '0');
  await swipe(380, 120);
  await expect
    .poll(() => list.getByTestId('orders').evaluate((element) => element.scrollTop))
    .toBeGreaterThan(100);
  await expect(list.getByTestId('count')).toHaveText('حُدّثت 1 مرة');
});
