/*
 * Runs useAttempt together with useSheetContents, as a sheet would, under a toast context made of
 * mocks. The time given to the hook plays the sheet's contents, and `type` draws again with
 * another one. The store's settle is a mock that runs the work directly; its recorded trace lets a
 * test report a late success by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { NetworkError } from '@/core/backend/errors';
import type { Trace } from '@/core/store/lost-answers';
import { ToastContext } from '@/kit/feedback/toast-context';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { useAttempt } from './use-attempt';

type Work = () => Promise<unknown>;

const mockSettle = jest.fn((work: Work, _trace: Trace<unknown>) => work());
jest.mock('@/core/store/captain', () => ({ captainStore: { get: () => ({ settle: mockSettle }) } }));

const lost = () => Promise.reject(new NetworkError());
const done = jest.fn();
const onClose = jest.fn();
const showToast = jest.fn();

beforeEach(() => {
  // useAttempt waits 700 ms on a timer after a success; fake time keeps that wait under the test's
  // control.
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const wrapper = ({ children }: { children: ReactNode }) => (
  <ToastContext value={{ show: showToast, dismiss: jest.fn() }}>{children}</ToastContext>
);

function attempts() {
  const { result, rerender, unmount } = renderHook(
    (time: string) => {
      useSheetContents(time);
      return useAttempt(onClose);
    },
    { initialProps: '17:00', wrapper },
  );
  const ids: string[] = [];
  return {
    ids,
    type: rerender,
    unmount,
    send: (content: string, work: Work) =>
      act(async () => {
        const send = (id: string) => {
          ids.push(id);
          return work();
        };
        await result.current.send(content, send, () => undefined, done).catch(() => undefined);
        // Lets waiting promises and timers that are due now run, without moving the clock toward
        // the 700 ms.
        await jest.advanceTimersByTimeAsync(0);
      }),
  };
}

test('a change keeps its id until the server refuses it, also when it could not be sent meanwhile', async () => {
  const { ids, send } = attempts();
  await send('17:00', lost);
  mockSettle.mockRejectedValueOnce(new Error('هذه العملية تحتاج اتصالًا وجلسة صالحة'));
  await send('17:00', lost);
  // An error that is not a NetworkError counts as the server's refusal and releases the id, so the
  // next sending gets a new one.
  await send('17:00', () => Promise.reject(new Error('مرفوض')));
  await send('17:00', lost);
  expect(ids).toEqual([ids[0], ids[0], expect.not.stringContaining(ids[0] ?? '')]);
});

test.each([
  ['closes a sheet that stands as it was sent', '17:00', 1],
  ['leaves what was typed since', '18:00', 0],
])('a late success is told, and %s', async (_, typed, closed) => {
  const { type, send } = attempts();
  await send('17:00', lost);
  // Drawing with 17:00 again leaves the contents as sent and the sheet closes; 18:00 differs and
  // keeps it open.
  type(typed);
  // The first answer was lost, so nothing but this call can bring done and onClose about.
  act(() => mockSettle.mock.lastCall?.[1].late(true));
  expect(done).toHaveBeenCalledWith(true);
  expect(onClose).toHaveBeenCalledTimes(closed);
});

test('a failure reaches whoever has closed the sheet meanwhile', async () => {
  const { send, unmount } = attempts();
  // Unmounting marks the sheet as closed. The mocked store has no snapshot, so the owner is
  // undefined before and after, which counts as the same captain, and the toast may appear.
  unmount();
  await send('17:00', () => Promise.reject(new Error('مرفوض')));
  expect(showToast).toHaveBeenCalledWith({ title: 'مرفوض', meaning: 'problem' });
});
