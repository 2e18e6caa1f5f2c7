/*
 * Drives the control through press events and fake time, and counts the calls of one shared
 * confirm mock. Most cases use the two-second hold from draw's defaults; the last one switches to
 * a tap. The platform's foreground and haptics are mocks, so a test can set the state, replay the
 * registered listeners and look at the vibrations.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { card } from '@/platform/card';
import { foreground } from '@/platform/foreground';
import { haptic } from '@/platform/haptics';
import { HoldToConfirm } from './hold-to-confirm';

const confirm = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but not the return values, so `leave` finds only listeners
  // registered by the current test.
  jest.clearAllMocks();
});

/**
 * Changes replace whole props: whoever passes prefs must give both of its fields.
 */
const draw = (changes: Partial<Parameters<typeof HoldToConfirm>[0]> = {}) =>
  render(
    <HoldToConfirm
      prefs={{ deliveryHold: '2', haptics: true }}
      action="تأكيد التسليم"
      pendingLabel="جارٍ التسليم…"
      pending={false}
      onConfirm={confirm}
      {...changes}
    />,
  );

const button = () => screen.getByRole('button');
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Tells the control that the application went to the background. */
const leave = () => {
  // The state changes before the listeners hear of it, so both ways of asking agree.
  jest.mocked(foreground.state).mockReturnValue('background');
  act(() => {
    for (const [listener] of jest.mocked(foreground.onChange).mock.calls) listener('background');
  });
};

// A return value set by mockReturnValue survives clearAllMocks and would leave the next test in
// the background.
afterEach(() => jest.mocked(foreground.state).mockReturnValue('active'));

test('a finger lifted too early confirms nothing; later it is the lifting that confirms', () => {
  draw();
  fireEvent(button(), 'pressIn');
  pass(1900);
  fireEvent(button(), 'pressOut');
  // Reaches 2900 ms after the press, well past the 2000 ms timer, which the early lift must have
  // cancelled.
  pass(1000);
  expect(confirm).not.toHaveBeenCalled();

  fireEvent(button(), 'pressIn');
  pass(2000);
  expect(haptic).toHaveBeenCalledWith('medium');
  expect(confirm).not.toHaveBeenCalled();
  fireEvent(button(), 'pressOut');
  expect(confirm).toHaveBeenCalledTimes(1);
  // The first lift ended the hold, so a repeated one finds none.
  fireEvent(button(), 'pressOut');
  expect(confirm).toHaveBeenCalledTimes(1);
});

test.each([
  ['a trip to the background', leave],
  ['a card that comes over it', () => act(() => card.putUp()())],
])('a hold does not survive %s', (_name, interrupt) => {
  draw();
  fireEvent(button(), 'pressIn');
  pass(2000);
  interrupt();
  // Being active again at the lift rules out the foreground check as the reason; the hold itself
  // must be gone.
  jest.mocked(foreground.state).mockReturnValue('active');
  fireEvent(button(), 'pressOut');
  expect(confirm).not.toHaveBeenCalled();
});

test('a screen reader confirms by its action, but not twice and not while the work runs', () => {
  const { rerender } = draw();
  const activate = () =>
    fireEvent(button(), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  fireEvent(button(), 'pressIn');
  pass(2000);
  activate();
  // The action has already used up the armed hold, so this lift must not confirm again.
  fireEvent(button(), 'pressOut');
  expect(confirm).toHaveBeenCalledTimes(1);
  rerender(
    <HoldToConfirm
      pending
      prefs={{ deliveryHold: '5', haptics: false }}
      action="تأكيد التسليم"
      pendingLabel="جارٍ التسليم…"
      onConfirm={confirm}
    />,
  );
  // Now pending blocks the button, and commit itself refuses the action.
  activate();
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(screen.getByText('انتظر ردّ الخادم')).toBeTruthy();
});

test('whoever prefers it confirms by a tap', () => {
  draw({ prefs: { deliveryHold: 'tap', haptics: false } });
  fireEvent.press(button());
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(haptic).not.toHaveBeenCalled();
});
