/*
 * Runs the stock hook against a mocked server whose answers are held back until a test gives them,
 * in whatever order it likes. Every request lands in a shared list with the filters and offset it
 * asked for, so a test can check both what was sent and what the hook then shows. Timers are fake,
 * which puts the typing pause under the test's control. The hook's memory outlives a test, so each
 * one runs under a captain of its own.
 */
import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { StockFilters, StockLine, StockPage } from '@/domain/records/stock';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { localStockPage } from '@/domain/stock/stock-page';
import { type StockView, useStock } from './use-stock';

// The pause of 320 ms before a search is sent passes only when a test advances the clock.
jest.useFakeTimers();

const line = (name: string, category: string | null = null): StockLine => ({
  product_id: name,
  qty: 9,
  products: { name },
  category,
});
/**
 * Two products in one category and one in another: enough to see narrowing by category.
 */
const stock = [line('شاي', 'مشروبات'), line('بن', 'مشروبات'), line('تمر', 'أغذية')];

/** What the server gives for these products; its categories have ids. */
function served(names: string[], total = names.length): StockPage {
  // A name that is not in the stock still gets a line, without a category.
  const lines = names.map((name) => stock.find(({ product_id }) => product_id === name) ?? line(name));
  const page = localStockPage(lines, 3);
  // The categories keep the totals of the whole stock, 2 and 1, whichever products the page holds.
  const withId = { id: 'drinks', name: 'مشروبات', total: 2 };
  const rows = page.rows.map((row) => ({
    ...row,
    category_id: row.category === 'مشروبات' ? 'drinks' : 'food',
  }));
  // `total` may exceed the rows given, which is how a test makes the hook believe that more pages
  // follow.
  return { ...page, total, categories: [withId, { id: 'food', name: 'أغذية', total: 1 }], rows };
}

/** Calls in the order in which they were made; a test answers them when it likes. */
let calls: {
  filters: StockFilters;
  /**
   * Undefined for a first page; later the number of rows received so far.
   */
  offset?: number;
  /**
   * Answering without a page plays a server that cannot page the stock.
   */
  answer: (page?: StockPage) => void;
  fail: (why: Error) => void;
}[];
let owner = 0;

beforeEach(() => {
  calls = [];
  // The stock memory lives at module level. A new owner resets it, so a server marked as unable in
  // one test does not silence the next.
  owner += 1;
  jest.mocked(api.stockPage).mockImplementation(
    (filters, offset) =>
      new Promise((answer, fail) => {
        // The trip through JSON drops undefined filters and keeps a copy of what was asked at that
        // moment.
        calls.push({ filters: JSON.parse(JSON.stringify(filters)), offset, answer, fail });
      }),
  );
});

const everything: StockView = { search: '', state: 'all', category: null, grouped: false };

interface Props {
  view?: Partial<StockView>;
  readonly?: boolean;
  savedAt?: number;
}

function open(initial: Props = {}) {
  const captain = `captain ${owner}`;
  const { result, rerender } = renderHook(
    ({ view, readonly = false, savedAt = 0 }: Props) =>
      useStock(testSnapshot({ owner: captain, stock, savedAt }), readonly, { ...everything, ...view }, 50),
    { initialProps: initial },
  );
  // Both are functions because the hook's result is replaced on every render; a value taken once
  // would go stale. Props left out of a rerender fall back to their defaults, so `rerender({})`
  // clears the view.
  return { list: () => result.current, names: () => result.current.rows.map(({ name }) => name), rerender };
}

/**
 * The async act lets the promise handlers and the state they set finish before the next
 * expectation.
 */
const settle = (work: () => void) => act(async () => work());

test('what is typed narrows at once, is sent at the next pause, and an older answer never returns', async () => {
  const { list, names, rerender } = open();
  await settle(() => calls[0]?.answer(served(['شاي', 'بن', 'تمر'])));
  rerender({ view: { search: 'ش' } });
  act(() => jest.advanceTimersByTime(300));
  // Only 300 of the 320 ms have passed, so this letter cancels the first search: «ش» is missing
  // from the calls below.
  rerender({ view: { search: 'شاي' } });
  expect(names()).toEqual(['شاي']);
  expect(list().refreshing).toBe(true);
  act(() => jest.advanceTimersByTime(320));
  // Clearing the search does not wait for a pause, which makes this the third call while the
  // second is still open.
  rerender({});
  expect(calls.map(({ filters }) => filters.search)).toEqual([undefined, 'شاي', undefined]);

  await settle(() => calls[2]?.answer(served(['بن'])));
  // The older search answers last. Its rows must not replace those of the newer request.
  await settle(() => calls[1]?.answer(served(['شاي'])));
  expect(names()).toEqual(['بن']);
  expect(list().refreshing).toBe(false);
});

