/*
 * Checks that work is neither lost nor done twice when an answer goes missing or the application
 * locks in the middle of it. The first tests drop the answer to a save, or change the order
 * meanwhile, and expect the refreshed day to settle what happened. Then refreshes fail as well,
 * and the result has to come later. The last tests make the loading of orders fail until the lock
 * card appears, and look at what survives behind it: a typed note, an upload under way, an open
 * scanner. Counting the calls on the server shows that nothing was sent again.
 */
import { expect } from '@playwright/test';
import { money } from '@/domain/money';
import { productId } from '../backend/seed/products';
import { openCardMenu } from './card-menu';
import { goTo } from './go-to';
import { openParcel, photograph } from './parcel-steps';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('a visit whose answer was lost is found in the refreshed day, and recorded once', async ({
  page,
  server,
}) => {
  const order = server.world.orders.find(({ order_no }) => order_no === 1026);
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'الحالة أو ملاحظة' }).click();
  await page.getByRole('radio', { name: 'لم يتم الرد' }).click();
  // The status is recorded and its answer dropped. The message dialog that follows must therefore
  // rest on the refreshed day.
  server.control.lose({ name: 'set_order_status' });
  await page.getByRole('button', { name: 'حفظ', exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'رسالة واتساب للزبون' })).toBeVisible();
  const visits = server.world.orderEvents.where(
    ({ order_id, status }) => order_id === order?.id && status === 'no_answer',
  );
  // One event in the world means that the visit was neither forgotten nor repeated.
  expect(visits).toHaveLength(1);
});

test('a plan whose answer was lost is found by its time', async ({ page, server }) => {
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'ملاحظتي ووقتي' }).click();
  await page.getByLabel('ملاحظتك الخاصة').fill('بعد العصر');
  server.control.lose({ name: 'captain_set_plan' });
  await page.getByTestId('plan-save').click();
  await expect(page.getByText('حُفظت خطتك')).toBeVisible();
  await expect(page.getByTestId('plan-sheet')).toBeHidden();
  // The plan counts as saved after a single call, so the page found it on the server without
  // sending it again.
  expect(server.control.calls({ name: 'captain_set_plan' })).toHaveLength(1);
});

test('a total that was granted before its answer came is not asked for again', async ({ page, server }) => {
  test.slow();
  const order = server.world.orders.find(({ order_no }) => order_no === 1026);
  // The wish is 1,000 below the present total. The same amount is granted on the server further
  // down, before the wish is sent.
  const total = Number(order?.total) - 1_000;
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'تفاصيل الطلب' }).click();
  await page.getByRole('button', { name: 'طلب تعديل الإجمالي' }).click();
  const form = page.getByTestId('price-form');
  await form.getByTestId('requested-total').fill(String(total));
  await form.getByTestId('price-reason').fill('خصم متفق عليه');
  server.act.change_order({ order: 1026, total });
  // Waits until the new total has reached the form. Sending earlier would let the request go out,
  // and the zero calls expected below would not hold.
  await expect(form.getByText(money(total)).first()).toBeVisible();
  await form.getByRole('button', { name: 'إرسال الطلب للإداري' }).click();
  await expect(form.getByText('المبلغ مطابق للإجمالي الحالي')).toBeVisible();
  expect(server.control.calls({ name: 'request_price_change' })).toHaveLength(0);
});

test('what no refresh can tell stays open, and ends as a success with the next one', async ({
  page,
  server,
}) => {
  test.slow();
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'بحاجة قرار من الإدارة' }).click();
  const sheet = page.getByRole('dialog', { name: 'بحاجة قرار من الإدارة' });
  await sheet.getByRole('radio').first().click();
  await sheet.getByLabel('ملاحظة للإدارة').fill('الزبون يطلب خصماً');
  server.control.lose({ name: 'captain_request_decision' });
  // Fifty losses cover the refreshes made in the meantime, so the page has no way to learn whether
  // the request arrived. Setting the number to 0 later lifts this.
  server.control.lose({ name: 'working_orders', times: 50 });
  await sheet.getByRole('button', { name: 'إرسال للإدارة' }).click();
  await expect(sheet.getByText('تعذّر الاتصال بالخادم')).toBeVisible();

  server.control.lose({ name: 'working_orders', times: 0 });
  // The news of a connection sets off a new refresh. The longer timeout leaves room for the pauses
  // between attempts.
  await page.evaluate(() => window.device.network({ isConnected: true }));
  await expect(page.getByText('أُرسل طلبك للإدارة')).toBeVisible({ timeout: 25_000 });
  await expect(sheet).toBeHidden();
  // The success came from a refresh: the request itself went out once.
  expect(server.control.calls({ name: 'captain_request_decision' })).toHaveLength(1);
});

test('a wish that comes to light late is told, and leaves the one that is typed by then', async ({
  page,
  server,
}) => {
  test.slow();
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'تفاصيل الطلب' }).click();
  await page.getByRole('button', { name: 'طلب تعديل الإجمالي' }).click();
  const form = page.getByTestId('price-form');
  await form.getByTestId('requested-total').fill('50000');
  await form.getByTestId('price-reason').fill('خصم متفق عليه');
  // The wish for 50000 reaches the server, but both its answer and the refreshes that could reveal
  // it are lost.
  server.control.lose({ name: 'request_price_change' });
  server.control.lose({ name: 'working_orders', times: 50 });
  await form.getByRole('button', { name: 'إرسال الطلب للإداري' }).click();
  await expect(form.getByText('تعذّر الاتصال بالخادم')).toBeVisible();

  // A different amount is typed while the fate of the first is still open. From here on the form
  // belongs to the new wish.
  await form.getByTestId('requested-total').fill('45000');
  server.control.lose({ name: 'working_orders', times: 0 });
  await page.evaluate(() => window.device.network({ isConnected: true }));
  // The late success is told in a toast, outside the form, and the 45000 in the field must not be
  // cleared by it.
  await expect(page.getByTestId('toast').getByText('تم حفظ الطلب')).toBeVisible({ timeout: 25_000 });
  await expect(form.getByTestId('requested-total')).toHaveValue('45000');
});

