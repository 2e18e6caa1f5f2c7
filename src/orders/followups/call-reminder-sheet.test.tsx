/*
 * Checks that the call reminder sheet can be saved again after a refusal. The sheet opens with
 * version 3, is rendered anew with version 4, and is then saved twice: the first call fails and
 * the second succeeds. Both calls must carry version 3 but different request ids.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { api } from '@/core/backend/client';
import { testOrder } from '@/domain/order-fixture';
import type { Followup } from '@/domain/records/followup';
import { CallReminderSheet } from './call-reminder-sheet';

// settle runs the work it is given at once, so the test needs no real store behind the sheet.
jest.mock('@/core/store/captain', () => ({
  captainStore: { get: () => ({ settle: (work: () => Promise<unknown>) => work() }) },
}));
// Called before due is computed, so that date and the sheet's time rest on the same faked clock,
// which moves on when the test advances it.
jest.useFakeTimers();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 30, right: 0, bottom: 20, left: 0 },
};
/**
 * An hour ahead, so the two saves, which advance the clock by 2 seconds each, leave it in the
 * future.
 */
const due = new Date(Date.now() + 60 * 60_000);
const reminder: Followup = {
  id: 'reminder',
  order_id: 'order-1',
  kind: 'call',
  status: 'open',
  version: 3,
  due_at: due.toISOString(),
};

test('a refused reminder is sent anew, for the version that the sheet opened with', async () => {
  const onSaved = jest.fn();
  const sheet = (current: Followup) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <CallReminderSheet order={testOrder()} current={current} onClose={jest.fn()} onSaved={onSaved} />
    </SafeAreaProvider>
  );
  // Advancing inside act lets the promises and timers started by the press finish and their state
  // updates reach the screen before the next check.
  const save = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'حفظ الموعد' }));
    await act(() => jest.advanceTimersByTimeAsync(2000));
  };
  const send = jest.mocked(api.setCallReminder);
  send.mockRejectedValueOnce(new Error('تعذر الحفظ')).mockResolvedValueOnce(reminder);

  render(sheet(reminder));
  // Stands for a refresh that arrives while the sheet is open; it must not replace the version
  // taken at the start.
  screen.rerender(sheet({ ...reminder, version: 4 }));
  await save();
  expect(screen.getByRole('alert')).toHaveTextContent('تعذر الحفظ');
  await save();
  expect(screen.queryByRole('alert')).toBeNull();
  expect(onSaved).toHaveBeenCalledWith(reminder);

  // The third argument is the request id and the fourth the version; the time is the same in both
  // calls, as the reminder opens with its own custom time.
  const [first, second] = send.mock.calls;
  expect(first).toEqual(['order-1', due, expect.any(String), 3]);
  expect(second).toEqual(['order-1', due, expect.any(String), 3]);
  expect(second?.[2]).not.toBe(first?.[2]);
});
