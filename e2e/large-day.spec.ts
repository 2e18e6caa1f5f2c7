/*
 * Fills the notices with enough text to make the saved day very large, cuts the connection,
 * reloads and expects the day on the screen again. At the end it measures the largest entry in
 * IndexedDB, to prove that the day really had that size.
 */
import { expect } from '@playwright/test';
import { signIn } from './sign-in';
import { test } from './test';

const CHARACTERS = 5_500_000;

test('a day of more than ten megabytes is there again after a restart without a connection', async ({
  page,
  server,
}) => {
  const notices = server.world.notices.all();
  // The letter takes two bytes in UTF-8, so 5,500,000 of them make about 11,000,000 bytes, above
  // the 10,485,760 demanded at the end. With 11 notices each would get 500,000 letters.
  const body = 'س'.repeat(CHARACTERS / notices.length);
  for (const { id } of notices) server.world.notices.update(id, { body });

  await page.goto('/');
  await signIn(page);
  // Calls to the backend are cut off while the page's own files still load, so the reload below
  // can start the application.
  await page.route(/\/(rest|auth|functions)\/v1\//, (route) => route.abort());
  await page.evaluate(() => window.device.network({ isConnected: false, isInternetReachable: false }));
  await page.reload();
  await expect(page.getByText('تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا')).toBeVisible();
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
  const largest = await page.evaluate(async () => {
    const { promise, resolve } = Promise.withResolvers<number>();
    const opening = indexedDB.open('keyval-store');
    opening.onsuccess = () => {
      const all = opening.result.transaction('keyval').objectStore('keyval').getAll();
      // A Blob counts the bytes of the encoded text, whereas the length of a string would count
      // its characters.
      all.onsuccess = () => resolve(Math.max(...all.result.map((entry) => new Blob([entry]).size)));
    };
    return promise;
  });
  expect(largest).toBeGreaterThan(10 * 2 ** 20);
});
