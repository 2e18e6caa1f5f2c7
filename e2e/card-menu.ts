import type { Page } from '@playwright/test';
import { goTo } from './go-to';

/** Finds an order among all orders and opens the menu of its card. */
export async function openCardMenu(page: Page, order: number) {
  await goTo(page, '/orders');
  await page.getByLabel('بحث في الطلبات').fill(String(order));
  await page.getByRole('button', { name: `إجراءات الطلب ${order}` }).click();
}
