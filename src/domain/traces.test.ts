/*
 * Checks the findings that decide, from the day before a change and the day after it, whether that
 * change has arrived. The records at the top are small variations of each other, and the helpers
 * wrap them into snapshots, so that cases differ in the details that a finding has to notice. A
 * hit is true, a record, or null for something that is gone; a miss is false or undefined.
 */
import { testItem, testOrder } from './order-fixture';
import type { Decision, Followup } from './records/followup';
import type { PriceRequest, Workbench } from './records/order';
import type { CaptainSnapshot } from './records/snapshot';
import type { Withdrawal } from './records/wallet';
import { testSnapshot } from './snapshot-fixture';
import {
  type Finding,
  findChangedFollowup,
  findDecision,
  findEndedFollowup,
  findFollowup,
  findLeftWithdrawal,
  findParcelStep,
  findPayment,
  findPlan,
  findPriceRequest,
  findPrices,
  findReassignment,
  findSale,
  findStatus,
  findWithdrawalStage,
  findWithdrawnEdit,
  findWithdrawnHandoff,
} from './traces';

const visited = testOrder({ id: 'a', status: 'no_answer', status_at: '2026-03-01T08:00:00Z' });
/**
 * The status is the same as in visited, so the later status_at has to show that it was recorded
 * once more.
 */
const again = { ...visited, status_at: '2026-03-01T09:00:00Z', captain_note: 'بعد العصر' };
const paid = { ...visited, payment_status: 'paid', payment_method: 'shamcash_prepaid' } as const;
/**
 * The cases ask for 14:00:00.000Z. The +00:00 form is the same moment in other text, so times have
 * to be compared as moments, and the result carries the text of the day.
 */
const planned = { ...visited, captain_eta: '2026-03-01T14:00:00+00:00' };
const priced = { ...visited, order_items: [{ ...testItem('tea', 2), unit_price: 900 }] };
/**
 * The changed content_revision tells that the edit went into the order, although the edits list is
 * empty just as after taking it back.
 */
const revised = { ...visited, content_revision: 2 };
const sale = testOrder({
  id: 's',
  order_no: 7,
  order_source: 'captain_sale',
  order_items: [testItem('tea', 2), testItem('salt', 1)],
});
const decision = { id: 'd', order_id: 'a', reason: 'price', note: 'خصم' } as Decision;
/**
 * Version 2 makes it new against a day that lists the same id with version 1.
 */
const call = {
  id: 'f',
  order_id: 'a',
  kind: 'call',
  status: 'open',
  version: 2,
  due_at: '2026-03-01T10:00:00+00:00',
} as const satisfies Followup;

const day = (orders: CaptainSnapshot['orders'], more: Partial<CaptainSnapshot> = {}) =>
  testSnapshot({ orders, ...more });
const withOperations = (decisions: Decision[], followups: Followup[] = []) =>
  day([visited], { operations: { followups, revisions: [], decisions, settings: {} } });
const withPayout = (open: Withdrawal) => day([], { withdrawals: { open: [open], done: [] } });
/**
 * The empty lists count as proof: findGone gives null for a list without the record, but false
 * when the list itself is undefined.
 */
const withWorkbench = (orders: CaptainSnapshot['orders'], workbench: Partial<Workbench> = {}) =>
  day(orders, { workbench: { incoming: [], outgoing: [], edits: [], ...workbench } });
/**
 * An offer that is still listed as withdrawn counts as gone, because offers that aren't pending
 * are filtered out first.
 */
const offer = { id: 'o', order_id: 'a', status: 'pending', to: 'سامر' };
const edit = { id: 'e', order_id: 'a', items: [] };
/**
 * The null stage_note equals the empty note that the cases ask for. Stage and note can repeat, so
 * the step from revision 2 to 3 is what marks a second visit.
 */
const payout = { id: 'w', stage: 'no_answer', stage_note: null, revision: 2 } as Withdrawal;
/**
 * It is approved already and still has to be found, and its '50000' has to equal the '50,000'
 * asked for.
 */
const wish = { id: 'p', order_id: 'a', status: 'approved', new_total: '50000' } as PriceRequest;

/**
 * This parcel passes to waiting; given and taken are the two orders afterwards. taken must bear
 * the waybill AB1: if waiting stays as it was, given alone is no proof.
 */
const parcel = testOrder({ id: 'p', shipping_stage: 'arrived', waybill_no: 'AB1' });
const waiting = testOrder({ id: 'w', shipping_stage: 'awaiting_handoff' });
const given = { ...parcel, status: 'cancelled', shipping_stage: 'reassigned' } as const;
const taken = { ...waiting, shipping_stage: 'arrived', waybill_no: 'AB1' } as const;
const handed = { ...waiting, shipping_stage: 'handed_to_carrier' } as const;

/**
 * The order differs from that in sale, as goods are sorted before they are compared. Without the
 * first entry just the tea is left, which no longer matches.
 */
const goods = [
  { product_id: 'salt', qty: 1 },
  { product_id: 'tea', qty: 2 },
];
/**
 * Both payment cases share this: a payment that was there before is found too, but with changed
 * false.
 */
const isPaid = findPayment('a', ({ payment_status }) => payment_status === 'paid');

