/*
 * Sends changes through useAttempt and collects the request id that each piece of work receives.
 * The captain store is replaced by a mock whose settle runs the work directly and records the
 * trace that came with it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { NetworkError } from '@/core/backend/errors';
import type { Trace } from '@/core/store/lost-answers';
import { useAttempt } from './use-attempt';

type Work = () => Promise<unknown>;

/**
 * Jest lifts the mock factory above the imports and lets it refer to outer variables only if their
 * names begin with `mock`.
 */
const mockSettle = jest.fn((work: Work, _trace: Trace<unknown>) => work());
jest.mock('@/core/store/captain', () => ({ captainStore: { get: () => ({ settle: mockSettle }) } }));

const lost = () => Promise.reject(new NetworkError());
const done = jest.fn();

function attempts() {
  const { result } = renderHook(useAttempt);
  const ids: string[] = [];
  return {
    ids,
    // The rejection is swallowed here, so a test can go on to its next sending.
    send: (content: string, work: Work) =>
      act(() =>
        result.current
          .send(
            content,
            (id) => {
              ids.push(id);
              return work();
            },
            () => undefined,
            done,
          )
          .catch(() => undefined),
      ),
  };
}

test('a change keeps its id until the server refuses it, also when it could not be sent meanwhile', async () => {
  const { ids, send } = attempts();
  await send('17:00', lost);
  // settle rejects without calling the work, so this sending adds nothing to ids: four sendings
  // leave three entries.
  mockSettle.mockRejectedValueOnce(new Error('هذه العملية تحتاج اتصالًا وجلسة صالحة'));
  await send('17:00', lost);
  await send('17:00', () => Promise.reject(new Error('مرفوض')));
  await send('17:00', lost);
  expect(ids).toEqual([ids[0], ids[0], expect.not.stringContaining(ids[0] ?? '')]);
});

test('a late success does not end a sheet whose captain wants something else by now', async () => {
  const { send } = attempts();
  await send('17:00', lost);
  const late = mockSettle.mock.lastCall?.[1].late;
  await send('18:00', lost);
  late?.(true);
  expect(done).not.toHaveBeenCalled();
  await send('17:00', lost);
  mockSettle.mock.lastCall?.[1].late(true);
  expect(done).toHaveBeenCalledWith(true);
});
