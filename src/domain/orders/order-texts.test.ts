/*
 * Compares whole strings built from fixture orders, so wording, spacing and punctuation are all
 * pinned. The chat link is first split into its address and decoded message, while the shared text
 * is compared line by line.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import { orderShareText, whatsapp } from './order-texts';

const greeting = (...args: Parameters<typeof whatsapp>) => {
  // Encoding escapes any ? and = inside the message, so the separator occurs only once in the
  // link.
  const [address, message = ''] = whatsapp(...args).split('?text=');
  return [address, decodeURIComponent(message)];
};

test('the greeting names captain, business, order, amount and payment', () => {
  expect(greeting(testOrder(), 'سامر', '')).toEqual([
    'https://wa.me/963944123456',
    'السلام عليكم سلمى، أنا سامر، كابتن توصيل طلبك رقم #101. المبلغ المطلوب: 65,000\u00a0ل.س.',
  ]);
  const order = testOrder({ order_source: 'personal_wallet', payment_method: 'shamcash_cod' });
  // The empty country leaves 0944123456 with its leading zero, and the wallet remark wins over the
  // one for the payment method.
  expect(greeting(order, 'سامر', 'Olvessa', '', '')).toEqual([
    'https://wa.me/0944123456',
    'السلام عليكم سلمى، أنا سامر من Olvessa، كابتن توصيل طلبك رقم #101. المبلغ المطلوب: 0. الطلب مدفوع من الرصيد شاملاً التوصيل، لا تدفعي نقداً.',
  ]);
});

test('the shared text lists the products and every payment remark', () => {
  const order = testOrder({
    order_source: 'personal_wallet',
    payment_method: 'shamcash_cod',
    order_items: [testItem('عطر', 2), testItem('كريم', 1)],
  });
  expect(orderShareText(order, '').split('\n')).toEqual([
    'طلب #101',
    'سلمى',
    'عطر × 2',
    'كريم × 1',
    'المطلوب: 0',
    'مدفوع من الرصيد شاملاً التوصيل؛ لا تحصيل نقدي من المستلمة.',
    'الدفع بشام كاش عند الاستلام.',
  ]);
  // An order without items still gives an empty line.
  expect(orderShareText(testOrder())).toBe('طلب #101\nسلمى\n\nالمطلوب: 65,000\u00a0ل.س');
});