// The days stand as before, then after. The two cases of a payout that is gone turn on savedAt:
// the days must lie less than 180,000 ms apart, or somebody else may have moved it since.
test.each<[string, Finding<unknown>, CaptainSnapshot, CaptainSnapshot, unknown]>([
  ['the same visit once more', findStatus('a', 'no_answer', null), day([visited]), day([again]), true],
  ['no visit', findStatus('a', 'no_answer', null), day([visited]), day([visited]), false],
  ['a visit with another note', findStatus('a', 'no_answer', 'غداً'), day([visited]), day([again]), false],
  [
    'an order restored, though the server dates that elsewhere',
    findStatus('a', 'assigned', null),
    day([{ ...visited, status: 'cancelled' }]),
    day([{ ...visited, status: 'assigned' }]),
    true,
  ],
  ['an order that is gone', findStatus('a', 'no_answer', null), day([visited]), day([]), false],
  [
    'a plan',
    findPlan('a', null, '2026-03-01T14:00:00.000Z'),
    day([visited]),
    day([planned]),
    { captain_note: null, captain_eta: planned.captain_eta },
  ],
  [
    'a plan cleared to an empty text',
    findPlan('a', null, null),
    day([planned]),
    day([{ ...visited, captain_note: '' }]),
    { captain_note: null, captain_eta: null },
  ],
  ['no plan', findPlan('a', null, '2026-03-01T14:00:00.000Z'), day([visited]), day([visited]), false],
  [
    'a payment',
    isPaid,
    day([visited]),
    day([paid]),
    expect.objectContaining({ method: 'shamcash_prepaid', status: 'paid', changed: true }),
  ],
  ['a payment of before', isPaid, day([paid]), day([paid]), expect.objectContaining({ changed: false })],
  [
    'a wish for a total that was granted at once',
    findPriceRequest('a', '50,000'),
    day([visited]),
    day([visited], { prices: [wish] }),
    wish,
  ],
  [
    'a wish for another total',
    findPriceRequest('a', '40000'),
    day([visited]),
    day([visited], { prices: [wish] }),
    undefined,
  ],
  [
    'new prices',
    findPrices('a', [{ item_id: 'line-tea-2', unit_price: 900 }]),
    day([visited]),
    day([priced]),
    true,
  ],
  ['a request', findDecision('a', 'price', 'خصم '), withOperations([]), withOperations([decision]), decision],
  [
    'an older request',
    findDecision('a', 'price', 'خصم'),
    withOperations([decision]),
    withOperations([decision]),
    undefined,
  ],
  [
    'a reminder',
    findFollowup('a', 'call', Date.parse(call.due_at)),
    withOperations([], [{ ...call, version: 1 }]),
    withOperations([], [call]),
    call,
  ],
  [
    'a reminder for another time',
    findFollowup('a', 'call', Date.parse('2026-03-01T11:00:00Z')),
    withOperations([]),
    withOperations([], [call]),
    undefined,
  ],
  ['a follow-up that ended', findChangedFollowup(call), withOperations([], [call]), withOperations([]), null],
  [
    'a reminder that was cancelled, and is listed all the same',
    findEndedFollowup('f'),
    withOperations([], [call]),
    withOperations([], [{ ...call, status: 'cancelled' }]),
    null,
  ],
  [
    'an offer taken back, and listed all the same',
    findWithdrawnHandoff('o', 'a'),
    withWorkbench([visited], { outgoing: [offer] }),
    withWorkbench([visited], { outgoing: [{ ...offer, status: 'withdrawn' }] }),
    null,
  ],
  [
    'an offer that was accepted before',
    findWithdrawnHandoff('o', 'a'),
    withWorkbench([visited], { outgoing: [offer] }),
    withWorkbench([]),
    false,
  ],
  [
    'an edit that was priced before it was taken back',
    findWithdrawnEdit('e', 'a'),
    withWorkbench([visited], { edits: [edit] }),
    withWorkbench([revised]),
    false,
  ],
  ['a parcel handed over', findParcelStep('w', 'handoff'), day([waiting]), day([handed]), true],
  [
    'a parcel that was in that stage already',
    findParcelStep('p', 'arrived'),
    day([parcel]),
    day([parcel]),
    false,
  ],
  ['a parcel passed on', findReassignment('p', 'w'), day([parcel, waiting]), day([given, taken]), true],
  [
    'a parcel that went to a third order',
    findReassignment('p', 'w'),
    day([parcel, waiting]),
    day([given, waiting]),
    false,
  ],
  [
    'a visit to a marketer that was the same before',
    findWithdrawalStage('w', 'no_answer', ''),
    withPayout(payout),
    withPayout(payout),
    false,
  ],
  [
    'the same visit to her once more',
    findWithdrawalStage('w', 'no_answer', ''),
    withPayout(payout),
    withPayout({ ...payout, revision: 3 }),
    true,
  ],
  [
    'a payout passed on',
    findLeftWithdrawal('w'),
    withPayout(payout),
    day([], { withdrawals: { open: [], done: [] }, savedAt: 150_000 }),
    null,
  ],
  [
    'a payout that has gone since, with whomever',
    findLeftWithdrawal('w'),
    withPayout(payout),
    day([], { withdrawals: { open: [], done: [] }, savedAt: 600_000 }),
    false,
  ],
  ['a sale', findSale(goods), day([]), day([sale]), { order_id: 's', order_no: 7 }],
  ['an older sale of the same goods', findSale(goods), day([sale]), day([sale]), undefined],
  ['a sale of other goods', findSale(goods.slice(1)), day([]), day([sale]), undefined],
])('%s', (_, find, before, after, found) => {
  // The finding takes the later day first, the reverse of the table. toEqual keeps false,
  // undefined and null apart, so a miss can't pass for something that is gone.
  expect(find(after, before)).toEqual(found);
});
