/*
 * Tests which handlers are asked by a press of back, and in what order. The table runs through
 * pressOver, which mounts a useBack hook for each entry, presses once and reports the names asked
 * and whether the press was taken. The last test drives a single hook from closed to open.
 */
import { renderHook } from '@testing-library/react-native';
import { pressBack, useBack } from './back';
import type { BackLayer } from './back-list';

interface Opened {
  layer: BackLayer;
  name: string;
  passes?: boolean;
}

/** Opens what a captain opens, in this order, and tells who was asked by one press. */
function pressOver(opened: Opened[]) {
  const asked: string[] = [];
  const hooks = opened.map(({ layer, name, passes }) =>
    renderHook(() =>
      useBack(layer, () => {
        asked.push(name);
        // Only false passes a press on, so an entry without passes takes it and ends the asking.
        return !passes;
      }),
    ),
  );
  const isTaken = pressBack();
  // The list of handlers belongs to the module, not to a test, so each hook is taken out of it
  // after the press.
  for (const hook of hooks) hook.unmount();
  return { asked, isTaken };
}

// Each row gives a title, what was opened in order, who is asked in order, and whether the press
// was taken. Layers outrank the order of opening: the menu is asked before the toast opened after
// it. Within one layer the newest comes first, so details is asked and list is not.
test.each<[string, Opened[], string[], boolean]>([
  ['nothing is open', [], [], false],
  [
    'a menu opened before the host moved on',
    [
      { layer: 'menu', name: 'menu' },
      { layer: 'overlay', name: 'toast' },
      { layer: 'host', name: 'host' },
    ],
    ['menu'],
    true,
  ],
  [
    'two panels of one screen',
    [
      { layer: 'screen', name: 'list' },
      { layer: 'screen', name: 'details' },
    ],
    ['details'],
    true,
  ],
  [
    'everyone lets the press pass',
    [
      { layer: 'host', name: 'host', passes: true },
      { layer: 'screen', name: 'screen', passes: true },
      { layer: 'sheet', name: 'sheet', passes: true },
    ],
    ['sheet', 'screen', 'host'],
    false,
  ],
])('back when %s', (_, opened, asked, isTaken) => {
  expect(pressOver(opened)).toEqual({ asked, isTaken });
});

test('a panel takes the press only while it is open, and then before what was there', () => {
  // A bare mock returns undefined, which is not false, so it takes the press.
  const leave = jest.fn();
  const close = jest.fn();
  renderHook(() => useBack('screen', leave));
  // A null handler keeps the mounted hook out of the list. Opening the panel adds its handler
  // then, ahead of leave in the same layer.
  const panel = renderHook(({ isOpen }: { isOpen: boolean }) => useBack('screen', isOpen ? close : null), {
    initialProps: { isOpen: false },
  });

  pressBack();
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([1, 0]);

  panel.rerender({ isOpen: true });
  pressBack();
  // The count for leave stays at 1: close took the second press before leave was asked.
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([1, 1]);
});
