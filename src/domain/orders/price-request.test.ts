/*
 * Pins the message for each refusal and the exact parameters of an accepted request.
 */
import { testOrder } from '@/domain/order-fixture';
import { validatePriceRequest } from './price-request';

/**
 * The amounts are text here, so the checks must compare them as numbers.
 */
const order = testOrder({ total: '1500', delivery_fee: '500' });

test.each([
  ['', '', 'اكتب مبلغًا صحيحًا'],
  ['499', '', 'المبلغ أقل من أجرة التوصيل'],
  ['1,500', '', 'المبلغ مطابق للإجمالي الحالي'],
  ['500', ' ', 'اكتب سبب طلب التعديل'],
])('the new total "%s" for the reason "%s" is refused', (total, reason, message) => {
  expect(() => validatePriceRequest(order, total, reason)).toThrow(new Error(message));
});

test('a valid request carries the order, the total and the trimmed reason', () => {
  // Arabic digits are read as 500, which equals the delivery fee and is still accepted.
  expect(validatePriceRequest(order, '٥٠٠', ' خصم ')).toEqual({
    p_order: 'order-1',
    p_new_total: 500,
    p_reason: 'خصم',
  });
});
