/*
 * Builds the two texts a captain sends about an order: a greeting inside a chat link and a plain
 * summary for sharing. Both take the amount from cashDue and choose payment remarks from the same
 * order, but the greeting carries at most one remark while the summary can carry two.
 */
import { money } from '@/domain/money';
import { phone } from '@/domain/phone';
import type { Order } from '@/domain/records/order';
import { productName } from './order-items';
import { cashDue, prepaidPaid, walletPaid } from './order-payment';
import { waLink } from './whatsapp-templates';

/**
 * The order of the tests matters: a wallet-paid order with shamcash_cod gets only the wallet
 * remark. Each remark starts with a space because it follows a full stop directly.
 */
function paymentRemark(order: Order): string {
  if (walletPaid(order)) return ' الطلب مدفوع من الرصيد شاملاً التوصيل، لا تدفعي نقداً.';
  if (prepaidPaid(order)) return ' الطلب مدفوع مسبقاً بشام كاش، لا مبلغ عند الباب.';
  return order.payment_method === 'shamcash_cod' ? ' الدفع بشام كاش عند الاستلام.' : '';
}

/** A link that opens a chat with the customer and a greeting in it. */
export function whatsapp(
  order: Order,
  captain: string,
  business: string,
  currency?: string | null,
  country?: string | null,
): string {
  const message = [
    `السلام عليكم ${order.customer_name}، أنا ${captain}`,
    business ? ` من ${business}` : '',
    `، كابتن توصيل طلبك رقم #${order.order_no}`,
    `. المبلغ المطلوب: ${money(cashDue(order), currency)}.${paymentRemark(order)}`,
  ];
  // An omitted country falls back to the 963 of phone, whereas null or an empty text adds no
  // prefix.
  return waLink(phone(order.customer_phone, country), message.join(''));
}

/** The order as plain text for the share sheet. */
export function orderShareText(order: Order, currency?: string | null): string {
  const lines = [
    `طلب #${order.order_no}`,
    order.customer_name,
    order.order_items.map((item) => `${productName(item)} × ${item.qty}`).join('\n'),
    `المطلوب: ${money(cashDue(order), currency)}`,
  ];
  // This stands apart from the next condition, so a wallet remark can be followed by a Sham Cash
  // one.
  if (walletPaid(order)) lines.push('مدفوع من الرصيد شاملاً التوصيل؛ لا تحصيل نقدي من المستلمة.');
  if (prepaidPaid(order)) lines.push('مدفوع مسبقاً بشام كاش؛ لا تحصيل عند الباب.');
  else if (order.payment_method === 'shamcash_cod') lines.push('الدفع بشام كاش عند الاستلام.');
  return lines.join('\n');
}
