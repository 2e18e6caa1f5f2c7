/*
 * Moves the slider by touch, drag and keyboard and compares the text that the page shows for it.
 * That text holds the value and then how many changes have been reported, so a touch that changes
 * nothing leaves both numbers as they were.
 */
import { expect, type Page } from '@playwright/test';
import { test } from '../gallery';
import { centreOf, drag, grab } from './pointer';

/** The track is 358 points wide and begins 16 from the edge; its thumb has 330 points to go. */
const LEFT = 30;
/**
 * The value grows to the left: x 30 gives 100, x 360 gives 0, and x 195 gives 100 - 165 / 3.3 =
 * 50.
 */
const percentAt = (x: number) => Math.round(100 - (x - LEFT) / 3.3);

test.beforeEach(({ page }) => page.goto('/?show=range-slider&theme=cedar&motion=off'));

const says = (page: Page, text: string) => expect(page.getByTestId('value')).toHaveText(text);

test('a touch jumps to its place, a drag goes on from there, and a touch on the thumb changes nothing', async ({
  page,
}) => {
  const { y } = await centreOf(page.getByTestId('slider'));
  await page.mouse.click(195, y);
  await says(page, '50 بعد 1');
  await page.mouse.click(195, y);
  await says(page, '50 بعد 1');

  await drag(page, { x: 195, y }, { x: -66 });
  // The drag makes 12 moves of 5.5 points, each enough for a new value; with the first touch that
  // is 13.
  await says(page, `${percentAt(129)} بعد 13`);
  // A hand that leaves the slider still holds it, beyond its ends too.
  await grab(page, { x: 129, y }, { x: 500, y: 300 });
  await expect(page.getByTestId('value')).toHaveText(/^0 /);
  await page.mouse.move(LEFT, y);
  await expect(page.getByTestId('value')).toHaveText(/^100 /);
  await page.mouse.up();
  // Were the thumb still held, x 300 would give 18.
  await page.mouse.move(300, y);
  await expect(page.getByTestId('value')).toHaveText(/^100 /);
});

test('the keyboard steps along the grid, and the last step is shorter', async ({ page }) => {
  const slider = page.getByRole('slider', { name: 'العدد' });
  const value = () => slider.getAttribute('aria-valuenow');
  const seen: (string | null)[] = [await value()];
  for (const key of ['ArrowLeft', 'ArrowUp', 'ArrowLeft', 'ArrowLeft', 'ArrowRight', 'ArrowDown']) {
    await slider.press(key);
    seen.push(await value());
  }
  // Left and up both add 3, but 9 + 3 would pass the end, so the value stops at 10 and stays
  // there.
  expect(seen).toEqual(['3', '6', '9', '10', '10', '6', '3']);
});

test('a disabled slider takes nothing', async ({ page }) => {
  await drag(page, await centreOf(page.getByTestId('disabled')), { x: -100 });
  await page.getByTestId('disabled').dispatchEvent('keydown', { key: 'ArrowLeft' });
  await says(page, '30 بعد 0');
});
