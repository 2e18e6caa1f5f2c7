/*
 * Tests the withdrawal desk without a screen, against a server that answers only when told to.
 * They cover the page built from local records, the order of answers, and what is held back during
 * a payout. `slowPages` collects each page request in `asked`, so a test can settle them in any
 * order and count them. `settled` then lets the desk take in the answer before the state is
 * checked.
 */
import { NetworkError } from '@/core/backend/errors';
import type { Withdrawal, WithdrawalBook, WithdrawalPage } from '@/domain/records/wallet';
import { localPage } from './pages';
import { createWithdrawalDesk, custodyOf, shownPage } from './withdrawal-desk';

/**
 * The amount is the net plus the fee: 62,000 + 2,000 = 64,000.
 */
const request = (id: string, change: Partial<Withdrawal> = {}): Withdrawal => ({
  id,
  request_no: 302,
  name: 'سحر الأتاسي',
  phone: '0900512302',
  area: 'المزة',
  amount: 64_000,
  net: 62_000,
  fee: 2_000,
  state: 'new',
  requested_at: '2024-05-01T08:00:00Z',
  revision: 1,
  ...change,
});

/**
 * Request `a` has no stage and so counts as new, `b` takes its state from its stage, and `c`
 * counts as delivered because it is in `done`.
 */
const book: WithdrawalBook = {
  open: [request('a'), request('b', { stage: 'in_progress' })],
  done: [request('c', { delivered_at: '2024-04-30T10:00:00Z' })],
  custody: 100_000,
};

/**
 * The custody falls by the whole amount: 100,000 - 64,000 = 36,000.
 */
const paid = request('a', { state: 'delivered', custody_before: 100_000, custody_after: 36_000 });
const pageOf = (rows: Withdrawal[], custody: number): WithdrawalPage => ({ rows, counts: {}, custody });
/**
 * A timer runs after the promise callbacks already queued, so the desk has handled an answer by
 * then.
 */
const settled = () => new Promise((done) => setTimeout(done));

/** A server whose pages come when, and in the order that, a test wants. */
function slowPages() {
  const asked: { chip: string; answer: (page: WithdrawalPage) => void; fail: (error: Error) => void }[] = [];
  const desk = createWithdrawalDesk(
    { pickups: (chip) => new Promise((answer, fail) => asked.push({ chip, answer, fail })) },
    book,
  );
  return { desk, asked };
}

test('the day tells the page until the server does', () => {
  const { rows, counts } = localPage(book, 'all');
  expect(counts).toEqual({ new: 1, in_progress: 1, delivered: 1 });
  expect(rows.map(({ id, state }) => `${id} ${state}`)).toEqual(['a new', 'b in_progress', 'c delivered']);
  expect(localPage(book, 'delivered').rows).toMatchObject([{ id: 'c', decided_at: '2024-04-30T10:00:00Z' }]);
});

test('only the newest page shows, and it is that of the state chosen by now', async () => {
  const { desk, asked } = slowPages();
  desk.choose('new');
  // A new desk is readonly until `follow` says otherwise, so choosing a state asks for nothing
  // yet.
  expect(asked).toEqual([]);
  desk.follow(book, false);
  desk.choose('cancelled');
  // The second request is answered first; the late failure of the first must then change neither
  // page nor error.
  asked[1]?.answer(pageOf([], 7));
  asked[0]?.fail(new Error('متأخر'));
  await settled();
  expect(desk.get()).toMatchObject({ page: { custody: 7 }, error: '', isLoading: false });
  void desk.load();
  expect(asked.map(({ chip }) => chip)).toEqual(['new', 'cancelled', 'cancelled']);
  // A failed load reports its error but keeps the page that was there.
  asked[2]?.fail(new NetworkError());
  await settled();
  expect(desk.get()).toMatchObject({ page: { custody: 7 }, error: 'تعذّر الاتصال بالخادم' });

  // The book is the same, yet the error left by the last load makes a new request due. Once that
  // one has succeeded, the same call asks for nothing, so the count stays at 4.
  desk.follow(book, false);
  asked[3]?.answer(pageOf([], 8));
  await settled();
  desk.follow(book, false);
  expect(asked).toHaveLength(4);
  expect(desk.get()).toMatchObject({ page: { custody: 8 }, error: '' });
});

test('a payout keeps card and custody until the amount has flown, whatever the refresh brings', async () => {
  const { desk, asked } = slowPages();
  desk.follow(book, false);
  asked[0]?.answer(pageOf([request('a')], 100_000));
  await settled();

  // Each entry holds the number of rows, the leaving card, the held custody, the receipt and the
  // number of page requests so far.
  const seen: unknown[] = [];
  const look = () => {
    const { leaving, heldCustody, receipt } = desk.get();
    seen.push([shownPage(desk.get())?.rows.length, leaving, heldCustody, receipt?.id, asked.length]);
  };
  await desk.deliver(request('a'), {
    motion: false,
    async pay() {
      // Plays the refresh that comes in while the payout runs. The desk sets it aside: the card
      // stays, and no page is asked for.
      desk.follow({ ...book, open: [], custody: 36_000 }, false);
      look();
      return paid;
    },
    async fly() {
      look();
      return false;
    },
  });
  look();
  // During payment the old custody is held; during the flight the card is leaving as well.
  // Afterwards both are released, the receipt is up and a second page has been requested.
  expect(seen).toEqual([
    [1, null, 100_000, undefined, 1],
    [1, 'a', 100_000, undefined, 1],
    [1, null, null, 'a', 2],
  ]);
  expect(custodyOf(desk.get())).toBe(36_000);
  expect(desk.get()).toMatchObject({ drop: { amount: 64_000 }, page: { rows: [{ state: 'delivered' }] } });
});

test('a payout that fails goes back to its card and leaves nothing behind', async () => {
  const { desk } = slowPages();
  const fly = jest.fn();
  const pay = () => Promise.reject(new NetworkError());
  await expect(desk.deliver(request('a'), { pay, fly, motion: true })).rejects.toThrow(NetworkError);
  // A lost connection ends the payout before the reply, so there is nothing to animate.
  expect(fly).not.toHaveBeenCalled();
  expect(desk.get()).toMatchObject({ leaving: null, heldCustody: null, drop: null, receipt: null });
});

test('a payout that the server refuses because it was made before shows its receipt', async () => {
  const { desk, asked } = slowPages();
  const pay = () => Promise.reject(new Error('سُلّم طلب القبض هذا من قبل.'));
  await expect(desk.deliver(request('a'), { pay, fly: jest.fn(), motion: true })).rejects.toThrow('من قبل');
  // A refusal, unlike a network error, makes the desk look for the request among the delivered
  // ones.
  expect(asked.map(({ chip }) => chip)).toEqual(['delivered']);
  asked[0]?.answer(pageOf([request('c'), paid], 36_000));
  await settled();
  expect(desk.get()).toMatchObject({ receipt: paid, drop: null, heldCustody: null });
});