test('a product that comes on two pages shows once, and the next page counts both', async () => {
  const { list, names } = open();
  await settle(() => calls[0]?.answer(served(['شاي', 'بن'], 5)));
  // 5 in total less 2 received.
  expect(list().left).toBe(3);
  act(() => list().loadMore());
  // The second call comes while the first is running and is ignored, otherwise offset 2 would be
  // asked for twice.
  act(() => list().loadMore());
  await settle(() => calls[1]?.answer(served(['بن', 'تمر'], 5)));
  expect(names().toSorted()).toEqual(['بن', 'تمر', 'شاي']);
  // Four rows were received though one came twice, so 5 - 4 = 1. Counting the three distinct
  // products would give 2 and shift the next offset.
  expect(list().left).toBe(1);

  act(() => list().loadMore());
  await settle(() => calls[2]?.fail(new Error('انقطع')));
  expect(list()).toMatchObject({ source: 'server', error: 'انقطع', rows: { length: 3 } });
  // The failed part was the next page, so the same offset of 4 is asked for again and the rows
  // stay.
  act(() => list().loadAgain());
  expect(calls.map(({ offset }) => offset)).toEqual([undefined, 2, 4, 4]);
});

test('the copy takes over while the server cannot be reached, until the captain tries again', async () => {
  const { list, names } = open();
  expect(list().loading).toBe(true);
  await settle(() => calls[0]?.fail(new NetworkError()));
  expect(list()).toMatchObject({ source: 'local', fallback: 'تعذّر الاتصال بالخادم', rows: { length: 3 } });
  act(() => list().retry());
  expect(list().loading).toBe(true);
  await settle(() => calls[1]?.answer(served(['بن'])));
  expect(list()).toMatchObject({ source: 'server', fallback: '' });
  expect(names()).toEqual(['بن']);
});

test('a server that cannot page the stock is not asked again', async () => {
  const { list, rerender } = open();
  await settle(() => calls[0]?.answer(undefined));
  rerender({ savedAt: 1, view: { state: 'low' } });
  // A second mount for the same captain also starts from the copy, because the refusal is
  // remembered outside the hook.
  open();
  expect(list()).toMatchObject({ source: 'local', fallback: '' });
  expect(calls).toHaveLength(1);
});

test('a refused refresh leaves the rows only when the filters were changed over them', async () => {
  const { list, rerender } = open();
  await settle(() => calls[0]?.answer(served(['شاي'])));
  rerender({ view: { state: 'low' } });
  // A page was held when the filter changed, so this failure becomes an error over the rows
  // instead of a switch to the copy.
  await settle(() => calls[1]?.fail(new Error('مشغول')));
  expect(list()).toMatchObject({ source: 'server', error: 'مشغول' });

  rerender({ view: { state: 'low' }, savedAt: 1, readonly: true });
  expect(list()).toMatchObject({ source: 'local', error: '' });
  expect(calls).toHaveLength(2);
  rerender({ savedAt: 2 });
  expect(calls).toHaveLength(3);

  const fresh = open();
  await settle(() => calls[3]?.answer(served(['شاي'])));
  // The question is the same as at the first load, when no page was held yet. That is why the same
  // kind of failure now brings the copy.
  fresh.rerender({ savedAt: 3 });
  await settle(() => calls[4]?.fail(new Error('مشغول')));
  expect(fresh.list()).toMatchObject({ source: 'local', fallback: 'مشغول' });
});

test('a category chosen without a connection is found again by its name', async () => {
  const view = { category: { name: 'مشروبات' }, grouped: true };
  const { names, rerender } = open({ view, readonly: true });
  expect(names()).toEqual(['بن', 'شاي']);
  rerender({ view });
  // The server's id for the name is not known yet, so the first request goes out without a
  // category and still grouped.
  expect(calls[0]?.filters).toEqual({ state: 'all', grouped: true });
  await settle(() => calls[0]?.answer(served(['شاي', 'بن', 'تمر'])));
  // The first answer brings the categories, the name resolves to `drinks`, and the changed filters
  // send a second request by themselves. Until it is answered, the rows held are narrowed to that
  // category.
  expect(calls[1]?.filters).toEqual({ state: 'all', category: 'drinks', grouped: false });
  expect(names().toSorted()).toEqual(['بن', 'شاي']);
});
