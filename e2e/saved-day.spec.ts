import { expect, type Page } from '@playwright/test';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

const NAME = 'سامر الخطيب';

const setConnected = (page: Page, isConnected: boolean) =>
  page.evaluate((on) => window.device?.network({ isConnected: on, isInternetReachable: on }), isConnected);

/** What lies on the device that belongs to one captain. */
const privateEntries = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        const opening = indexedDB.open('keyval-store');
        opening.onsuccess = () => {
          const keys = opening.result.transaction('keyval').objectStore('keyval').getAllKeys();
          keys.onsuccess = () =>
            resolve(keys.result.map(String).filter((key) => /:(private|auth):/.test(key)));
        };
      }),
  );

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('a restart without a connection shows the saved day, until the connection is back', async ({ page }) => {
  const backend = /\/(rest|auth|functions)\/v1\//;
  await page.route(backend, (route) => route.abort());
  await setConnected(page, false);
  await page.reload();
  await expect(page.getByText(NAME)).toBeVisible();
  const banner = page.getByText('تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا');
  await expect(banner).toBeVisible();

  await page.unroute(backend);
  await setConnected(page, true);
  await expect(banner).toBeHidden();
});

test('a sign-out leaves nothing of the captain on the device', async ({ page }) => {
  expect(await privateEntries(page)).not.toEqual([]);
  await goTo(page, '/settings');
  await page.getByTestId('sign-out').click();
  await page.getByRole('button', { name: 'نعم، خروج' }).click();
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
  await expect.poll(() => privateEntries(page)).toEqual([]);
  await page.reload();
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
});
