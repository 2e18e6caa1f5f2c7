/*
 * Takes parcels through their shipping steps in a real page and checks the outcome twice: in what
 * the sheet shows and in the server's own records under `server.world`. A test opens a parcel by
 * its order number, picks an operation, fills in what that step needs and sends it with the footer
 * button. Faults are set on `server.control` before the click that is to meet them, and the
 * camera, back button and sharing are steered through `window.device`. Order 1042 is handed over
 * from its starting stage in more than one test, so changes to the world must not carry over
 * between tests.
 */
import { expect, type Locator } from '@playwright/test';
import { isRecord } from '@/domain/received-values';
import { stableId } from '../backend/seed/stable-id';
import type { RunningServer } from '../backend/server';
import { openParcel, photograph } from './parcel-steps';
import { signIn } from './sign-in';
import { test } from './test';

/**
 * Looks the order up on the server anew at each call, so it has to be called again after a step. A
 * number that was never seeded throws here by name, instead of failing later as a mismatch of
 * fields.
 */
const orderOf = (server: RunningServer, no: number) => {
  const order = server.world.orders.get(stableId(`order ${no}`));
  if (!order) throw new Error(`There is no order ${no}.`);
  return order;
};

/**
 * `op` is the ending of a test id. For 'in_transit' and 'arrived' it is also the name of the stage
 * that results, which lets one loop use the same word for the click and for the expectation.
 */
const choose = (sheet: Locator, op: string) => sheet.getByTestId(`shipping-op-${op}`).click();
/**
 * Hands back a locator, not a click. Playwright looks the element up at each use, so the same call
 * still works when the sheet has moved on to another step.
 */
const footer = (sheet: Locator) => sheet.getByTestId('shipping-footer');

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('a parcel waits for its carrier once the customer has agreed to all of it', async ({ page, server }) => {
  const call = await openParcel(page, 1040);
  await choose(call, 'confirm');
  // Only one of the two boxes is ticked, so the footer has to answer with an alert and leave the
  // sheet open. The second press, with both ticked, goes through.
  await call.getByRole('checkbox', { name: /المعلومات صحيحة/ }).click();
  await footer(call).click();
  await expect(call.getByRole('alert')).toHaveText('أكّد مع الزبون المعلومات والمبلغ معاً.');
  await call.getByRole('checkbox', { name: /المبلغ مؤكد/ }).click();
  await footer(call).click();
  await expect(call).toBeHidden();
  // Waiting for the carrier is a matter of the stage. The status is still 'assigned' and becomes
  // 'in_delivery' with the handoff, as the next test expects.
  expect(orderOf(server, 1040)).toMatchObject({ shipping_stage: 'awaiting_handoff', status: 'assigned' });
});

test('the carrier takes a parcel, and its customer gets the number and the photo', async ({
  page,
  server,
}) => {
  const sheet = await openParcel(page, 1042);
  await choose(sheet, 'handoff');
  // Typed key by key, so the field's own rewriting has to cope with a half-written number. 'sh
  // ٢٠٩٩٩' ends as 'SH20999': capitals, no space, Latin digits.
  await sheet.getByTestId('shipping-waybill').pressSequentially('sh ٢٠٩٩٩');
  await expect(sheet.getByTestId('shipping-waybill')).toHaveValue('SH20999');
  const reason = sheet.getByText('صوّر إشعار الشحن وارفعه قبل تأكيد التسليم.');
  await sheet.getByRole('button', { name: 'افتح الكاميرا' }).click();
  await footer(sheet).click();
  // Being visible would not be enough, because the reason may lie outside the scrolled part of the
  // sheet. The footer has to bring it before the captain's eyes.
  await expect(reason).toBeInViewport();
  await page.evaluate(() => window.device.back());
  await photograph(sheet);
  // A photo that has been taken but not accepted does not count yet, so the same reason comes up
  // again. It goes away only after the button that uses the photo.
  await footer(sheet).click();
  await expect(reason).toBeInViewport();
  await sheet.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await expect(reason).toBeHidden();
  await expect(sheet.getByLabel('تم رفع إشعار الشحن')).toBeVisible();
  await footer(sheet).click();
  await expect(sheet.getByLabel('تم التسليم للشركة: تم')).toBeVisible();
  expect(orderOf(server, 1042)).toMatchObject({ status: 'in_delivery', waybill_no: 'SH20999' });

  // The wait starts before the click, since a popup that opens earlier than the wait would be
  // missed. The promise is awaited afterwards, and the page is brought to the front again before
  // the next button.
  const chat = page.waitForEvent('popup');
  await sheet.getByRole('button', { name: 'أرسل التفاصيل عبر واتساب' }).click();
  await (await chat).close();
  await page.bringToFront();
  await sheet.getByRole('button', { name: 'شارك صورة الإشعار' }).click();
  // Sharing goes on after the click has returned, so the list is polled until it has its one
  // entry. A single read could still find it empty.
  await expect.poll(() => page.evaluate(() => window.device.requests.shared)).toHaveLength(1);
  const { links, shared } = await page.evaluate(() => window.device.requests);
  // The message travels percent-encoded in the link and has to be decoded before its text can be
  // compared. With no link at all, the fallback makes the expectation fail plainly.
  expect(decodeURIComponent(links.at(-1) ?? '')).toContain('رقم البوليصة: SH20999');
  expect(shared[0]).toMatchObject({ file: 'cache:///olvessa-notice-1042.jpg', type: 'image/jpeg' });
  await footer(sheet).click();
  await expect(sheet).toBeHidden();
});

