/*
 * Checks how the bar swaps its idle hint for the pill and back. Each test draws one bar, gives it
 * new counts and moves a fake clock, which lets it look at the middle of a fade.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ChangesBar } from './changes-bar';

const bar = (count: number) => (
  <ChangesBar
    count={count}
    onDiscard={() => undefined}
    onReview={() => undefined}
    idle={<Text>لا تغييرات</Text>}
  />
);
const later = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pill = () => screen.queryByRole('status');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('takes the place of the idle hint, and gives it back with the last count still on it', () => {
  render(bar(0));
  expect(pill()).toBeNull();
  expect(screen.getByText('لا تغييرات')).toBeOnTheScreen();

  screen.rerender(bar(2));
  later(300);
  expect(pill()).toHaveAccessibleName('تغييران لم تُعتمد بعد');
  expect(screen.queryByText('لا تغييرات')).toBeNull();

  screen.rerender(bar(0));
  // Halfway out the pill still reads 2, though the count is already 0; at 200 ms it is gone.
  later(100);
  expect(screen.getByText('تغييران')).toBeOnTheScreen();
  later(100);
  expect(pill()).toBeNull();
});

test('a change made while the pill sinks away keeps it', () => {
  render(bar(1));
  later(300);
  screen.rerender(bar(0));
  // The pill is still mounted here, so the next count has to turn back an exit that is under way.
  later(100);
  screen.rerender(bar(1));
  later(500);
  expect(pill()).toHaveTextContent('تغيير واحد');
});
