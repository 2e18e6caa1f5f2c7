/*
 * Checks which items of a staggered list start out hidden, and when a group counts as played.
 * Played groups live in a module-level set that outlasts each render, so every test needs group
 * names of its own.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { defaults } from '@/domain/preferences';
import { UiContext } from '@/ui/theme/ui-context';
import { Stagger } from './stagger';

jest.useFakeTimers();

function open(group: string, motion = true) {
  const { unmount } = render(
    <UiContext value={{ prefs: defaults, motion }}>
      {[0, 1, 5, 6].map((index) => (
        <Stagger key={index} index={index} group={group}>
          <Text>{index}</Text>
        </Stagger>
      ))}
    </UiContext>,
  );
  // Index 6 has no delay of its own and therefore is shown at once.
  const hidden = ['0', '1', '5', '6'].filter((text) => !isShown(text));
  return { hidden, unmount };
}

/** A text that waits for its turn lies in a view that is still transparent. */
function isShown(text: string) {
  const { parent } = screen.getByText(text);
  return parent?.parent?.props.style?.opacity !== 0;
}

test('the first six items come in one after another, once for each list', () => {
  // Without motion nothing plays, so the group is not marked and can still make its entrance
  // below.
  expect(open('orders', false).hidden).toEqual([]);
  const first = open('orders');
  expect(first.hidden).toEqual(['0', '1', '5']);
  // The last item waits 185 ms and takes 220, so all are in after 405.
  act(() => jest.advanceTimersByTime(500));
  expect(['0', '1', '5', '6'].every(isShown)).toBe(true);
  first.unmount();
  expect(open('orders').hidden).toEqual([]);
  expect(open('stock').hidden).toEqual(['0', '1', '5']);
});

test('items that a list draws a moment after its first ones still come in with them', () => {
  open('peers');
  // The group is marked 220 ms after its first items mount: at 100 ms newcomers still join in, at
  // 300 they no longer do.
  act(() => jest.advanceTimersByTime(100));
  expect(open('peers').hidden).toEqual(['0', '1', '5']);
  act(() => jest.advanceTimersByTime(200));
  expect(open('peers').hidden).toEqual([]);
});
