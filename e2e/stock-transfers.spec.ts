/*
 * Plays the receipt of a stock transfer in the browser against the test's own server, first with
 * damaged and missing pieces, then with answers that are lost, held back or cut off by a broken
 * connection. The tests choose the swipe as the way to confirm before the page loads, sign in,
 * open a transfer, fill in the form and swipe. What the screen tells is then compared with the
 * lists and, in the first test, with the server's calls and stock. An answer has to be marked as
 * lost or held before the swipe that asks for it.
 */
import { expect, type Page } from '@playwright/test';
import { isRecord } from '@/domain/received-values';
import { warehouses } from '../backend/seed/people';
import { productId } from '../backend/seed/products';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { test } from './test';

/**
 * Hovering waits for the button and scrolls it into view, so the box measured afterwards is where
 * the mouse will find it. The pointer then travels from right to left: on a button 300 wide at x
 * 40 it goes down at 310 and comes up at 50.
 */
async function swipe(page: Page) {
  const confirm = page.getByRole('button', { name: 'اسحب لتأكيد الاستلام' });
  await confirm.hover();
  const track = await confirm.boundingBox();
  if (!track) throw new Error('There is nothing to swipe.');
  const y = track.y + track.height / 2;
  await page.mouse.move(track.x + track.width - 30, y);
  await page.mouse.down();
  // The steps send moves in between, as a finger does; without them the page would see a single
  // jump.
  await page.mouse.move(track.x + 10, y, { steps: 12 });
  await page.mouse.up();
}

/**
 * Returns once transfer 71 is listed, so callers can count or click in the list without waiting
 * again.
 */
async function openTransfers(page: Page, server: RunningServer) {
  await keepPreferences(page, server.world, { deliveryHold: 'swipe' });
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/stock-transfers');
  await page.getByText('تفاصيل مناقلة 71').waitFor();
}

const formOf = (page: Page) => page.getByRole('dialog', { name: 'تسجيل الاستلام' });

/** Everything has arrived sound. */
async function receive(page: Page, transfer: number) {
  await page.getByText(`تفاصيل مناقلة ${transfer}`).click();
  await page.getByRole('button', { name: 'تسجيل الاستلام' }).click();
  await formOf(page).getByRole('checkbox').click();
  await swipe(page);
}

