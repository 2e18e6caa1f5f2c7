/*
 * Drives the captain's account in a browser and compares what it shows with the backend's own
 * records, which the tests read and change directly in the same process. Each test signs in first,
 * then walks through balance, ledger, statement, round or transfers. `server.act` books what
 * others do meanwhile, while `server.control` makes named calls fail, wait or lose their answer.
 * Such a disturbance has to be set before the click that triggers the call, or while that call is
 * held, and a held call must be let go again.
 */
import { randomUUID } from 'node:crypto';
import { expect, type Page } from '@playwright/test';
import { damascusDay, shiftDay } from '@/domain/damascus';
import { money } from '@/domain/money';
import { isRecord } from '@/domain/received-values';
import { cellsOf } from '@/finance/statement/workbook/read-workbook.fixture';
import { custody } from '../backend/rules/ledger';
import { heldCash } from '../backend/rules/peers';
import { sendTransfer } from '../backend/rules/peers-transfers';
import { captains } from '../backend/seed/people';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { test } from './test';

const me = captains.me;
const amount = (value: number) => money(value, 'ل.س');

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });
/**
 * A string matches any part of the accessible name, and the click fails when more than one button
 * fits. Pass a pattern where the label varies.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const openAccount = (page: Page) => page.getByRole('tab', { name: 'حسابي' }).click();

/**
 * Leaves a period of 30 days chosen, today included. The label of the confirming button carries
 * the number of days, so pressing it also checks the length.
 */
async function chooseMonth(page: Page) {
  await page.getByRole('radio', { name: 'فترة مخصصة' }).click();
  await page.getByRole('radio', { name: 'آخر 30 يوماً' }).click();
  await press(page, 'اعتماد الفترة · 30 أيام');
}

// The preferences are set before the page is opened, so that they are in place when the
// application starts.
test.beforeEach(async ({ page, server }) => {
  await keepPreferences(page, server.world, { deliveryHold: 'tap' });
  await page.goto('/');
  await signIn(page);
});

test('a delivery shows in the custody, the ledger, its receipt and a statement with the same figures', async ({
  page,
  server,
}) => {
  // Read before the delivery, since the ledger rule includes the new amount afterwards.
  const before = custody(server.world, me);
  const order = server.world.orders.find(({ order_no }) => order_no === 1026);
  await goTo(page, '/orders');
  await page.getByLabel('بحث في الطلبات').fill('1026');
  // If order 1026 were missing, the test id would be `order-undefined` and the click would fail
  // here, before any figure is compared.
  await page.getByTestId(`order-${order?.id}`).getByRole('button', { name: 'تم التسليم' }).click();
  await sheet(page, 'تأكيد التسليم').getByRole('button', { name: 'تأكيد التسليم' }).click();
  // Exact, because a plain string would also match longer labels that contain this word.
  await sheet(page, 'إيصال التسليم').getByRole('button', { name: 'إغلاق', exact: true }).click();
  const owed = Number(order?.items_total);
  const after = before + owed;

  await openAccount(page);
  await expect(page.getByTestId('custody-balance')).toHaveText(amount(after));
  await press(page, `تحصيل، ${order?.customer_name}، زيادة ${amount(owed)}`);
  const ticket = page.getByTestId('entry-ticket');
  await expect(ticket).toContainText(`+${amount(owed)}`);
  // Label and amount stand in neighbouring elements, whose texts are joined without a space
  // between them.
  await expect(ticket).toContainText(`الرصيد قبل${amount(before)}الرصيد بعد${amount(after)}`);
  await press(page, 'مشاركة الإيصال');
  // The share request is noted inside the page some time after the press, so it is polled for
  // rather than read once.
  await expect
    .poll(() => page.evaluate(() => window.device.requests.shared.at(-1)))
    .toMatchObject({ text: expect.stringContaining(`بعد ${amount(after)}`) });
  await page.evaluate(() => window.device.back());
  await expect(ticket).toBeHidden();

  await press(page, 'عرض كل الحركات');
  await expect(page.getByTestId('ledger-summary')).toContainText(`الرصيد حتى الآن${amount(after)}`);
  await expect(
    page.getByRole('button', { name: `الرصيد قبل ${amount(before)} وبعد ${amount(after)}` }),
  ).toBeVisible();

  await press(page, 'رجوع إلى حسابي');
  await press(page, 'كشف حساب');
  await press(page, 'إصدار الكشف');
  await expect(page.getByTestId('statement')).toContainText(`الختامي${amount(after)}`);
});

