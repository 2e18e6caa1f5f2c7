/*
 * Checks what the device keeps of a captain's day and when it is shown, refreshed or wiped. The
 * first three tests sign in with a working backend, so that there is a day to save, then cut or
 * stall the requests and later let them through again. The last one reads the device's whole
 * storage around a sign-out and signs another captain in. The network is steered in two places,
 * the routes for the requests and `window.device` for what the application is told, and the tests
 * without a connection change both.
 */
import { expect, type Page } from '@playwright/test';
import { captains } from '../backend/seed/people';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { stopClock } from './stop-clock';
import { test } from './test';

const NAME = 'سامر الخطيب';
/**
 * Matches calls such as `/rest/v1/rpc/working_orders` but not the application's own pages and
 * scripts, so a reload still works while the backend is cut off.
 */
const backend = /\/(rest|auth|functions)\/v1\//;

const setConnected = (page: Page, isConnected: boolean) =>
  page.evaluate((on) => window.device.network({ isConnected: on, isInternetReachable: on }), isConnected);

/** Everything that lies on the device, as one text. */
const stored = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        // Opens the database that the application has already filled. Were it not there, the
        // browser would create an empty one and the transaction below would throw for want of its
        // store, leaving the promise unsettled.
        const opening = indexedDB.open('keyval-store');
        opening.onsuccess = () => {
          const entries: unknown[] = [{ ...localStorage }, { ...sessionStorage }];
          const cursor = opening.result.transaction('keyval').objectStore('keyval').openCursor();
          cursor.onsuccess = () => {
            // `continue` fires this same handler again with the next entry. After the last one the
            // result is null, and the promise resolves with all that was gathered.
            if (!cursor.result) return resolve(JSON.stringify(entries));
            entries.push([cursor.result.key, cursor.result.value]);
            cursor.result.continue();
          };
        };
      }),
  );

test('a restart without a connection shows the saved day within a second, until the connection is back', async ({
  page,
}) => {
  // The clock must be in place before the application loads, so that its timers run on it.
  await page.clock.install();
  await page.goto('/');
  await signIn(page);
  await page.route(backend, (route) => route.abort());
  await setConnected(page, false);

  // Time passes for the application only as it is told, so that a busy machine does not count.
  await stopClock(page);
  await page.reload();
  let waited = 0;
  await expect
    .poll(
      async () => {
        // Each round gives the application 10 ms of its own time, while the 30 ms of real time
        // between rounds leave room for work that no clock drives. A name that shows in the 30th
        // round makes `waited` 300.
        await page.clock.runFor(10);
        waited += 10;
        return page.getByText(NAME).isVisible();
      },
      { intervals: [30] },
    )
    .toBe(true);
  expect(waited).toBeLessThan(1000);
  await page.clock.resume();
  const banner = page.getByText('تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا');
  await expect(banner).toBeVisible();

  // Requests are let through before the application hears of the connection; the other way round,
  // those it sends at once would still be aborted.
  await page.unroute(backend);
  await setConnected(page, true);
  await expect(banner).toBeHidden();
});

test('on a line that is connected but dead a start shows the saved day, whose banner asks anew', async ({
  page,
}) => {
  await page.goto('/');
  await signIn(page);
  // Listening starts before the reload, or the request could have gone out before anyone waited
  // for it.
  const isAsked = page.waitForRequest(/rpc\/working_orders/);
  // Whatever is asked for on this line never comes, nor fails.
  await page.route(/rpc\/working_orders/, () => undefined);
  await page.reload();
  await isAsked;
  const banner = page.getByText('تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا');
  await expect(banner).toBeVisible();
  await expect(page.getByText(NAME)).toBeVisible();

  // An equal pattern lifts the route. Requests made from here on reach the server, so the press on
  // the banner can bring the fresh day.
  await page.unroute(/rpc\/working_orders/);
  await banner.click();
  await expect(banner).toBeHidden();
});

test('what changed while the connection was lost shows as soon as it is back', async ({ page, server }) => {
  await page.goto('/');
  await signIn(page);
  await page.route(backend, (route) => route.abort());
  await setConnected(page, false);
  const banner = page.getByTestId('status-banner');
  await expect(banner).toHaveText('وضع القراءة دون اتصال — اضغط لإعادة الاتصال');
  await goTo(page, '/orders');
  await expect(page.getByRole('button', { name: 'ابدأ التوصيل' }).first()).toBeDisabled();

  // Changed on the server while the page cannot reach it, so the new address can appear only
  // through a reading made after the reconnection.
  server.act.change_order({ order: 1016, address: 'شارع جديد' });
  await page.unroute(backend);
  await setConnected(page, true);
  await expect(banner).toBeHidden();
  await page.getByLabel('بحث في الطلبات').fill('1016');
  await expect(page.getByText('شارع جديد').first()).toBeVisible();
});

test('a sign-out leaves nothing of the captain to the next one on the phone', async ({ page, server }) => {
  const owner = server.world.captains.get(captains.me)?.auth_user_id ?? '';
  await page.goto('/');
  await page.evaluate(() => window.device.fingerprint('match'));
  await signIn(page);
  await page.getByRole('tab', { name: 'الطلبات' }).click();
  await expect(page.getByText('سوسن قباني')).toBeVisible();
  await goTo(page, '/settings');
  await page.getByRole('switch', { name: 'الدخول بالبصمة على هذا الجهاز' }).click();
  // Proves that the id is found in what is stored while signed in; without this its absence after
  // the sign-out would say nothing.
  expect(await stored(page)).toContain(owner);

  await page.getByTestId('sign-out').click();
  await page.getByRole('button', { name: 'نعم، خروج' }).click();
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
  // Polled, because the wiping may still be going on when the sign-in form is already visible.
  await expect.poll(() => stored(page)).not.toContain(owner);
  expect(await stored(page)).not.toMatch(/:(private|auth):/);
  await page.reload();

  // The reload drops what was held in memory, so anything of the first captain seen from here on
  // would have come from the device.
  await signIn(page, { phone: '0900000200', password: 'captain-2468' });
  await expect(page.getByText('لمى الحسن')).toBeVisible();
  await page.getByRole('tab', { name: 'الطلبات' }).click();
  await expect(page.getByText('سوسن قباني')).toBeHidden();
});
