/*
 * Checks the ways in and out of the app: a refused password followed by the right one, a sign-out
 * that the server honours, and a stored key that has been overwritten. The first test fills the
 * form by hand because it needs the refusal in between, while the others go through `signIn`.
 */
import { expect } from '@playwright/test';
import { seededSignIn } from '../backend/seed/people';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

test('a wrong password is refused, then the right one works with a number in Arabic digits', async ({
  page,
}) => {
  await page.goto('/');
  const phone = page.getByLabel('رقم الموبايل');
  const password = page.getByLabel('كلمة المرور', { exact: true });
  const submit = page.getByRole('button', { name: 'تسجيل الدخول' });
  // Spaces do not count as a number, so the button stays disabled although the password is filled
  // in.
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

test('a sign-out ends the session for the server too', async ({ page }) => {
  // The refresh token is in the answer to the sign-in, which passes while `signIn` runs, so the
  // wait has to be in place beforehand.
  const opened = page.waitForResponse(/grant_type=password/);
  await page.goto('/');
  await signIn(page);
  const { refresh_token } = await (await opened).json();
  await goTo(page, '/settings');
  const ended = page.waitForResponse(/auth\/v1\/logout\?scope=local/);
  await page.getByTestId('sign-out').click();
  await page.getByRole('button', { name: 'نعم، خروج' }).click();
  await ended;
  // Sent directly, past the app, with the token kept from before. Waiting for the logout answer
  // first matters, as an earlier renewal could still succeed.
  const renewal = await page.request.post('/auth/v1/token?grant_type=refresh_token', {
    data: { refresh_token },
  });
  expect(renewal.status()).toBe(400);
});

test('a damaged key of the storage locks nobody out', async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await page.evaluate(() => {
    const name = Object.keys(localStorage).find((key) => key.endsWith('captain-key'));
    localStorage.setItem(name ?? '', 'damaged');
  });
  await page.reload();
  await page.getByRole('button', { name: 'تسجيل الخروج' }).click();
  await signIn(page);
  // The second reload proves that the new sign-in can be read back from the storage.
  await page.reload();
  await expect(page.getByText('سامر الخطيب')).toBeVisible();
});
