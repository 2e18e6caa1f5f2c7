/*
 * Checks the carrier statement from its reference down to single rows. The builders below give a
 * complete input, and each test overrides only what it examines. Rows are matched partly: fields
 * left out of an expectation are not checked, but the length of the list is, so a row that should
 * have been dropped makes the test fail.
 */
import type { CarrierOrder, CarrierOverview, CarrierPayment } from '@/domain/records/carrier';
import { carrierOrder } from './carrier-order.fixture';
import { type CarrierStatementInput, carrierStatement } from './carrier-statement';

const tally = (count: number, total: number) => ({ count, total });

/**
 * The figures of all carriers differ from those of c1 (4000 against 2000 due), so taking the wrong
 * set shows at once. c1 has no flagged figures, which must then read as 0.
 */
const overview: CarrierOverview = {
  owed_to_company: 0,
  currency: 'ل.س',
  totals: {
    due: { ...tally(4, 4000), fees: 100, net: 3900 },
    in_flight: tally(1, 10),
    received: tally(2, 20),
    flagged: { ...tally(1, 700), lost: 1, disputed: 0 },
  },
  companies: [
    {
      id: 'c1',
      name: 'النقل',
      due: { ...tally(2, 2000), net: 1950 },
      in_flight: tally(0, 0),
      received: tally(1, 5),
    },
  ],
};

/**
 * The gross amount is text on purpose: the row must turn it into the number 1000. Neither an order
 * count nor items are given.
 */
const payment = (change: Partial<CarrierPayment> = {}): CarrierPayment => ({
  id: 'p1',
  payment_no: 7,
  company_id: 'c1',
  company_name: 'النقل',
  received_on: '2024-05-01',
  gross_amount: '1000',
  fees_total: 50,
  expected_net: 950,
  received_amount: 940,
  difference: -10,
  ...change,
});

const statement = (change: Partial<CarrierStatementInput> = {}) =>
  carrierStatement({
    overview,
    captain: 'سامر',
    orders: [],
    payments: [],
    issuedAt: '2024-05-01T21:30:00.000Z',
    ...change,
  });

// 21:30 in UTC is 00:30 of the next day in Damascus, hence 20240502-0030, while issued_at keeps
// the instant as given.
test('is named after the Damascus time of its issue', () => {
  expect(statement()).toMatchObject({
    reference: 'OV-SH-20240502-0030',
    title: 'كل شركات الشحن',
    issued_at: '2024-05-01T21:30:00.000Z',
  });
});

test('holds the figures, parcels and payments of the chosen carrier only', () => {
  const orders = [carrierOrder(), carrierOrder({ company_id: 'c2' })];
  const payments = [payment({ company_id: 'c2' }), payment()];
  const chosen = statement({ company: 'c1', orders, payments });
  expect(chosen).toMatchObject({
    title: 'النقل',
    orders: [{ order_no: 100 }],
    payments: [{ payment_no: 7 }],
  });
  // The whole list is compared, including its order. The net of 1950 is the carrier's own figure,
  // which goes before one worked out from its orders.
  expect(chosen.totals).toEqual([
    { label: 'لم تُقبض', amount: 2000, count: 2 },
    { label: 'صافي متوقع', amount: 1950 },
    { label: 'لم تصل', amount: 0, count: 0 },
    { label: 'ضائعة أو متنازع عليها', amount: 0, count: 0 },
    { label: 'مقبوض من الشركة', amount: 5, count: 1 },
  ]);
  // An unknown carrier must fail instead of falling back to the figures of all.
  expect(() => statement({ company: 'c9' })).toThrow();
});

test('leaves out parcels that never reached a carrier', () => {
  const orders = [
    carrierOrder({ order_no: 1, state: 'awaiting' }),
    carrierOrder({ order_no: 2, state: 'closed' }),
    carrierOrder({ order_no: 3, state: 'closed', handed_at: '2024-05-01' }),
  ];
  // A closed parcel stays only if it was handed over. Its fee and net are null, not 0, because it
  // is neither due nor received.
  expect(statement({ orders }).orders).toMatchObject([
    { order_no: 3, state: 'مُعاد أو ملغى', fee: null, net: null },
  ]);
});

const paid = { id: 'p1', payment_no: 7, received_on: '2024-05-01', fee: 30.1 };
/**
 * The empty note matters: it still counts as the flag's note and keeps the overdue text out of the
 * row.
 */
const flag = { kind: 'lost' as const, note: '', flagged_at: '', base_state: 'due' };

// Fees come from the payment once received and from the expectation while due: 1000 − 30.1 =
// 969.9. A received parcel without a payment ignores its expected fee of 5. Delivery at 22:00 UTC
// falls on the next day in Damascus, while a plain day is left alone.
test.each<[string, Partial<CarrierOrder>, object]>([
  ['paid', { state: 'received', payment: paid }, { fee: 30.1, net: 969.9, payment: '#7 · 2024-05-01' }],
  ['paid without a payment', { state: 'received', expected_fee: 5 }, { fee: null, net: null, payment: '' }],
  ['due without a fee', { expected_fee: 0 }, { fee: 0, net: 1000 }],
  ['due with an unknown fee', { expected_fee: null }, { fee: null, net: null }],
  [
    'handed over',
    { handed_at: '2024-05-01', delivered_at: '2024-05-01T22:00:00Z' },
    { handed: '2024-05-01', delivered: '2024-05-02' },
  ],
  ['without times', { delivered_at: 'soon' }, { handed: '', delivered: '', waybill: '' }],
  ['late', { overdue: true }, { note: 'متأخر عن مدة التحويل' }],
  ['late and flagged without words', { overdue: true, flag }, { note: '' }],
])('writes the row of a parcel that is %s', (_case, change, row) => {
  expect(statement({ orders: [carrierOrder(change)] }).orders).toMatchObject([row]);
});

// Without a count or items the voided payment has 0 orders, and without a reason its state ends
// after the colon and space.
test.each<[string, Partial<CarrierPayment>, object]>([
  ['valid', { orders: 4 }, { orders: 4, gross: 1000, difference: -10, state: 'سارية', note: '' }],
  ['voided without a reason', { voided_at: '2024-05-02T10:00:00Z' }, { orders: 0, state: 'ملغاة: ' }],
])('writes the row of a payment that is %s', (_case, change, row) => {
  expect(statement({ payments: [payment(change)] }).payments).toMatchObject([row]);
});
