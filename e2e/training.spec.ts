/*
 * Follows one training order from hand to hand: a supervisor approves a membership, a second
 * trainee sends an order and a third delivers it. Everyone enters from the sign-in screen and
 * leaves to it again, so enter and leave have to alternate. What one trainee did must outlast the
 * change to the next.
 */
import { expect, type Page } from '@playwright/test';
import { trainingSignIn } from '../backend/training/training';
import { test } from './test';

/** Enters the training environment from the sign-in screen. */
async function enter(page: Page, phone: string) {
  await page.getByRole('button', { name: 'وصول تدريبي' }).click();
  await page.getByLabel('الرقم التجريبي').fill(phone);
  await page.getByLabel('كلمة المرور').fill(trainingSignIn.password);
  await page.getByRole('button', { name: 'متابعة' }).click();
  // The code is shown on the screen itself; seeing it also proves that phone and password were
  // accepted.
  await expect(page.getByText(`رمز التجربة ${trainingSignIn.code}`)).toBeVisible();
  await page.getByLabel('رمز التحقق').fill(trainingSignIn.code);
  await page.getByRole('button', { name: 'تأكيد الدخول' }).click();
}

const leave = (page: Page) => page.getByRole('button', { name: 'خروج من التدريب' }).click();

test('an order goes through the hands of three trainees', async ({ page }) => {
  await page.goto('/');
  // Typed for the real sign-in, and expected to be still there after the first trainee has left.
  await page.getByLabel('رقم الموبايل').fill('0900000100');

  // Arabic digits, to be understood like the Latin ones used for the next trainees.
  await enter(page, '٠٩٠٠٠٠٠٠٠٢');
  await expect(page.getByRole('heading', { name: 'سلمى المشرفة' })).toBeVisible();
  await page.getByRole('button', { name: 'موافقة' }).click();
  await expect(page.getByText('عضوية معتمدة')).toBeVisible();
  await leave(page);
  await expect(page.getByLabel('رقم الموبايل')).toHaveValue('0900000100');

  await enter(page, '0900000001');
  const quantity = page.getByLabel('عدد قطع طلب التدريب');
  // One above the upper limit of 20, so the order is refused and the field can be filled again.
  await quantity.fill('21');
  await page.getByRole('button', { name: 'إرسال للكابتن' }).click();
  await expect(page.getByText('اختر كمية بين 1 و20.')).toBeVisible();
  // An Arabic 3, which the order then shows as 3.
  await quantity.fill('٣');
  await page.getByRole('button', { name: 'إرسال للكابتن' }).click();
  await expect(page.getByText('3 قطعة · مسند')).toBeVisible();
  await leave(page);

  await enter(page, '0900000004');
  await page.getByRole('button', { name: 'بدء التوصيل' }).click();
  await page.getByRole('button', { name: 'تأكيد التسليم' }).click();
  // The same 3 pieces the second trainee sent, now delivered by the third.
  await expect(page.getByText('3 قطعة · تم التسليم')).toBeVisible();
});
