import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { defaults } from '@/domain/preferences';
import { haptic } from '@/platform/haptics';
import { UiContext } from '@/ui/theme/ui-context';
import { Collapsible } from './collapsible';
import { ShippingSwitcher } from './shipping-switcher';

jest.useFakeTimers();
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

test('only the other mode answers a press, and urgent parcels are told', async () => {
  const onChange = jest.fn();
  render(
    <UiContext value={{ prefs: { ...defaults, haptics: true }, motion: false }}>
      <ShippingSwitcher
        mode="delivery"
        onChange={onChange}
        deliveryCount={4}
        shippingCount={2}
        shippingUrgent={1}
      />
    </UiContext>,
  );
  await user.press(screen.getByRole('tab', { name: 'طلبات التوصيل: 4 طلب' }));
  expect(onChange).not.toHaveBeenCalled();
  expect(haptic).not.toHaveBeenCalled();

  await user.press(screen.getByRole('tab', { name: 'طلبات الشحن: 2 طلب، 1 تحتاج متابعة' }));
  expect(onChange).toHaveBeenCalledWith('shipping');
  expect(haptic).toHaveBeenCalledTimes(1);
});

test.each([
  { motion: true, keepMounted: false, during: true, after: false },
  { motion: false, keepMounted: false, during: false, after: false },
  { motion: true, keepMounted: true, during: true, after: true },
])(
  'a closed block keeps its content for as long as it must: %o',
  ({ motion, keepMounted, during, after }) => {
    const block = (open: boolean) => (
      <UiContext value={{ prefs: defaults, motion }}>
        <Collapsible open={open} keepMounted={keepMounted}>
          <Text>محتوى</Text>
        </Collapsible>
      </UiContext>
    );
    const isMounted = () => screen.queryByText('محتوى', { includeHiddenElements: true }) !== null;
    const { rerender } = render(block(true));
    act(() => jest.advanceTimersByTime(300));
    rerender(block(false));
    act(() => jest.advanceTimersByTime(50));
    expect(isMounted()).toBe(during);
    act(() => jest.advanceTimersByTime(300));
    expect(isMounted()).toBe(after);
  },
);