test('a parcel is on its way, arrives, and is delivered after a last look', async ({ page, server }) => {
  // The passes build on each other: the parcel must be in transit before it can be marked as
  // arrived here. The sheet closes after each step, hence the new `openParcel` in each pass.
  for (const stage of ['in_transit', 'arrived']) {
    const sheet = await openParcel(page, 1044);
    await choose(sheet, stage);
    await footer(sheet).click();
    await expect(sheet).toBeHidden();
    expect(orderOf(server, 1044).shipping_stage).toBe(stage);
  }
  const sheet = await openParcel(page, 1044);
  await choose(sheet, 'deliver');
  // The first press only brings up the warning that there is no way back. Reading the status while
  // the warning shows proves that nothing has been recorded yet; the second press delivers.
  await footer(sheet).click();
  await expect(sheet.getByText('لا يمكن التراجع عن هذه الخطوة بعد التأكيد.')).toBeVisible();
  expect(orderOf(server, 1044).status).toBe('in_delivery');
  await footer(sheet).click();
  await expect(sheet).toBeHidden();
  expect(orderOf(server, 1044)).toMatchObject({
    status: 'delivered',
    shipping_stage: 'delivered_by_carrier',
  });
});

test('a refused step keeps what was typed, and a failed delivery ends as a return with its loss', async ({
  page,
  server,
}) => {
  const sheet = await openParcel(page, 1045);
  // The less common operations are behind this button, so it is pressed before `choose` on both
  // visits to the parcel.
  await sheet.getByRole('button', { name: /^عمليات أخرى/ }).click();
  await choose(sheet, 'delivery_failed');
  await footer(sheet).click();
  await expect(sheet.getByRole('alert').filter({ hasText: 'اكتب سبب فشل المحاولة.' })).toBeVisible();
  await sheet.getByRole('button', { name: 'سبب سريع: رفض الاستلام' }).click();
  // The refusal holds for one call. The press after it is turned down with this message, the
  // reason stays in its field, and the next press sends it again with success.
  server.control.fail({ name: 'shipping_progress', message: 'الشركة لم تؤكد المحاولة بعد' });
  await footer(sheet).click();
  await expect(sheet.getByText('الشركة لم تؤكد المحاولة بعد')).toBeVisible();
  await expect(sheet.getByLabel('سبب فشل المحاولة')).toHaveValue('رفض الاستلام');
  await footer(sheet).click();
  await expect(sheet).toBeHidden();
  expect(orderOf(server, 1045).shipping_stage).toBe('delivery_failed');

  const again = await openParcel(page, 1045);
  await again.getByRole('button', { name: /^عمليات أخرى/ }).click();
  await choose(again, 'receive_return');
  // Arabic digits with the Arabic decimal sign: '١٢٥٠٠٫٥' has to be read as 12500.5, which the
  // last entry of the ledger shows as an adjustment of -12,500.5.
  await again.getByTestId('shipping-loss').fill('١٢٥٠٠٫٥');
  await again.getByRole('radio', { name: 'على الشركة (تعوّضني)' }).click();
  await expect(again.getByText('تعوّضك الإدارة')).toBeVisible();
  // The return takes two presses of the footer before the sheet closes, like the final delivery.
  await footer(again).click();
  await footer(again).click();
  await expect(again).toBeHidden();
  expect(orderOf(server, 1045)).toMatchObject({ status: 'returned', shipping_stage: 'return_received' });
  expect(server.world.ledger.all().at(-1)).toMatchObject({ kind: 'adjustment', amount: -12_500.5 });
});

