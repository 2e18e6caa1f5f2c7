import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import type { ShippingDueRow } from '@/domain/records/shipping';
import { useShippingDue } from './use-shipping-due';

const load = jest.mocked(api.captainShippingDue);
const late = (order_id: string): ShippingDueRow[] => [{ order_id, state: 'pickup', days: 2 }];

test('only the newest load counts, and a failed one keeps what is known', async () => {
  const answers: ((rows: ShippingDueRow[]) => void)[] = [];
  load.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { result, rerender } = renderHook(({ key }: { key: string }) => useShippingDue(true, key), {
    initialProps: { key: 'a' },
  });
  expect(result.current.state).toBe('loading');
  rerender({ key: 'b' });
  await act(async () => {
    answers[1]?.(late('new'));
    answers[0]?.(late('old'));
  });
  expect(result.current).toMatchObject({ state: 'ready', map: { new: { days: 2 } } });
  expect(Object.keys(result.current.map)).toEqual(['new']);

  load.mockRejectedValueOnce(new Error('مغلق'));
  await act(async () => result.current.refresh());
  expect(result.current).toMatchObject({ state: 'error', error: 'مغلق', map: { new: { days: 2 } } });
});
