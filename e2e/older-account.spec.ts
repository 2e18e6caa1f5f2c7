/*
 * Runs the application against a server that lacks the captain_operations function and expects the
 * older account screen in its place. The test then goes offline with the payment details open, and
 * finally returns to the account and its settings.
 */
import { expect } from '@playwright/test';
import { signIn } from './sign-in';
import { test } from './test';

test('without a ledger on the server the older account shows, also from the kept copy', async ({
  page,
  server,
}) => {
  // Set before the first page is opened, so the application meets the server without this function
  // from its first call.
  server.control.missing({ names: ['captain_operations'] });
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'حسابي' }).click();
  await expect(page.getByText('المتبقي عليّ تسليمه للإدارة', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'الإعدادات', exact: true })).toBeVisible();

  await page.getByRole('button', { name: 'مجموع الدفعات المسددة' }).click();
  // The last entry of the list has to be there, and no note may say that just the latest details
  // are shown.
  const oldest = page.getByText('تسديد أسبوعي').last();
  await expect(oldest).toBeVisible();
  await expect(page.getByText('تظهر أحدث التفاصيل المتاحة')).toBeHidden();

  await page.evaluate(() => window.device.network({ isConnected: false, isInternetReachable: false }));
  await expect(page.getByText('آخر بيانات محفوظة على الجهاز')).toBeVisible();
  await expect(oldest).toBeVisible();
  // Offline, the kept copy counts as a full answer: the same entry stays visible and no retry is
  // offered.
  await expect(page.getByRole('button', { name: 'إعادة المحاولة' })).toBeHidden();

  await page.getByRole('button', { name: 'رجوع إلى حسابي' }).click();
  await page.getByRole('button', { name: 'الإعدادات', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'الإعدادات' })).toBeVisible();
});
