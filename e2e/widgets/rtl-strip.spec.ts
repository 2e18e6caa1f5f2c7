/*
 * Checks that the chosen chip of a strip is scrolled clear of both faded edges, by comparing the
 * chip's box with the strip's.
 */
import { expect, type Locator } from '@playwright/test';
import { test } from '../gallery';

/** As wide as the strip's edges fade. */
const FADE = 28;

async function boxOf(target: Locator) {
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing is drawn there.');
  return { left: box.x, right: box.x + box.width };
}

test('what is chosen in a strip stands clear of its faded edges', async ({ page }) => {
  await page.goto('/?show=choices&theme=cedar');
  const strip = page.getByTestId('categories');
  const isClear = async (name: string) => {
    const chip = await boxOf(strip.getByRole('radio', { name }));
    const { left, right } = await boxOf(strip);
    return chip.left >= left + FADE && chip.right <= right - FADE;
  };
  await expect.poll(() => isClear('أدوات المطبخ')).toBe(true);
  expect(await isClear('الكل')).toBe(false);
  // An ordinary click would scroll the chip into view first and hide whether the strip does so
  // itself, so the event is sent directly.
  await strip.getByRole('radio', { name: 'الكل' }).dispatchEvent('click');
  await expect.poll(() => isClear('الكل')).toBe(true);
});
