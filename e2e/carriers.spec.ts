/*
 * Works through the captain's accounts with the shipping companies: recording and voiding
 * payments, flagging parcels, searching and exporting. What the screen shows is held against
 * `books`, which applies the backend's own rule to the world of the running server. Most of the
 * tests first arrange through `server.control` how a named call will go wrong, then press the
 * button that sends it. A lost answer differs from a failure: the server has done the work, but
 * the page does not hear of it.
 */
import { expect, type Page } from '@playwright/test';
import { money } from '@/domain/money';
import { isRecord } from '@/domain/received-values';
import { cellsOf } from '@/finance/statement/workbook/read-workbook.fixture';
import { custody } from '../backend/rules/ledger';
import { carrierOverview } from '../backend/rules/settlement/overview';
import { captains } from '../backend/seed/people';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

/**
 * Applies the rule anew at each call, so a result taken before an action can be compared with one
 * taken after it.
 */
const books = ({ world }: RunningServer) => carrierOverview(world, captains.me);
/**
 * Without `exact`, a short name such as 'تم' would match any button whose name contains it.
 * Playwright ignores the option when the name is a regular expression.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
/**
 * A locator is resolved when it is used, so this means whichever dialog is open at that moment.
 */
const sheet = (page: Page) => page.getByRole('dialog');

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/shipping-accounts');
});

test('a payment whose answer was lost is recorded once, then voided', async ({ page, server }) => {
  // Both figures are taken before the first press; the checks after recording and after voiding
  // depend on them.
  const before = books(server);
  const cash = custody(server.world, captains.me);
  // More than one parcel is needed for the payment to cover several at once. The error below names
  // the missing data at once, instead of a later locator failing without a reason.
  const carrier = before.companies.find(({ due }) => due.count > 1);
  if (!carrier) throw new Error('No carrier owes for several parcels.');
  await expect(page.getByTestId('shipping-owed')).toHaveText(money(before.owed_to_company, 'ل.س'));
  await page.getByTestId(`shipping-company-${carrier.id}`).click();

  await page.getByTestId('shipping-record').click();
  await press(page, 'تحديد الكل');
  await press(page, 'المبلغ يساوي الصافي المتوقع');
  await expect(page.getByLabel('المبلغ المقبوض من الشركة')).toHaveValue(String(carrier.due.net));
  // From here three presses of the same button follow: the first is carried out but its answer is
  // lost, the second is refused, and the third gets through. Together they must leave a single
  // payment.
  server.control.lose({ name: 'captain_record_carrier_payment' });
  await press(page, 'تسجيل الدفعة');
  await expect(sheet(page).getByText('لم يصل ردّ الخادم')).toBeVisible();
  // Another failure says nothing about the payment that got lost: no other amount takes its place.
  server.control.fail({ name: 'captain_record_carrier_payment', message: 'الخادم مشغول' });
  await press(page, 'تسجيل الدفعة');
  await expect(sheet(page).getByText('الخادم مشغول')).toBeVisible();
  // The amount stays locked after the refusal too, because the first press may already have been
  // recorded with it.
  await expect(page.getByLabel('المبلغ المقبوض من الشركة')).not.toBeEditable();
  await press(page, 'تسجيل الدفعة');
  await expect(page.getByTestId('recorded-payment')).toContainText('مطابق لصافي الطلبات');

  // The payment is recognised by its number of parcels. `others` would also be empty if no payment
  // had been found, so it rules out a second one, while the fall in due parcels below shows that
  // the payment was made.
  const [payment, ...others] = server.world.carrierPayments.where(
    ({ items }) => items?.length === carrier.due.count,
  );
  expect(others).toEqual([]);
  expect(books(server).totals.due.count).toBe(before.totals.due.count - carrier.due.count);
  // Recording what a carrier paid must leave the captain's own cash custody as it was.
  expect(custody(server.world, captains.me)).toBe(cash);
  await press(page, 'تم');
  await expect(page.getByText('لا مبالغ معلقة عند الشركات')).toBeVisible();

  await page.getByRole('tab', { name: 'الدفعات' }).click();
  await page.getByTestId(`carrier-payment-${payment?.payment_no}`).click();
  await press(page, 'إلغاء دفعة سُجّلت بالخطأ');
  await page.getByLabel('سبب إلغاء الدفعة').fill(' سُجّلت مرتين ');
  // The same loss for the voiding: the first press takes effect unheard, and the second has to end
  // in the voided payment, not in an error.
  server.control.lose({ name: 'captain_void_carrier_payment' });
  await press(page, 'إلغاء الدفعة');
  await expect(sheet(page).getByRole('alert')).toContainText('لن تُلغى مرتين');
  await press(page, 'إلغاء الدفعة');
  await expect(sheet(page).getByText(/^أُلغيت في .*: سُجّلت مرتين$/)).toBeVisible();
  // The whole overview is compared, so voiding has to give back all that the payment changed, not
  // just the number of parcels.
  expect(books(server)).toEqual(before);
  await page.evaluate(() => window.device.back());
  await expect(
    page.getByRole('button', { name: new RegExp(`^دفعة ${payment?.payment_no} .*ملغاة$`) }),
  ).toBeVisible();
  // The tile is back at the carrier's `due.total`, whereas the payment was made for `due.net`.
  await expect(page.getByTestId('shipping-tile-due')).toContainText(money(carrier.due.total, ''));
});