test('sound pieces of a transfer free the order that waited for them', async ({ page, server }) => {
  await keepPreferences(page, server.world, { deliveryHold: 'swipe' });
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/orders');
  const hold = page.getByRole('button', { name: 'بحاجة إجراء توفر' });
  await hold.click();
  await page.getByRole('button', { name: 'مناقلة في الطريق رقم 71' }).click();

  const details = page.getByRole('dialog', { name: 'مناقلة #71' });
  await details.getByRole('button', { name: 'تسجيل الاستلام' }).click();
  const form = formOf(page);
  await form.getByLabel('سليم طنجرة بغطاء زجاجي').fill('3');
  await form.getByRole('checkbox', { name: 'الباقي كله سليم 16 قطعة' }).click();
  // The checkbox fills in the rest as sound but must leave alone the count that was typed before
  // it.
  await expect(form.getByLabel('سليم طنجرة بغطاء زجاجي')).toHaveValue('3');
  await form.getByRole('button', { name: 'فرق في بطانية خفيفة' }).click();
  await form.getByLabel('تالف بطانية خفيفة').fill('2');
  await form.getByLabel('ناقص بطانية خفيفة').fill('1');
  // The sound count follows from the differences: 2 damaged and 1 missing leave 3 of the 6.
  await expect(form.getByLabel('سليم بطانية خفيفة')).toHaveValue('3');
  await swipe(page);
  await expect(form.getByRole('alert')).toHaveText('أدخل سبب فرق الاستلام.');

  await form.getByLabel('سبب الفرق أو ملاحظة الاستلام').fill('كرتونة مبللة');
  await expect(form.getByRole('alert')).toBeHidden();
  // The loss concerns the next answer; the swipe after that one gets through.
  server.control.lose({ name: 'stock_transfer_action' });
  await swipe(page);
  await expect(form.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  await swipe(page);
  await expect(details.getByText('حُفظ الاستلام وحُدّث مخزون القطع السليمة.')).toBeVisible();
  await expect(details.getByText('تالف 2')).toBeVisible();
  await expect(details.getByText('كرتونة مبللة')).toBeVisible();

  const calls = server.control.calls({ name: 'stock_transfer_action' });
  const requests = calls.map(({ parameters }) => isRecord(parameters) && parameters.p_request);
  // Exactly two calls, so the swipe refused for want of a reason sent nothing. Both carry the same
  // p_request, which marks the second as a repetition of the first and not as another receipt.
  expect(requests).toEqual([requests[0], requests[0]]);
  expect(server.world.stock.get(`${warehouses.mazzeh} ${productId('T5')}`)?.qty).toBe(3);
  await page.evaluate(() => window.device.back());
  await expect(details).toBeHidden();
  await goTo(page, '/orders');
  // The list has to stand there first, as the button would also count as hidden while the screen
  // is still loading.
  await expect(page.getByTestId('orders-list')).toBeVisible();
  await expect(hold).toBeHidden();
});

test('a receipt whose answer was lost, or came after the screen was left, is told', async ({
  page,
  server,
}) => {
  await openTransfers(page, server);
  const form = formOf(page);
  // count() does not wait, so this relies on openTransfers having seen the list.
  const completed = await page.getByText('مكتملة').count();
  server.control.lose({ name: 'stock_transfer_action' });
  await receive(page, 71);
  await expect(form.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  await page.evaluate(() => window.device.back());
  const details = page.getByRole('dialog', { name: 'مناقلة #71' });
  // The server did its work although the answer was lost, and the details show it once the form is
  // closed.
  await expect(details.getByRole('heading', { name: 'مكتملة' })).toBeVisible();
  // Nobody has to wait there for details that are read again.
  server.control.hold({ name: 'stock_transfer_details' });
  await details.getByRole('button', { name: 'تحديث التفاصيل' }).click();
  await page.evaluate(() => window.device.back());
  await expect(details).toBeHidden();
  server.control.letGo({ name: 'stock_transfer_details' });
  // One more than before: the answer that arrives after the details were closed still leaves the
  // list up to date.
  await expect(page.getByText('مكتملة')).toHaveCount(completed + 1);

  server.control.hold({ name: 'stock_transfer_action' });
  await receive(page, 70);
  await expect(form.getByText('جارٍ حفظ الاستلام…')).toBeVisible();
  // Leaves while the receipt is still being saved; its message then has to appear on the orders
  // screen.
  await goTo(page, '/orders');
  await expect(form).toBeHidden();
  server.control.letGo({ name: 'stock_transfer_action' });
  await expect(page.getByText('حُفظ الاستلام وحُدّث مخزون القطع السليمة.')).toBeVisible();
});

test('a receipt whose answer was lost with the connection shows once that is back', async ({
  page,
  server,
}) => {
  await openTransfers(page, server);
  server.control.lose({ name: 'stock_transfer_action' });
  await receive(page, 71);
  await expect(formOf(page).getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  // The connection breaks only after the answer was lost, so the screen cannot read the outcome
  // until the network is back.
  await page.evaluate(() => window.device.network({ isConnected: false }));
  await expect(page.getByText('اتصل بالإنترنت لعرض المناقلات وتأكيد الاستلام.')).toBeVisible();
  await page.evaluate(() => window.device.back());
  await page.evaluate(() => window.device.network({ isConnected: true }));
  await page.getByText('تفاصيل مناقلة 71').click();
  await expect(
    page.getByRole('dialog', { name: 'مناقلة #71' }).getByRole('heading', { name: 'مكتملة' }),
  ).toBeVisible();
});
