import { expect } from '@playwright/test';
import { signIn } from './sign-in';
import { test } from './test';

test('a newer release is offered once, then waits in its banner', async ({ page, server }) => {
  const [current] = server.world.releases.all();
  if (!current) throw new Error('This world has published nothing.');
  server.world.releases.insert({
    ...current,
    packageName: 'browser',
    versionName: '1.1.0',
    versionCode: 2,
    url: current.url.replace('1.0.0', '1.1.0'),
  });
  await page.goto('/');
  const offer = page.getByRole('dialog', { name: 'تحديث جديد متاح' });
  await offer.getByRole('button', { name: 'لاحقًا' }).click();
  await expect(offer).toBeHidden();

  await signIn(page);
  const banner = page.getByRole('button', { name: 'تحديث متاح · 1.1.0' });
  await banner.click();
  await expect(page).toHaveURL('/updates');
  await expect(banner).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page).toHaveURL('/');
  await expect(offer).toBeHidden();
});
