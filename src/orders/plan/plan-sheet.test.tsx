/*
 * Tests the plan sheet through its labels, as a user meets it. One test checks which time is saved
 * before and after the clock is turned, the other that a failed save keeps the draft. openPlan
 * gives both the same start: an order whose planned time has already passed.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { testOrder } from '@/domain/order-fixture';
import { PlanSheet } from './plan-sheet';

// This is 14:00 UTC, later than the planned 11:32 UTC, so the plan is late when the sheet opens.
jest.useFakeTimers({ now: Date.parse('2026-03-10T17:00:00+03:00') });

/**
 * User events wait between their steps, so they must move the fake timers on themselves or a press
 * would never finish.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string, role: 'button' | 'radio' = 'button') =>
  user.press(screen.getByRole(role, { name }));
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 30, right: 0, bottom: 20, left: 0 },
};

function openPlan(onSave: () => Promise<void>) {
  const captain_eta = '2026-03-10T11:32:00.000Z';
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <PlanSheet
        order={testOrder({ captain_note: 'المزة', captain_eta })}
        start={false}
        area="المزة"
        recent={['المزة', 'بعد العصر']}
        onSave={onSave}
        onClose={jest.fn()}
      />
    </SafeAreaProvider>,
  );
  return captain_eta;
}

test('a late plan keeps its time until the captain turns the clock', async () => {
  const onSave = jest.fn(() => Promise.resolve());
  const eta = openPlan(onSave);
  // The stored time has already put the choice on this chip, so pressing it again must not count
  // as touching the time.
  await press('وقت محدد', 'radio');
  await press('استخدم «بعد العصر»');
  await press('حفظ الخطة');
  expect(onSave).toHaveBeenLastCalledWith('بعد العصر', eta);

  await press('زيادة الساعة');
  await press('حفظ الخطة');
  // Once touched, the time comes from the clock face: one hour on, with the minutes at 30 instead
  // of 32. As 12:30 UTC is already past at 14:00 UTC, it lands on the next day.
  expect(onSave).toHaveBeenLastCalledWith('بعد العصر', '2026-03-11T12:30:00.000Z');
});

test('a plan that could not be saved stays as it was typed', async () => {
  openPlan(() => Promise.reject(new Error('لا اتصال')));
  fireEvent.changeText(screen.getByLabelText('ملاحظتك الخاصة'), 'قبل الظهر');
  await press('حفظ الخطة');
  expect(screen.getByText('لا اتصال')).toBeOnTheScreen();
  expect(screen.getByLabelText('ملاحظتك الخاصة')).toHaveDisplayValue('قبل الظهر');
  expect(screen.getByRole('button', { name: 'حفظ الخطة' })).toBeEnabled();
});
