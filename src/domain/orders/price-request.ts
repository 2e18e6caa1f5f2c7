/*
 * Turns a typed total and reason into request parameters, throwing at the first rule that is
 * broken.
 */
import { amount } from '@/domain/money';
import type { Order } from '@/domain/records/order';

export interface PriceRequestParameters {
  p_order: string;
  p_new_total: number;
  p_reason: string;
}

/** What asks for a new total; throws an error whose message is written for the captain. */
export function validatePriceRequest(
  order: Pick<Order, 'id' | 'total' | 'delivery_fee'>,
  total: string,
  reason: string,
): PriceRequestParameters {
  const newTotal = amount(total);
  // Only null means unreadable, so a zero goes on to the fee check.
  if (newTotal === null) throw new Error('اكتب مبلغًا صحيحًا');
  // Number is needed because order amounts may be text; a total equal to the fee passes.
  if (newTotal < Number(order.delivery_fee)) throw new Error('المبلغ أقل من أجرة التوصيل');
  if (newTotal === Number(order.total)) throw new Error('المبلغ مطابق للإجمالي الحالي');
  const typedReason = reason.trim();
  if (!typedReason) throw new Error('اكتب سبب طلب التعديل');
  return { p_order: order.id, p_new_total: newTotal, p_reason: typedReason };
}
