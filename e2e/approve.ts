import { expect, type Page } from '@playwright/test';

/** Opens the list of changes in the preferences; gives the button that approves them all. */
export async function reviewChanges(page: Page) {
  await page.getByRole('button', { name: 'مراجعة التغييرات' }).click();
  return page.getByRole('button', { name: 'اعتماد التفضيلات' });
}

export async function approveChanges(page: Page) {
  const approve = await reviewChanges(page);
  await approve.click();
  await expect(approve).toBeHidden();
}
