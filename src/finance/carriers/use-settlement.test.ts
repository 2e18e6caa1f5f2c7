/*
 * Checks that a change of the news does not throw away further pages of parcels that were already
 * loaded.
 */
import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import { carrierPageSize } from '@/domain/carriers/carrier-settlement';
import { useSettlement } from './use-settlement';

test('further pages stay when the day tells news of the parcels', async () => {
  // Ids run on from the offset, so the second page repeats none from the first, and the total of
  // 1000 leaves more to load.
  jest.mocked(api.carrierOrders).mockImplementation(async ({ offset = 0 }) => {
    const rows = Array.from({ length: carrierPageSize }, (_, index) => ({ id: offset + index }));
    return { rows, total: 1000 } as never;
  });
  const { result, rerender } = renderHook(useSettlement, { initialProps: 'before' });
  await act(async () => undefined);
  await act(() => result.current.parcels.more());
  rerender('after');
  await act(async () => undefined);
  expect(result.current.parcels.rows).toHaveLength(2 * carrierPageSize);
});
