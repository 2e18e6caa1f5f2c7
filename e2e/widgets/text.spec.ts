import { expect } from '@playwright/test';
import { test } from '../gallery';

test('a label without room becomes smaller before it is cut', async ({ page }) => {
  await page.goto('/?show=controls&theme=cedar');
  const sizeOf = (label: string) =>
    page.getByText(label).evaluate((text) => Number.parseFloat(getComputedStyle(text).fontSize));
  expect(await sizeOf('تم التسليم')).toBe(17);
  expect(await sizeOf('نص طويل جدًا')).toBe(0.75 * 17);
});
