/*
 * Renders three actions and checks how each is read, what its badge shows and whether a press gets
 * through.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { QuickActions } from './quick-actions';

test('an action is read with its counter, and does nothing while disabled', async () => {
  const onPress = jest.fn();
  // One mock serves all three actions, so the final count of 1 also shows that the disabled one
  // added nothing.
  const action = { icon: () => null, onPress };
  render(
    <OlvessaUIProvider reduceMotion>
      <QuickActions
        items={[
          { ...action, key: 'withdraw', label: 'طلب سحب', badge: 100, caption: 'مفتوح' },
          { ...action, key: 'peers', label: 'تحويل لزميل', badge: 99, disabled: true },
          { ...action, key: 'statement', label: 'كشف الحساب', badge: 0 },
        ]}
      />
    </OlvessaUIProvider>,
  );
  // The name carries the exact count, 100, while the badge text stops at 99+. A badge of 0 is left
  // out of the name.
  expect(screen.getAllByRole('button').map((button) => button.props.accessibilityLabel)).toEqual([
    'طلب سحب، 100، مفتوح',
    'تحويل لزميل، 99',
    'كشف الحساب',
  ]);
  expect(screen.getByText('99+')).toBeOnTheScreen();
  expect(screen.getByText('99')).toBeOnTheScreen();

  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: /زميل/ }));
  expect(onPress).not.toHaveBeenCalled();
  await user.press(screen.getByRole('button', { name: /سحب/ }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
