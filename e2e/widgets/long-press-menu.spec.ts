/*
 * Tries out the menu that a long press opens: what a hold does, what its release must not do, and
 * when a moving finger cancels it. The element with test id last names the latest action, so it
 * tells which of several handlers ran.
 */
import { expect } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, grab } from './pointer';

test.beforeEach(({ page }) => page.goto('/?show=long-press-menu&theme=night&motion=on'));

test('a hold opens the menu over the whole window and presses nothing below', async ({ page }) => {
  // A finger is not quite still: 3 pixels of movement do not end the hold, whereas 12 do in the
  // last test.
  await grab(page, await centreOf(page.getByTestId('order')), { x: 3 });
  const menu = page.getByRole('menu', { name: 'طلب 1042، سمر الحلبي' });
  await expect(menu).toBeVisible();
  await page.mouse.up();
  await expect(page.getByTestId('last')).toHaveText('لا شيء بعد');
  // The button behind the menu starts at 0, 0 and has the size of the viewport, so a touch beside
  // the menu lands on it.
  expect(await page.getByRole('button', { name: 'إغلاق القائمة' }).boundingBox()).toEqual({
    ...{ x: 0, y: 0 },
    ...page.viewportSize(),
  });

  await menu.getByRole('menuitem', { name: 'نسخ العنوان' }).click();
  await expect(menu).toBeHidden();
  await expect(page.getByTestId('last')).toHaveText('نسخ');
});

test('a hold inside another one wins, and its release presses nothing', async ({ page }) => {
  await grab(page, await centreOf(page.getByTestId('address')), { x: 3 });
  const last = page.getByTestId('last');
  await expect(last).toHaveText('العنوان');
  await page.mouse.up();
  // The order around the address has a hold of its own, which must not open its menu as well.
  await expect(page.getByTestId('context-menu')).toBeHidden();
  await expect(last).toHaveText('العنوان');

  // A plain press does act, which shows that the release above was held back and not merely
  // without effect.
  await page.getByTestId('address').click();
  await expect(last).toHaveText('فتح');
});

test('a finger that moves on opens nothing; back closes the menu that the button opened', async ({
  page,
}) => {
  const menu = page.getByTestId('context-menu');
  const order = await centreOf(page.getByTestId('order'));
  // The time stands still, however long the machine takes to move the pointer.
  await page.clock.install();
  await stopClock(page);
  await grab(page, order, { x: 12 });
  await page.clock.runFor(500);
  await expect(menu).toBeHidden();
  await page.mouse.up();
  // Time has to run again before the menu is opened by its button, as the page's timers would
  // otherwise stand still.
  await page.clock.resume();

  await page.getByRole('button', { name: 'إجراءات الطلب' }).click();
  await expect(menu).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(menu).toBeHidden();
});
