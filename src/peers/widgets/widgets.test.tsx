import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { Text } from '@/ui/text/text';
import { amountSize } from './peer-amount';
import { initialsOf } from './peer-recipient-mark';
import { PeerStage } from './peer-stage';
import { typedQuantity } from './quantity-control';
import { useGivenRecord } from './use-given-record';
import { usePlaces } from './use-places';

// Refused text falls back to the 7 from before. Ten digits are still read and then cut to 40;
// eleven are refused outright.
test.each([
  ['٣٥', 35],
  ['', 0],
  ['12', 12],
  ['9999999999', 40],
  ['4x', 7],
  ['-1', 7],
  ['12345678901', 7],
])('typing "%s" over a quantity of 7 gives %i of 40', (typed, quantity) => {
  expect(typedQuantity(typed, 7, 40)).toBe(quantity);
});

// Spaces around a name do not count, a third word adds no letter, and a blank name gives a dash.
test('a captain is known by two letters', () => {
  expect(['لمى الحسن', ' يزن ', 'عبد الرحمن الحاج', '  '].map(initialsOf)).toEqual(['ل ا', 'ي', 'ع ا', '—']);
});

test('an amount is as large as its line, and never larger than asked for', () => {
  const window = { width: 390, scale: 1 };
  expect(amountSize('75,000', 34, window)).toBe(34);
  const long = amountSize('9,999,999,999.99', 34, window);
  expect(long).toBeLessThan(34);
  // The same text at a larger font scale takes more room, so its size has to drop further.
  expect(amountSize('9,999,999,999.99', 34, { width: 390, scale: 1.15 })).toBeLessThan(long);
});

test('steps that change faster than they are shown end on the newest', () => {
  jest.useFakeTimers();
  const step = (number: number) => (
    <PeerStage stageKey={number}>
      <Text>{`step ${number}`}</Text>
    </PeerStage>
  );
  // getByText throws when two elements match, so each check also proves that a single step is on
  // show.
  const shown = () => screen.getByText(/^step/).props.children;
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  render(step(1));
  screen.rerender(step(2));
  pass(60);
  expect(shown()).toBe('step 1');
  // Step 3 arrives at 60 ms, before step 2 was shown. Step 1 still stands at 120 ms, and at 180 ms
  // step 3 has taken its place.
  screen.rerender(step(3));
  pass(60);
  expect(shown()).toBe('step 1');
  pass(60);
  expect(shown()).toBe('step 3');
  jest.useRealTimers();
});

test('a problem comes into view though it is drawn only after it was told', () => {
  const { result } = renderHook(() => usePlaces<'problem'>());
  const scrollTo = jest.fn();
  result.current.scroll.current = { scrollTo } as unknown as ScrollView;
  // No place is known yet, so goTo only notes what is wanted. The layout event that follows does
  // the scrolling: 500 less the 12 of room above gives 488.
  result.current.goTo('problem');
  result.current.mark('problem')({ nativeEvent: { layout: { y: 500 } } } as LayoutChangeEvent);
  expect(scrollTo.mock.calls).toEqual([[{ y: 488 }]]);
});

test('a notice opens its record once there is a connection, and the same notice opens it again', async () => {
  const load = jest.fn(async (id: string) => {
    if (id === 'missing') throw new Error('not there');
    return { id };
  });
  const told = { show: jest.fn(), fail: jest.fn() };
  // An empty async act lets the promises of load settle before the next id comes.
  const settle = () => act(async () => undefined);
  const { rerender } = renderHook(({ id }: { id: string | null }) => useGivenRecord(id, load, told), {
    initialProps: { id: null as string | null },
  });
  // The null makes the hook forget its answer without showing anything, and the last id loads the
  // first record afresh, so show is called twice with equal details.
  for (const id of ['transfer', null, 'missing', 'transfer']) {
    rerender({ id });
    await settle();
  }
  expect(told.show.mock.calls).toEqual([[{ id: 'transfer' }], [{ id: 'transfer' }]]);
  expect(told.fail.mock.calls).toEqual([['not there']]);
});
