/*
 * Checks the long-press menu from the touch to the chosen action, and the height at which a long
 * list of rows is cut. Most of it goes through `show`, which renders the menu next to a
 * `PortalOutlet` and returns the content that is held. Timers are faked, so a wait passes only
 * when a test advances the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { defaults } from '@/domain/preferences';
import { announce } from '@/platform/announcements';
import { haptic } from '@/platform/haptics';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { palettes } from '@/ui/theme/palettes';
import { UiContext } from '@/ui/theme/ui-context';
import { LongPressMenu } from './long-press-menu';
import { MenuRows } from './menu-rows';

// `onPress` and the mocked modules are shared by the tests, so calls left from one would spoil the
// counts of the next.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

const onPress = jest.fn();

/**
 * The outlet stands outside the `UiContext` on purpose: a night-coloured menu then proves that the
 * theme came from where the menu was declared, not from where it is drawn.
 */
function show(haptics = true) {
  render(
    <>
      <UiContext value={{ prefs: { ...defaults, theme: 'night', haptics }, motion: false }}>
        <LongPressMenu title="طلب 7" actions={[{ label: 'نسخ', icon: 'copy', onPress }]} testID="order">
          {() => <Text>سمر</Text>}
        </LongPressMenu>
      </UiContext>
      <PortalOutlet />
    </>,
  );
  return screen.getByTestId('order');
}

test('a finger that rests on the content opens the menu', () => {
  show();
  // The gesture is found by the `testID` that `HoldView` hands on to it.
  act(() => fireGestureHandler(getByGestureTestId('order')));
  expect(haptic).toHaveBeenCalledWith('medium');
  expect(screen.getByTestId('context-menu')).toBeOnTheScreen();
});

test('the menu opens in the theme of its place and runs an action after it has gone', () => {
  const order = show(false);
  // This way in calls the menu's opener directly, without any gesture or hold.
  fireEvent(order, 'accessibilityAction', { nativeEvent: { actionName: 'longpress' } });
  expect(announce).toHaveBeenCalledWith('قائمة طلب 7');
  expect(haptic).not.toHaveBeenCalled();
  expect(screen.getByTestId('context-menu')).toHaveStyle({ backgroundColor: palettes.night.card });

  fireEvent.press(screen.getByRole('menuitem', { name: 'نسخ' }));
  expect(screen.queryByTestId('context-menu')).toBeNull();
  // The menu has already left the tree here, yet the action still waits for a timer.
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(60));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a menu that goes on below never ends after a whole row', () => {
  const actions = ['اتصال', 'واتساب', 'نسخ', 'تعديل'].map(
    (label) => ({ label, icon: 'copy', onPress }) as const,
  );
  render(<MenuRows actions={actions} onChoose={onPress} />);
  const rows = screen.UNSAFE_getByType(ScrollView);
  // The layout has to come first: while nothing is cut, its height is taken as the room there is.
  fireEvent(rows, 'layout', { nativeEvent: { layout: { height: 150 } } });
  fireEvent(rows, 'contentSizeChange', 300, 208);
  // A row is (208 - 8) / 4 = 50 high. Of the 150 there are, floor(150 / 50 - 0.6) = 2 whole rows
  // and 0.6 of a third stay in sight: 2.6 * 50 = 130.
  expect(rows.props.style).toMatchObject({ maxHeight: 130 });
  fireEvent(rows, 'contentSizeChange', 300, 150);
  // 150 of content fits into 150 of room, so the limit goes away again.
  expect(rows.props.style).toMatchObject({ maxHeight: undefined });
});
