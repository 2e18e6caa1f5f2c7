/*
 * Puts both buttons through a press that begins before a second render and ends after it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StateButton } from '@/ui/state-button/state-button';
import { Button } from './button';

const touch = {
  persist: () => undefined,
  nativeEvent: { pageX: 0, pageY: 0 },
  currentTarget: { measure: () => undefined },
};

test.each([
  ['a button', Button],
  ['a button that shows its work', StateButton],
])('%s that is switched off under the finger runs nothing', (_, Drawn) => {
  const onPress = jest.fn();
  const press = (isSwitchedOff: boolean) => {
    const view = render(<Drawn label="حفظ" onPress={onPress} />);
    // Looked up for each step, because the rerender gives the button new handlers.
    const button = () => screen.getByRole('button').props;
    act(() => button().onResponderGrant(touch));
    view.rerender(<Drawn label="حفظ" onPress={onPress} disabled={isSwitchedOff} />);
    act(() => button().onResponderRelease(touch));
    view.unmount();
  };
  press(true);
  expect(onPress).not.toHaveBeenCalled();
  // The same steps without the switching off must get through, else the check above would also
  // pass for a press that never arrives.
  press(false);
  expect(onPress).toHaveBeenCalledTimes(1);
});
