import { expect } from '@playwright/test';
import { seededSignIn } from '../backend/seed/people';
import { test } from './test';

test('a wrong password is refused, then the right one works with a number in Arabic digits', async ({
  page,
}) => {
  await page.goto('/');
  const phone = page.getByLabel('رقم الموبايل');
  const password = page.getByLabel('كلمة المرور', { exact: true });
  const submit = page.getByRole('button', { name: 'تسجيل الدخول' });
  await phone.fill('   ');
  await password.fill('captain');
  await expect(submit).toBeDisabled();

  await phone.fill('٠٩٠٠٠٠٠١٠٠');
  await submit.click();
  await expect(page.getByRole('alert')).toHaveText('فشل الدخول: تحقق من رقم الموبايل وكلمة المرور');
  await expect(phone).toHaveValue('٠٩٠٠٠٠٠١٠٠');

  await password.fill(seededSignIn.password);
  await password.press('Enter');
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
});
