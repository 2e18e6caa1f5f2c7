/*
 * Checks when the application locks itself or sends the captain back to the sign-in, and what
 * opens it again. The tests bring this about by moving clocks, cutting the connection, failing the
 * loading of orders, ending the session or switching the captain off. The server's clock and the
 * page's clock are separate: tests that let time pass move both, and tests of a wrong phone clock
 * move the server's alone.
 */
import { expect, type Page } from '@playwright/test';
import { damascusDay, shiftDay } from '@/domain/damascus';
import { dayTitle } from '@/finance/widgets/periods';
import { goTo } from './go-to';
import { signIn, submitSignIn } from './sign-in';
import { test } from './test';

const AN_HOUR = 3_600_000;

const title = (page: Page) => page.getByRole('heading', { level: 1 });
const recheck = (page: Page) => page.getByRole('button', { name: 'إعادة التحقق' });

test('a saved day that has become too old stays locked until the connection is back', async ({
  page,
  server,
}) => {
  const backend = /\/(rest|auth)\/v1\//;
  // The page's clock must be replaced before the page loads, so that the application's timers run
  // on it and can be sent forward later.
  await page.clock.install();
  await page.goto('/');
  await signIn(page);
  await page.route(backend, (route) => route.abort());
  await page.evaluate(() => window.device.network({ isConnected: false }));
  // Server and page go forward by the same five hours, so the saved day grows old while the two
  // still agree on the time.
  server.control.clock({ by: 5 * AN_HOUR });
  await page.clock.fastForward(5 * AN_HOUR);
  await expect(title(page)).toHaveText('يلزم اتصال لتحديث الجلسة');
  await expect(page.getByText('سامر الخطيب')).toBeHidden();
  // Without a connection the recheck cannot succeed, and the lock has to stay.
  await recheck(page).click();
  await expect(title(page)).toHaveText('يلزم اتصال لتحديث الجلسة');

  await page.unroute(backend);
  // No button is pressed here: the news of the connection is enough to bring the day back.
  await page.evaluate(() => window.device.network({ isConnected: true }));
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
});

test('whoever comes back to the account in the morning finds the new day there', async ({ page, server }) => {
  const backend = /\/(rest|auth)\/v1\//;
  await page.clock.install();
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/account');
  const period = page.getByTestId('period-card');
  const today = damascusDay();
  await expect(period).toContainText(dayTitle(today, today));
  // The application is in the background while the day passes and comes to the front without a
  // connection, so it meets the lock first.
  await page.evaluate(() => window.device.foreground('background'));
  await page.route(backend, (route) => route.abort());
  server.control.clock({ by: 24 * AN_HOUR });
  await page.clock.fastForward(24 * AN_HOUR);
  await page.evaluate(() => window.device.foreground('active'));
  await expect(title(page)).toHaveText('يلزم اتصال لتحديث الجلسة');

  await page.unroute(backend);
  await recheck(page).click();
  // The test's own clock has not moved, only those of the page and the server. Tomorrow is
  // therefore counted from the day taken earlier; damascusDay() would still give today.
  const morning = shiftDay(today, 1);
  await expect(period).toContainText(dayTitle(morning, morning));
  await expect(period.getByRole('button', { name: /^الطلبات المسلّمة/ })).toBeVisible();
});

test('records that cannot be loaded lock the application until they can', async ({ page, server }) => {
  // The failure is limited to one call, so the first loading locks the application and the recheck
  // gets through.
  server.control.fail({ name: 'working_orders', times: 1, status: 400, code: 'XX000', message: 'broken' });
  await page.goto('/');
  await submitSignIn(page);
  await expect(title(page)).toHaveText('تعذّر تحميل بيانات الكابتن');
  await recheck(page).click();
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
});

test('a session that the server has ended leads back to the sign-in', async ({ page, server }) => {
  await page.clock.install();
  await page.goto('/');
  await signIn(page);
  // Whatever is under way while the clock jumps runs out of time.
  await page.waitForLoadState('networkidle');
  server.control.session({ revoke: true });
  // The server has already dropped the session. An hour on the page's clock makes the application
  // turn to the server about it and find that out.
  await page.clock.fastForward(AN_HOUR);
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
});

test('a phone whose clock is slow goes on working after its token has expired', async ({ page, server }) => {
  await page.goto('/');
  await signIn(page);
  // The server is now an hour ahead of the phone: the token has expired there while the phone
  // still takes it for valid.
  server.control.clock({ by: AN_HOUR });
  server.act.change_order({ order: 1016, address: 'شارع جديد' });
  // The channel of events ends with the token too: the next call is what renews it.
  await page.getByRole('button', { name: 'تحديث البيانات' }).click();
  await goTo(page, '/orders');
  await page.getByLabel('بحث في الطلبات').fill('1016');
  await expect(page.getByText('شارع جديد').first()).toBeVisible();
});

test('a phone whose clock is fast by hours can be worked with', async ({ page, server }) => {
  // Setting the server back by two hours has the same effect as a phone that is two hours fast. It
  // is done before the sign-in, so the session begins with that difference, and the reload has to
  // accept it too.
  server.control.clock({ by: -2 * AN_HOUR });
  await page.goto('/');
  await signIn(page);
  await page.reload();
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
});

test('a captain whom the administration switched off sees nothing more and can sign out', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await signIn(page);
  // The session itself goes on; the refresh below is what brings the change to the page. The
  // sign-out must still work from the locked screen.
  server.control.captain({ active: false });
  await page.getByRole('button', { name: 'تحديث البيانات' }).click();
  await expect(page.getByRole('heading', { name: 'تعذّر التحقق من صلاحية الحساب' })).toBeVisible();
  await expect(page.getByText('سامر الخطيب')).toBeHidden();

  await page.getByRole('button', { name: 'تسجيل الخروج' }).click();
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
});
