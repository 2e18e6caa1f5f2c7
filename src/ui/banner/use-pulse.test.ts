/*
 * Drives the pulse with a fake clock and changes the app's state through the listener registered
 * last.
 */
import { act, renderHook } from '@testing-library/react-native';
import { foreground } from '@/platform/foreground';
import { usePulse } from './use-pulse';

jest.useFakeTimers();

/**
 * An animated value turns into its current number when written as JSON.
 */
const read = (value: object) => Number(JSON.stringify(value));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const turn = (state: 'active' | 'background') =>
  act(() => jest.mocked(foreground.onChange).mock.calls.at(-1)?.[0](state));

test('the pulse rests in the background and begins anew on return', () => {
  const { result, rerender } = renderHook(usePulse, { initialProps: true });
  pass(850);
  expect(read(result.current)).toBeCloseTo(1, 1);
  turn('background');
  pass(425);
  expect(read(result.current)).toBe(0);
  turn('active');
  // Half of the 850 it takes to rise, so a pulse begun anew stands near 0.5.
  pass(425);
  expect(read(result.current)).toBeCloseTo(0.5, 1);
  rerender(false);
  expect(read(result.current)).toBe(0);
});
