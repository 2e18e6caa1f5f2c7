/*
 * Checks that a supply request is recorded once, however often its answer is lost, and that its
 * document and message get to the officer. The tests lose, hold or refuse the
 * `captain_supply_request` call and then compare the screen with `server.world.supplyRequests`.
 * They cover a retry on the spot, a retry after a reload, and a captain who leaves before the
 * answer comes.
 */
import { expect, type Page } from '@playwright/test';
import { signIn } from './sign-in';
import { test } from './test';

test('a supply request is recorded once, and its document goes on to the officer', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'المخزون' }).click();
  await page.getByTestId('stock-supply').click();
  // The sold-out product is already ticked when the screen opens; the captain only adds to the
  // choice.
  await expect(page.getByRole('checkbox', { name: /^بطانية خفيفة، نفد، عاجل/ })).toBeChecked();
  await page.getByRole('radio', { name: 'منخفض 5' }).click();
  await page.getByRole('checkbox', { name: /^حقيبة يد جلدية/ }).click();
  await page.getByLabel('الكمية المطلوبة من حقيبة يد جلدية').fill('٧');
  await page.getByLabel('ملاحظة لمسؤول التوريد').fill('قبل الخميس');
  // Ticks outlast a change of filter. The Arabic '٧' counts as 7, so the other two products make
  // up the remaining 6 of the 13 pieces.
  await expect(page.getByText('المحدد 3 منتج · 13 قطعة')).toBeVisible();

  server.control.lose({ name: 'captain_supply_request' });
  await page.getByRole('button', { name: 'تسجيل الطلب وإنشاء PDF' }).click();
  await expect(page.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  await page.getByRole('button', { name: 'تعذّر — أعد المحاولة' }).click();
  await expect(page.getByRole('heading', { name: 'سُجّل طلب التوريد #1' })).toBeVisible();
  // Two sends, one record: the retry was recognised as the same request.
  expect(server.world.supplyRequests.all()).toMatchObject([{ note: 'قبل الخميس', items: { length: 3 } }]);

  const shared = () => page.evaluate(() => window.device.requests.shared);
  // The document is shared as soon as the request is recorded, without another click, and polling
  // waits for it to be made.
  await expect.poll(shared).toMatchObject([{ type: 'application/pdf', title: 'طلب توريد #1' }]);
  // Printing stays broken from here on, so the message that follows has to work without the
  // document, and it clears the alert.
  await page.evaluate(() => window.device.fail('printing'));
  await page.getByRole('button', { name: 'مشاركة ملف PDF' }).click();
  await expect(page.getByRole('button', { name: 'تعذّر — أعد المحاولة' })).toBeVisible();
  await expect(page.getByRole('alert')).toBeVisible();

  await page.getByRole('button', { name: 'إرسال عبر واتساب' }).click();
  await expect(page.getByRole('alert')).toBeHidden();
  const [link] = await page.evaluate(() => window.device.requests.links);
  expect(decodeURIComponent(link ?? '')).toContain('- حقيبة يد جلدية: 7 قطعة');
  await page.getByRole('button', { name: 'العودة' }).click();
  await expect(page).toHaveURL('/stock');
});

const openSupply = async (page: Page) => {
  await page.getByRole('tab', { name: 'المخزون' }).click();
  await page.getByTestId('stock-supply').click();
};

test('what was asked for before a restart is recorded once, and other goods wait for the captain', async ({
  page,
  server,
}) => {
  // Triples the time allowed, as this test reloads the page and goes through several failed sends.
  test.slow();
  await page.goto('/');
  await signIn(page);
  await openSupply(page);
  // Loses the answers both before and after the reload. There is still one record, so the second
  // send must have been taken for the first one again.
  server.control.lose({ name: 'captain_supply_request', times: 2 });
  const send = page.getByRole('button', { name: 'تسجيل الطلب وإنشاء PDF' });
  await send.click();
  await expect(page.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  await page.reload();
  await openSupply(page);
  await send.click();
  await expect(page.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  expect(server.world.supplyRequests.all()).toHaveLength(1);

  await page.getByRole('button', { name: 'رجوع' }).click();
  await openSupply(page);
  // Now the goods differ from those sent before. The first press only reports that request #1 was
  // recorded and adds nothing; the captain has to press again for the new goods to become #2.
  await page.getByRole('checkbox', { name: /^حقيبة يد جلدية/ }).click();
  await send.click();
  await expect(page.getByRole('alert')).toContainText('سُجّل طلبك السابق #1');
  expect(server.world.supplyRequests.all()).toHaveLength(1);
  await page.getByRole('button', { name: 'تعذّر — أعد المحاولة' }).click();
  await expect(page.getByRole('heading', { name: 'سُجّل طلب التوريد #2' })).toBeVisible();
});

// Each row becomes a test of its own. Only the refusal carries a `message`; the other row sets no
// failure, so its request is recorded and the toast gives its number.
for (const [what, message, toast] of [
  ['that nothing was recorded', 'الخادم مشغول', 'الخادم مشغول'],
  ['that the request was recorded', '', 'سُجّل طلب التوريد #1'],
] as const) {
  test(`a captain who has left the screen still hears ${what}`, async ({ page, server }) => {
    await page.goto('/');
    await signIn(page);
    await openSupply(page);
    // Held until the captain has gone back, so the answer is certain to arrive when the screen is
    // no longer there to show it.
    server.control.hold({ name: 'captain_supply_request' });
    if (message) server.control.fail({ name: 'captain_supply_request', message });
    await page.getByRole('button', { name: 'تسجيل الطلب وإنشاء PDF' }).click();
    await page.getByRole('button', { name: 'رجوع' }).click();
    server.control.letGo({ name: 'captain_supply_request' });
    await expect(page.getByTestId('toast')).toContainText(toast);
  });
}
