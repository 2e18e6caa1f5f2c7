/*
 * Plays a captain's receipt of cash deposits and checks that the custody rises by what was
 * received, once, whatever happens to the answers. Each test starts on the deposits list, opens a
 * deposit by its number and mostly confirms it with a long press. The screen is compared with the
 * server's own world, where cash and depositOf read the custody and the deposit directly. Calls
 * are lost or held, and deposits changed behind the open sheet, just before the step that is to
 * meet them.
 */
import { expect, type Page } from '@playwright/test';
import { isolated } from '@/domain/isolated';
import { money } from '@/domain/money';
import { custody } from '../backend/rules/ledger';
import { captains } from '../backend/seed/people';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { hold } from './hold';
import { signIn } from './sign-in';
import { test } from './test';
import { watchFrames } from './watch-frames';

/**
 * Read from the server's ledger and not from the screen, so it shows what was really booked. Tests
 * take it before they act and compare afterwards.
 */
const cash = ({ world }: RunningServer) => custody(world, captains.me);
const depositOf = ({ world }: RunningServer, no: number) =>
  world.deposits.find(({ deposit_no }) => deposit_no === no);

const sheet = (page: Page) => page.getByRole('dialog');
const received = (page: Page) => page.getByLabel('المبلغ المستلم نقداً', { exact: true });

async function open(page: Page, no: number) {
  await page.getByRole('button', { name: `استلام الإيداع OV-DEP-${no}` }).click();
}

const confirm = (page: Page) =>
  hold(page.getByRole('button', { name: 'تأكيد استلام الإيداع بالضغط المطوّل' }));

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await page.getByTestId('home-invest-deposits').click();
});

test('cash is received in full, once, although the first answer was lost', async ({ page, server }) => {
  const before = cash(server);
  await open(page, 402);
  server.control.lose({ name: 'captain_confirm_invest_deposit' });
  await confirm(page);
  await expect(sheet(page).getByText('تم استلام الإيداع')).toBeVisible();
  expect(cash(server)).toBe(before + 250_000);
  // A single call: the success is shown without sending the receipt a second time.
  expect(server.control.calls({ name: 'captain_confirm_invest_deposit' })).toHaveLength(1);

  await sheet(page).getByRole('button', { name: 'تم', exact: true }).click();
  await expect(page.getByTestId('custody-gain')).toContainText('+250,000');
  await expect(page.getByTestId('custody-fab')).toHaveAccessibleName(
    `عهدتك الآن ${money(before + 250_000)}، افتح حسابي`,
  );
  // Counted from the server's world, so the number on the tab does not depend on how many finished
  // deposits the seed holds.
  const done = server.world.deposits.where(
    (one) => one.captain_id === captains.me && one.status !== 'pending',
  );
  // No-break spaces stand on both sides of the dot in the tab's name.
  await expect(page.getByRole('tab', { name: `المنتهية\u00a0·\u00a0${done.length}` })).toBeVisible();
  await expect(page.getByRole('button', { name: /OV-DEP-402/ })).toHaveCount(0);
});

test('a deposit asked for while the list is open shows in it', async ({ page, server }) => {
  // The list has to be open before the deposit is asked for; otherwise it could come with the
  // first loading and prove nothing about updates.
  await expect(page.getByRole('button', { name: /OV-DEP-402$/ })).toBeVisible();
  server.act.ask_to_deposit({ name: 'ليلى السيد', amount: 44_000 });
  await expect(page.getByText('ليلى السيد')).toBeVisible();
});

test('while neither answers nor lists come, nobody is told that cash was recorded or was not', async ({
  page,
  server,
}) => {
  const before = cash(server);
  const isUnsure = () => expect(sheet(page).getByText(/^لم نتأكد بعد من تسجيل الاستلام/)).toBeVisible();
  const resend = page.getByRole('button', { name: `إعادة إرسال ${money(250_000)}` });
  await open(page, 402);
  server.control.lose({ name: 'captain_confirm_invest_deposit' });
  // Enough losses to keep the list away through the whole test, until times: 0 ends them.
  server.control.lose({ name: 'captain_invest_deposits', times: 100 });
  await confirm(page);
  await isUnsure();
  await resend.click();
  // The click returns before the request reaches the server, so the count is polled. The button is
  // enabled again once that attempt is over, and the doubt has to remain.
  await expect.poll(() => server.control.calls({ name: 'captain_confirm_invest_deposit' })).toHaveLength(2);
  await expect(resend).toBeEnabled();
  await isUnsure();

  await sheet(page).getByRole('button', { name: 'إغلاق', exact: true }).click();
  // Leaving the screen and coming back must not make the captain forget that a receipt is in
  // doubt.
  await goTo(page, '/orders');
  await goTo(page, '/invest-deposits');
  await open(page, 402);
  await isUnsure();
  // While it is unknown whether 250,000 was recorded, no other amount can be entered for the same
  // deposit.
  await expect(received(page)).not.toBeEditable();
  server.control.lose({ name: 'captain_invest_deposits', times: 0 });
  await resend.click();
  await expect(sheet(page).getByText('تم استلام الإيداع')).toBeVisible();
  // Confirmed once and sent again twice, yet the custody rose by 250,000 a single time.
  expect(cash(server)).toBe(before + 250_000);
});