test('hidden amounts stay hidden on every screen of the account', async ({ page }) => {
  // Amounts are written with a no-break space before the currency. It becomes a plain space here
  // so that the patterns below can match.
  const shown = async () => (await page.locator('#root').innerText()).replace(/\u00a0/g, ' ');
  // The dots are required as well as the absence of amounts, since an empty or unfinished screen
  // would satisfy the first check alone.
  const expectHidden = async () => {
    expect(await shown()).not.toMatch(/\d ل\.س/);
    expect(await shown()).toContain('••••');
  };
  await openAccount(page);
  await page.getByRole('radio', { name: 'آخر 7 أيام' }).click();
  await expect(page.getByTestId('deliveries-chart')).toBeVisible();
  // Shows that the pattern does find amounts while they are visible. Without this, the later
  // checks could pass for a pattern that never matches.
  expect(await shown()).toMatch(/\d ل\.س/);

  await page.getByRole('switch', { name: 'إخفاء المبالغ' }).click();
  await expect(page.getByLabel('المبلغ مخفي')).toBeVisible();
  await page.getByTestId('payment-breakdown').getByRole('button').click();
  await expectHidden();
  await press(page, 'كيف تكوّن هذا المبلغ؟');
  await expectHidden();
  await press(page, 'عرض الحركات التي كوّنته');
  await page.getByRole('switch', { name: 'نقص' }).click();
  await expect(page.getByText(/^النتائج المفلترة/)).toBeVisible();
  await page
    .getByRole('button', { name: /^تسديد للإدارة، نقص/ })
    .first()
    .click();
  await expect(page.getByTestId('entry-ticket')).toBeVisible();
  await expectHidden();

  // The switch is not touched again from here on, so the statement and the round have to respect
  // the earlier choice.
  await goTo(page, '/statement');
  await page.getByRole('radio', { name: 'آخر 7 أيام' }).click();
  await press(page, 'إصدار الكشف');
  await expect(page.getByTestId('statement')).toBeVisible();
  await expectHidden();
  await goTo(page, '/round');
  await press(page, /^سُلّمت للزبائن/);
  await expectHidden();
});

