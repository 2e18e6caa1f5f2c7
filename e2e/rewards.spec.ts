/*
 * Hands club rewards over through their sheet and counts what reaches the server. The first test
 * changes the reward under the open sheet and then loses an answer, and expects one new event all
 * the same. The second one freezes the page's clock while the sheet is closing and presses where
 * the button was, and expects no call at all. Both set the hold for a delivery to a tap first, so
 * that a plain click confirms.
 */
import { expect } from '@playwright/test';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { stopClock } from './stop-clock';
import { test } from './test';

test('a reward is handed over once, also when the answer was lost', async ({ page, server }) => {
  await keepPreferences(page, server.world, { deliveryHold: 'tap' });
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/club-rewards');
  const reward = server.world.claims.find(({ stage }) => stage === 'with_captain');
  if (!reward) throw new Error('No reward is with the captain.');
  // Looks the claim up anew at each call, so the same function gives the count before and after
  // the delivery.
  const events = () => server.world.claims.get(reward.claim_id)?.events.length;
  const before = events() ?? 0;

  await page.getByRole('button', { name: new RegExp(`^جائزة رقم ${reward.request_no}،`) }).click();
  const sheet = page.getByRole('dialog', { name: `جائزة #${reward.request_no}` });
  // The address changes while the sheet is open, so the first confirmation brings up the change
  // instead of a delivery. It has to be acknowledged before the second one counts.
  server.act.change_reward({ reward: reward.request_no, address: 'حلب، الفرقان' });
  await sheet.getByRole('button', { name: 'تأكيد تسليم الجائزة' }).click();
  await expect(sheet.getByText('تغيّر: عنوان التسليم')).toBeVisible();
  await sheet.getByRole('button', { name: 'راجعت التعديل' }).click();

  server.control.lose({ name: 'club_reward_action' });
  await sheet.getByRole('button', { name: 'تأكيد تسليم الجائزة' }).click();
  await expect(sheet.getByTestId('reward-delivered')).toBeVisible();
  // One more than before means that the delivery whose answer was lost has been recorded, and that
  // asking again has not recorded it twice.
  expect(events()).toBe(before + 1);
  await sheet.getByRole('button', { name: 'تم', exact: true }).click();

  await page.getByRole('tab', { name: /^المسلّمة/ }).click();
  await expect(
    page.getByRole('button', { name: new RegExp(`^جائزة رقم ${reward.request_no}،`) }),
  ).toBeVisible();
});

test.describe('with motion', () => {
  // The sheet must really move on its way out; with reduced motion there might be no moment in
  // which to press.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a sheet on its way out hands nothing over any more', async ({ page, server }) => {
    // Before the day is loaded: a clock set back by a moment would have it checked anew.
    await page.clock.install();
    await keepPreferences(page, server.world, { deliveryHold: 'tap' });
    await page.goto('/');
    await signIn(page);
    await goTo(page, '/club-rewards');
    await page
      .getByRole('button', { name: /^جائزة رقم .*جاهزة للتسليم$/ })
      .first()
      .click();
    const sheet = page.getByTestId('reward-sheet');
    const confirm = sheet.getByRole('button', { name: 'تأكيد تسليم الجائزة' });
    // A trial click waits until the button is visible, still and enabled but does not press it, so
    // the box measured next is its final place.
    await confirm.click({ trial: true });
    const place = await confirm.boundingBox();
    if (!place) throw new Error('The button has no place.');

    // The clock stands still, so that the sheet is on its way out for as long as the second press takes.
    await stopClock(page);
    await sheet.getByRole('button', { name: 'إغلاق', exact: true }).click();
    // A click through the locator would wait for the button to come to rest, which it cannot do
    // while the clock stands. The mouse presses the spot regardless: a box at x 20 with a width of
    // 300 is pressed at 170.
    await page.mouse.click(place.x + place.width / 2, place.y + place.height / 2);
    await page.clock.resume();
    await expect(sheet).toBeHidden();
    expect(server.control.calls({ name: 'club_reward_action' })).toEqual([]);
  });
});