test('an upload that breaks off goes on under its request, also after a look at another step', async ({
  page,
  server,
}) => {
  const sheet = await openParcel(page, 1042);
  await choose(sheet, 'handoff');
  await photograph(sheet);
  await sheet.getByRole('button', { name: 'إعادة التصوير' }).click();
  await page.evaluate(() => window.device.back());
  await photograph(sheet);

  // Only the storage addresses are cut off, in the browser. Other calls still reach the server, so
  // the upload breaks after its intent could be asked for.
  await page.route('**/storage/v1/object/**', (route) => route.abort());
  await sheet.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await expect(sheet.getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  await page.unroute('**/storage/v1/object/**');
  // Leaves the step and comes back to it. `photograph` is not called again, so the button below
  // can appear only if the sheet kept the photo.
  await page.evaluate(() => window.device.back());
  await choose(sheet, 'handoff');

  // This time the confirmation arrives at the server but its answer does not come back, which
  // calls for one more try.
  server.control.lose({ name: 'shipping_receipt_confirm' });
  await sheet.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await sheet.getByRole('button', { name: 'أعد المحاولة' }).click();
  await expect(sheet.getByLabel('تم رفع إشعار الشحن')).toBeVisible();

  const asked = server.control.calls({ name: 'shipping_receipt_intent' });
  // A set keeps equal ids once: two intents under the same `p_request` give size 1, while an id
  // made anew for the retry would give 2. The single slot for the order shows the same from the
  // server's side.
  expect(new Set(asked.map(({ parameters }) => isRecord(parameters) && parameters.p_request)).size).toBe(1);
  expect(server.world.slots.where(({ subject_id }) => subject_id === stableId('order 1042'))).toHaveLength(1);
});

test('a handover whose answer is lost is recorded once, and its customer gets the number all the same', async ({
  page,
  server,
}) => {
  const sheet = await openParcel(page, 1042);
  await choose(sheet, 'handoff');
  await sheet.getByTestId('shipping-waybill').fill('SH-77');
  await photograph(sheet);
  await sheet.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await expect(sheet.getByLabel('تم رفع إشعار الشحن')).toBeVisible();

  server.control.lose({ name: 'shipping_handoff' });
  await footer(sheet).click();
  await expect(sheet.getByLabel('تم التسليم للشركة: تم')).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'أرسل التفاصيل عبر واتساب' })).toBeVisible();
  // The sheet found out that the handover was recorded without sending it again; a blind retry
  // would make this 2.
  expect(server.control.calls({ name: 'shipping_handoff' })).toHaveLength(1);
});

test('a parcel is passed on to another order, whose amended notice is then photographed', async ({
  page,
  server,
}) => {
  const steps = await openParcel(page, 1043);
  await choose(steps, 'reassign');
  const sheet = page.getByRole('dialog', { name: 'استبدال المستلم' });
  await sheet.getByTestId('reassign-1042').click();
  await expect(sheet.getByTestId('reassign-confirm')).toBeDisabled();
  await sheet.getByRole('checkbox').click();
  // Both faults meet the same call. Holding it leaves time to see that the way back is disabled
  // while it runs, and once it is let go its answer is lost, yet the sheet must still report the
  // transfer.
  server.control.lose({ name: 'shipping_reassign' });
  server.control.hold({ name: 'shipping_reassign' });
  await sheet.getByTestId('reassign-confirm').click();
  await expect(sheet.getByRole('button', { name: 'رجوع إلى القائمة' })).toBeDisabled();
  server.control.letGo({ name: 'shipping_reassign' });
  await expect(sheet.getByText('تم تحويل الشحنة إلى الطلب #1042')).toBeVisible();
  // Names are matched by part of their text unless `exact` is set, and this short word also occurs
  // inside longer labels.
  await sheet.getByRole('button', { name: 'تم', exact: true }).click();
  expect(orderOf(server, 1043)).toMatchObject({ status: 'cancelled', shipping_stage: 'reassigned' });

  const taker = await openParcel(page, 1042);
  // The parcel now belongs to order 1042, whose notice has to be photographed anew. Accepting that
  // photo is what clears `receipt_update_pending`.
  await taker.getByTestId('shipping-update-banner').getByRole('button').click();
  await photograph(taker);
  await taker.getByRole('button', { name: 'استخدم هذه الصورة' }).click();
  await expect(taker.getByLabel('تم تحديث الإشعار')).toBeVisible();
  await footer(taker).click();
  expect(orderOf(server, 1042)).toMatchObject({ waybill_no: 'SH-20418', receipt_update_pending: false });
});
