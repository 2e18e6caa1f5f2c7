/*
 * Exercises the deposit desk against a small in-memory server whose calls can fail, go unsent or
 * lose their answer. The usual test queues fates for the coming calls, lets the desk act, and
 * compares what the sheet or the notice tells with what the server holds. `openDesk` waits for the
 * first load and opens the row, so fates queued after it meet later calls. The server and the map
 * of unanswered attempts can be handed to a second desk, which plays a captain who comes back.
 */
import { AccessError, NetworkError, RefusalError } from '@/core/backend/errors';
import { deposit, depositPage } from '@/domain/deposits/deposit.fixture';
import type { InvestDeposit } from '@/domain/records/wallet';
import { createDepositDesk } from './deposit-desk';
import type { DepositApi, Surroundings } from './desk-core';

const REQUESTED = 1250;

/** A server with one deposit. `next` says what happens to the calls to come, in their order. */
function smallServer(first: Partial<InvestDeposit> = {}) {
  // Replaced and never mutated, so a row that the desk already holds stays as it was when it was
  // loaded.
  let row = deposit({ amount: REQUESTED, reference: 'OV-DEP-12', ...first });
  let custody = 500;
  const next: (('refused' | 'unsent' | 'lost' | 'answered') | Error)[] = [];
  // A separate queue for the list calls: 'lost' throws, 'missing' answers null, and an empty queue
  // answers normally.
  const nextList: ('lost' | 'missing' | 'answered')[] = [];
  const sent: unknown[][] = [];

  // The order carries the meaning. 'unsent' throws before the work and leaves the row alone;
  // 'lost' throws after it, so the deposit is recorded although the desk sees the same network
  // error. The revision is compared in between, which makes a repeat of a lost call fail with
  // OV409 instead of recording twice.
  async function change<Result>(revision: number, work: () => Result): Promise<Result> {
    const fate = next.shift() ?? 'answered';
    if (fate instanceof Error) throw fate;
    if (fate === 'unsent') throw new NetworkError();
    if (revision !== row.revision) throw new RefusalError('تغيّر طلب الإيداع', 'OV409');
    const result = work();
    if (fate === 'lost') throw new NetworkError();
    return result;
  }
  const api: DepositApi = {
    async investDeposits(state) {
      const fate = nextList.shift();
      if (fate === 'lost') throw new NetworkError();
      if (fate === 'missing') return null;
      // Everything but 'pending' belongs to the finished list, cancelled deposits too, so the row
      // stands in exactly one of the two.
      const isOpen = row.status === 'pending';
      const rows = isOpen === (state === 'open') ? [row] : [];
      return depositPage(rows, { custody, counts: { open: Number(isOpen), done: Number(!isOpen) } });
    },
    confirmInvestDeposit: (id, revision, received, reason) => {
      sent.push([id, revision, received, reason]);
      return change(revision, () => {
        row = {
          ...row,
          status: 'confirmed',
          revision: revision + 1,
          received,
          difference_reason: reason,
          confirmed_at: '2024-05-01T09:00:00Z',
          custody_before: custody,
          custody_after: custody + received,
        };
        // Comes after the row is built, which needs the old amount: 500 held and 900 received give
        // `custody_before` 500 and `custody_after` 1400.
        custody += received;
        return { ...row, requested: row.amount };
      });
    },
    declineInvestDeposit: (id, revision, reason) => {
      sent.push([id, revision, reason]);
      return change(revision, () => {
        row = { ...row, status: 'declined', revision: revision + 1, decline_reason: reason };
        return row;
      });
    },
  };
  return {
    api,
    next,
    nextList,
    sent,
    custody: () => custody,
    row: () => row,
    // Plays a change made elsewhere: the raised revision makes an attempt with the old one stale.
    alter(changes: Partial<InvestDeposit>) {
      row = { ...row, ...changes, revision: row.revision + 1 };
    },
    move(amount: number) {
      custody += amount;
    },
  };
}

/** A desk whose only deposit is open, as after the captain's press on its row. */
async function openDesk(server = smallServer(), unanswered: Surroundings['unanswered'] = new Map()) {
  const around = {
    currency: 'ل.س',
    readonly: false,
    haptics: true,
    unanswered,
    onChanged: jest.fn(),
    onBusy: jest.fn(),
    onNotice: jest.fn(),
  };
  const desk = createDepositDesk(server.api, undefined, around);
  const stop = desk.start();
  // The list must have arrived before its row can be opened; when that load was lost, the
  // fixture's default row is opened instead.
  await settled();
  const [row = deposit()] = desk.get().pages.open?.rows ?? [];
  desk.open(row, 0);
  // Reads the sheet's deposit at each send, so an attempt after a change carries the new revision.
  const task = () => desk.get().sheet?.task ?? row;
  return {
    server,
    desk,
    around,
    stop,
    sheet: () => desk.get().sheet,
    confirm: (received = REQUESTED, reason: string | null = null) =>
      desk.send({ action: 'confirm', deposit: task(), received, reason }),
    decline: (reason = 'لم تردّ على الاتصال') => desk.send({ action: 'decline', deposit: task(), reason }),
  };
}

