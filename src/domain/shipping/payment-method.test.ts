/*
 * Checks how a quote for another payment method is put into words: the kind of fee change, the
 * rows before and after, and the texts of the confirmation sheet.
 */
import { methodChange } from './payment-method';

/**
 * The totals differ in every case below, yet rows appear only when the fee changes.
 */
const quote = { total_before: 65_000, total_after: 70_000, reconfirm: false };

test('a new collection fee is shown with the total and named in every text', () => {
  const change = methodChange(
    { ...quote, collection_before: 0, collection_after: '5000', reconfirm: true },
    'ل.س',
  );
  expect(change).toEqual({
    fee: 'added',
    rows: [
      ['رسوم التحصيل', '0\u00a0ل.س', '5,000\u00a0ل.س'],
      ['الإجمالي', '65,000\u00a0ل.س', '70,000\u00a0ل.س'],
    ],
    headline: 'تُضاف رسوم تحصيل بقيمة 5,000\u00a0ل.س',
    confirm: 'تأكيد التغيير وإضافة 5,000\u00a0ل.س',
    done: 'تغيّرت طريقة الدفع وأُضيفت رسوم تحصيل 5,000\u00a0ل.س؛ أُبلغت المسوّقة والإدارة',
    reconfirm: 'يعود الطلب لخطوة تأكيد الزبون: أكّد معه الإجمالي الجديد 70,000\u00a0ل.س قبل تسليم الشحنة.',
  });
});

test.each([
  [5000, 0, 'removed', 2, 'تُلغى رسوم التحصيل (5,000): الدفع المسبق بشام كاش بلا رسوم تحصيل'],
  [5000, 7000, 'changed', 2, 'تتغيّر رسوم التحصيل من 5,000 إلى 7,000'],
  [0, '0', null, 0, 'لا تتغيّر رسوم التحصيل ولا الإجمالي'],
])('a fee of %s that becomes %s is %s', (before, after, fee, rows, headline) => {
  const change = methodChange({ ...quote, collection_before: before, collection_after: after }, '');
  expect(change).toMatchObject({ fee, headline, reconfirm: null });
  expect(change.rows).toHaveLength(rows);
});
