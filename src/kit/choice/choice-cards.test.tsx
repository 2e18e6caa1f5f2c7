/*
 * Renders a group of two options and finds them by role and spoken name, so the check covers what
 * a screen reader is told as well as what is drawn.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { ChoiceCards } from './choice-cards';

test('offers each option with all that is said of it, and leaves out what cannot be taken', async () => {
  const onChange = jest.fn();
  render(
    <OlvessaUIProvider reduceMotion>
      <ChoiceCards
        label="method"
        value="cash"
        onChange={onChange}
        options={[
          {
            key: 'cash',
            title: 'Cash',
            note: '12',
            detail: 'At the door',
            glow: { text: 'Usual', tone: 'gold' },
          },
          { key: 'bank', title: 'Bank', detail: 'Two days', reason: 'Too little', disabled: true },
        ]}
      />
    </OlvessaUIProvider>,
  );
  const cash = screen.getByRole('radio', { name: 'Cash، 12، At the door، Usual', checked: true });
  const bank = screen.getByRole('radio', { name: 'Bank، Too little', checked: false, disabled: true });
  expect(screen.queryByText('Two days')).toBeNull();

  // Both cards are pressed but one call is expected: the disabled one stays silent, while the one
  // already chosen still reports its key.
  const user = userEvent.setup();
  await user.press(cash);
  await user.press(bank);
  expect(onChange.mock.calls).toEqual([['cash']]);
});
