/*
 * Follows cash transfers between the captain and a colleague through sending, receiving, refusing,
 * reporting a difference and correcting. The page acts for the captain, server.act for the other
 * side, and cashOf tells what each of them has on the server. server.control loses, holds or fails
 * calls, and the tests then check that a repeat carries the same request and that the money moves
 * once. Amounts are compared with those read at the start of a test, so they do not depend on the
 * seeded balances. beforeEach leaves each test signed in on the peer transfers screen.
 */
import { expect } from '@playwright/test';
import { money } from '@/domain/money';
import { isRecord } from '@/domain/received-values';
import { cashOf } from '../backend/rules/peers';
import { captains } from '../backend/seed/people';
import { goTo } from './go-to';
import { hold } from './hold';
import { button, newTransfers, prepareCash, sendIt } from './peer-steps';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/peer-transfers');
});

test('cash is held when it is sent, and moves once when the colleague accepts it', async ({
  page,
  server,
}) => {
  const { world, act } = server;
  // The amounts before anything is sent; the expectations below count from them.
  const [mine, hers] = [cashOf(world, captains.me).cash, cashOf(world, captains.colleague).cash];
  // Arabic digits with the Arabic decimal sign: the server must receive 125000.5, half included.
  await prepareCash(page, '١٢٥٠٠٠٫٥', 'نلتقي عند المستودع');
  await sendIt(page);
  const receipt = page.getByTestId('peer-receipt');
  await expect(receipt.getByText('أُرسلت وبانتظار الاستلام')).toBeVisible();
  const [sent] = newTransfers(server);
  expect(sent).toMatchObject({ status: 'pending', amount: 125_000.5, note: 'نلتقي عند المستودع' });
  // A transfer on its way lowers what is available by 125,000.5 and leaves the balance alone,
  // because the money still belongs to the sender.
  expect(cashOf(world, captains.me).cash).toMatchObject({
    balance: mine.balance,
    available: mine.available - 125_000.5,
  });
  await button(page, 'العودة للعمليات').click();
  await expect(
    page.getByTestId('peer-transfers').getByText(money(mine.available - 125_000.5, null)),
  ).toBeVisible();

  act.answer_peer_transfer({ transfer: sent?.reference ?? '', action: 'accept' });
  // Only the acceptance moves the balances, down on one side and up on the other by the same
  // amount.
  expect(cashOf(world, captains.me).cash.balance).toBe(mine.balance - 125_000.5);
  expect(cashOf(world, captains.colleague).cash.balance).toBe(hers.balance + 125_000.5);
  await page.getByRole('tab', { name: 'السجل' }).click();
  await page.getByRole('button', { name: new RegExp(`${sent?.reference}، تم الاستلام`) }).click();
  await expect(page.getByTestId('peer-detail').getByText(money(mine.balance - 125_000.5))).toBeVisible();
});

test('what a colleague sends, and accepts, shows in the open list', async ({ page, server }) => {
  const shown = page.getByTestId('peer-transfers');
  await expect(shown.getByRole('button', { name: /OV-TR-507/ })).toBeVisible();
  // The page is not touched between this call and the next check, so the row has to come by
  // itself.
  const sent = server.act.send_peer_transfer({ amount: 33_000 });
  await expect(shown.getByRole('button', { name: new RegExp(sent.reference) })).toBeVisible();

  await prepareCash(page, '20000');
  await sendIt(page);
  await button(page, 'العودة للعمليات').click();
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  // The colleague's transfer was made first, so the captain's own is the second of the new ones.
  const [, mine] = newTransfers(server);
  const waiting = shown.getByRole('button', { name: new RegExp(mine?.reference ?? '') });
  await expect(waiting).toBeVisible();
  server.act.answer_peer_transfer({ transfer: mine?.reference ?? '', action: 'accept' });
  await expect(waiting).toBeHidden();
});

test('what a colleague refuses leaves the open list, which moves no row to ask for it', async ({
  page,
  server,
}) => {
  await prepareCash(page, '20000');
  await sendIt(page);
  await button(page, 'العودة للعمليات').click();
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  const [{ reference = '' } = {}] = newTransfers(server);
  const waiting = page.getByRole('button', { name: new RegExp(reference) });
  const indicator = page.getByTestId('pull-indicator');
  await expect(waiting).toBeVisible();
  // Without a name the indicator announces nothing. This is the state that the quiet refresh below
  // must not change.
  await expect(indicator).toHaveAccessibleName('');

  const name = 'peer_transfer_context';
  // Counted before the refusal, so that the poll below recognises the question that the refusal
  // causes.
  const asked = server.control.calls({ name }).length;
  // Keeps the refresh unanswered, which leaves time to look at the indicator while the page is
  // still asking.
  server.control.hold({ name });
  server.act.answer_peer_transfer({ transfer: reference, action: 'reject' });
  // The call has to be on its way first; looking at the indicator earlier would prove nothing
  // about the refresh.
  await expect.poll(() => server.control.calls({ name }).length).toBeGreaterThan(asked);
  await expect(indicator).toHaveAccessibleName('');
  server.control.letGo({ name });
  await expect(waiting).toBeHidden();
});