test('less cash than asked for needs its reason, and more is never taken', async ({ page, server }) => {
  const before = cash(server);
  const confirmation = page.getByRole('button', { name: 'تأكيد استلام الإيداع بالضغط المطوّل' });
  await open(page, 402);
  // 300,000 in Arabic digits, more than the 250,000 asked for.
  await received(page).fill('٣٠٠٠٠٠');
  await expect(sheet(page).getByText('المبلغ أكبر من المطلوب', { exact: false })).toBeVisible();
  await expect(confirmation).toBeDisabled();
  await received(page).fill('249,000.5');
  // The smaller amount is allowed, but not before a reason is given.
  await expect(confirmation).toBeDisabled();
  await page.getByLabel('سبب الفرق بين المطلوب والمستلم').fill('  كان معها أقل ');
  await confirm(page);
  // 250,000 less 249,000.5 leaves 999.5, and only the cash really received goes to the custody.
  // The reason is stored without the spaces around it.
  await expect(sheet(page).getByText('أقل من المطلوب بـ 999.5')).toBeVisible();
  expect(cash(server)).toBe(before + 249_000.5);
  expect(depositOf(server, 402)).toMatchObject({ received: 249_000.5, difference_reason: 'كان معها أقل' });
});

test('a captain who comes back without the cash says why, and no money moves', async ({ page, server }) => {
  const before = cash(server);
  await open(page, 407);
  await page.getByRole('button', { name: 'تعذّر الاستلام' }).click();
  await page.getByRole('radio', { name: 'طلبت تأجيل الموعد' }).click();
  await page.keyboard.press('Escape');
  // Escape goes back one step, from the reasons to the amount, and does not close the sheet.
  await expect(received(page)).toHaveValue('120,500.5');
  await page.getByRole('button', { name: 'تعذّر الاستلام' }).click();
  // The reason is not chosen a second time: the one picked before Escape is still set, as the
  // finished deposit shows below.
  await page.getByRole('button', { name: 'تأكيد تعذّر الاستلام' }).click();
  await expect(sheet(page).getByText('سُجّل تعذّر الاستلام')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: /المنتهية/ }).click();
  await expect(page.getByRole('button', { name: /تعذّر الاستلام، OV-DEP-407/ })).toContainText(
    'السبب: «طلبت تأجيل الموعد»',
  );
  expect(cash(server)).toBe(before);
});

test('what the customer changes meanwhile is seen before any cash is recorded', async ({ page, server }) => {
  const before = cash(server);
  await open(page, 402);
  // Changed on the server while the sheet still offers 250,000, so this confirmation must end in a
  // notice and not in a booking.
  server.act.change_deposit({ deposit: 402, amount: 260_000 });
  await confirm(page);
  await expect(sheet(page).getByText('تغيّر: المبلغ المطلوب')).toBeVisible();
  expect(cash(server)).toBe(before);
  await page.getByRole('button', { name: 'راجعت التعديل' }).click();
  // Only after the change was acknowledged does the field take over the new amount.
  await expect(received(page)).toHaveValue('260,000');

  // The same again with a deposit that no longer exists to be received.
  server.act.cancel_deposit({ deposit: 402 });
  await confirm(page);
  await expect(sheet(page).getByText('أُلغي طلب الإيداع')).toBeVisible();
  await page.getByRole('button', { name: 'رجوع إلى الإيداعات' }).click();
  await expect(page.getByRole('button', { name: /OV-DEP-402/ })).toHaveCount(0);
  expect(cash(server)).toBe(before);
});

test('a captain who is led away while the answer is on its way hears of it afterwards', async ({
  page,
  server,
}) => {
  await open(page, 402);
  server.control.hold({ name: 'captain_confirm_invest_deposit' });
  // Held and lost together: the answer is first kept back until the captain is on another screen,
  // and then fails to arrive. The toast still has to report the receipt.
  server.control.lose({ name: 'captain_confirm_invest_deposit' });
  await confirm(page);
  await goTo(page, '/orders');
  server.control.letGo({ name: 'captain_confirm_invest_deposit' });
  await expect(page.getByTestId('toast')).toContainText(
    `تم استلام الإيداع ${isolated('OV-DEP-402')}: 250,000`,
  );
  expect(depositOf(server, 402)?.status).toBe('confirmed');
});

test.describe('with motion', () => {
  // Motion is switched on for this group, as the flight is what it watches.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the received amount flies to the custody, whose digits roll', async ({ page, server }) => {
    const before = cash(server);
    // Watching starts before anything moves. The sheet is not among the watched parts, so opening
    // it adds no entry.
    const frames = await watchFrames(page, ['gain-flight', 'custody-gain']);
    await open(page, 407);
    await confirm(page);
    await sheet(page).getByRole('button', { name: 'تم', exact: true }).click();
    const after = money(before + 120_500.5, '');
    // The entries give the order: the old amount, the flight beside the old amount, the new amount
    // with its gain, and the new amount alone. The custody must not change while the flight is
    // still on the screen.
    await expect
      .poll(frames)
      .toEqual([money(before, ''), `${money(before, '')} gain-flight`, `${after} custody-gain`, after]);
  });
});
