import { act, renderHook } from '@testing-library/react-native';
import { NetworkError } from '@/core/backend/errors';
import { useAttempt } from './use-attempt';

const mockSettle = jest.fn((work: () => Promise<unknown>) => work());
jest.mock('@/core/store/captain', () => ({ captainStore: { get: () => ({ settle: mockSettle }) } }));

test('an attempt without an answer keeps its id, also when the store refuses the next one', async () => {
  const { result } = renderHook(useAttempt);
  const work = jest.fn<Promise<string>, [string]>(async () => {
    throw new NetworkError();
  });
  const send = () =>
    act(async () => {
      const end = () => undefined;
      await result.current.send('note', work, end, end).catch(end);
    });
  await send();
  mockSettle.mockRejectedValueOnce(new Error('هذه العملية تحتاج اتصالًا وجلسة صالحة'));
  await send();
  expect(result.current.alert).toBe('هذه العملية تحتاج اتصالًا وجلسة صالحة');
  work.mockRejectedValueOnce(new Error('refused'));
  await send();
  await send();
  const [first, second, third] = work.mock.calls.map(([id]) => id);
  expect(second).toBe(first);
  expect(third).not.toBe(first);
});
