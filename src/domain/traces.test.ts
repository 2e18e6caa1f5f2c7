import { testItem, testOrder } from './order-fixture';
import type { Decision } from './records/followup';
import type { CaptainSnapshot } from './records/snapshot';
import { testSnapshot } from './snapshot-fixture';
import { type Finding, findDecision, findPayment, findSale, findStatus } from './traces';

const visited = testOrder({ id: 'a', status: 'no_answer', status_at: '2026-03-01T08:00:00Z' });
const again = { ...visited, status_at: '2026-03-01T09:00:00Z' };
const paid = { ...visited, payment_status: 'paid', payment_method: 'shamcash_prepaid' } as const;
const sale = testOrder({
  id: 's',
  order_no: 7,
  order_source: 'captain_sale',
  order_items: [testItem('tea', 2), testItem('salt', 1)],
});
const decision = { id: 'd', order_id: 'a' } as Decision;

const day = (orders: CaptainSnapshot['orders'], decisions: Decision[] = []) =>
  testSnapshot({ orders, operations: { followups: [], revisions: [], decisions, settings: {} } });
const goods = [
  { product_id: 'salt', qty: 1 },
  { product_id: 'tea', qty: 2 },
];

test.each<[string, Finding<unknown>, CaptainSnapshot, CaptainSnapshot, unknown]>([
  ['the same visit once more', findStatus('a', 'no_answer'), day([visited]), day([again]), true],
  ['no visit', findStatus('a', 'no_answer'), day([visited]), day([visited]), false],
  ['an order that is gone', findStatus('a', 'no_answer'), day([visited]), day([]), false],
  [
    'a payment',
    findPayment('a', ({ payment_status }) => payment_status === 'paid'),
    day([visited]),
    day([paid]),
    expect.objectContaining({ method: 'shamcash_prepaid', status: 'paid', changed: true }),
  ],
  ['a request', findDecision('a'), day([visited]), day([visited], [decision]), decision],
  ['an older request', findDecision('a'), day([visited], [decision]), day([visited], [decision]), undefined],
  ['a sale', findSale(goods), day([]), day([sale]), { order_id: 's', order_no: 7 }],
  ['an older sale of the same goods', findSale(goods), day([sale]), day([sale]), undefined],
  ['a sale of other goods', findSale(goods.slice(1)), day([]), day([sale]), undefined],
])('%s', (_, find, before, after, found) => {
  expect(find(after, before)).toEqual(found);
});
