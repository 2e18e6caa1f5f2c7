/*
 * Checks that a tick of the clock changes `ops` only for orders with a planned time or a
 * follow-up. It compares with `sameValue`, which also decides whether a `SteadyCard` is drawn
 * again.
 */
import { renderHook } from '@testing-library/react-native';
import { sameValue } from '@/domain/draft-changes';
import { testOrder } from '@/domain/order-fixture';
import type { CaptainOperations, Followup } from '@/domain/records/followup';
import { drawnHost } from '@/shell/frame/drawn-host.fixture';
import { useOrderCards } from './use-order-cards';

test('the clock changes only the cards that show more of it than the day', () => {
  const operations = {} as CaptainOperations;
  // The key is the id of an order, and it ties this follow-up to the third order below.
  const followupMap = { called: { call: { due_at: '2025-03-02T10:00:00Z' } as Followup } };
  // Times without a zone are read as local ones, and the hook finds the start of the day in local
  // time too.
  const at = (time: string) => drawnHost({ operations, followupMap, now: new Date(time).getTime() });
  const plain = testOrder();
  const planned = testOrder({ status: 'in_delivery', captain_eta: '2025-03-02T10:00:00Z' });
  const called = testOrder({ id: 'called' });
  const { result, rerender } = renderHook(useOrderCards, { initialProps: at('2025-03-02T10:00:00') });

  const before = [plain, planned, called].map(result.current);
  const steadyAt = (time: string) => {
    rerender(at(time));
    return [plain, planned, called].map((order, index) =>
      sameValue(result.current(order).ops, before[index]?.ops),
    );
  };
  // After half a minute only the plain order is the same, as its `now` is the start of the day.
  // After a full day that start has moved as well, so all three differ.
  expect(steadyAt('2025-03-02T10:00:30')).toEqual([true, false, false]);
  expect(steadyAt('2025-03-03T10:00:00')).toEqual([false, false, false]);
});
