/*
 * Changes the products of an order through its edit sheet and checks what the sheet says and what
 * the server keeps. Each test signs in, opens the sheet from the order's card menu and goes
 * through the review of changes, where a single change can be taken back. The tests cover a
 * refused save that is tried again, closing with unsaved changes, and a product that still has no
 * price from the marketer.
 */
import { expect, type Page } from '@playwright/test';
import { openCardMenu } from './card-menu';
import { signIn } from './sign-in';
import { test } from './test';

const openEdit = async (page: Page, order: number) => {
  await openCardMenu(page, order);
  await page.getByText('تعديل المنتجات', { exact: true }).click();
};

const save = (page: Page) => page.getByRole('button', { name: 'حفظ التعديل' });

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('products are changed, reviewed and saved; a refused save keeps everything', async ({
  page,
  server,
}) => {
  await openEdit(page, 1016);
  await page.getByRole('button', { name: 'زيادة كريم مرطب بالصبار 200 مل' }).click();
  await page.getByRole('button', { name: 'إنقاص شامبو زيت الغار 500 مل' }).click();
  await page.getByRole('button', { name: 'إضافة منتج' }).click();
  // The search text mixes a small Latin letter with an Arabic-Indic digit and still has to find
  // the serum.
  await page.getByLabel('ابحث عن منتج لإضافته').fill('b٣');
  await page.getByRole('button', { name: 'إضافة سيروم فيتامين سي' }).click();
  await expect(page.getByText('الإجمالي بعد التعديل 269,000')).toBeVisible();

  await page.getByRole('button', { name: 'مراجعة التغييرات' }).click();
  // Takes back the decrease of the shampoo alone. The other two changes stay in the review and are
  // what gets saved.
  await page.getByRole('button', { name: 'التراجع عن تغيير شامبو زيت الغار 500 مل' }).click();
  await page.getByLabel('سبب التعديل').fill('طلبت الزبونة المزيد');
  // The failure meets one save: the second click below goes through without anything being reset.
  // In between, the typed reason must still be in its field.
  server.control.fail({ name: 'captain_edit_order', message: 'الطلب قيد المراجعة' });
  await save(page).click();
  await expect(page.getByText('الطلب قيد المراجعة')).toBeVisible();
  await expect(page.getByLabel('سبب التعديل')).toHaveValue('طلبت الزبونة المزيد');

  await save(page).click();
  await expect(page.getByText('حُفظ تعديل المنتجات')).toBeVisible();
  await expect(save(page)).toBeHidden();
  const order = server.world.orders.find(({ order_no }) => order_no === 1016);
  // Compared in order, with exact quantities. The cream was increased once and ends at 3, the
  // serum is new with 1, and the shampoo is back at 1 because its change was undone.
  expect(order?.order_items.map(({ products, qty }) => [products?.name, qty])).toEqual([
    ['كريم مرطب بالصبار 200 مل', 3],
    ['سيروم فيتامين سي', 1],
    ['شامبو زيت الغار 500 مل', 1],
  ]);
});

test('a sheet with changes asks before it closes', async ({ page }) => {
  const close = page.getByRole('button', { name: 'إغلاق', exact: true });
  const question = page.getByText('لم يُحفظ تعديلك بعد (تغيير واحد). مراجعته وحفظه قبل الخروج؟');
  await openEdit(page, 1016);
  await page.getByRole('button', { name: 'إزالة شامبو زيت الغار 500 مل' }).click();
  await close.click();
  await expect(question).toBeVisible();

  // Choosing the review leads to the list where the change can be undone, and the sheet remains
  // open.
  await page.getByRole('button', { name: 'مراجعة التعديل' }).click();
  await close.click();
  // The sheet was asked to close again just before. Undoing the last change has to take the
  // question away, and the next close then shuts the sheet without asking.
  await page.getByRole('button', { name: 'التراجع عن تغيير شامبو زيت الغار 500 مل' }).click();
  await expect(question).toBeHidden();
  await close.click();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a product that the marketer has not priced waits for her', async ({ page, server }) => {
  await openEdit(page, 1017);
  await page.getByRole('button', { name: 'إضافة منتج' }).click();
  await page.getByRole('button', { name: 'إضافة قناع الطين الطبيعي' }).click();
  await expect(page.getByText('بانتظار تسعير المسوّقة')).toBeVisible();
  await page.getByRole('button', { name: 'مراجعة التغييرات' }).click();
  await save(page).click();
  await expect(page.getByText('حُفظ التعديل؛ منتجات بانتظار تسعير المسوّقة')).toBeVisible();
  // The names of the products in the server's pending edits, over all orders. The new product must
  // be among them, so the save left it waiting for a price.
  const waiting = server.world.pendingEdits.all().flatMap(({ items }) => items.map(({ name }) => name));
  expect(waiting).toContain('قناع الطين الطبيعي');
});
