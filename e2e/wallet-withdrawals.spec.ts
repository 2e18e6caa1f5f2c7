/*
 * Plays what a captain does with withdrawal requests: moving them through stages, passing them on,
 * cancelling them and paying them out. Each test starts on the withdrawals list and reaches the
 * requests by test ids that carry their number. The screen is compared with the server's world,
 * where cash reads the custody and requestOf a request. Only a payout may lower the custody; the
 * tests also lose, refuse or hold answers to see that the captain is still told the truth.
 */
import { expect, type Page } from '@playwright/test';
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
 * Computed from the server's ledger at the moment of the call, so it has to be taken before a
 * payout to have something to compare with.
 */
const cash = ({ world }: RunningServer) => custody(world, captains.me);
const requestOf = ({ world }: RunningServer, no: number) =>
  world.withdrawals.find(({ request_no }) => request_no === no);

const card = (page: Page, no: number) => page.getByTestId(`withdrawal-${no}`);
const filter = (page: Page, state: string) => page.getByTestId(`pickup-filter-${state}`);

/**
 * The first press opens the confirmation of this request, and the long press pays. Returns without
 * waiting for the receipt, so that a test can look in between.
 */
async function payOut(page: Page, no: number) {
  await page.getByTestId(`withdrawal-deliver-${no}`).click();
  await hold(page.getByTestId(`withdrawal-hold-${no}`));
}

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/withdrawals');
});

test('a request moves through its stages, and the list follows the chosen state', async ({
  page,
  server,
}) => {
  await filter(page, 'new').click();
  await card(page, 302).getByRole('button', { name: 'الحالة' }).click();
  // A note alone cannot be saved while it is empty; the stages need none.
  await expect(card(page, 302).getByRole('button', { name: 'ملاحظة', exact: true })).toBeDisabled();
  await page.getByLabel('ملاحظة الحالة').fill(' بعد السادسة ');
  // The first attempt is refused, and the typed note has to survive for the second.
  server.control.fail({ name: 'captain_withdrawal_stage', message: 'الخادم مشغول' });
  await card(page, 302).getByRole('button', { name: 'في الطريق' }).click();
  await expect(page.getByTestId('toast')).toContainText('الخادم مشغول');
  await expect(page.getByLabel('ملاحظة الحالة')).toHaveValue(' بعد السادسة ');
  await card(page, 302).getByRole('button', { name: 'في الطريق' }).click();
  await expect(page.getByTestId('toast')).toContainText('حُفظت حالة طلب القبض');
  // The list shows new requests, so this one leaves it as soon as its stage changes, and the
  // filter counts one left.
  await expect(card(page, 302)).toBeHidden();
  await expect(filter(page, 'new')).toHaveAccessibleName('جديد 1');
  // Stored without the spaces that were typed around it.
  expect(requestOf(server, 302)).toMatchObject({ state: 'in_progress', stage_note: 'بعد السادسة' });
});

test('a request is passed on to a colleague, another one cancelled with its reason', async ({
  page,
  server,
}) => {
  const before = cash(server);
  // The name comes from the world and not from the test, because the radio and the button are both
  // found by it.
  const name = server.world.captains.get(captains.neighbour)?.name ?? '';
  await page.getByTestId('withdrawal-assign-303').click();
  await page.getByRole('radio', { name }).click();
  await page.getByTestId('withdrawal-assign-note-303').fill('أقرب إلى بيتها');
  await page.getByRole('button', { name: `إسناد إلى ${name}` }).click();
  await expect(card(page, 303)).toBeHidden();
  // The request changes hands but stays new, so the colleague starts with it from the beginning.
  expect(requestOf(server, 303)).toMatchObject({ captain_id: captains.neighbour, state: 'new' });

  await page.getByTestId('withdrawal-cancel-302').click();
  await page.getByTestId('withdrawal-cancel-reason-302').fill('سافرت');
  await page.getByTestId('withdrawal-cancel-confirm-302').click();
  await expect(page.getByTestId('pickup-done-302')).toContainText('السبب: «سافرت»');
  // Neither passing on nor cancelling hands out cash.
  expect(cash(server)).toBe(before);
});