test('a note that is being typed outlasts the lock card, which nothing reaches behind', async ({
  page,
  server,
}) => {
  test.slow();
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'الحالة أو ملاحظة' }).click();
  await page.getByLabel('ملاحظة الحالة').fill('سأعود بعد العصر');
  // Nothing on the page asks for the orders here, so the lock appears with the application's next
  // refresh. That is why the wait is up to 30 seconds.
  server.control.fail({ name: 'working_orders', status: 400, code: 'XX000', message: 'broken' });
  const recheck = page.getByRole('button', { name: 'إعادة التحقق' });
  await expect(recheck).toBeVisible({ timeout: 30_000 });
  await expect(page.getByRole('dialog')).toBeHidden();
  // The back button of the phone would normally close the sheet. With the lock card in front it
  // must not reach the sheet, or the note would be gone after the recheck.
  await page.evaluate(() => window.device.back());
  await recheck.click();
  await expect(page.getByLabel('ملاحظة الحالة')).toHaveValue('سأعود بعد العصر');
});

test('behind the lock card a photo is uploaded to its end, and the form around it stays', async ({
  page,
  server,
}) => {
  test.slow();
  const sheet = await openParcel(page, 1042);
  await sheet.getByTestId('shipping-op-handoff').click();
  await sheet.getByTestId('shipping-waybill').fill('SH20999');
  await photograph(sheet);
  // Stops the upload at its first step, so that it is surely still under way when the lock card
  // comes up.
  server.control.hold({ name: 'shipping_receipt_intent' });
  await sheet.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await expect(sheet.getByText('جارٍ رفع إشعار الشحن…')).toBeVisible();

  const broken = { name: 'working_orders', status: 400, code: 'XX000', message: 'broken' };
  // The failure has to outlast several refreshes, because the lock must stay until the upload has
  // ended. It is lifted with 0 just before the recheck.
  server.control.fail({ ...broken, times: 50 });
  // A change on the server prompts the page to load its orders again, and this loading runs into
  // the failure.
  server.act.change_order({ order: 1016, address: 'شارع جديد' });
  const recheck = page.getByRole('button', { name: 'إعادة التحقق' });
  await expect(recheck).toBeVisible({ timeout: 30_000 });
  await expect(sheet).toBeHidden();
  server.control.letGo({ name: 'shipping_receipt_intent' });
  // The confirmation is the last call of the upload. Its arrival while the sheet is hidden shows
  // that the lock did not interrupt the work.
  await expect.poll(() => server.control.calls({ name: 'shipping_receipt_confirm' })).toHaveLength(1);
  // The label is looked for in the document and not on the screen, since the sheet is still behind
  // the lock card. For the same reason the screen reader must not have announced it.
  await expect(page.getByLabel('تم رفع إشعار الشحن', { exact: true })).toBeAttached();
  expect(await page.evaluate(() => window.device.requests.announced)).not.toContain('تم رفع إشعار الشحن');
  server.control.fail({ ...broken, times: 0 });
  await recheck.click();
  await expect(sheet.getByLabel('تم رفع إشعار الشحن')).toBeVisible();
  await sheet.getByTestId('shipping-footer').click();
  await expect(sheet.getByLabel('تم التسليم للشركة: تم')).toBeVisible();
  // The upload was begun once, so neither the lock nor the recheck started it anew.
  expect(server.control.calls({ name: 'shipping_receipt_intent' })).toHaveLength(1);
});

test('behind the lock card the camera reads nothing', async ({ page, server }) => {
  test.slow();
  const product = server.world.products.get(productId('B4'));
  const scan = (code = '') => page.evaluate((read) => window.device.camera.code(read), code);
  await goTo(page, '/stock');
  await page.getByRole('button', { name: 'مسح باركود' }).click();
  const scanner = page.getByRole('dialog', { name: 'البحث بالباركود' });
  await scanner.getByRole('button', { name: 'السماح بالكاميرا' }).click();
  // The switch for the light shows that the camera is running, so a code read now would count.
  await expect(scanner.getByRole('switch', { name: 'ضوء الكاميرا' })).toBeVisible();

  server.control.fail({ name: 'working_orders', status: 400, code: 'XX000', message: 'broken' });
  server.act.change_order({ order: 1016, address: 'شارع جديد' });
  const recheck = page.getByRole('button', { name: 'إعادة التحقق' });
  await expect(recheck).toBeVisible({ timeout: 30_000 });
  // This code comes while the lock card is in front. Had the scanner taken it, the prompt to aim
  // the camera would not be there after the recheck.
  await scan('99990000');
  await recheck.click();
  await expect(scanner.getByText('وجّه الكاميرا إلى الباركود')).toBeVisible();
  // The same scanner reads again once it is in front, without being opened or allowed anew.
  await scan(product?.barcode ?? '');
  await expect(page.getByRole('dialog', { name: product?.name })).toBeVisible();
});
