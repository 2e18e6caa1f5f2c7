import type { Page } from '@playwright/test';
import { seededSignIn } from '../backend/seed/people';

/** Fills the sign-in screen in and sends it. */
export async function submitSignIn(page: Page, { phone, password } = seededSignIn) {
  await page.getByLabel('رقم الموبايل').fill(phone);
  await page.getByLabel('كلمة المرور', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'تسجيل الدخول' }).click();
}

/** Signs in as a captain does, from the first screen to the first view of the day. */
export async function signIn(page: Page, captain = seededSignIn) {
  await submitSignIn(page, captain);
  await page.getByRole('button', { name: 'تحديث البيانات' }).waitFor();
}