test('what was done with a request is told as done, although its answer was lost', async ({
  page,
  server,
}) => {
  // Looks for part of the text among what the toast shows, and waits for it, so the three actions
  // can follow each other without pauses.
  const told = (text: string) => expect(page.getByTestId('toast')).toContainText(text);
  // A loss is set anew before each of the three actions, as each calls the server under another
  // name.
  server.control.lose({ name: 'captain_withdrawal_stage' });
  await card(page, 302).getByRole('button', { name: 'الحالة' }).click();
  await page.getByLabel('ملاحظة الحالة').fill(' بعد السادسة ');
  await card(page, 302).getByRole('button', { name: 'ملاحظة', exact: true }).click();
  await told('حُفظت حالة طلب القبض');

  server.control.lose({ name: 'captain_cancel_withdrawal' });
  await page.getByTestId('withdrawal-cancel-302').click();
  await page.getByTestId('withdrawal-cancel-reason-302').fill('سافرت');
  await page.getByTestId('withdrawal-cancel-confirm-302').click();
  await told('أُلغي طلب القبض وعاد المبلغ لرصيد المسوّقة');

  const name = server.world.captains.get(captains.neighbour)?.name ?? '';
  server.control.lose({ name: 'captain_assign_withdrawal' });
  await page.getByTestId('withdrawal-assign-303').click();
  await page.getByRole('radio', { name }).click();
  await page.getByTestId('withdrawal-assign-note-303').fill('أقرب إلى بيتها');
  await page.getByRole('button', { name: `إسناد إلى ${name}` }).click();
  await told(`أُسند طلب القبض إلى ${name}`);
});

test('a payout takes the whole amount off the custody, and never more than there is', async ({
  page,
  server,
}) => {
  const before = cash(server);
  // This request is the case of a payout that the custody cannot cover.
  await expect(page.getByTestId('withdrawal-deliver-308')).toBeDisabled();
  // Opened before the other payout starts, so that its hold button already stands there when it
  // has to become disabled.
  await page.getByTestId('withdrawal-deliver-303').click();
  // Kept back so that the first payout is still under way during the next check.
  server.control.hold({ name: 'captain_confirm_pickup' });
  await payOut(page, 302);
  // One payout at a time, also where another was already being confirmed.
  await expect(page.getByTestId('withdrawal-hold-303')).toBeDisabled();
  server.control.letGo({ name: 'captain_confirm_pickup' });
  const receipt = page.getByTestId('withdrawal-receipt');
  await expect(receipt).toContainText(money(62_000));
  // Two different figures: the receipt names 62,000, while the custody falls by 64,000. With
  // 100,000 before, 36,000 would remain.
  await expect(receipt).toContainText(money(before - 64_000));
  await page.getByRole('button', { name: 'تم', exact: true }).click();
  await expect(page.getByTestId('pickup-done-302')).toContainText('سُلّم');
  expect(cash(server)).toBe(before - 64_000);
});

test('a payout whose answer was lost shows as paid, and the custody has fallen once', async ({
  page,
  server,
}) => {
  const before = cash(server);
  // The payout is carried out on the server, but its answer does not arrive; the receipt has to
  // appear all the same.
  server.control.lose({ name: 'captain_confirm_pickup' });
  await payOut(page, 304);
  await expect(page.getByTestId('withdrawal-receipt')).toContainText(money(before - 41_000));
  await page.getByRole('button', { name: 'تم', exact: true }).click();
  await expect(page.getByTestId('pickup-done-304')).toContainText('سُلّم');
  // The custody on the screen and the one in the ledger are both checked, so a fall counted twice
  // in either would show.
  await expect(page.getByTestId('custody-fab')).toHaveAccessibleName(
    `عهدتك الآن ${money(before - 41_000)}، افتح حسابي`,
  );
  expect(cash(server)).toBe(before - 41_000);
});

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the paid amount flies to the custody before the receipt covers it', async ({ page, server }) => {
    // Both amounts are worked out before the payout, as cash would already give the lower one
    // afterwards.
    const [before, after] = [money(cash(server), ''), money(cash(server) - 64_000, '')];
    // Parts appear in an entry in the order given here, so the drop is named before the receipt in
    // the last one expected below.
    const frames = await watchFrames(page, ['payout-flight', 'custody-drop', 'withdrawal-receipt']);
    await payOut(page, 302);
    // Later the custody comes to rest under the receipt.
    await expect
      .poll(async () => (await frames()).slice(0, 4))
      .toEqual([
        before,
        `${before} payout-flight`,
        `${after} custody-drop`,
        `${after} custody-drop withdrawal-receipt`,
      ]);
  });
});
