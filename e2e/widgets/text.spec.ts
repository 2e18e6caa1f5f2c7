/*
 * Measures how text fits where it has little room: a long label shrinks to three quarters of its
 * size, from 17 to 12.75, and an amount in large type stays whole.
 */
import { expect } from '@playwright/test';
import { test } from '../gallery';

test('a label without room becomes smaller before it is cut', async ({ page }) => {
  await page.goto('/?show=controls&theme=cedar');
  const sizeOf = (label: string) =>
    page.getByText(label).evaluate((text) => Number.parseFloat(getComputedStyle(text).fontSize));
  expect(await sizeOf('تم التسليم')).toBe(17);
  expect(await sizeOf('نص طويل جدًا')).toBe(0.75 * 17);
});

test('an amount without room shows its currency to the last letter', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/?show=finance&font=large');
  const amount = page.getByText('412,500');
  // A difference of 0 means that no part overflows sideways.
  expect(await amount.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
});
