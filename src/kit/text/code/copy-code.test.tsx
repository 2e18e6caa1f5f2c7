/*
 * Checks how codes are grouped for reading and what the copy button says after success, failure
 * and sharing. Fake timers replace real waiting. `wait` advances them inside `act`, so promises
 * and state updates settle before the next expectation.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CopyCode } from './copy-code';
import { readableCode } from './readable-code';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each([
  ['K7PX42QM9A', 'K7PX 42QM 9A'],
  ['1234567', '1234 567'],
  ['12345678', '1234 5678'],
  [' 123456 ', '123456'],
  ['QD-2025-0098', 'QD-2025-0098'],
  ['a_b.c:d/e', 'a_b.c:d/e'],
  ['1234 56789', '1234 56789'],
  ['  ', ''],
])('the code "%s" is shown as "%s"', (code, shown) => expect(readableCode(code)).toBe(shown));

/**
 * Three ways to fail: a falsy answer, a rejected promise and an error thrown before any promise
 * exists.
 */
const failures: [string, () => unknown][] = [
  ['answers nothing', () => undefined],
  ['rejects', () => Promise.reject(new Error('No clipboard'))],
  ['throws', () => JSON.parse('{')],
];
test.each(failures)('a copy that %s is told for a while, and can be repeated', async (_, fail) => {
  const onCopy = jest.fn<unknown, [string]>(fail);
  render(<CopyCode label="الرمز" code=" 1234567 " onCopy={onCopy} hint="يطلبه الزبون" />);
  const press = () => fireEvent.press(screen.getByRole('button'));
  press();
  // No time passes, but the awaited answer of `onCopy` gets its turn.
  await wait(0);
  // The callback gets the code as given, spaces included; trimming is for display.
  expect(onCopy).toHaveBeenCalledWith(' 1234567 ');
  expect(screen.getByText('تعذّر النسخ. اضغطي مطوّلاً على الرمز لتحديده.')).toBeOnTheScreen();
  expect(screen.queryByText('يطلبه الزبون')).toBeNull();
  await wait(4000);
  expect(screen.getByText('يطلبه الزبون')).toBeOnTheScreen();

  onCopy.mockReturnValue(true);
  press();
  await wait(1500);
  // Restarts the 1600 ms of the copied state. After 1500 more it still shows, although 3000 have
  // passed since the first press; the last 100 end it.
  press();
  await wait(1500);
  expect(screen.getByRole('button', { name: 'تم النسخ' })).toBeOnTheScreen();
  await wait(100);
  expect(screen.getByRole('button', { name: 'نسخ الرمز' })).toBeOnTheScreen();
});

test('a code that was shared leaves the button as it is', async () => {
  render(<CopyCode label="الرمز" code="1234567" mode="share" onCopy={() => true} />);
  fireEvent.press(screen.getByRole('button'));
  await wait(0);
  expect(screen.getByRole('button', { name: 'مشاركة الرمز' })).toBeOnTheScreen();
  expect(screen.getByLabelText('الرمز: 1 2 3 4 5 6 7')).toHaveTextContent('1234 567');
});