/**
 * A timer fires after the promise callbacks that are already waiting, so work started without an
 * await can finish first.
 */
const settled = () => new Promise((done) => setTimeout(done));

const fates = ['answered', 'lost', 'unsent'] as const;
const lists = ['answered', 'lost'] as const;
const everyWay = fates.flatMap((fate) =>
  lists.flatMap((open) => lists.map((done) => [fate, open, done] as const)),
);

describe.each(everyWay)('a confirmation %s, the open list %s, the finished list %s', (fate, open, done) => {
  test('is recorded once, and the captain reads nothing that the server does not hold', async () => {
    const { server, desk, sheet, confirm } = await openDesk();
    server.next.push(fate);
    // The desk has to ask for the open list first and the finished one second, or the two fates
    // would swap.
    server.nextList.push(open, done);
    await confirm();

    const isRecorded = server.row().status === 'confirmed';
    if (sheet()?.receipt) expect(isRecorded).toBe(true);
    else expect(sheet()?.refusal).toMatchObject({ kind: 'network', retry: 'resend' });
    // Where both lists could be read, a recorded deposit is never called a failure.
    if (isRecorded && done === 'answered') expect(sheet()?.receipt?.received).toBe(REQUESTED);

    for (let tries = 0; !sheet()?.receipt && tries < 2; tries += 1) await desk.resend();
    expect(sheet()).toMatchObject({ refusal: null, isFresh: true, entered: null });
    // 500 + 1250 = 1750 in each of the 3 × 2 × 2 = 12 cases: sending a recorded deposit again must
    // not add it twice.
    expect(server.custody()).toBe(500 + REQUESTED);
    await settled();
    expect(desk.get()).toMatchObject({
      head: { custody: 500 + REQUESTED, counts: { open: 0, done: 1 } },
      heldCustody: 500,
      pages: { open: { rows: [] } },
    });
  });

  test('reaches a captain who has left the screen, through the host', async () => {
    const { server, around, stop, confirm } = await openDesk();
    server.next.push(fate);
    server.nextList.push(open, done);
    const sending = confirm();
    // The desk stops while the send is under way, so the result has to come through `onNotice`,
    // and only once.
    stop();
    await sending;
    const [text, isError = false] = around.onNotice.mock.lastCall ?? [];
    expect(around.onNotice).toHaveBeenCalledTimes(1);
    expect(around.onBusy).toHaveBeenLastCalledWith(false);
    // An error may speak of doubt only: when the answer and the finished list are both lost, the
    // desk can't know that the server recorded the deposit.
    if (isError) expect(text).toContain('لم يتأكد تسجيل الإيداع OV-DEP-12');
    else expect(server.row().status).toBe('confirmed');
    if (server.row().status === 'confirmed' && done === 'answered') {
      expect(text).toBe('تم استلام الإيداع \u2068OV-DEP-12\u2069: 1,250\u00a0ل.س. زادت عهدتك بالمبلغ نفسه.');
    }
  });
});

test('a decline whose answer was lost is found among the finished deposits', async () => {
  const { server, desk, sheet, decline } = await openDesk();
  desk.setStep('decline');
  // The first call never arrives. The second is carried out but its answer is lost, so the resend
  // has to learn the result from the lists.
  server.next.push('unsent', 'lost');
  await decline();
  expect(sheet()).toMatchObject({ step: 'decline', refusal: { kind: 'network' }, declined: null });
  await desk.resend();
  expect(sheet()).toMatchObject({ refusal: null, declined: { status: 'declined' }, receipt: null });
  expect(server.sent[1]).toEqual(server.sent[0]);
  expect(server.custody()).toBe(500);
  expect(desk.closed()).toBeNull();
  expect(desk.get()).toMatchObject({ sheet: null, pinned: null, heldCustody: null, gain: null });
});

test('what a list has shown to wait since is typed anew, on the next visit too', async () => {
  const { server, desk, around, stop, confirm } = await openDesk();
  server.next.push('unsent');
  // Four losses last through the send and the look that follows the closing; the refresh is then
  // the first to see the deposit still waiting.
  server.nextList.push('lost', 'lost', 'lost', 'lost');
  await confirm(900, 'كان معها أقل');
  desk.closed();
  await settled();
  await desk.refresh();
  stop();
  server.nextList.push('lost');
  const { sheet } = await openDesk(server, around.unanswered);
  expect(sheet()).toMatchObject({ refusal: null, sent: null, reason: '' });
});

