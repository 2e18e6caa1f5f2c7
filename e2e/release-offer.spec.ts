/*
 * Drives the page through two ways to a newer release: an offer put off at the start, and a search
 * on the updates screen that ends in an install. Both tests first write the release into the
 * server's world through `publish`, whose hash and size are taken from one constant text. The
 * second test serves the download itself, so that it can hand out a false package before the true
 * one.
 */
import { createHash } from 'node:crypto';
import { expect } from '@playwright/test';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

/**
 * Hash, size and the good download all come from this text, so they agree whatever it says. It
 * must stay plain ASCII: `size` is taken from its length in characters, which equals the bytes
 * only then.
 */
const PACKAGE = 'the package of the newer release';

/** The administration publishes a release that is newer than this build. */
function publish({ world }: RunningServer) {
  // The new release is a copy of the first one in the world with a few fields replaced, so a world
  // without releases cannot be used here.
  const [current] = world.releases.all();
  if (!current) throw new Error('This world has published nothing.');
  const sha256 = createHash('sha256').update(PACKAGE).digest('hex');
  world.releases.insert({
    ...current,
    versionName: '1.1.0',
    versionCode: 2,
    size: PACKAGE.length,
    sha256,
    notes: 'قوائم أسرع',
    url: current.url.replace('1.0.0', '1.1.0').replace(current.sha256, sha256),
  });
}

test('a newer release is offered once, then waits in its banner', async ({ page, server }) => {
  publish(server);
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
  // The offer was put off before the sign-in, and coming back from the updates must not bring it
  // up again.
  await expect(offer).toBeHidden();
});

test('a release is installed only as the package that was published', async ({ page, server }) => {
  // Each download takes the first body off this list: the first one gets a text whose hash differs
  // from the published one, the second gets the package. A third would find the list empty.
  const bodies = ['something else', PACKAGE];
  await page.route('**/downloads/releases/**', (route) => route.fulfill({ body: bodies.shift() }));
  await page.goto('/');
  await page.evaluate(() => window.device.network({ isWifi: false }));
  await signIn(page);
  await goTo(page, '/updates');
  await expect(page.getByText('أنت على آخر إصدار متاح')).toBeVisible();
  // Published only after the page has said that it is up to date, so the notes below can come from
  // nothing but the search.
  publish(server);
  await page.getByRole('button', { name: 'البحث عن تحديث' }).click();
  await expect(page.getByText('قوائم أسرع')).toBeVisible();

  const download = page.getByRole('button', { name: 'تنزيل التحديث', exact: true });
  await download.click();
  await expect(page.getByRole('alert')).toHaveText('فشل التحقق من سلامة ملف التحديث');
  await download.click();
  await expect(page.getByText('تم التحقق من التحديث، جاهز للتثبيت.')).toBeVisible();
  await page.getByRole('button', { name: 'تثبيت التحديث', exact: true }).click();
  await expect
    .poll(() => page.evaluate(() => window.device.requests.intents))
    .toMatchObject([{ type: 'application/vnd.android.package-archive' }]);
});
