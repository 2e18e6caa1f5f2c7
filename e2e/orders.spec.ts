/*
 * Drives the orders list through its chips, areas, search, late arrivals and hand-made order.
 * openOrders signs in and goes to the list, and customers finds the buttons from top to bottom, so
 * toHaveText checks both who shows and in which order. New orders come through server.act while
 * the page stays open, whereas the last test sets its clock and preferences before the application
 * loads.
 */
import { expect, type Page } from '@playwright/test';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { test } from './test';

const openOrders = async (page: Page) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/orders');
};

/** The customers in the list, from the top. */
const customers = (page: Page) => page.getByRole('button', { name: 'تفاصيل الطلب' });

test('chips, areas and the search choose the orders that show', async ({ page }) => {
  await openOrders(page);
  await expect(page.getByText('7 طلب', { exact: true })).toBeVisible();
  const area = page.getByRole('button', { name: 'المالكي: 1 طلب، 1 قطعة' });
  await area.click();
  await expect(area).toHaveAttribute('aria-expanded', 'false');
  await expect(page.getByText('سوسن قباني')).toBeHidden();

  await page.getByRole('button', { name: 'حالة للمتابعة' }).click();
  await expect(customers(page)).toHaveText(['إيمان طه', 'أمل النجار', 'رغد بركات']);

  const search = page.getByLabel('بحث في الطلبات');
  // The follow-up chip is still chosen, yet the search finds a customer outside its three;
  // clearing the search brings those three back.
  await search.fill('سوسن');
  await expect(page.getByText('نتائج البحث في جميع الحالات')).toBeVisible();
  await expect(customers(page)).toHaveText(['سوسن قباني']);
  await search.fill('لا أحد');
  await expect(page.getByText('لا نتائج مطابقة')).toBeVisible();
  await page.getByText('مسح البحث').click();
  await expect(customers(page)).toHaveCount(3);
});

test('an order that comes while the list shows waits behind its button', async ({ page, server }) => {
  await openOrders(page);
  await expect(page.getByText('سوسن قباني')).toBeVisible();
  server.act.assign_order({ order: 1060 });
  const fresh = page.getByRole('button', { name: 'طلبات جديدة (1)، اضغط لعرضها' });
  await expect(fresh).toBeVisible();
  // Order 1060 is assigned but not yet in the list, so the count stays at 7.
  await expect(page.getByText('7 طلب', { exact: true })).toBeVisible();

  await fresh.click();
  await expect(page.getByText('ولاء سمان')).toBeInViewport();
  await expect(fresh).toBeHidden();

  server.act.assign_order({ order: 1061 });
  await expect(fresh).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, -5000);
  await page.getByRole('button', { name: 'حالة قيد التوصيل' }).click();
  await page.getByRole('button', { name: 'حالة جديد' }).click();
  // The 7 orders from the start, 1060 shown by its button and 1061 taken in when the captain comes
  // back to this chip make 9.
  await expect(page.getByText('9 طلب', { exact: true })).toBeVisible();
  await expect(fresh).toBeHidden();
});

test('the captain puts the orders into an order of their own', async ({ page, server }) => {
  // Installed before the page loads, so that runFor below can carry the timer of the hold forward
  // without a real wait.
  await page.clock.install();
  await keepPreferences(page, server.world, { reorder: 'arrows', lenses: 'followup=0.manual' });
  await openOrders(page);
  await page.getByRole('button', { name: 'حالة للمتابعة' }).click();
  await page.getByTestId('arrange-hold').hover();
  await page.mouse.down();
  await page.clock.runFor(2200);
  await page.mouse.up();
  await page.getByRole('button', { name: 'أعلى: رغد بركات' }).click();
  await page.getByText('مراجعة').click();
  // One step up swaps the third customer with the second, so two places change.
  await expect(page.getByText('تغييران في الأماكن')).toBeVisible();
  await page.getByRole('button', { name: 'اعتماد الترتيب' }).click();
  await expect(page.getByText('حُفظ ترتيبك')).toBeVisible();
  await expect(customers(page)).toHaveText(['إيمان طه', 'رغد بركات', 'أمل النجار']);
});
