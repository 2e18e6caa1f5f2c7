/*
 * Checks the section bar through its accessible roles and names, with motion reduced so that no
 * animation has to be waited for.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { PrefSections } from './pref-sections';

/**
 * The second item has a short title, yet is looked up by its full one, which is what the label
 * uses.
 */
const items = [
  { key: 'look', title: 'المظهر', icon: () => null },
  { key: 'bar', title: 'شريط التنقل', short: 'الشريط', icon: () => null, dot: true },
];

// The value matches no item, so the first tile has to count as open.
test('tells which section is open and which holds changes, and opens another one', async () => {
  const onChange = jest.fn();
  render(
    <OlvessaUIProvider reduceMotion>
      <PrefSections items={items} value="gone" onChange={onChange} />
    </OlvessaUIProvider>,
  );
  const open = screen.getByRole('radio', { name: 'المظهر' });
  const changed = screen.getByRole('radio', { name: 'شريط التنقل، فيه تغييرات غير معتمدة' });
  expect(open).toBeChecked();
  expect(screen.getByTestId('pref-dot-bar', { includeHiddenElements: true })).toBeTruthy();
  expect(screen.queryByTestId('pref-dot-look', { includeHiddenElements: true })).toBeNull();

  const user = userEvent.setup();
  // Pressing the open tile reports nothing, which is why a single call is expected below.
  await user.press(open);
  await user.press(changed);
  expect(onChange.mock.calls).toEqual([['bar']]);
});
