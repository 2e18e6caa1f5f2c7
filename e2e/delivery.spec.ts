/*
 * Takes orders from the plan to the receipt, and checks both what the page shows and what the
 * server's world holds. `findCard` searches for an order and gives its card, from which the tests
 * open the panels for plan, payment and delivery. Where timing matters, `server.control` holds
 * back an answer until the test has acted and then lets it go, so the order of events does not
 * depend on the speed of the browser.
 */
import { expect, type Page } from '@playwright/test';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { hold } from './hold';
import { signIn } from './sign-in';
import { test } from './test';

/**
 * Looks the order up at each call. The tests call it again after an action instead of keeping an
 * earlier result.
 */
const orderOf = (server: RunningServer, number: number) => {
  const order = server.world.orders.find(({ order_no }) => order_no === number);
  if (!order) throw new Error(`There is no order ${number}.`);
  return order;
};

/** The card of an order, found among all. */
async function findCard(page: Page, server: RunningServer, number: number) {
  // The search stays filled in afterwards; a test that needs the other orders has to empty it
  // first.
  await goTo(page, '/orders');
  await page.getByLabel('بحث في الطلبات').fill(String(number));
  return page.getByTestId(`order-${orderOf(server, number).id}`);
}

/**
 * This button wants a long press: a plain click opens nothing and delivers nothing.
 */
const delivered = (page: Page) => page.getByRole('button', { name: 'تأكيد التسليم بالضغط المطوّل' });

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('an order goes out with a plan, is packed, delivered by holding, and leads to the next', async ({
  page,
  server,
}) => {
  const order = () => orderOf(server, 1016);
  const card = await findCard(page, server, 1016);
  await card.getByRole('button', { name: 'ابدأ التوصيل' }).click();
  await page.getByLabel('ملاحظتك الخاصة').fill('المزة، بعد العصر');
  // The card's own button has the same name as the one that saves the plan, so the last in the
  // document is taken.
  await page.getByRole('button', { name: 'ابدأ التوصيل' }).last().click();
  await expect(page.getByText('الطلب الآن قيد التوصيل، وحُفظت خطتك')).toBeVisible();
  expect(order()).toMatchObject({ status: 'in_delivery', captain_note: 'المزة، بعد العصر' });

  await page.getByLabel('بحث في الطلبات').fill('');
  await page.getByRole('button', { name: 'حالة قيد التوصيل' }).click();
  await page.getByRole('button', { name: /^سلة المنتجات/ }).click();
  const basket = page.getByRole('dialog', { name: 'سلة المنتجات' });
  const [item] = order().order_items;
  const product = basket.getByRole('checkbox', { name: item?.products?.name });
  await product.click();
  await expect(product).toBeChecked();
  await basket.getByRole('button', { name: 'إغلاق', exact: true }).click();

  await card.getByRole('button', { name: 'تم التسليم' }).click();
  const panel = page.getByRole('dialog', { name: 'تأكيد التسليم' });
  // 700 ms is too short for a hold. The further 300 ms give a wrongly started delivery time to
  // reach the server before the status is read.
  await delivered(page).click({ delay: 700 });
  await page.waitForTimeout(300);
  expect(order().status).toBe('in_delivery');
  // The full hold, on the same button in the same panel, does deliver: the short press has not
  // used it up.
  await hold(delivered(page));
  await expect(panel).toBeHidden();
  expect(order().status).toBe('delivered');

  const receipt = page.getByRole('dialog', { name: 'إيصال التسليم' });
  await expect(receipt.getByText('إيصال الطلب #1016')).toBeVisible();
  await receipt.getByRole('button', { name: 'الطلب التالي' }).click();
  await expect(page.getByRole('dialog', { name: 'تفاصيل الطلب' })).toBeVisible();
});

test('what is typed while a delivery starts stays, and starts it no second time', async ({
  page,
  server,
}) => {
  const card = await findCard(page, server, 1016);
  await card.getByRole('button', { name: 'ابدأ التوصيل' }).click();
  // The answer to the change of status is held back, so the note is typed while the first save is
  // still under way.
  server.control.hold({ name: 'set_order_status' });
  await page.getByTestId('plan-save').click();
  await page.getByLabel('ملاحظتك الخاصة').fill('بعد العصر');
  server.control.letGo({ name: 'set_order_status' });
  const plan = page.getByRole('dialog', { name: 'خطتك لهذا الطلب' });
  // The first save went out without the note. The panel therefore stays open with the text, and a
  // second press is needed to store it.
  await expect(plan.getByLabel('ملاحظتك الخاصة')).toHaveValue('بعد العصر');
  await plan.getByTestId('plan-save').click();
  await expect(plan).toBeHidden();
  expect(orderOf(server, 1016)).toMatchObject({ status: 'in_delivery', captain_note: 'بعد العصر' });
  // The second press saved the note alone; a repeated change of status would make two calls here.
  expect(server.control.calls({ name: 'set_order_status' })).toHaveLength(1);
});

