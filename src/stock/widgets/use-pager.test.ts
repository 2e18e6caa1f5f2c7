/*
 * Runs `usePager` against a load that settles on command, so each test decides the order in which
 * overlapping pages come in. `open` collects the loads in `calls`, in the order they began, and
 * `pager()` reads the newest render. `settle` lets the hook finish its awaits before anything is
 * expected.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePager } from './use-pager';

interface Call {
  offset: number;
  answer: () => void;
  fail: () => void;
}

function open() {
  const calls: Call[] = [];
  const load = (offset: number) =>
    new Promise<{ rows: string[]; total: number }>((resolve, reject) => {
      calls.push({
        offset,
        answer: () => resolve({ rows: [`from ${offset}`], total: 120 }),
        fail: () => reject(new Error('مشغول')),
      });
    });
  const { result, rerender } = renderHook(
    ({ stamp, readonly }: { stamp: number; readonly: boolean }) =>
      usePager(load, { stamp, readonly, otherwise: '' }),
    { initialProps: { stamp: 0, readonly: false } },
  );
  return { calls, pager: () => result.current, rerender };
}

const settle = (work?: () => void) => act(async () => work?.());

test('a refresh on the way to the next page does not turn back, and only a pull shows one', async () => {
  const { calls, pager, rerender } = open();
  await settle(calls[0]?.answer);
  act(() => pager().open(50));
  // Page 50 is still on its way, so the new stamp asks for 50 again as `calls[2]`. That makes
  // `calls[1]` outdated, and its failure must leave no error.
  rerender({ stamp: 1, readonly: false });
  await settle(calls[1]?.fail);
  expect(pager()).toMatchObject({ error: '', refresh: { refreshing: false }, page: { offset: 0 } });
  await settle(calls[2]?.answer);
  expect(pager()).toMatchObject({ isLoading: false, page: { offset: 50, rows: ['from 50'] } });

  act(() => pager().refresh?.onRefresh());
  expect(pager().refresh?.refreshing).toBe(true);
  // Told while the pull is loading; the page that then arrives must not wipe it.
  act(() => pager().tell('لم تُفتح'));
  await settle(calls[3]?.answer);
  expect(pager()).toMatchObject({ error: 'لم تُفتح', refresh: { refreshing: false } });
});

test('a page that fails leaves the last one, and a new connection begins at the first', async () => {
  const { calls, pager, rerender } = open();
  await settle(calls[0]?.answer);
  act(() => pager().open(50));
  await settle(calls[1]?.answer);
  act(() => pager().open(100));
  await settle(calls[2]?.fail);
  // The failure also sets the wanted offset back from 100 to 50, which is why the next stamp loads
  // 50.
  expect(pager()).toMatchObject({ error: 'مشغول', page: { offset: 50 } });
  rerender({ stamp: 1, readonly: false });
  // The connection goes while `calls[3]` is pending, so its failure no longer counts.
  rerender({ stamp: 2, readonly: true });
  await settle(calls[3]?.fail);
  expect(pager()).toMatchObject({ error: '', refresh: undefined });
  rerender({ stamp: 2, readonly: false });
  // The last 50 is the reload after the failed page; the closing 0 is the return of the
  // connection.
  expect(calls.map(({ offset }) => offset)).toEqual([0, 50, 100, 50, 0]);
});