describe.each(['confirm', 'decline'] as const)('a %s that was recorded without an answer', (action) => {
  const unsure = { refusal: { kind: 'network', retry: 'resend' }, receipt: null, declined: null };
  const result = action === 'confirm' ? { receipt: { received: 900 } } : { declined: { status: 'declined' } };

  /** The answer is lost, and so are as many lists. */
  async function loseAll(count: number) {
    const visit = await openDesk();
    visit.server.next.push('lost');
    visit.server.nextList.push(...Array(count).fill('lost'));
    await (action === 'confirm' ? visit.confirm(900, 'كان معها أقل') : visit.decline());
    return visit;
  }

  test('is neither recorded nor refused until the lists tell, whatever the server answers', async () => {
    // Six lost lists are two for each of the first three sends; the last resend is the first that
    // can read them.
    const { server, desk, sheet } = await loseAll(6);
    await desk.resend();
    expect(sheet()).toMatchObject(unsure);
    // Even a plain refusal of this call proves nothing about the earlier one, which may have been
    // recorded before it.
    server.next.push(new Error('تجاوزت الحد اليومي'));
    await desk.resend();
    expect(sheet()).toMatchObject(unsure);
    await desk.resend();
    expect(sheet()).toMatchObject({ refusal: null, ...result });
  });

  test('waits for the captain who comes back, who can only send the same', async () => {
    const before = await loseAll(5);
    before.desk.closed();
    before.stop();
    const { server, desk, sheet } = await openDesk(before.server, before.around.unanswered);
    const typed = action === 'confirm' ? { amount: '900', sent: 900 } : { step: 'decline', sent: null };
    expect(sheet()).toMatchObject({ ...unsure, ...typed });
    await desk.resend();
    // The second send equals the first down to the revision, so the server refuses it as stale
    // instead of recording it twice.
    expect(server.sent[1]).toEqual(server.sent[0]);
    expect(sheet()).toMatchObject({ refusal: null, ...result });
  });

  test('is told once the captain has closed its sheet and the lists come', async () => {
    // Two losses cover the lists read right after the send; the look that follows the closing gets
    // its answer.
    const { desk, around } = await loseAll(2);
    desk.closed();
    await settled();
    expect(around.onNotice.mock.calls).toEqual([[expect.stringMatching(/^(تم استلام|سُجّل تعذّر)/), false]]);
    expect(around.unanswered.size).toBe(0);
  });
});

test('an amount changed by the customer is typed anew, and the next attempt carries the new revision', async () => {
  const { server, desk, sheet, confirm } = await openDesk();
  desk.write({ amount: '900', reason: 'كان معها أقل' });
  server.alter({ amount: 1300, note: 'الطابق الثاني' });
  await confirm(900, 'كان معها أقل');
  expect(sheet()).toMatchObject({
    refusal: { kind: 'stale', retry: 'review' },
    changed: ['amount', 'note'],
    amount: '1,300',
    reason: '',
  });
  desk.reviewed();
  expect(sheet()).toMatchObject({ refusal: null, changed: ['amount', 'note'] });
  await confirm(1300);
  // The customer's change raised the revision from 1 to 2, and the full 1300 needs no reason.
  expect(server.sent.at(-1)).toEqual(['d1', 2, 1300, null]);
  expect(sheet()?.receipt?.received).toBe(1300);
});

test('a deposit recorded hours ago shows its own receipt and moves neither custody nor counts', async () => {
  const { server, desk, sheet, confirm } = await openDesk();
  const [row = deposit()] = desk.get().pages.open?.rows ?? [];
  await server.api.confirmInvestDeposit(row.id, row.revision, 1200, 'كان معها أقل');
  // 500 + 1200 − 700 = 1000. Other moves have gone by since, so the desk must take the custody
  // from the server and not add the 1250 just entered.
  server.move(-700);
  await confirm();
  expect(sheet()).toMatchObject({ receipt: { received: 1200 }, entered: REQUESTED });
  expect(desk.get()).toMatchObject({
    head: { custody: 1000, counts: { open: 0, done: 1 } },
    heldCustody: null,
  });
  expect(desk.closed()).toBeNull();
});

