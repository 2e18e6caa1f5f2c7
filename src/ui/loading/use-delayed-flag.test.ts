/*
 * Steps the hook through two seconds of fake time, one millisecond at a time, and notes when the
 * flag changes.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDelayedFlag } from './use-delayed-flag';

beforeEach(() => jest.useFakeTimers());

test.each([
  ['work of 399 ms shows nothing', 399, []],
  ['work of 401 ms shows the flag for its minimum time', 401, [400, 1000]],
  ['longer work hides the flag when it ends', 1300, [400, 1300]],
])('%s', (_, work, changes) => {
  const { result, rerender } = renderHook(({ active }: { active: boolean }) => useDelayedFlag(active), {
    initialProps: { active: true },
  });
  const seen: number[] = [];
  for (let now = 1, before = false; now <= 2000; now++) {
    act(() => jest.advanceTimersByTime(1));
    if (now === work) rerender({ active: false });
    if (result.current !== before) seen.push(now);
    before = result.current;
  }
  expect(seen).toHaveLength(changes.length);
  // Allows one millisecond either way, as an effect may start its timer a step later.
  for (const [index, at] of changes.entries())
    expect(Math.abs((seen[index] ?? 0) - at)).toBeLessThanOrEqual(1);
});
