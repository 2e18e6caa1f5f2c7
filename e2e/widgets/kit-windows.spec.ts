/*
 * Tries out two windows of the gallery, the tooltip and the celebration, and above all how they
 * close: by Escape, by a touch elsewhere, by themselves, or not yet. Results are read from the
 * page's texts and, for Escape, from its title.
 */
import { expect, type Page } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, grab } from './pointer';

/** Whether Escape also reached what lies behind the window, where it would close something else. */
const watchEscape = (page: Page) =>
  page.evaluate(() => {
    // Sits on the window, which a key event reaches last on its way up, so it sees whether
    // something before it claimed the key. It is lost with the page and has to be set after goto.
    window.addEventListener('keydown', (event) => {
      document.title = event.defaultPrevented ? 'kept' : 'passed on';
    });
  });

test('a tooltip opens after a press or a hold, and goes by back, by a touch or by itself', async ({
  page,
}) => {
  await page.goto('/?show=tooltip&theme=cedar&motion=off');
  await watchEscape(page);
  const tip = page.getByText('يُحسب من أول الشهر');
  const control = page.getByRole('button', { name: 'لمسة', exact: true });
  await control.click();
  await expect(tip).toBeVisible();
  // The press still counts, although it also opens the tooltip.
  await expect(page.getByTestId('pressed')).toHaveText('لُمس 1 مرة');
  await page.keyboard.press('Escape');
  await expect(tip).toBeHidden();
  await expect(page).toHaveTitle('kept');

  await control.click();
  await expect(tip).toBeVisible();
  await page.mouse.click(100, 600);
  await expect(tip).toBeHidden();

  // Installed only now, since the steps above run in real time. From here on timers move by runFor
  // alone: 500 ms for the hold, 2700 ms for the tooltip to go.
  await page.clock.install();
  await stopClock(page);
  const hold = page.getByRole('button', { name: 'لمسة طويلة' });
  await grab(page, await centreOf(hold), {});
  await page.clock.runFor(500);
  await page.mouse.up();
  const long = page.getByText(/^يظهر بعد لمسة طويلة/);
  await expect(long).toBeVisible();
  const box = await long.boundingBox();
  // At least 8 pixels from the left edge and at most 240 wide.
  expect(box?.x).toBeGreaterThanOrEqual(8);
  expect(box?.width).toBeLessThanOrEqual(240);
  await page.clock.runFor(2700);
  await expect(long).toBeHidden();
});

test('a celebration waits for its work, and stays when it is shown again on its way out', async ({
  page,
}) => {
  await page.goto('/?show=celebration&theme=cedar&motion=on');
  const dialog = page.getByRole('dialog');
  const events = (text: string) => expect(page.getByTestId('events')).toHaveText(text);
  await page.getByRole('button', { name: 'احتفال' }).click();
  await dialog.getByRole('button', { name: 'استلام المكافأة' }).click();
  // While the reward is being collected, neither Escape nor a touch outside may close the dialog.
  await page.keyboard.press('Escape');
  await page.mouse.click(200, 20);
  await expect(dialog.getByRole('button', { name: 'جارٍ الاستلام…' })).toBeVisible();
  await expect(dialog.getByRole('alert')).toHaveText('تعذّر استلام المكافأة. حاولي مرة أخرى.');
  await events('ظهر');

  await dialog.getByRole('button', { name: 'لاحقاً' }).click();
  // Shown a second time while it was leaving, and no disappearance in between. The whole log is
  // compared, so a stray event would fail here.
  await events('ظهر، ظهر');
  await page.waitForTimeout(500); // longer than an exit takes
  await expect(dialog.getByRole('heading')).toBeVisible();
  await events('ظهر، ظهر');

  await page.keyboard.press('Escape');
  await events('ظهر، ظهر، اختفى');
  await expect(dialog).toBeHidden();
});
