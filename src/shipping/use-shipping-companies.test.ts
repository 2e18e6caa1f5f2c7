import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import { useShippingCompanies } from './use-shipping-companies';

test('carriers that could not be loaded are asked for again, and only those', async () => {
  const load = jest.mocked(api.shippingCompanies);
  load.mockRejectedValueOnce(new Error('مغلق'));
  load.mockResolvedValue([{ id: 'c', name: 'الشهباء', tracking_url: '' }]);
  const { result } = renderHook(() => useShippingCompanies(true));
  await act(async () => undefined);
  expect(result.current.companies).toEqual({});

  await act(async () => result.current.askIfMissing());
  expect(result.current.companies).toMatchObject({ c: { name: 'الشهباء' } });
  await act(async () => result.current.askIfMissing());
  expect(load).toHaveBeenCalledTimes(2);
});
