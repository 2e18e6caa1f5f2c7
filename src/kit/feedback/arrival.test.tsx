/*
 * Checks on fake timers how often `Arrival` calls `onDone`: once after playing, at once with
 * reduced motion, not at all without `play`, and not when the card is removed midway.
 */
import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { Arrival } from './arrival';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['is reported when it has played', { play: true, reduced: false }, [0, 1]],
  ['is reported at once without motion', { play: true, reduced: true }, [1, 1]],
  ['is not reported when it does not play', { play: false, reduced: false }, [0, 0]],
])('an arrival %s', async (_, { play, reduced }, calls) => {
  const onDone = jest.fn();
  const card = (isThere: boolean) => (
    <OlvessaUIProvider reduceMotion={reduced}>
      {isThere && (
        <Arrival play={play} onDone={onDone}>
          <View />
        </Arrival>
      )}
    </OlvessaUIProvider>
  );
  const { rerender } = render(card(true));
  // The ring is the longest part and ends at 160 + 180 + 760 = 1100 ms, between the two counts
  // taken at 1000 and 1300 ms.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  const early = onDone.mock.calls.length;
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect([early, onDone.mock.calls.length]).toEqual(calls);

  // A card that goes while it arrives has not arrived.
  onDone.mockClear();
  rerender(card(false));
  rerender(card(true));
  // With reduced motion the second card has reported on mounting, so that call is dropped before
  // the removal is tested.
  onDone.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(500));
  rerender(card(false));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onDone).not.toHaveBeenCalled();
});
