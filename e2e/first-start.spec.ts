import { expect } from '@playwright/test';
import { captains } from '../backend/seed/people';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(({ page }) => page.goto('/'));

test('a captain signs in and opens every tab', async ({ page }) => {
  await signIn(page);
  await expect(page.getByText('سامر الخطيب')).toBeVisible();

  const tabs = { الطلبات: '/orders', المخزون: '/stock', حسابي: '/account', اليوم: '/' };
  for (const [name, path] of Object.entries(tabs)) {
    const tab = page.getByRole('tab', { name });
    await tab.click();
    await expect(page).toHaveURL(path);
    await expect(tab).toHaveAttribute('aria-selected', 'true');
  }

  await page.getByRole('tab', { name: 'بيع خاص' }).click();
  await expect(page).toHaveURL('/sale');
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

test('a captain whom the administration switched off sees nothing more and can sign out', async ({
  page,
  server,
}) => {
  await signIn(page);
  server.control.captain({ active: false });
  await page.getByRole('button', { name: 'تحديث البيانات' }).click();
  await expect(page.getByRole('heading', { name: 'تعذّر التحقق من صلاحية الحساب' })).toBeVisible();
  await expect(page.getByText('سامر الخطيب')).toBeHidden();

  await page.getByRole('button', { name: 'تسجيل الخروج' }).click();
  await expect(page.getByLabel('رقم الموبايل')).toBeVisible();
});

test('behind the fingerprint lock nothing can be reached', async ({ page, server }) => {
  const owner = server.world.captains.get(captains.me)?.auth_user_id ?? '';
  await signIn(page);
  await page.evaluate((id) => {
    localStorage.setItem('secure:ov-captain-biometric', id);
    localStorage.setItem('secure:ov-captain-biometric-owner', id);
    window.device?.fingerprint('cancel');
  }, owner);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'أهلاً سامر الخطيب' })).toBeVisible();
  await expect(page.getByText('لم يكتمل التحقق. جرّب البصمة مجدداً أو ادخل بالطريقة المعتادة.')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);

  await page.evaluate(() => window.device?.fingerprint('match'));
  await page.getByRole('button', { name: 'افتح بالبصمة' }).click();
  await expect(page.getByRole('tab', { name: 'الطلبات' })).toBeVisible();
});
