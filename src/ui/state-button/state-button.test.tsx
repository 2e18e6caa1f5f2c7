/*
 * Drives the button through whole runs of work on fake time and reads its state from the
 * accessible label, the busy flag and the announcement and haptic calls. `after` makes work that
 * ends or fails after a given time, and `pass` moves the clock inside `act`, letting promise
 * callbacks run between timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { announce } from '@/platform/announcements';
import { haptic } from '@/platform/haptics';
import { StateButton } from './state-button';

beforeEach(() => {
  jest.useFakeTimers();
  // The last test expects no calls at all, so calls from earlier tests must not remain.
  jest.clearAllMocks();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const face = () =>
  screen.getByRole('button').props.accessibilityLabel ?? screen.getByRole('button').props['aria-label'];
const press = () => fireEvent.press(screen.getByRole('button'));
const after = (ms: number, fails = false) =>
  new Promise<void>((resolve, reject) =>
    setTimeout(() => (fails ? reject(new Error('refused')) : resolve()), ms),
  );

test('two quick presses run the work once, and its success shows for a while', async () => {
  const work = jest.fn(() => after(300));
  render(<StateButton label="حفظ" onPress={work} />);
  press();
  press();
  expect(work).toHaveBeenCalledTimes(1);
  expect(face()).toBe('جارٍ الحفظ…');
  expect(screen.getByRole('button')).toBeBusy();
  await pass(310);
  expect(face()).toBe('تم');
  expect(announce).toHaveBeenCalledWith('تم');
  expect(haptic).toHaveBeenCalledWith('success');
  // Success came at 300 and stays for 1400, so rest is due at 1700; the clock now reaches 1710.
  await pass(1400);
  expect(face()).toBe('حفظ');
});

test('a failure can be tried again at once, and its return to rest does not disturb the new run', async () => {
  const work = jest.fn(() => after(300, true));
  render(<StateButton label="حفظ" onPress={work} />);
  press();
  await pass(310);
  expect(face()).toBe('تعذّر — أعد المحاولة');
  expect(haptic).toHaveBeenCalledWith('error');
  await pass(1000);
  work.mockImplementation(() => after(2000));
  press();
  // The error shown at 300 would end at 1900. The clock goes from 1310 to 2310, so a timer left
  // running would show here as the resting label.
  await pass(1000);
  expect(face()).toBe('جارٍ الحفظ…');
});

test('a button that has gone says nothing about its work', async () => {
  const { unmount } = render(<StateButton label="حفظ" onPress={() => after(300)} />);
  press();
  unmount();
  await pass(2000);
  expect(announce).not.toHaveBeenCalled();
  expect(haptic).not.toHaveBeenCalled();
});
