/*
 * Signs a captain in and goes through the tabs, then opens addresses that have no page of their
 * own and checks which tab they lead to.
 */
import { expect } from '@playwright/test';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(({ page }) => page.goto('/'));

test('a captain signs in and opens every tab', async ({ page }) => {
  await signIn(page);
  await expect(page.getByText('سامر الخطيب')).toBeVisible();

  // Today comes last: the app starts at '/', so pressing that tab first would prove nothing.
  const tabs = { الطلبات: '/orders', المخزون: '/stock', حسابي: '/account', اليوم: '/' };
  for (const [name, path] of Object.entries(tabs)) {
    const tab = page.getByRole('tab', { name });
    await tab.click();
    await expect(page).toHaveURL(path);
    await expect(tab).toHaveAttribute('aria-selected', 'true');
  }

  await page.getByRole('tab', { name: 'بيع خاص' }).click();
  await expect(page).toHaveURL('/sale');
  // While the sale is open, its tab bears another name and closes it again, back to '/'.
  await page.getByRole('tab', { name: 'إغلاق البيع الخاص' }).click();
  await expect(page).toHaveURL('/');
});

test('an unknown address shows the day, an old one the account', async ({ page }) => {
  await signIn(page);
  await goTo(page, '/more');
  await expect(page.getByRole('tab', { name: 'حسابي', selected: true })).toBeVisible();
  await goTo(page, '/nowhere');
  await expect(page.getByRole('tab', { name: 'اليوم', selected: true })).toBeVisible();
});
