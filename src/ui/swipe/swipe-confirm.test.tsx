/*
 * Checks that a confirmation locks the track until `pending` has risen and fallen, using the
 * accessibility action in place of a drag.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SwipeConfirm } from './swipe-confirm';

test('the accessibility action confirms once until the work has begun and ended', () => {
  const onConfirm = jest.fn();
  const track = (pending: boolean) => (
    <SwipeConfirm
      label="اسحب لتأكيد التسليم"
      pendingLabel="جارٍ التسجيل…"
      pending={pending}
      onConfirm={onConfirm}
    />
  );
  const { rerender } = render(track(false));
  const activate = () =>
    fireEvent(screen.getByRole('button'), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });

  activate();
  activate();
  // The second action came before `pending` rose, and the third comes while it is up; both must be
  // ignored.
  rerender(track(true));
  activate();
  expect(onConfirm).toHaveBeenCalledTimes(1);
  rerender(track(false));
  activate();
  expect(onConfirm).toHaveBeenCalledTimes(2);
});