test.each<[string, Partial<InvestDeposit>, Error, string, object]>([
  [
    'cancelled meanwhile',
    { status: 'cancelled' },
    new RefusalError('', 'OV409'),
    'gone',
    { status: 'cancelled' },
  ],
  ['without the right', {}, new AccessError(), 'access', { status: 'pending' }],
  ['while the service is off', {}, new RefusalError('', 'OV403'), 'off', { status: 'pending' }],
  ['refused by a rule', {}, new Error('تجاوزت الحد اليومي'), 'other', { status: 'pending' }],
])('a decline %s', async (_, change, failure, kind, task) => {
  const { server, desk, sheet, decline } = await openDesk();
  desk.setStep('decline');
  // The revision goes up even when nothing else changes, but the queued error is thrown before
  // revisions are compared.
  server.alter(change);
  server.next.push(failure);
  await decline();
  expect(sheet()).toMatchObject({ refusal: { kind }, task, step: kind === 'other' ? 'decline' : 'review' });
  desk.write({ why: 'سبب آخر' });
  // Typing another reason can clear only a refusal by a rule; the other three kinds stay.
  expect(sheet()?.refusal === null).toBe(kind === 'other');
});

test('a deposit that the lists cannot tell of is looked for again before the captain collects', async () => {
  const { server, desk, sheet, confirm } = await openDesk();
  server.alter({ amount: 1300 });
  // Four losses: the confirmation finds neither list, nor does the first recheck; the second
  // recheck reads the new amount.
  server.nextList.push('lost', 'lost', 'lost', 'lost');
  await confirm();
  expect(sheet()).toMatchObject({ refusal: { kind: 'stale', retry: 'refresh' }, refusalKey: 1 });
  await desk.recheck();
  expect(sheet()?.refusal?.detail).toContain('تحقق من الاتصال');
  await desk.recheck();
  // The key goes from 1 to 3, one step for each recheck, so a refusal of the same kind still
  // counts as new.
  expect(sheet()).toMatchObject({
    refusal: { kind: 'stale', retry: 'review' },
    refusalKey: 3,
    changed: ['amount'],
    amount: '1,300',
  });
});

test('the custody button keeps the old amount until the new one has reached it', async () => {
  const { desk, around, confirm } = await openDesk();
  around.onChanged.mockClear();
  await Promise.all([confirm(), confirm()]);
  expect(around.onChanged).toHaveBeenCalledTimes(1);

  const closed = desk.closed();
  expect(closed).toEqual({ id: 'd1', delta: REQUESTED });
  // Closing keeps the old 500 and the row's place until the amount has flown over; `unpin` and
  // `release` then let go of one each.
  expect(desk.get()).toMatchObject({ heldCustody: 500, pinned: { index: 0 }, gain: null });
  desk.unpin('d1');
  desk.release(REQUESTED, true);
  expect(desk.get()).toMatchObject({
    heldCustody: null,
    pinned: null,
    gain: { amount: REQUESTED, landed: true },
  });
});

test('an answer overtaken by a newer load shows nowhere, and rows that come twice stand once', async () => {
  const answers: ((rows: InvestDeposit[]) => void)[] = [];
  const { api } = smallServer();
  const ids = (text: string) => [...text].map((id) => deposit({ id }));
  const desk = createDepositDesk(
    {
      ...api,
      investDeposits: () =>
        new Promise((answer) => {
          answers.push((rows) => answer(depositPage(rows, { total: 5 })));
        }),
    },
    undefined,
    {
      currency: '',
      readonly: false,
      haptics: false,
      unanswered: new Map(),
      onChanged() {},
      onBusy() {},
      onNotice() {},
    },
  );
  desk.start();
  const refresh = desk.refresh();
  // The refresh is answered before the older first load, whose rows must then be dropped.
  answers[1]?.(ids('abc'));
  answers[0]?.(ids('old'));
  await refresh;
  const more = desk.showMore();
  // 'abc' and 'cde' share the c, so joining them gives 'abcde' and not six rows.
  answers[2]?.(ids('cde'));
  await more;
  expect(desk.get()).toMatchObject({ isRefreshing: false, isLoadingMore: false });
  expect(
    desk
      .get()
      .pages.open?.rows.map(({ id }) => id)
      .join(''),
  ).toBe('abcde');
});

test('a service that was switched off for a while comes back with both lists', async () => {
  const { server, desk, sheet, confirm } = await openDesk();
  server.next.push(new RefusalError('الخدمة متوقفة', 'OV403'));
  // Both lists answer null while the service is off, which empties both pages; the later pull
  // finds the deposit still open, since the refused call changed nothing.
  server.nextList.push('missing', 'missing');
  await confirm();
  expect(sheet()?.refusal?.kind).toBe('off');
  desk.closed();
  expect(desk.get().pages).toEqual({ open: null, done: null });
  await desk.pull();
  expect(desk.get().pages).toMatchObject({ open: { total: 1 }, done: { total: 0 } });
});
