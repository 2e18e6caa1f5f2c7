/*
 * Exercises the form for a carrier payment from typed text to checked sums, error messages and the
 * items to send. Two helpers build lines and a valid draft, and each test changes only what it is
 * about. The last tests turn to the flag check and the look of carrier states.
 */
import { carrierOrder } from './carrier-order.fixture';
import {
  alreadyVoided,
  type CarrierPaymentDraft,
  calendarDay,
  checkDraft,
  differenceWords,
  draftItems,
} from './carrier-payment';
import { carrierStateLook, checkFlag } from './carrier-state';

/**
 * The amount may be text, and without an expected fee the order leaves it undefined, which counts
 * as 0.
 */
const line = (id: string, feeText: string, cod_amount: number | string = 1000, expected_fee?: number) => ({
  order: carrierOrder({ id, cod_amount, expected_fee }),
  feeText,
});

/**
 * The three lines take the three ways to a fee: typed in Arabic digits, blank with 20 expected,
 * and empty with none expected. The fixed today keeps the date check independent of the clock.
 */
const draft = (change: Partial<CarrierPaymentDraft> = {}): CarrierPaymentDraft => ({
  company: 'c1',
  lines: [line('a', '١٬٠٠٠'), line('b', ' ', '500', 20), line('c', '')],
  receivedText: '1,400',
  receivedOn: ' ٢٠٢٤-٠٥-٠١ ',
  note: '',
  today: '2024-05-01',
  ...change,
});

test('takes typed fees, expected fees, or none', () => {
  // Gross is 1000 + 500 + 1000 = 2500 and fees are 1000 + 20 + 0 = 1020, so net is 1480 and 1400
  // received falls 80 short. The first fee equals its order's amount, which is still accepted.
  expect(checkDraft(draft())).toEqual({
    ok: true,
    gross: 2500,
    fees: 1020,
    net: 1480,
    received: 1400,
    receivedOn: '2024-05-01',
    difference: -80,
    errors: {},
    feeErrors: {},
  });
  expect(draftItems(draft().lines)).toEqual([
    { order_id: 'a', fee: 1000 },
    { order_id: 'b' },
    { order_id: 'c' },
  ]);
});

test('reports money without the traces of binary fractions', () => {
  // 0.1 + 0.2 gives 0.30000000000000004 in binary floating point, so this fails without the
  // rounding.
  const lines = [line('a', '', 0.1), line('b', '', 0.2)];
  expect(checkDraft(draft({ lines, receivedText: '0.3' }))).toMatchObject({
    gross: 0.3,
    net: 0.3,
    difference: 0,
  });
});

// A received amount of 0 is a valid entry and differs from an empty field. In the second case 501
// lines and 501 characters each lie one over their limit.
test.each<[string, Partial<CarrierPaymentDraft>, Record<string, string>]>([
  [
    'everything missing',
    { company: null, lines: [], receivedText: ' ', receivedOn: '' },
    {
      company: 'اختر شركة الشحن',
      orders: 'اختر الطلبات التي تشملها الدفعة',
      amount: 'اكتب المبلغ الذي قبضته',
      date: 'اكتب تاريخاً صحيحاً',
    },
  ],
  [
    'everything wrong',
    {
      lines: Array.from({ length: 501 }, (_, index) => line(String(index), index ? '' : 'x')),
      receivedText: 'مئة',
      receivedOn: '2024-05-02',
      note: 'x'.repeat(501),
    },
    {
      too_many: 'الدفعة الواحدة حتى 500 طلب',
      fee: 'صحّح رسوم الطلبات المعلّمة',
      amount: 'اكتب المبلغ بالأرقام',
      date: 'تاريخ القبض لا يكون بعد اليوم',
      note: 'الملاحظة حتى 500 حرف',
    },
  ],
  ['nothing received', { receivedText: '0' }, {}],
])('collects the errors of a draft with %s', (_case, change, errors) => {
  expect(checkDraft(draft(change))).toMatchObject({ ok: Object.keys(errors).length === 0, errors });
});

test('marks the orders whose fee is wrong and leaves their fees out', () => {
  // The orders are worth 1000 each, so 1,500 is too much; only the 10 of the third line enters the
  // fees.
  const lines = [line('a', '1,500'), line('b', '-5'), line('c', '10')];
  expect(checkDraft(draft({ lines }))).toMatchObject({
    fees: 10,
    feeErrors: { a: 'الرسوم أكبر من مبلغ الطلب', b: 'رسوم غير صالحة' },
  });
});

// 2024 is a leap year, April has no 31st, and a day without leading zeros is refused.
test.each([
  ['٢٠٢٤-٠٢-٢٩', '2024-02-29'],
  ['2024-04-31', null],
  ['2024-13-01', null],
  ['2024-5-1', null],
])('reads the typed day %s', (typed, day) => {
  expect(calendarDay(typed)).toBe(day);
});

test.each([
  [-0.004, 'مطابق لصافي الطلبات'],
  [-12.5, 'أقل من الصافي بـ <12.5>'],
  [3, 'أكثر من الصافي بـ <3>'],
])('words the difference %d from the net', (difference, text) => {
  expect(differenceWords(difference, (amount) => `<${amount}>`)).toBe(text);
});

// The first two spellings become the same text once marks and hamza are removed; the third has
// another verb form and stays different.
test.each([
  ['أُلغِيَت من قبل.', true],
  ['الغيت من قبل', true],
  ['لم تُلغَ من قبل', false],
])('the message "%s" says that the payment was voided before: %s', (message, voided) => {
  expect(alreadyVoided(message)).toBe(voided);
});

test('a parcel is flagged with a kind and a short note', () => {
  expect(checkFlag({ kind: null, note: '' })).toBe('اختر: ضائع أو متنازع عليه');
  expect(checkFlag({ kind: 'lost', note: '  ' })).toBe('اكتب ما حدث مع الطرد');
  expect(checkFlag({ kind: 'lost', note: 'x'.repeat(301) })).toBe('الملاحظة حتى 300 حرف');
  // The note has 302 characters as typed but 300 after trimming, which is just within the limit.
  expect(checkFlag({ kind: 'lost', note: ` ${'x'.repeat(300)} ` })).toBeNull();
});

test('a state that only the server knows shows its own text', () => {
  // A name that plain objects inherit must not be taken for a known state.
  expect(carrierStateLook('constructor')).toEqual({ label: 'constructor', tone: 'neutral', icon: 'info' });
  expect(carrierStateLook('').label).toBe('—');
});
