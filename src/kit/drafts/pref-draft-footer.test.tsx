/*
 * Drives the footer as its editor would, through changes and leaving, and checks what it shows and
 * which callbacks it makes. One footer is mounted before each test with no changes; show then
 * redraws it and lets the motion end. Time is fake, so slow applies, the busy threshold and
 * half-finished exits can each be met at a chosen moment.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { PrefDraftFooter } from './pref-draft-footer';

const calls = {
  onReview: jest.fn(),
  onDiscard: jest.fn(),
  apply: jest.fn(),
  onLeft: jest.fn(),
  onStay: jest.fn(),
};
/**
 * User events wait on timers between their steps, and under fake timers those waits end only if
 * the library moves the clock itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTimeAsync });

const button = (name: string) => screen.getByRole('button', { name });
/**
 * The async form also lets promises settle between timers, which the steps after an awaited apply
 * need.
 */
const later = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** The footer as its editor draws it next, once everything has moved into place. */
async function show(changes: number, leaving = false) {
  screen.rerender(<PrefDraftFooter changes={changes} leaving={leaving} {...calls} />);
  await later(500);
}

beforeEach(() => {
  jest.useFakeTimers();
  // Removes implementations as well as calls, so an apply set up by one test does not reach the
  // next.
  jest.resetAllMocks();
  render(<PrefDraftFooter changes={0} leaving={false} {...calls} />);
});
afterEach(() => jest.useRealTimers());

test('counts the changes, and slides away still reading the last count', async () => {
  expect(screen.queryByTestId('prefs-footer')).toBeNull();
  await show(3);
  await user.press(button('مراجعة التغييرات'));
  await user.press(button('تجاهل التغييرات'));
  expect(calls.onReview).toHaveBeenCalledTimes(1);
  expect(calls.onDiscard).toHaveBeenCalledTimes(1);

  // Not awaited yet: the new drawing is in place but the exit has hardly begun, so the last count
  // must still be readable.
  const gone = show(0);
  expect(screen.getByText('3 تغييرات')).toBeOnTheScreen();
  await gone;
  expect(screen.queryByTestId('prefs-footer')).toBeNull();
});

test('leaving without changes asks nothing', async () => {
  await show(0, true);
  expect(screen.queryByTestId('prefs-leave')).toBeNull();
});

test('offers to leave without saving, or to go on editing', async () => {
  await show(2, true);
  expect(screen.getByText('لم تُعتمد تغييراتك بعد (تغييران). اعتمادها قبل الخروج؟')).toBeOnTheScreen();

  await user.press(button('الخروج دون حفظ'));
  // The argument tells whether the changes were applied; here they were given up.
  expect(calls.onLeft.mock.calls).toEqual([[false]]);
  await user.press(button('متابعة التعديل'));
  expect(calls.onStay).toHaveBeenCalledTimes(1);

  await show(2);
  expect(screen.queryByTestId('prefs-leave')).toBeNull();
  expect(button('مراجعة التغييرات')).toBeOnTheScreen();
});

test('applies once, shows that it is busy only when it takes long, then leaves', async () => {
  calls.apply.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  await show(2, true);

  await user.press(button('اعتماد والخروج'));
  expect(button('اعتماد والخروج')).not.toBeBusy();
  // This press and the next land while the first apply runs. Neither may count: below, apply has
  // one call and onLeft has only the true from the finished apply.
  await user.press(button('اعتماد والخروج'));
  await user.press(button('الخروج دون حفظ'));
  // Takes the apply past the 160 ms after which it shows as busy.
  await later(200);
  expect(button('اعتماد والخروج')).toBeBusy();
  expect(button('متابعة التعديل')).toBeDisabled();

  await later(2000);
  expect(calls.apply).toHaveBeenCalledTimes(1);
  expect(calls.onLeft.mock.calls).toEqual([[true]]);

  // The editor now holds the applied record: no changes are left, but leaving is still set. The
  // question goes away with the footer and reads one change, its lowest count.
  screen.rerender(<PrefDraftFooter changes={0} leaving {...calls} />);
  await later(190); // the question stays for as long as its panel
  expect(screen.getByText(/تغيير واحد/)).toBeOnTheScreen();
  await later(50);
  expect(screen.queryByTestId('prefs-footer')).toBeNull();
});

test('a failed apply says why and leaves every choice open', async () => {
  // The first failure brings its own message; the second has an empty one and gets the general
  // text.
  calls.apply.mockRejectedValueOnce(new Error('تعذّر الاتصال بالخادم')).mockRejectedValueOnce(new Error(''));
  await show(1, true);
  await user.press(button('اعتماد والخروج'));
  expect(screen.getByRole('alert')).toHaveTextContent('تعذّر الاتصال بالخادم');

  // Going on editing hides the message without clearing it, so the next question shows it again.
  await show(1);
  expect(screen.queryByRole('alert')).toBeNull();

  await show(1, true);
  expect(screen.getByRole('alert')).toHaveTextContent('تعذّر الاتصال بالخادم');
  await user.press(button('اعتماد والخروج'));
  expect(screen.getByRole('alert')).toHaveTextContent('تعذّر حفظ التفضيلات. حاول مجدداً.');
  expect(calls.onLeft).not.toHaveBeenCalled();
});

test.each([
  ['succeeds', false],
  ['fails', true],
])('an apply that %s after the captain went on editing neither leaves nor keeps silent', async (_, fails) => {
  // The captain returns to editing before these 2000 ms are over, so the apply ends with leaving
  // false. Success must then not call onLeft, and a failure must show above the changes bar.
  calls.apply.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    if (fails) throw new Error('تعذّر الاتصال بالخادم');
  });
  await show(1, true);
  await user.press(button('اعتماد والخروج'));
  await show(2);
  await later(2000);
  expect(calls.onLeft).not.toHaveBeenCalled();
  expect(button('مراجعة التغييرات')).toBeOnTheScreen();
  expect(screen.queryByRole('alert') !== null).toBe(fails);

  // Once the footer has slid away fully it forgets the unseen failure, and the next change starts
  // without an alert.
  await show(0);
  await show(1);
  expect(screen.queryByRole('alert')).toBeNull();
});
