/*
 * Checks the payment rules as tables, each row giving a few order fields and the expected outcome.
 * Fields that a row leaves out come from testOrder, so the rows show only what decides the case.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import {
  awaitingPayment,
  canChangePayment,
  cashDue,
  collectLabel,
  officerConfirms,
  paymentPills,
} from './order-payment';
import { isOpen } from './order-status';

/**
 * Building blocks that the rows spread together; a later spread or field overrides an earlier one.
 */
const cash = { payment_method: 'cash' } as const;
const prepaid = { payment_method: 'shamcash_prepaid' } as const;
const paid = { ...prepaid, payment_status: 'paid' } as const;
const wallet = { order_source: 'personal_wallet' } as const;
const shipping = { fulfillment_type: 'shipping' } as const;

// Amount and label are worked out separately: a delivered cash order still yields 65,000, but its
// label becomes the order total. In the last row the order is both prepaid and paid from the
// wallet, and the wallet label wins.
test.each<[Partial<Order>, number, string]>([
  [{ ...cash, total: '65000' }, 65_000, 'للتحصيل'],
  [{ ...cash, status: 'delivered' }, 65_000, 'إجمالي الطلب'],
  [{ ...cash, ...shipping }, 0, 'للتحصيل'],
  [{ payment_method: 'shamcash_cod' }, 65_000, 'للتحصيل بشام كاش'],
  [prepaid, 65_000, 'بانتظار الدفع المسبق'],
  [{ ...paid, status: 'delivered' }, 0, 'مدفوع مسبقاً · لا تحصيل'],
  [{ ...paid, ...wallet, status: 'delivered' }, 0, 'مدفوع من الرصيد'],
])('%j collects %i under "%s"', (fields, due, label) => {
  const order = testOrder(fields);
  expect([cashDue(order), collectLabel(order, isOpen(order))]).toEqual([due, label]);
});

// A shipped order can await its prepayment without the captain being the one to confirm it. A
// returned order awaits nothing, even though it was never paid.
test.each<[Partial<Order>, boolean, boolean]>([
  [prepaid, true, true],
  [{ ...prepaid, ...shipping }, true, false],
  [{ ...prepaid, status: 'returned' }, false, false],
  [paid, false, false],
  [cash, false, false],
])('%j awaits a payment (%s) that the captain confirms (%s)', (fields, awaiting, confirms) => {
  const order = testOrder(fields);
  expect([awaitingPayment(order), officerConfirms(order)]).toEqual([awaiting, confirms]);
});

// Every row but the first two changes or omits one condition of an allowed order. Shipping alone
// blocks the change; at the stage "awaiting_handoff" it is allowed again, and after the handover
// it is blocked once more.
test.each<[Partial<Order>, boolean]>([
  [cash, true],
  [prepaid, true],
  [{}, false],
  [paid, false],
  [{ ...cash, status: 'new' }, false],
  [{ ...cash, ...wallet }, false],
  [{ ...cash, order_source: 'captain_sale' }, false],
  [{ ...cash, ...shipping }, false],
  [{ ...cash, ...shipping, shipping_stage: 'awaiting_handoff' }, true],
  [{ ...cash, ...shipping, shipping_stage: 'handed_to_carrier' }, false],
])('%j may change its payment: %s', (fields, allowed) => {
  expect(canChangePayment(testOrder(fields))).toBe(allowed);
});

// The keys are compared in sequence, so the door badge has to come before the payment badge.
// Payment on delivery shows "cod" even when its status is paid.
test.each<[Partial<Order>, string[]]>([
  [{ ...cash, delivery_mode: 'door' }, ['door']],
  [{ ...paid, delivery_mode: 'door' }, ['door', 'paid']],
  [prepaid, ['awaiting']],
  [{ payment_method: 'shamcash_cod', payment_status: 'paid' }, ['cod']],
])('%j shows the badges %j', (fields, keys) => {
  expect(paymentPills(testOrder(fields)).map(({ key }) => key)).toEqual(keys);
});
