/*
 * Locks the app behind the device's fingerprint and checks what can be reached until it opens.
 * `window.device` plays the phone: it sets how the next fingerprint check ends and sends the app
 * to the background and back. The setup signs in and switches the lock on, with the clock
 * installed before the page loads so that absences can be skipped over.
 */
import { expect, type Page } from '@playwright/test';
import { goTo } from './go-to';
import { remind } from './remind';
import { signIn } from './sign-in';
import { test } from './test';

const MINUTE = 60_000;

const gate = (page: Page) => page.getByTestId('biometric-gate');
const lock = (page: Page) => page.getByRole('switch', { name: 'الدخول بالبصمة على هذا الجهاز' });

/**
 * The clock moves while the app is in the background, so the app finds the whole absence on its
 * return.
 */
async function leaveFor(page: Page, ms: number) {
  await page.evaluate(() => window.device.foreground('background'));
  await page.clock.fastForward(ms);
  await page.evaluate(() => window.device.foreground('active'));
}

test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await page.goto('/');
  await page.evaluate(() => window.device.fingerprint('match'));
  await signIn(page);
  await goTo(page, '/settings');
  await lock(page).click();
  await expect(lock(page)).toBeChecked();
});

test('behind the fingerprint lock nothing can be reached, and reminders wait', async ({ page, server }) => {
  await page.evaluate(() => window.device.fingerprint('cancel'));
  // The reminder is due before the reload, yet its toast is expected only once the gate has
  // opened.
  remind(server);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'أهلاً سامر الخطيب' })).toBeVisible();
  await expect(page.getByText('لم يكتمل التحقق. جرّب البصمة مجدداً أو ادخل بالطريقة المعتادة.')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  // Four presses of Tab, and the focus must be inside the gate after each: the keyboard finds no
  // way to the page behind.
  for (let press = 0; press < 4; press++) {
    await page.keyboard.press('Tab');
    await expect(gate(page).locator(':focus')).toBeVisible();
  }

  await page.clock.fastForward(MINUTE);
  await page.evaluate(() => window.device.fingerprint('match'));
  await page.getByRole('button', { name: 'افتح بالبصمة' }).click();
  await expect(page.getByRole('tab', { name: 'الطلبات' })).toBeVisible();
  await expect(page.getByTestId('toast')).toContainText('حان الاتصال بالطلب');
});

test('after a long absence other fingerprints than the enrolled ones need the password', async ({ page }) => {
  // One minute away does not lock the app, while six minutes below do.
  await leaveFor(page, MINUTE);
  await expect(gate(page)).toBeHidden();
  await page.evaluate(() => window.device.fingerprint('changed'));
  await leaveFor(page, 6 * MINUTE);
  await expect(gate(page)).toContainText('تغيّرت بصمات الجهاز أو الحساب');
  await expect(page.getByRole('button', { name: 'افتح بالبصمة' })).toBeHidden();
  // The demand for the password outlasts a reload.
  await page.reload();
  await expect(gate(page)).toContainText('تغيّرت بصمات الجهاز أو الحساب');

  await page.getByRole('button', { name: 'الدخول بالطريقة المعتادة' }).click();
  await signIn(page);
  await goTo(page, '/settings');
  // Signing in does not trust the changed fingerprints: the lock is off until it is switched on
  // again.
  await expect(lock(page)).not.toBeChecked();
});