test('a payment begun anew on a bad line gets its parcels back, and keeps what was typed', async ({
  page,
  server,
}) => {
  const record = 'captain_record_carrier_payment';
  await page.getByTestId('shipping-record').click();
  await page.getByRole('radio').first().click();
  await press(page, 'تحديد الكل');
  // A typed amount, not the expected net, so that the check at the end can tell a kept value from
  // one filled in again.
  await page.getByLabel('المبلغ المقبوض من الشركة').fill('1000');
  // A 503 leaves open whether the payment was recorded, so the sheet offers to edit it and begin
  // anew.
  server.control.fail({ name: record, status: 503 });
  await page.getByTestId('carrier-payment-save').click();
  // Beginning anew reads the carrier's parcels again. This makes that reading fail once, so the
  // retry has to bring them back with their ticks.
  server.control.fail({ name: 'captain_carrier_orders', message: 'الخادم مشغول' });
  await press(page, 'تعديل الدفعة وتسجيلها من جديد');
  await expect(sheet(page).getByRole('alert')).toContainText('الخادم مشغول');
  await press(page, 'إعادة المحاولة');
  await expect(page.getByRole('checkbox', { checked: true }).first()).toBeVisible();
  await page.getByTestId('carrier-payment-save').click();
  await expect(page.getByTestId('recorded-payment')).toContainText(money(1000, 'ل.س'));
  const requests = server.control.calls({ name: record }).map(({ parameters }) => parameters);
  // The payment begun anew must not go out as a repetition of the first request, though carrier
  // and amount are the same.
  expect(requests[0]).not.toEqual(requests[1]);
});

test('a parcel is flagged, found under its own tab, and cleared', async ({ page, server }) => {
  const before = books(server);
  await page.getByTestId('shipping-tile-in_flight').click();
  await page.getByTestId('carrier-order-1046').click();
  await page.getByTestId('carrier-flag').click();
  // Saved with no kind chosen: the form asks for one and stays open for the steps that follow.
  await page.getByTestId('carrier-flag-save').click();
  await expect(sheet(page).getByText('اختر: ضائع أو متنازع عليه')).toBeVisible();
  await page.getByRole('radio', { name: /^متنازع عليه/ }).click();
  await page.getByTestId('carrier-flag-note').fill('خلاف على الرسوم');
  await page.getByTestId('carrier-flag-save').click();
  await expect(page.getByTestId('carrier-order-flag')).toContainText('خلاف على الرسوم');
  await page.evaluate(() => window.device.back());
  // A flagged parcel no longer counts as on its way. It leaves the list, and the tile falls by
  // exactly its `cod_amount`.
  await expect(page.getByTestId('carrier-order-1046')).toHaveCount(0);
  await expect(page.getByTestId('shipping-tile-in_flight')).toContainText(
    money(
      before.totals.in_flight.total -
        Number(server.world.orders.find(({ order_no }) => order_no === 1046)?.cod_amount),
      '',
    ),
  );

  await page.getByTestId('shipping-flagged').click();
  await page.getByTestId('carrier-order-1046').click();
  await page.getByTestId('carrier-flag-clear').click();
  // The device's back button closes just the form for clearing the flag; the parcel's sheet stays,
  // so the same button can be pressed again.
  await page.evaluate(() => window.device.back());
  await page.getByTestId('carrier-flag-clear').click();
  await page.getByTestId('carrier-flag-resolution').fill('اتفقنا');
  await page.getByTestId('carrier-flag-save').click();
  await expect(page.getByTestId('carrier-order-flag')).toHaveCount(0);
  await expect(page.getByTestId('toast')).toContainText('أُزيلت العلامة عن الطلب 1046');
  // Flagging and clearing cancel each other out in the books, whatever note and resolution were
  // written.
  expect(books(server)).toEqual(before);
});

test('a parcel whose flag got no answer is read anew, however its sheet is left', async ({
  page,
  server,
}) => {
  // Two ways out of the sheet, back and on to the order, are tried in turn. The parcel of the
  // first round has left the list by then, so `first()` finds another one in the second.
  for (const leave of [() => page.evaluate(() => window.device.back()), () => press(page, 'فتح الطلب')]) {
    await page.getByTestId('shipping-tile-in_flight').click();
    const parcel = page.getByTestId(/^carrier-order-\d+$/).first();
    // The test id is kept now, because `first()` is resolved anew at each use and would point to a
    // different parcel once this one is gone.
    const name = (await parcel.getAttribute('data-testid')) ?? '';
    await parcel.click();
    await page.getByTestId('carrier-flag').click();
    await page.getByRole('radio', { name: /^ضائع/ }).click();
    await page.getByTestId('carrier-flag-note').fill('لا تجده الشركة');
    // The server sets the flag but the page hears nothing of it, so the parcel can leave the list
    // only when the list is read again.
    server.control.lose({ name: 'captain_flag_carrier_order' });
    await page.getByTestId('carrier-flag-save').click();
    await expect(sheet(page).getByRole('alert')).toContainText('لم يصل الرد');
    await press(page, 'تراجع');
    await leave();
    await expect(page.getByTestId(name)).toHaveCount(0);
  }
});

