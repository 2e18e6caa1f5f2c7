/*
 * Edits a price in direct mode while the order changes underneath, then checks the prices handed
 * to onSave.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { testItem, testOrder } from '@/domain/order-fixture';
import { PriceForm } from './price-form';

test('a price that was not typed follows the order, and one typed back after its change is a change', () => {
  const [salt, tea] = [testItem('ملح', 1), testItem('شاي', 2)];
  const onSave = jest.fn(async () => undefined);
  const form = (saltPrice: number, teaPrice: number) => (
    <PriceForm
      order={testOrder({
        order_items: [
          { ...salt, unit_price: saltPrice },
          { ...tea, unit_price: teaPrice },
        ],
      })}
      mode="direct"
      onSave={onSave}
      busy={false}
      currency=""
    />
  );
  const { rerender } = render(form(1_000, 1_000));
  fireEvent.changeText(screen.getByLabelText('سعر ملح'), '1500');
  // The stored salt price now equals the typed one, and tea moves without having been touched, so
  // tea must not be saved as a change.
  rerender(form(1_500, 1_200));
  // The price from the first render, but no longer the stored one, so it counts as a change again.
  fireEvent.changeText(screen.getByLabelText('سعر ملح'), '1000');
  fireEvent.changeText(screen.getByTestId('price-reason'), 'خطأ');
  fireEvent.press(screen.getByRole('button', { name: 'حفظ السعر' }));
  expect(onSave).toHaveBeenCalledWith(
    expect.objectContaining({ prices: [{ item_id: salt.id, unit_price: 1_000 }] }),
  );
});
