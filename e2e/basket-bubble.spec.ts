/*
 * Drags the floating basket button from one side of the orders screen to the other and checks
 * where it settles, also after a change of page and of window size. The preferences are stored
 * before the first load, so the bubble starts from a known side and height. `carry` measures the
 * bubble, drags it by an offset and lets go; `expectAt` then polls the rounded left edge, since
 * the bubble may still be gliding.
 */
import { expect, type Page } from '@playwright/test';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { test } from './test';
import { centreOf, grab, type Point } from './widgets/pointer';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

const bubbleOf = (page: Page) => page.getByTestId('basket-button');

/** Where the bubble stands, once it has come to rest. */
const expectAt = (page: Page, x: number) =>
  expect.poll(async () => Math.round((await bubbleOf(page).boundingBox())?.x ?? 0)).toBe(x);

/** At rest before it is let go: a busy browser sees a pointer in motion fly anywhere, and the bubble with it. */
async function carry(page: Page, { x, y }: Point) {
  const from = await centreOf(bubbleOf(page));
  await grab(page, from, { x, y });
  await page.waitForTimeout(100);
  // One last pixel after the pause makes the final movement a tiny one before the release.
  await page.mouse.move(from.x + x + 1, from.y + y);
  await page.mouse.up();
}

test('the basket finds the edge that it is carried to, and stays there', async ({ page, server }) => {
  await keepPreferences(page, server.world, { basketSide: 'right', basketY: 0.5, basketHintSeen: true });
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/orders');
  await page.getByRole('button', { name: 'حالة قيد التوصيل' }).click();
  const bubble = bubbleOf(page);
  await expectAt(page, 314);

  await carry(page, { x: -230, y: 80 });
  // The drag alone would end at 314 - 230 = 84; the bubble has to travel on to the edge by itself.
  await expectAt(page, 14);
  const { y: height } = await centreOf(bubble);

  await goTo(page, '/');
  await goTo(page, '/orders');
  await expectAt(page, 14);
  expect((await centreOf(bubble)).y).toBeCloseTo(height, 0);

  await carry(page, { x: 230, y: 0 });
  await expectAt(page, 314);
  await page.setViewportSize({ width: 844, height: 600 });
  // The distance to the right side is kept: 390 - 314 = 76 before, 844 - 768 = 76 after.
  await expectAt(page, 768);
  await page.setViewportSize({ width: 390, height: 844 });
  await expectAt(page, 314);

  await bubble.click();
  await expect(page.getByRole('dialog', { name: 'سلة المنتجات' })).toBeVisible();
});