test('a time that was refused is asked for anew', async ({ page, server }) => {
  const card = await findCard(page, server, 1016);
  await card.getByRole('button', { name: 'ابدأ التوصيل' }).click();
  await page.getByTestId('plan-time-60').click();
  // The status and the plan are two calls. This one refuses just the plan, so the order goes out
  // while its time is not accepted.
  server.control.fail({ name: 'captain_set_plan', code: 'P0001', message: 'الوقت مضى' });
  await page.getByTestId('plan-save').click();
  const plan = page.getByRole('dialog', { name: 'خطتك لهذا الطلب' });
  // The refused choice of 60 is dropped and none takes its place, so that the captain chooses
  // again.
  await expect(plan.getByTestId('plan-time-none')).toBeChecked();
  expect(orderOf(server, 1016).status).toBe('in_delivery');
});

test('an order that the administration changed shows the change before it is delivered', async ({
  page,
  server,
}) => {
  const card = await findCard(page, server, 1026);
  await card.getByRole('button', { name: 'تم التسليم' }).click();
  // The change is on its way to the phone when the captain confirms.
  server.control.hold({ name: 'working_orders' });
  server.act.change_order({ order: 1026, total: 99_000 });
  // The panel still shows the old total at this moment, so the captain confirms an amount that no
  // longer holds.
  await hold(delivered(page));
  server.control.letGo({ name: 'working_orders' });
  const changes = page.getByRole('dialog', { name: 'تغيّر الطلب أثناء التأكيد' });
  await expect(changes.getByText('99,000').first()).toBeVisible();
  await changes.getByRole('button', { name: 'راجعت البيانات الجديدة' }).click();
  await expect(changes).toBeHidden();
  // Having seen the new data is no confirmation: the order stays in delivery until it is confirmed
  // again.
  expect(orderOf(server, 1026).status).toBe('in_delivery');
});

test('an order that changed on the phone meanwhile is not delivered', async ({ page, server }) => {
  const card = await findCard(page, server, 1026);
  await card.getByRole('button', { name: 'تم التسليم' }).click();
  // The panel has to be open with the old amount before the order changes, or it would start from
  // the new one.
  await expect(page.getByTestId('confirm-delivery-amount')).toBeVisible();
  server.act.change_order({ order: 1026, total: 99_000 });
  // Waiting for the card makes sure that the phone already knows the new total when the hold
  // begins. In the test before, the change arrives during the confirmation instead.
  await expect(card).toContainText('99,000');
  await hold(delivered(page));
  await expect(page.getByText('تغيّرت بيانات الطلب. افتحه مجددًا وراجع المبلغ والحالة.')).toBeVisible();
  expect(orderOf(server, 1026).status).toBe('in_delivery');
});

test('a prepaid order is paid on the way to its delivery', async ({ page, server }) => {
  const card = await findCard(page, server, 1018);
  await card.getByRole('button', { name: 'ابدأ التوصيل' }).click();
  // Skipping the plan still sends the order out, just without a time or note.
  await page.getByTestId('plan-skip').click();
  await expect(page.getByText('الطلب الآن قيد التوصيل')).toBeVisible();
  // The order is not paid yet, so the same button leads to the payment first, and confirming that
  // leads on to the delivery panel.
  await card.getByRole('button', { name: 'تم التسليم' }).click();
  const payment = page.getByRole('dialog', { name: 'تأكيد الدفع' });
  await expect(payment.getByTestId('payment-before-delivery')).toBeVisible();
  await payment.getByTestId('payment-confirm').click();

  const panel = page.getByRole('dialog', { name: 'تأكيد التسليم' });
  await expect(panel.getByText('مدفوع مسبقاً بشام كاش · لا تحصيل عند الباب')).toBeVisible();
  // With the payment made beforehand, the amount to collect at the door is zero.
  await expect(panel.getByTestId('confirm-delivery-amount')).toHaveText(/^0/);
  await hold(delivered(page));
  await expect(page.getByRole('dialog', { name: 'إيصال التسليم' })).toBeVisible();
  expect(orderOf(server, 1018)).toMatchObject({
    status: 'delivered',
    payment_status: 'paid',
  });
});

test('a refused change keeps what was typed', async ({ page, server }) => {
  const card = await findCard(page, server, 1026);
  await card.getByRole('button', { name: 'تفاصيل الطلب' }).click();
  await page.getByRole('button', { name: 'طلب تعديل الإجمالي' }).click();
  // Arabic digits go in, without the thousands separator: '٧٠٬٠٠٠' becomes '٧٠٠٠٠'.
  await page.getByTestId('requested-total').fill('٧٠٬٠٠٠'.replace('٬', ''));
  await page.getByTestId('price-reason').fill('اتفاق مع الزبونة');
  server.control.fail({ name: 'request_price_change', code: 'P0001', message: 'الطلب مقفل للمراجعة' });
  await page.getByRole('button', { name: 'إرسال الطلب للإداري' }).click();
  await expect(page.getByTestId('price-form').getByText('الطلب مقفل للمراجعة')).toBeVisible();
  await expect(page.getByTestId('price-reason')).toHaveValue('اتفاق مع الزبونة');
  // The failure applied to one call, so the same form, sent again with nothing retyped, is
  // accepted.
  await page.getByRole('button', { name: 'إرسال الطلب للإداري' }).click();
  await expect(page.getByText('تم حفظ الطلب')).toBeVisible();
});
