/*
 * Works through the notification panel: reading notices, following them to their subject and
 * switching the device's notifications on. The helper for following opens the panel, picks a
 * filter and a notice, presses its link and waits for the panel to close, so a test can look at
 * the target at once. Two tests lose the answer that a link depends on, and check that the failed
 * opening does not disturb what the captain begins next. Results are compared with the server's
 * notices, devices and calls.
 */
import { expect, type Page } from '@playwright/test';
import { button, prepareCash, sendIt } from './peer-steps';
import { signIn } from './sign-in';
import { test } from './test';

const panel = (page: Page) => page.getByRole('dialog', { name: 'الإشعارات' });
const open = (page: Page) => page.getByTestId('notifications-button').click();

/** Opens the newest notice of its kind and follows it. */
async function follow(page: Page, filter: string, notice: string, link: string) {
  await open(page);
  await panel(page).getByRole('tab', { name: filter }).click();
  await panel(page).getByRole('button', { name: notice }).first().click();
  await panel(page).getByRole('button', { name: link }).click();
  // The closed panel is the sign that the link was taken. A check made before this could still
  // meet the panel over the target.
  await expect(panel(page)).toBeHidden();
}

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('notices are sorted out, and read one by one or all at once', async ({ page, server }) => {
  // Counts on the server the notices that nobody has read, to be compared with its own value from
  // before the click.
  const unread = () => server.world.notices.where(({ read_by }) => read_by.length === 0).length;
  await open(page);
  const count = panel(page).getByText(/غير مقروء$/);
  // The label begins with the number: "14 غير مقروء" gives 14. A missing text gives NaN, which
  // fails the comparison below.
  const first = Number((await count.textContent())?.split(' ')[0]);
  expect(first).toBeGreaterThan(10);

  await panel(page).getByRole('tab', { name: 'فواتير' }).click();
  // The rows of notices are found by their aria-expanded attribute, whatever its value, so an
  // opened row stays in the count.
  const notices = panel(page).locator('[aria-expanded]');
  await expect(notices).toHaveCount(4);
  const before = unread();
  await notices.first().click();
  // Opening a notice marks it as read. The label falls by one on the page, and the server's count
  // must follow.
  await expect(count).toHaveText(`${first - 1} غير مقروء`);
  expect(unread()).toBe(before - 1);

  await panel(page).getByRole('button', { name: 'تعليم الكل كمقروء' }).click();
  await expect(panel(page).getByText('كل الإشعارات مقروءة')).toBeVisible();
  await panel(page).getByRole('tab', { name: 'غير المقروء' }).click();
  await expect(panel(page).getByText('ما في إشعارات غير مقروءة')).toBeVisible();
});

test('a notice leads to what it is about', async ({ page }) => {
  const close = () => page.getByRole('button', { name: 'إغلاق', exact: true }).click();
  await follow(page, 'الملاحظات', 'ملاحظة من الإدارة', 'عرض الطلب');
  await expect(page.getByRole('dialog', { name: 'تفاصيل الطلب' })).toContainText('1026');
  // The details cover the page, so they are closed before the panel is opened for the next notice.
  await close();

  await follow(page, 'فواتير', 'وصلت فاتورتك إلى الإدارة', 'عرض فواتير المنتجات');
  // Invoices and incoming transfers have screens of their own, so the address shows the arrival.
  // The two notices between captains are recognised by the number of their record.
  await expect(page).toHaveURL(/stock-invoices/);
  await follow(page, 'مناقلات', 'بضاعة في الطريق إلى مستودعك', 'عرض المناقلات الواردة');
  await expect(page).toHaveURL(/stock-transfers/);
  await follow(page, 'بين الكباتن', 'تحويل بانتظارك', 'عرض العملية بين الكباتن');
  await expect(page.getByText('OV-TR-507').first()).toBeVisible();
  await close();
  await follow(page, 'بين الكباتن', 'طلب بضاعة من زميل', 'عرض طلب البضاعة');
  await expect(page.getByText('OV-SR-601').first()).toBeVisible();
});

test('a transfer that did not open pushes nothing away once the captain has gone on', async ({
  page,
  server,
}) => {
  // The details of the notice's transfer never arrive, and the page shows an error in their place.
  server.control.lose({ name: 'peer_transfer_details' });
  await follow(page, 'بين الكباتن', 'تحويل بانتظارك', 'عرض العملية بين الكباتن');
  await expect(page.getByRole('alert').getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  // The captain moves on and sends cash of his own. From here on the failed transfer must not open
  // by itself.
  await prepareCash(page, '9000');
  await sendIt(page);
  await expect(page.getByTestId('peer-receipt').getByText('9,000', { exact: true })).toBeVisible();
  await button(page, 'العودة للعمليات').click();
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  // The sent transfer stands in the list and no detail is open over it, neither the new one nor
  // the one from the notice.
  await expect(page.getByRole('button', { name: /^تحويل مالي OV-TR-506/ })).toBeVisible();
  await expect(page.getByTestId('peer-detail')).toBeHidden();
  // The notice's transfer and the one just sent: each was asked for once.
  expect(server.control.calls({ name: 'peer_transfer_details' })).toHaveLength(2);
});

test('a request that did not open leaves the one that the captain begins alone', async ({ page, server }) => {
  server.control.lose({ name: 'peer_stock_request_details' });
  await follow(page, 'بين الكباتن', 'طلب بضاعة من زميل', 'عرض طلب البضاعة');
  const sheet = page.getByTestId('stock-requests');
  await expect(sheet.getByRole('alert').getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  // Begins a new request while the error of the old one still shows. Choosing a colleague proves
  // that the form can be used.
  await button(page, 'طلب بضاعة من كابتن').click();
  await page.getByRole('radio', { name: /^لمى الحسن/ }).click();
  await button(page, 'إغلاق').click();
  // The request from the notice can be opened by hand, but it did not open itself: its details
  // were asked for once in total.
  await expect(sheet.getByRole('button', { name: /^OV-SR-601/ })).toBeEnabled();
  expect(server.control.calls({ name: 'peer_stock_request_details' })).toHaveLength(1);
});

test('a phone that refuses notifications is told apart from one that shows them', async ({
  page,
  server,
}) => {
  await open(page);
  const enable = panel(page).getByRole('button', { name: 'تفعيل الجهاز' });
  // The permission is set before the click, as the answer that the phone will give to the
  // application.
  await page.evaluate(() => window.device.push.permission('denied'));
  await enable.click();
  await expect(panel(page).getByRole('alert')).toHaveText('فعّل الإشعارات من إعدادات الجهاز');
  // The message has to be within the visible part of the panel; a captain who must scroll for it
  // would see no reaction.
  await expect(panel(page).getByRole('alert')).toBeInViewport();
  expect(server.world.devices.all()).toHaveLength(0);

  // The permission is open again, so the same button now succeeds: the earlier alert goes and one
  // device is registered on the server.
  await page.evaluate(() => window.device.push.permission('undetermined'));
  await enable.click();
  await expect(panel(page).getByText('الإشعارات مفعّلة على هذا الجهاز')).toBeVisible();
  await expect(panel(page).getByRole('alert')).toBeHidden();
  expect(server.world.devices.all()).toHaveLength(1);
});
