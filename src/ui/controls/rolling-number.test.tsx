/*
 * Checks a number that counts towards its new value, with fake timers that stop the count halfway.
 */
import { act, render, screen } from '@testing-library/react-native';
import { defaults } from '@/domain/preferences';
import { UiContext } from '@/ui/theme/ui-context';
import { RollingNumber } from './rolling-number';

jest.useFakeTimers();

/**
 * Motion comes in through the context, so a test can switch it off between two renders.
 */
const amount = (value: number, motion = true) => (
  <UiContext value={{ prefs: defaults, motion }}>
    <RollingNumber value={value} format={String} testID="amount" />
  </UiContext>
);
/**
 * Turns the drawn text back into a number, which works because the format is plain String.
 */
const shown = () => Number(screen.getByTestId('amount').props.children);
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('an amount counts in whole numbers, and a new one goes on from the number reached', () => {
  render(amount(1000));
  expect(shown()).toBe(1000);
  screen.rerender(amount(2000));
  pass(100);
  const reached = shown();
  expect(reached).toBeGreaterThan(1000);
  expect(reached).toBeLessThan(2000);
  expect(Number.isInteger(reached)).toBe(true);
  expect(screen.getByLabelText('2000')).toBeTruthy();

  screen.rerender(amount(500));
  pass(20);
  // A count that began again from 1000 would already be below it on its way to 500.
  expect(shown()).toBeGreaterThan(1000);
  pass(400);
  expect(shown()).toBe(500);
});

test('without motion an amount changes at once, also in the middle of a count', () => {
  render(amount(10));
  screen.rerender(amount(12.5));
  pass(100);
  // The value stays the same and only motion changes, which must end the running count at 12.5.
  screen.rerender(amount(12.5, false));
  expect(shown()).toBe(12.5);
});