test('cash is received by holding, and booked once though the first answer is lost', async ({
  page,
  server,
}) => {
  const { balance } = cashOf(server.world, captains.me).cash;
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await button(page, 'مراجعة وتأكيد الاستلام').click();
  const confirm = page.getByRole('button', { name: 'تأكيد الاستلام الفعلي بالضغط المطوّل' });
  // Presses for 700 milliseconds, which is too short to count as a hold, so no call may reach the
  // server.
  await confirm.click({ delay: 700 });
  expect(server.control.calls({ name: 'peer_transfer_action' })).toEqual([]);

  // Neither the answer comes, nor what has become of it.
  server.control.lose({ name: 'peer_transfer_action' });
  server.control.fail({ name: 'peer_transfer_details', status: 503, message: 'network' });
  await hold(confirm);
  await expect(page.getByRole('alert').getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  // The tap repeats what the hold began, and this time the answer arrives.
  await button(page, 'تأكيد بالنقر بدلاً من الضغط المطوّل').click();
  await expect(page.getByTestId('peer-receipt').getByText('اكتمل الاستلام')).toBeVisible();

  const calls = server.control.calls({ name: 'peer_transfer_action' });
  expect(calls).toHaveLength(2);
  // Both calls must be equal in full: that lets the server know the second as a repeat of the
  // first. The balance then rises by 75,000 and not by 150,000.
  expect(calls[1]).toEqual(calls[0]);
  expect(cashOf(server.world, captains.me).cash.balance).toBe(balance + 75_000);
});

test('what has become of a transfer since it was opened is known before it is accepted', async ({
  page,
  server,
}) => {
  const { balance } = cashOf(server.world, captains.me).cash;
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await expect(page.getByText('لم يُسجل بعد')).toBeVisible();
  // The handover is recorded while the details are open, so what they show is already out of date.
  server.act.answer_peer_transfer({ transfer: 'OV-TR-507', action: 'handover' });
  await button(page, 'مراجعة وتأكيد الاستلام').click();
  // The review names the balance that the receipt would lead to: the present one and the 75,000 of
  // this transfer.
  await expect(page.getByText(money(balance + 75_000, 'ل.س'))).toBeVisible();

  // It is recorded, and the captain hears nothing of it.
  server.control.lose({ name: 'peer_transfer_action' });
  // The question after the lost answer fails too, which leaves the page with an error for a
  // receipt that the server has recorded.
  server.control.fail({ name: 'peer_transfer_details', status: 503, message: 'network' });
  await button(page, 'تأكيد بالنقر بدلاً من الضغط المطوّل').click();
  await expect(page.getByRole('alert').getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  await button(page, 'رجوع للتفاصيل').click();
  // Entering the review again asks for the present state, finds the transfer received and goes
  // straight to the receipt.
  await button(page, 'مراجعة وتأكيد الاستلام').click();
  await expect(page.getByTestId('peer-receipt').getByText('اكتمل الاستلام')).toBeVisible();
  // Still the one call from before: the captain was not made to accept a second time.
  expect(server.control.calls({ name: 'peer_transfer_action' })).toHaveLength(1);
  expect(cashOf(server.world, captains.me).cash.balance).toBe(balance + 75_000);
});

test('a send whose answers are lost is verified, and the server holds one transfer', async ({
  page,
  server,
}) => {
  // Two answers are lost, so the first that gets through belongs to the third call.
  server.control.lose({ name: 'peer_transfer_action', times: 2 });
  await prepareCash(page, '9000');
  await sendIt(page);
  await expect(page.getByText('نحافظ على العملية نفسها')).toBeVisible();
  await expect(page.getByText(/^انقطع الاتصال قبل استلام النتيجة/)).toBeVisible();
  await button(page, 'التحقق واستئناف الإرسال نفسه').click();
  await expect(page.getByTestId('peer-receipt').getByText('9,000', { exact: true })).toBeVisible();

  // Takes out only the request that each call carried. isRecord comes first because the type of
  // the parameters does not promise an object.
  const requests = server.control
    .calls({ name: 'peer_transfer_action' })
    .map(({ parameters }) => isRecord(parameters) && parameters.p_request);
  // Three calls, all with the request of the first. The server can therefore tell them from three
  // sendings, and holds one transfer of 9,000.
  expect(requests).toEqual([requests[0], requests[0], requests[0]]);
  expect(newTransfers(server)).toMatchObject([{ amount: 9000 }]);
  await button(page, 'العودة للعمليات').click();
  await expect(page.getByText('إرسال يحتاج التحقق')).toBeHidden();
});

test('an application closed in the middle of a send takes it up again', async ({ page, server }) => {
  test.slow(); // the application starts twice
  // Holds the sending open, so that the application can be closed before it learns the result.
  server.control.hold({ name: 'peer_transfer_action' });
  await prepareCash(page, '9000');
  await sendIt(page);
  await expect(page.getByText('نسجّل العملية ونحجزها')).toBeVisible();
  // The server must have the call before the reload; otherwise the page might close before it had
  // sent anything.
  await expect.poll(() => server.control.calls({ name: 'peer_transfer_action' })).toHaveLength(1);
  // The way back must not leave a sending that is under way, so the same text still shows
  // afterwards.
  await page.evaluate(() => window.device.back());
  await expect(page.getByText('نسجّل العملية ونحجزها')).toBeVisible();
  await page.reload();
  // Let go only after the reload, so the answer finds the page that asked for it gone.
  server.control.letGo({ name: 'peer_transfer_action' });

  await button(page, 'تحديث البيانات').waitFor();
  await goTo(page, '/peer-transfers');
  // Starting a different transfer must not push the unfinished one aside: the page points to what
  // is saved instead.
  await button(page, 'مناقلة منتجات').click();
  await expect(page.getByText(/^لديك مسودة محفوظة/)).toBeVisible();
  await page.getByRole('button', { name: /^إرسال يحتاج التحقق/ }).click();
  await button(page, 'التحقق واستئناف الإرسال نفسه').click();
  await expect(page.getByTestId('peer-receipt').getByText('9,000', { exact: true })).toBeVisible();
  // The sending was begun before the restart and resumed after it, yet there is one pending
  // transfer.
  expect(newTransfers(server)).toMatchObject([{ amount: 9000, status: 'pending' }]);
});

test('a difference is reported, corrected by the sender, and then received', async ({ page, server }) => {
  const { world, act } = server;
  const { balance } = cashOf(world, captains.me).cash;
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await button(page, 'إبلاغ عن اختلاف').click();
  // The first click opens the report and the second tries to confirm it empty, which is answered
  // with a demand for a reason or an explanation.
  await button(page, 'إبلاغ عن اختلاف').click();
  await expect(page.getByText('اختر سبباً أو اكتب توضيحاً قبل التأكيد.')).toBeVisible();
  await page.getByRole('radio', { name: 'نقص في الاستلام' }).click();
  await page.getByLabel('المبلغ الفعلي المستلم').fill('٧٠٠٠٠');
  await button(page, 'إبلاغ عن اختلاف').click();
  await expect(page.getByTestId('peer-detail').getByText('بحاجة للمطابقة')).toBeVisible();
  await page.getByRole('button', { name: 'سجل الإجراءات (2)' }).click();
  await expect(page.getByText('المبلغ المستلم فعلياً: 70,000 ل.س')).toBeVisible();
  await button(page, 'إغلاق').click();
  // A reported difference settles nothing: the colleague's whole 75,000 stay held until the sender
  // corrects the amount.
  expect(cashOf(world, captains.colleague).cash.held).toBe(75_000);

  act.answer_peer_transfer({ transfer: 'OV-TR-507', action: 'correct', amount: 70_000, note: 'نقص في العد' });
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await button(page, 'مراجعة وتأكيد الاستلام').click();
  await button(page, 'تأكيد بالنقر بدلاً من الضغط المطوّل').click();
  await expect(page.getByTestId('peer-receipt').getByText('70,000', { exact: true })).toBeVisible();
  // The receipt books the corrected 70,000 and not the 75,000 first sent.
  expect(cashOf(world, captains.me).cash.balance).toBe(balance + 70_000);
});

test('the captain corrects a transfer; one that is refused leaves no new transfer behind', async ({
  page,
  server,
}) => {
  test.slow(); // the application starts twice
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-506/ }).click();
  // Expects the composer to be open already, and goes from the new amount to the saved correction
  // in one go.
  const correct = async (amount: string) => {
    await page.getByLabel('مبلغ التحويل').fill(amount);
    await page.getByLabel('سبب التصحيح').fill('أعدنا العد معاً');
    await button(page, 'مراجعة التحويل').click();
    await button(page, 'حفظ التصحيح وإعادة المراجعة').click();
  };

  await button(page, 'تصحيح وإعادة المراجعة').click();
  await page.evaluate(() => window.device.back());
  await expect(page.getByTestId('peer-composer')).toBeHidden();

  // The phone is closed before the answer comes, and the server refuses what is taken up again.
  await button(page, 'تصحيح وإعادة المراجعة').click();
  // Status 503 stands for a broken connection: the outcome is open, so the page keeps the
  // operation to take it up again after the restart.
  server.control.fail({ name: 'peer_transfer_action', status: 503, message: 'network', times: 2 });
  await correct('35000');
  await expect(page.getByText('نحافظ على العملية نفسها')).toBeVisible();
  await page.reload();
  await button(page, 'تحديث البيانات').waitFor();
  await goTo(page, '/peer-transfers');
  await page.getByRole('button', { name: /^إرسال يحتاج التحقق/ }).click();
  // This failure has no network status but a message of the server, so it counts as a refusal: the
  // message is shown and the saved operation is given up.
  server.control.fail({ name: 'peer_transfer_action', message: 'راجع الإدارة أولاً' });
  await button(page, 'إعادة الإرسال بالمرجع نفسه').click();
  await expect(page.getByText('راجع الإدارة أولاً')).toBeVisible();
  await expect(page.getByText('إلى من تريد نقل العهدة؟')).toBeVisible();
  await button(page, 'إغلاق').click();
  // Neither a draft nor a transfer may remain. Otherwise the refused correction could go out later
  // as a new sending.
  await expect(page.getByText('مسودة محفوظة', { exact: true })).toBeHidden();
  expect(newTransfers(server)).toEqual([]);

  await page.getByRole('tab', { name: 'الصادرة' }).click();
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-506/ }).click();
  await button(page, 'تصحيح وإعادة المراجعة').click();
  await correct('35000');
  await expect(page.getByTestId('peer-receipt').getByText('35,000', { exact: true })).toBeVisible();
  // A correction changes the transfer it belongs to, so the list of new ones stays empty while
  // OV-TR-506 itself carries 35,000.
  expect(newTransfers(server)).toEqual([]);
  const corrected = server.world.peerTransfers.find(({ reference }) => reference === 'OV-TR-506');
  expect(corrected).toMatchObject({ status: 'pending', amount: 35_000, revision: 3 });
});