test('the ledger shows a range and a day, filtered and whole, every movement once', async ({
  page,
  server,
}) => {
  const today = damascusDay();
  await openAccount(page);
  await chooseMonth(page);
  await press(page, 'عرض كل الحركات');
  await expect(page.getByTestId('ledger-period')).toHaveText(`${shiftDay(today, -29)} ← ${today}`);

  // A movement that is booked while the captain reads shifts the second page.
  const rows = server.world.ledger.where((row) => row.captain_id === me);
  // `rows` is an array of its own, so its length stays the count from before the adjustment below.
  await expect(page.getByTestId('ledger-summary')).toContainText(`${rows.length} حركة`);
  server.act.book_adjustment({ amount: -500, why: 'فرق جرد' });
  const seen = new Set<string>();
  const list = page.getByTestId('ledger-list');
  await list.hover();
  // Numbers are collected at each step, because a row read earlier need not still be on the page
  // after scrolling. The limit of 100 steps ends the loop if some movement never appears, and the
  // count below then fails.
  for (let step = 0; step < 100 && seen.size < rows.length; step += 1) {
    for (const text of await list.getByText(/·\s#\d+/).allInnerTexts())
      seen.add(text.match(/·\s#(\d+)/)?.[1] ?? '');
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  expect(seen.size).toBe(rows.length);
  const offsets = server.control
    .calls({ name: 'captain_custody_log' })
    .map(({ parameters }) => isRecord(parameters) && parameters.p_offset);
  // The first page is asked for at offset 0, possibly several times. Exactly one further call, at
  // 50, may follow, even though the new movement has shifted the rows. Parameters of an unexpected
  // shape yield `false`, which would stay in this list and fail the check.
  expect(offsets.filter((offset) => offset !== 0)).toEqual([50]);

  await list.evaluate((element) => element.scrollTo(0, 0));
  await press(page, 'اليوم التالي');
  await press(page, 'اليوم السابق');
  await page.getByRole('radio', { name: /^اليوم \d/ }).click();
  await expect(page.getByTestId('ledger-period')).toHaveText('اليوم');
  await page.getByRole('radio', { name: 'تحصيل' }).click();
  // Typed in Arabic-Indic digits, which must find the same movement as 1009.
  await page.getByLabel('بحث في الحركات').fill('١٠٠٩');
  await expect(page.getByText(/^النتائج المفلترة: 1 من 4 حركة/)).toBeVisible();
  await expect(page.getByRole('button', { name: /^تحصيل، زيادة/ })).toHaveCount(1);
  // The filters add up: the one movement found is an increase, so asking for decreases as well
  // leaves nothing.
  await page.getByRole('switch', { name: 'نقص' }).click();
  await expect(page.getByText('لا حركات مطابقة')).toBeVisible();
});

test('a statement leaves the phone as a document and as a workbook', async ({ page }) => {
  await goTo(page, '/statement');
  await page.getByRole('radio', { name: 'كشف التسديدات' }).click();
  await chooseMonth(page);
  await press(page, 'إصدار الكشف');
  const shown = await page.getByRole('button', { name: /^نسخ رقم الكشف/ }).innerText();
  // Removes the invisible direction marks around the number on screen, which the file names and
  // the workbook do not contain.
  const reference = shown.replace(/[\u2068\u2069]/g, '');
  const today = damascusDay();
  // Both ends count, so 29 days back to today makes 30 days.
  const name = `Olvessa-${reference}-${shiftDay(today, -29)}_${today}`;

  await press(page, 'PDF');
  await press(page, 'Excel');
  const shared = () => page.evaluate(() => window.device.requests.shared);
  // Compares the whole list, so a third share or another order would fail too.
  await expect.poll(shared).toEqual([
    { file: `cache:///${name}.pdf`, type: 'application/pdf', title: reference },
    {
      file: `cache:///${name}.xlsx`,
      type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
      title: reference,
    },
  ]);
  // The bytes cross from the page to the test as a plain array of numbers, and are put together
  // again on this side.
  const read = (file: string) =>
    page.evaluate(
      async (uri) => Array.from(new Uint8Array(await (await window.device.file(uri)).arrayBuffer())),
      `cache:///${file}`,
    );
  const document = Buffer.from(await read(`${name}.pdf`)).toString();
  const workbook = cellsOf(Uint8Array.from(await read(`${name}.xlsx`)));
  expect(document).toContain('كشف التسديدات للإدارة');
  expect(workbook[3]?.slice(0, 2)).toEqual(['مرجع الإصدار', reference]);
  // The payments start at the eighth row, below the heading rows, one of which holds the reference
  // checked above.
  const payments = workbook.slice(7);
  // With no payments the loop below would compare nothing and still pass.
  expect(payments.length).toBeGreaterThan(0);
  for (const [, time, , , , paid] of payments) {
    expect(document).toContain(String(time));
    // The angle brackets tie the match to a whole text element, so 500 is not found inside 1,500.
    expect(document).toContain(`>${money(paid, '')}<`);
  }
});

// Each closing must rest on the figures last shown. Two adjustments behind the page's back are
// each answered with a refreshed summary instead of a round, and a lost answer must not lead to a
// second round.
test('a round is closed once, and only as the captain has seen it', async ({ page, server }) => {
  const rounds = () => server.world.rounds.where((round) => round.captain_id === me);
  const closedBefore = rounds().length;
  await openAccount(page);
  await page.getByRole('button', { name: /^إقفال الجولة/ }).click();
  const due = page.getByTestId('round-money');
  await expect(due).toContainText(`المطلوب الآن${amount(custody(server.world, me))}`);

  server.act.book_adjustment({ amount: -500, why: 'فرق جرد' });
  await due.scrollIntoViewIfNeeded();
  const warning = page.getByText('تغيّرت الحركات أثناء المراجعة؛ حدّثنا الملخص. راجعه ثم أقفل.');
  // The refresh after the first adjustment fails as well. The warning says that the summary was
  // updated, so it may not appear until the retry has really loaded it.
  server.control.fail({ name: 'captain_round_preview', message: 'الدفتر قيد الصيانة' });
  await press(page, 'إقفال الجولة للمراجعة');
  await expect(page.getByText('الدفتر قيد الصيانة')).toBeVisible();
  await expect(warning).toBeHidden();
  await press(page, 'إعادة المحاولة');
  await expect(warning).toBeInViewport();
  await expect(due).toContainText(`المطلوب الآن${amount(custody(server.world, me))}`);

  server.act.book_adjustment({ amount: -700, why: 'فرق جرد' });
  // The button may carry either label after a refused attempt.
  await press(page, /^(إقفال الجولة للمراجعة|تعذّر — أعد المحاولة)$/);
  await expect(warning).toBeInViewport();
  await expect(due).toContainText(`المطلوب الآن${amount(custody(server.world, me))}`);
  expect(rounds()).toHaveLength(closedBefore);

  // The round is closed but its answer is lost, and the preview that could reveal it fails too, so
  // the page cannot know the outcome.
  server.control.lose({ name: 'captain_close_round' });
  server.control.fail({ name: 'captain_round_preview' });
  await press(page, /^(إقفال الجولة للمراجعة|تعذّر — أعد المحاولة)$/);
  await expect(page.getByRole('button', { name: 'تعذّر — أعد المحاولة' })).toBeVisible();
  await press(page, 'تعذّر — أعد المحاولة');
  await expect(page.getByTestId('closed-round')).toContainText(`الجولة رقم ${closedBefore + 1}`);
  expect(rounds()).toHaveLength(closedBefore + 1);
  const requests = server.control
    .calls({ name: 'captain_close_round' })
    .map(({ parameters }) => isRecord(parameters) && parameters.p_request);
  // Two refused attempts, the one whose answer was lost, and its repetition. The refused ones each
  // had an id of their own, while the last two share one, by which the backend recognises the
  // repetition. That makes three ids for four calls.
  expect(requests).toHaveLength(4);
  expect(requests[2]).toBe(requests[3]);
  expect(new Set(requests).size).toBe(3);

  await press(page, 'رجوع إلى حسابي');
  await expect(page.getByText('بانتظار المراجعة')).toBeVisible();
});

// The outcome has to reach the captain on whatever screen is open, first a refusal, then a
// success, then one that is discovered on the next visit.
test('a captain who has left the round hears what became of it, and closes no empty one after it', async ({
  page,
  server,
}) => {
  const name = 'captain_close_round';
  const rounds = () => server.world.rounds.where((round) => round.captain_id === me).length;
  const before = rounds();
  const close = async () => {
    await page.getByRole('button', { name: /^إقفال الجولة/ }).click();
    await press(page, 'إقفال الجولة للمراجعة');
  };
  // Returns while the closing is still held, so the caller decides how it ends and must let it go.
  const leaveMeanwhile = async () => {
    server.control.hold({ name });
    await close();
    await press(page, 'رجوع إلى حسابي');
  };
  await openAccount(page);
  await leaveMeanwhile();
  // Set while the call is waiting, so it is this very call that fails once released. No round
  // comes of it, which is why the next one is numbered `before + 1`.
  server.control.fail({ name, message: 'الجولة قيد المراجعة' });
  server.control.letGo({ name });
  await expect(page.getByTestId('toast')).toContainText('الجولة قيد المراجعة');
  await leaveMeanwhile();
  server.control.letGo({ name });
  await expect(page.getByTestId('toast')).toContainText(`أُقفلت الجولة رقم ${before + 1}`);

  // Neither the answer nor the look for the round arrives: only the next visit can tell.
  server.control.lose({ name });
  await page.getByRole('button', { name: /^إقفال الجولة/ }).click();
  await expect(page.getByTestId('round-money')).toBeVisible();
  // Set after the summary has loaded, so that it hits the look for the round after the lost answer
  // and not the opening of the screen.
  server.control.fail({ name: 'captain_round_preview' });
  await press(page, 'إقفال الجولة للمراجعة');
  await expect(page.getByText('لم يصل ردّ الخادم، وربما أُقفلت الجولة.')).toBeVisible();
  await press(page, 'رجوع إلى حسابي');
  await page.getByRole('button', { name: /^إقفال الجولة/ }).click();
  await expect(page.getByTestId('toast')).toContainText(`أُقفلت الجولة رقم ${before + 2}`);
  // Coming back reported the round without closing another.
  expect(rounds()).toBe(before + 2);

  // Closed again before the first answer has come, it is one round, and the newer visit shows it.
  await press(page, 'رجوع إلى حسابي');
  await leaveMeanwhile();
  await close();
  server.control.letGo({ name });
  await expect(page.getByTestId('closed-round')).toContainText(`الجولة رقم ${before + 3}`);
  expect(rounds()).toBe(before + 3);
});

// The first turn leaves the failed day directly, the second while its retry is still waiting. In
// both, the message must go as soon as another day is chosen.
test('the failure of one day does not stand over the next, not even while it is tried again', async ({
  page,
  server,
}) => {
  const name = 'captain_custody_log';
  const failure = page.getByText('الدفتر قيد الصيانة');
  await goTo(page, '/finance-log');
  await expect(page.getByTestId('ledger-summary')).toBeVisible();
  for (const retries of [false, true]) {
    server.control.fail({ name, message: 'الدفتر قيد الصيانة' });
    await press(page, 'اليوم السابق');
    await expect(failure).toBeVisible();
    // Keeps the answer for the next day back, so the message has to disappear by the change of day
    // and not by new data.
    server.control.hold({ name });
    if (retries) await press(page, 'إعادة المحاولة');
    await expect(failure).toBeVisible();
    await press(page, 'اليوم السابق');
    await expect(failure).toBeHidden();
    // Listening starts before the release, or a quick answer could be missed. Awaiting it keeps
    // the two turns apart.
    const answer = page.waitForResponse(/captain_custody_log/);
    server.control.letGo({ name });
    await answer;
  }
});

test('the account shows the period chosen last, whatever answers come late', async ({ page, server }) => {
  await openAccount(page);
  const card = page.getByTestId('period-card');
  await expect(card.getByRole('button', { name: /^الطلبات المسلّمة/ })).toContainText('3 طلب');
  // Takes the promise's resolver outside, so that the test can release the delayed request at a
  // moment of its choosing.
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  const overview = /captain_account_overview/;
  // Holds back one request, the one for seven days. The request for today that follows passes
  // freely and so overtakes it.
  await page.route(overview, (route) => held.then(() => route.continue()), { times: 1 });
  await page.getByRole('radio', { name: 'آخر 7 أيام' }).click();
  const newest = page.waitForResponse(overview);
  await page.getByRole('radio', { name: 'اليوم' }).click();
  await newest;
  const late = page.waitForResponse(overview);
  letGo();
  // The card already shows today's three orders, so without waiting for the late answer to end,
  // the check below would pass before that answer could do any harm.
  await (await late).finished();
  await expect(card.getByRole('button', { name: /^الطلبات المسلّمة/ })).toContainText('3 طلب');

  server.control.fail({ name: 'captain_account_overview', message: 'الدفتر قيد الصيانة' });
  await page.getByRole('radio', { name: 'آخر 7 أيام' }).click();
  const notice = page.getByText('تعذّر تحديث المركز المالي. تبقى آخر قيم محفوظة ظاهرة.');
  await expect(notice).toBeVisible();
  await expect(page.getByText(/^آخر قيم محفوظة ·\s/)).toBeVisible();
  // Seven days are chosen but could not be loaded. The figures kept from today must therefore
  // still be labelled as today's, here and in the explanation.
  await expect(card).toContainText('ملخّص الفترةاليوم · ');
  await press(page, 'كيف تكوّن هذا المبلغ؟');
  await expect(sheet(page, 'كيف تكوّن هذا المبلغ؟').getByText(/^اليوم: اليوم ·\s/)).toBeVisible();
  await page.evaluate(() => window.device.back());
  await press(page, 'إعادة المحاولة');
  await expect(notice).toBeHidden();
  // Seven days hold another number of deliveries than today, which proves that the retry loaded
  // the period that was chosen.
  await expect(card.getByRole('button', { name: /^الطلبات المسلّمة/ })).not.toContainText('3 طلب');

  // Movements of another period stand in no more once those of this one have failed.
  const feed = page.getByTestId('finance-feed');
  const movements = feed.getByRole('button', { name: /الرصيد بعدها/ });
  server.control.fail({ name: 'captain_custody_log', message: 'الدفتر قيد الصيانة' });
  await page.getByRole('radio', { name: 'اليوم' }).click();
  await expect(feed.getByRole('alert')).toHaveText('تعذّر تحميل الحركات. الدفتر قيد الصيانة');
  // The retry waits for this call too. Holding it keeps the loading state on show long enough to
  // see that no movements of the earlier period stand in.
  server.control.hold({ name: 'captain_account_overview' });
  await feed.getByRole('button', { name: 'إعادة المحاولة' }).click();
  await expect(feed.getByRole('button', { name: 'جارٍ التحميل…' })).toBeVisible();
  await expect(movements).toHaveCount(0);
  server.control.letGo({ name: 'captain_account_overview' });
  await expect(movements).toHaveCount(3);
});

test('the account follows the cash that the administration books while it is open', async ({
  page,
  server,
}) => {
  await openAccount(page);
  const balance = page.getByTestId('custody-balance');
  // Waits for the balance before the payment. Otherwise the check after it could be met by the
  // first load alone, without any update.
  await expect(balance).toHaveText(amount(custody(server.world, me)));
  server.act.book_payment({ amount: 20_000 });
  await expect(balance).toHaveText(amount(custody(server.world, me)));
  await expect(page.getByTestId('finance-feed').getByRole('button', { name: /^تسديد/ })).toBeVisible();
});

test('no amount is cut, however long it is and however narrow the phone', async ({ page, server }) => {
  server.act.book_adjustment({ amount: -987_654_321.05, why: 'فرق جرد' });
  await page.setViewportSize({ width: 340, height: 844 });
  const expectWhole = async () => {
    // Matches texts that end in an amount, with the no-break space that the page really uses.
    const amounts = page.getByText(/\d\u00a0ل\.س$/);
    // Guards against a screen on which hardly any amounts were found, where nothing could be cut.
    expect(await amounts.count()).toBeGreaterThan(5);
    const cut = await amounts.evaluateAll((texts) =>
      texts
        .filter((text) => {
          const { left, right } = text.getBoundingClientRect();
          // One pixel of difference is allowed for rounding: a text 121 wide in a box of 120
          // passes, 122 counts as cut. Text beyond either edge of the window counts too.
          return text.scrollWidth > text.clientWidth + 1 || left < 0 || right > innerWidth;
        })
        .map((text) => text.textContent),
    );
    // Comparing the texts themselves lets a failure name the amounts that were cut.
    expect(cut).toEqual([]);
  };
  await openAccount(page);
  await expect(page.getByTestId('custody-balance')).toBeVisible();
  await expectWhole();
  await press(page, 'عرض كل الحركات');
  await expect(page.getByTestId('ledger-summary')).toBeVisible();
  await expectWhole();
  await goTo(page, '/statement');
  await press(page, 'إصدار الكشف');
  await expect(page.getByTestId('statement')).toBeVisible();
  await expectWhole();
  await goTo(page, '/round');
  await expect(page.getByTestId('round-money')).toBeVisible();
  await expectWhole();
});

test('cash on its way to a colleague waits beside the movements, and opens as a transfer', async ({
  page,
  server,
}) => {
  const captain = server.world.captains.get(me);
  if (!captain) throw new Error('The captain is missing.');
  // Cash may already be held by earlier transfers, so the card must show that sum plus 25,000.
  const held = heldCash(server.world, me) + 25_000;
  const colleague = server.world.captains.get(captains.colleague)?.name;
  // Sent through the backend's rule and not through the screens, with a fresh request id so that
  // it counts as a new transfer.
  const { reference } = sendTransfer(server.world, captain, randomUUID(), {
    kind: 'cash',
    receiver_id: captains.colleague,
    amount: 25_000,
    items: [],
    note: '',
  });
  await openAccount(page);
  await expect(page.getByTestId('custody-card')).toContainText(`محجوز لتحويل معلّق${amount(held)}`);
  const waiting = page.getByRole('button', {
    name: `تحويل عهدة إلى ${colleague}، ${amount(25_000)}، بانتظار استلامه`,
  });
  await expect(waiting).toBeVisible();
  // The waiting transfer obeys the filter of the list: it is gone among payments and back among
  // transfers.
  await page.getByRole('radio', { name: 'تسديد' }).click();
  await expect(waiting).toBeHidden();
  await expect(page.getByText('لا حركات من هذا النوع في الفترة')).toBeVisible();
  await page.getByRole('radio', { name: 'تحويلات' }).click();
  await waiting.click();
  await expect(page).toHaveURL(/peer-transfers$/);

  // No custody changes with a refusal.
  await goTo(page, '/account');
  await expect(waiting).toBeVisible();
  // The page stays open without a reload, so the entry must vanish through the update alone.
  server.act.answer_peer_transfer({ transfer: reference, action: 'reject' });
  await expect(waiting).toBeHidden();
});
