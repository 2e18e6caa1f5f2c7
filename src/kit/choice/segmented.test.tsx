/*
 * Runs the same checks on both forms of the control, since users and screen readers should find no
 * difference between them.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Segmented } from './segmented';

const options = [
  { key: 'day', label: 'اليوم' },
  { key: 'week', label: 'الأسبوع', accessibilityLabel: 'هذا الأسبوع' },
  { key: 'month', label: 'الشهر', disabled: true },
];
/**
 * Its 16 characters are one more than a track takes, and it is also a fourth option where three
 * are the limit.
 */
const long = { key: 'all', label: 'منذ بداية الحساب' };

test.each([
  ['a track', options],
  ['chips', [...options, long]],
])('%s reads as one choice and reports only another option', async (_, shown) => {
  const onChange = jest.fn();
  render(<Segmented label="الفترة" options={shown} value="none" onChange={onChange} />);
  const user = userEvent.setup();

  expect(screen.getByLabelText('الفترة')).toHaveProp('role', 'radiogroup');
  // An unknown value leaves the first option chosen.
  expect(screen.getByRole('radio', { name: 'اليوم' })).toBeChecked();
  expect(screen.getByRole('radio', { name: 'الشهر' })).toBeDisabled();

  await user.press(screen.getByRole('radio', { name: 'اليوم' }));
  await user.press(screen.getByRole('radio', { name: 'الشهر' }));
  // "day" is chosen already and "month" is disabled, so neither press counts.
  expect(onChange).not.toHaveBeenCalled();
  // Found by its accessibility label, which replaces the visible one.
  await user.press(screen.getByRole('radio', { name: 'هذا الأسبوع' }));
  expect(onChange.mock.calls).toEqual([['week']]);
});