test('a parcel that is delivered from here leaves those on their way', async ({ page }) => {
  await page.getByTestId('shipping-tile-in_flight').click();
  await page.getByTestId('carrier-order-1046').click();
  await press(page, 'فتح الطلب');
  await press(page, 'تغيير الحالة / ملاحظة');
  await page.getByTestId('shipping-op-deliver').click();
  // The first press of the footer leads to the warning that this step cannot be undone; the second
  // one confirms it.
  await page.getByTestId('shipping-footer').click();
  await expect(sheet(page).getByText('لا يمكن التراجع عن هذه الخطوة بعد التأكيد.')).toBeVisible();
  await page.getByTestId('shipping-footer').click();
  await expect(page.getByTestId('carrier-order-1046')).toHaveCount(0);
});

test('the search reaches every parcel, and a statement holds them all', async ({ page, server }) => {
  // The first parcel of a payment that is not voided, and so one that is already paid for. It lies
  // outside the tab of unpaid parcels, which shows that the search reaches beyond the open tab.
  const paid = server.world.carrierPayments.find(({ voided_at }) => !voided_at)?.items?.[0];
  await page.getByTestId('shipping-search').fill(String(paid?.order_no));
  await expect(page.getByTestId('shipping-search-note')).toContainText('طلب واحد');
  await expect(page.getByTestId(`carrier-order-${paid?.order_no}`)).toContainText('مقبوض');
  await press(page, 'مسح البحث');
  await expect(page.getByRole('tab', { name: 'لم تُقبض' })).toHaveAttribute('aria-selected', 'true');

  await page.getByTestId('shipping-export').click();
  await page.getByTestId('carrier-export-xlsx').click();
  await expect.poll(() => page.evaluate(() => window.device.requests.shared.length)).toBe(1);
  // Only serialisable values come back from the page, so the bytes travel as a plain array and are
  // made into a `Uint8Array` again before the workbook is read.
  const shared = await page.evaluate(async () => {
    const [request] = window.device.requests.shared;
    const file = request && 'file' in request ? String(request.file) : '';
    return Array.from(new Uint8Array(await (await window.device.file(file)).arrayBuffer()));
  });
  const [cells, payments] = [1, 2].map((sheet) => cellsOf(Uint8Array.from(shared), sheet).flat());
  // `toContain` compares strictly, so the cell must hold the order number in the type it has in
  // the world, not as a text that looks the same.
  expect(cells).toContain(paid?.order_no);
  expect(cells).toContain('ضائع');
  // The second sheet lists voided payments too, with the reason for voiding.
  expect(payments).toContain('ملغاة: سُجّلت على شركة أخرى');
});

test('one press asks again for everything that did not come', async ({ page, server }) => {
  // The accounts are already open from the setup. Leaving them first makes the return load both
  // parts anew, now with the failures in place.
  await goTo(page, '/account');
  for (const name of ['captain_carrier_overview', 'captain_carrier_orders'])
    server.control.fail({ name, message: 'الخادم مشغول' });
  await goTo(page, '/shipping-accounts');
  // Each failed part may offer its own button; pressing the first has to bring both the overview
  // and the parcels.
  await page.getByRole('button', { name: 'إعادة المحاولة' }).first().click();
  await expect(page.getByTestId('shipping-owed')).toBeVisible();
  await expect(page.getByTestId('carrier-order-1048')).toBeVisible();
});

test('a refused payment keeps its request id until another carrier is chosen', async ({ page, server }) => {
  const name = 'captain_record_carrier_payment';
  const carrier = page.getByRole('radio', { name: /لم تُقبض/ });
  await page.getByTestId('shipping-record').click();
  await carrier.first().click();
  await press(page, 'تحديد الكل');
  await press(page, 'المبلغ يساوي الصافي المتوقع');
  // Two refusals with different messages, so the second `toHaveText` cannot be met by the alert
  // left from the first press.
  for (const message of ['الدفعة قيد المراجعة', 'الدفعة قيد التدقيق']) {
    server.control.fail({ name, message });
    await press(page, 'تسجيل الدفعة');
    await expect(sheet(page).getByRole('alert')).toHaveText(message);
  }
  // The way leads to another carrier and back, so the third payment has the same carrier and
  // parcels as the refused ones. A new id can then come only from the choice itself.
  await carrier.last().click();
  await carrier.first().click();
  await press(page, 'تحديد الكل');
  await press(page, 'تسجيل الدفعة');
  await expect(page.getByTestId('recorded-payment')).toBeVisible();
  const calls = server.control.calls({ name });
  const [refused, again, another] = calls.map(
    ({ parameters }) => isRecord(parameters) && parameters.p_request,
  );
  // The repeated press carries the id of the refused one, so the server can tell a repetition from
  // a new payment.
  expect(again).toBe(refused);
  expect(another).not.toBe(refused);
});
