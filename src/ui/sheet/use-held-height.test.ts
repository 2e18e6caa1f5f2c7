/*
 * Feeds layout heights to `useHeldHeight` before and after holding begins.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useHeldHeight } from './use-held-height';

test.each([
  ['the height that it had, though its content becomes shorter in the same moment', [420], [260, 200], 420],
  ['the height of taller content', [420], [500, 260], 500],
  ['its first height when it opens so', [], [300, 200], 300],
])('a sheet holds %s', (_, before, after, held) => {
  // Without earlier heights the hook starts out held. With 420 before, a first 260 gives max(420,
  // 260) = 420 and a first 500 gives 500; later heights no longer change it.
  const { result, rerender } = renderHook(useHeldHeight, { initialProps: before.length === 0 });
  const measure = (heights: number[]) => {
    for (const height of heights) act(() => result.current.onLayout(height));
  };
  measure(before);
  expect(result.current.height).toBeUndefined();
  rerender(true);
  measure(after);
  expect(result.current.height).toBe(held);
  rerender(false);
  expect(result.current.height).toBeUndefined();
});
