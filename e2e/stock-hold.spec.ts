/*
 * Follows an order that is held up by missing stock, from the strip on the orders page through its
 * sheet. One test asks for the stock three times and gets a refusal, a "still waiting" and a
 * release; the other follows the links to transfers and to supply. Goods arrive by changing the
 * server's world directly, so the page learns of them only when it asks again.
 */
import { expect } from '@playwright/test';
import { moveStock } from '../backend/rules/stock';
import { warehouses } from '../backend/seed/people';
import { productId } from '../backend/seed/products';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

test('an order waits for stock, and is let go once its product arrives', async ({ page, server }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/orders');
  const strip = page.getByRole('button', { name: 'بحاجة إجراء توفر: ينقص بطانية خفيفة ×1' });
  await strip.click();

  const sheet = page.getByRole('dialog', { name: 'توفر المخزون' });
  await expect(sheet.getByText('الطلب #1021 · دعاء الصباغ')).toBeVisible();
  await expect(sheet.getByText('نفد من مستودعك · يلزم 1')).toBeVisible();

  // Fails a single call, so the next press gets a real answer from the server.
  server.control.fail({ name: 'captain_confirm_stock', code: 'OV500', message: 'الجرد يُحدَّث الآن' });
  await sheet.getByRole('button', { name: 'تأكيد التوفر' }).click();
  await expect(sheet.getByRole('alert')).toHaveText('الجرد يُحدَّث الآن');

  // After the first try the button carries another name, hence a second locator.
  const again = sheet.getByRole('button', { name: 'إعادة تأكيد التوفر' });
  await again.click();
  await expect(sheet.getByText('ما زال الطلب ينتظر')).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'استلام المناقلة' })).toBeVisible();

  // One piece is missing and six arrive, which is enough to release the order.
  moveStock(server.world, warehouses.mazzeh, productId('T5'), { kind: 'invoice', qty: 6 });
  await again.click();
  await expect(sheet.getByRole('heading', { name: 'اكتمل مخزون الطلب' })).toBeVisible();
  await sheet.getByRole('button', { name: 'العودة إلى الطلبات' }).click();
  await expect(page.getByText('اكتمل مخزون الطلب #1021')).toBeVisible();
  await expect(sheet).toBeHidden();
  await expect(strip).toBeHidden();
});

test('the missing product leads to where it is received and asked for', async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/orders');
  // Part of the strip's name is enough to match it, and the locator is used again after returning
  // to the orders.
  const strip = page.getByRole('button', { name: 'بحاجة إجراء توفر' });
  await strip.click();
  await page.getByRole('button', { name: 'مناقلة في الطريق رقم 71' }).click();
  await expect(page).toHaveURL('/stock-transfers');

  await goTo(page, '/orders');
  await strip.click();
  await page.getByRole('button', { name: 'طلب المنتج من مسؤول التوريد' }).click();
  await expect(page).toHaveURL('/supply');
});