test('a correction that came too late leads back to the transfer as it is now', async ({ page, server }) => {
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-506/ }).click();
  await button(page, 'تصحيح وإعادة المراجعة').click();
  // The transfer is settled while its correction is still open on the page, so there is nothing
  // left to correct.
  server.act.settle_peer_transfer({ transfer: 'OV-TR-506', settlement: 'admin_return' });
  await page.evaluate(() => window.device.back());
  await expect(page.getByTestId('peer-composer')).toBeHidden();
  // The details behind the composer have to show the settled state, in which no correction is
  // offered.
  await expect(button(page, 'تصحيح وإعادة المراجعة')).toBeHidden();
});

test('a transfer that opens late does not push away what the captain has gone on to', async ({
  page,
  server,
}) => {
  server.control.hold({ name: 'peer_transfer_details' });
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  // Listening starts while the answer is still held, so it cannot be missed once it is let go.
  const answer = page.waitForResponse(/peer_transfer_details/);
  await page.getByRole('button', { name: /^طلبات البضاعة بين الكباتن/ }).click();
  await button(page, 'طلب بضاعة من كابتن').click();
  server.control.letGo({ name: 'peer_transfer_details' });
  // Only after the late answer has arrived does a hidden detail mean that it was ignored; before
  // that it would be hidden anyway.
  await answer;
  // The choice of a colleague still works, so the request that the captain went on to is still in
  // front.
  await page.getByRole('radio', { name: /^لمى الحسن/ }).click();
  await expect(page.getByTestId('peer-detail')).toBeHidden();
});

test('a transfer that did not open stays closed when the captain has gone on', async ({ page, server }) => {
  server.control.fail({ name: 'peer_transfer_details', message: 'راجع الإدارة أولاً' });
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await expect(page.getByText('راجع الإدارة أولاً')).toBeVisible();
  await prepareCash(page, '9000');
  await sendIt(page);
  await button(page, 'العودة للعمليات').click();
  await page.getByRole('tab', { name: 'الصادرة' }).click();
  // Waits for the list itself, because the details would also be hidden on a screen that is not
  // drawn yet.
  await expect(page.getByRole('button', { name: /^تحويل مالي OV-TR-506/ })).toBeVisible();
  await expect(page.getByTestId('peer-detail')).toBeHidden();
  expect(server.control.calls({ name: 'peer_transfer_details' })).toHaveLength(2);
});
