/*
 * Plays a touch against `useHold` by calling its handlers directly, with the clock faked. The
 * cases lie close to both limits: 390 of 400 ms, and 7 or 9 points of way where 8 are allowed.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useHold } from './use-hold';

beforeEach(() => jest.useFakeTimers());

const at = (clientX: number, clientY: number) => ({
  nativeEvent: { clientX, clientY },
  stopPropagation: () => undefined,
});

test.each([
  ['rests for 400 ms', 400, 7, true],
  ['leaves earlier', 390, 0, false],
  ['moves on', 400, 9, false],
])('a finger that %s', (_, ms, way, holds) => {
  const onHeld = jest.fn();
  const { result } = renderHook(() => useHold({ onHeld }));
  result.current.onPointerDown(at(100, 100));
  result.current.onPointerMove(at(100, 100 + way));
  act(() => jest.advanceTimersByTime(ms));
  result.current.onPointerUp();
  // Goes well past the limit after the release: a timer that was left running would fire here and
  // be counted.
  act(() => jest.advanceTimersByTime(400));
  expect(onHeld).toHaveBeenCalledTimes(holds ? 1 : 0);
});
