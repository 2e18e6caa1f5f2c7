/*
 * Checks the peer rules as plain functions: reading amounts, building payloads, restoring kept
 * drafts, repeating a transfer, and wording disputes, periods and failures. The tests share a few
 * fixtures, namely ids, a valid stock draft, a transfer context and a kept envelope, and each case
 * changes just the part it is about. Refusals are matched by a fragment of their Arabic message,
 * so rewording a message can break a case here.
 */
import { NetworkError } from '@/core/backend/errors';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { peerActualAmount, peerAmount } from './amounts';
import { disputeSummary } from './dispute-summary';
import {
  emptyDraft,
  keptGoods,
  type PeerDraft,
  peerRepeatDraft,
  restorePeerDraft,
  restoreStockRequestDraft,
} from './drafts';
import { isUncertain, peerErrorText } from './failures';
import { peerPayload, peerStockRequestPayload, type TransferContext } from './payload';
import { peerPeriod } from './period';

/**
 * Repeats one hex digit in the 8-4-4-4-12 shape of a UUID: `id('1')` gives
 * 11111111-1111-1111-1111-111111111111. Ids of products therefore sort by their letter, soap (a)
 * before oil (b).
 */
const id = (digit: string) => [8, 4, 4, 4, 12].map((length) => digit.repeat(length)).join('-');
const [own, request, soap, oil] = ['1', '2', 'a', 'b'].map(id) as [string, string, string, string];

/**
 * Valid as it stands against `context`. Oil is put in before soap on purpose for the ordering
 * check: the payload has to list soap first.
 */
const draft = (change: Partial<PeerDraft>): PeerDraft => ({
  ...emptyDraft('stock', own, request),
  receiverId: 'lama',
  quantities: { [oil]: 1, [soap]: 2 },
  ...change,
});
const cash = (amount: string): Partial<PeerDraft> => ({ kind: 'cash', amount });

// Arabic and Persian digits and the Arabic decimal sign are read, and leading zeros fall away.
// Grouping signs, a bare point, a sign, three decimals, eleven whole digits and empty text fail on
// format, whereas 0.00 is well formed and fails on range.
test.each([
  [' 7 ', '7.00'],
  ['٠٫٥', '0.50'],
  ['007.5', '7.50'],
  ['۱۲۳٫۴', '123.40'],
  ['9999999999.99', '9999999999.99'],
  ['0.00', 'بين 0.01'],
  ...['1,000', '.5', '5.', '+5', '0.001', '١٬٠٠٠', '12345678901', ''].map((typed) => [typed, 'دون فواصل']),
])('the amount "%s" is read as %s', (typed, expected) => {
  const read = () => peerAmount(typed ?? '');
  // An expectation that starts with a digit is a result; otherwise it is a fragment of the error
  // message.
  if (/^\d/.test(expected ?? '')) expect(read()).toBe(expected);
  else expect(read).toThrow(expected);
});

// Unlike `peerAmount`, `peerActualAmount` accepts zero, because a captain may report that no money
// arrived. The format rule still holds, so three decimals are refused.
test('what arrived may be nothing', () => {
  expect(['000', '٠٫٠', '4'].map(peerActualAmount)).toEqual(['0.00', '0.00', '4.00']);
  expect(() => peerActualAmount('0.000')).toThrow('دون فواصل');
});

const product = (name: string, productId: string, available: number) => ({
  id: productId,
  name,
  on_hand: 9,
  reserved: 0,
  available,
});
/**
 * The limits differ so that each can be hit alone: 300 left for the day, 500 free, 800 for one
 * transfer. They mix text and numbers, which the comparison has to cope with.
 */
const context: TransferContext = {
  enabled: true,
  me: { id: 'samer' },
  captains: ['samer', 'lama'].map((name) => ({ id: name, name, warehouse_name: null, favorite: false })),
  products: [product('صابون', soap, 2), product('زيت', oil, 1)],
  cash: { balance: '900', held: 400, available: '500' },
  currency: 'ل.س',
  max_amount: '800',
  daily_remaining: 300,
};

test('a draft becomes what the server reads', () => {
  expect(peerPayload(draft({ note: ' شكراً ' }), context)).toEqual({
    kind: 'stock',
    receiver_id: 'lama',
    items: [
      { product_id: soap, qty: 2 },
      { product_id: oil, qty: 1 },
    ],
    note: 'شكراً',
  });
  // 700 is above both the free 500 and the daily 300, and the service is off. It passes because a
  // correction is held to the limit of 800 alone.
  const correction = draft({ ...cash('700'), note: 'أعدت العد' });
  expect(peerPayload(correction, { ...context, enabled: false }, { correcting: true })).toEqual({
    kind: 'cash',
    receiver_id: 'lama',
    amount: '700.00',
    currency: 'ل.س',
    note: 'أعدت العد',
  });
});

// The columns are the change to the draft, the change to the context, whether it is a correction,
// and the expected fragment. Amounts sit one hundredth above the limit under test. For 500.01 the
// daily limit is lifted, and 800.01 is a correction so that the two earlier-failing limits stay
// out of the way.
test.each<[string, Partial<PeerDraft>, Partial<TransferContext>, boolean, string]>([
  ['a long note, before anything else', { note: 'م'.repeat(501) }, { enabled: false }, false, '500 حرف'],
  ['a service that is off', {}, { enabled: false }, false, 'غير مفعلة'],
  ['oneself', { receiverId: 'samer' }, {}, false, 'في محافظتك'],
  ['more cash than is free', cash('500.01'), { daily_remaining: null }, false, 'بعد الحجوزات'],
  ['more than one transfer may hold', cash('800.01'), {}, true, 'المحدد من الإدارة'],
  ['more than is left for the day', cash('300.01'), {}, false, 'اليومي'],
  ['more pieces than are free', { quantities: { [soap]: 3 } }, {}, false, 'للمنتج صابون'],
  ['an unknown product', {}, { products: [] }, true, 'للمنتج المحدد'],
  ['half a piece', { quantities: { [soap]: 0.5 } }, {}, false, 'كميات صحيحة'],
  ['nothing', { quantities: { [soap]: 0 } }, {}, false, 'من منتج واحد'],
])('%s is refused before sending', (_, change, other, correcting, text) => {
  expect(() => peerPayload(draft(change), { ...context, ...other }, { correcting })).toThrow(text);
});

test('a request asks for goods of the catalogue, however many the provider has', () => {
  const asked = { enabled: true, me: context.me, providers: context.captains, products: context.products };
  // 99 pieces are asked for while the context shows 2 available, and that must not be refused.
  const wanted = draft({ quantities: { [soap]: 99 } });
  expect(peerStockRequestPayload(wanted, asked)).toEqual({
    provider_id: 'lama',
    items: [{ product_id: soap, qty: 99 }],
    note: '',
  });
  expect(() => peerStockRequestPayload(wanted, { ...asked, products: [] })).toThrow('الكتالوج');
  expect(() => peerStockRequestPayload({ ...wanted, receiverId: '' }, asked)).toThrow('مزوّداً');
});

/**
 * A send that has begun: its `id` and `request` equal those of `draft({})`, which the restore
 * functions compare.
 */
const pending = { id: own, request, revision: 0, action: 'send', payload: {} };
const kept = (change: object = {}) => ({ schema: 1, owner: 'user', draft: draft({}), pending, ...change });

// The very same object comes back, not a copy, so the unknown field `more` survives. An id in
// capitals, an empty `repeat_source` and an absent `pending` are accepted too.
test('a kept draft comes back whole, with what a newer version added', () => {
  const upper = kept({
    draft: draft({ id: own.toUpperCase() }),
    pending: undefined,
    repeat_source: '',
    more: 1,
  });
  expect(restorePeerDraft(upper, 'user')).toBe(upper);
  expect(restorePeerDraft(kept(), 'user')?.pending).toEqual(pending);
});

// Each case spoils one part of an envelope that is otherwise valid, and the whole draft is given
// up, not just that part. The schema "1" as text does not count as the number 1.
test.each<[string, unknown]>([
  ['nothing', null],
  ['another version', kept({ schema: '1' })],
  ['another owner', kept({ owner: 'other' })],
  ['a list of quantities', kept({ draft: { ...draft({}), quantities: [] } })],
  ['a negative quantity', kept({ draft: draft({ quantities: { [soap]: -1 } }) })],
  ['a long note', kept({ draft: draft({ note: 'م'.repeat(501) }) })],
  ['a begun send of another draft', kept({ pending: { ...pending, request: own } })],
  ['half a revision', kept({ pending: { ...pending, revision: 0.5 } })],
  ['a source that is no id', kept({ repeat_source: 'x' })],
])('%s is no draft', (_, value) => {
  expect(restorePeerDraft(value, 'user')).toBeNull();
});

test('a kept request loses what does not belong to it, and keeps the rest', () => {
  // One usable row with a surplus price, one without a name, and one that is no object. Just the
  // first remains, without its price and with `image` set to null.
  const selected = [{ id: soap, name: 'صابون', price: 5 }, { id: oil }, 'زيت'];
  const restore = (change: object) => restoreStockRequestDraft(kept({ selected, ...change }), 'user');
  expect(restore({})).toEqual({
    schema: 1,
    owner: 'user',
    draft: draft({}),
    selected: [{ id: soap, name: 'صابون', image: null }],
    pending: { id: own, request, payload: {} },
  });
  // Here `pending` carries another id than the draft. It is dropped while the draft is kept,
  // whereas a draft of cash makes the whole result null.
  expect(restore({ pending: { ...pending, id: request }, selected: 'x' })).toMatchObject({ selected: [] });
  expect(restore({ pending: { ...pending, id: request } })).not.toHaveProperty('pending');
  expect(restore({ draft: draft({ kind: 'cash' }) })).toBeNull();
  // Goods rebuilt from a kept selection have no known stock, so their counts start at zero.
  expect(keptGoods(selected)).toEqual([
    { id: soap, name: 'صابون', image: null, on_hand: 0, reserved: 0, available: 0 },
  ]);
});

test('only the sender repeats a transfer, and only one of goods', () => {
  const sent = {
    id: own,
    kind: 'stock',
    is_sender: true,
    receiver_id: 'lama',
    items: [{ product_id: soap, name: 'صابون', qty: 2 }],
  } as PeerTransferDetails;
  // The copy takes the two new ids, and the receiver and quantities of the old transfer.
  expect(peerRepeatDraft(sent, request, soap)).toMatchObject({
    id: request,
    request: soap,
    receiverId: 'lama',
    quantities: { [soap]: 2 },
  });
  expect(() => peerRepeatDraft({ ...sent, is_sender: false }, request, soap)).toThrow('للمرسل');
  expect(() => peerRepeatDraft({ ...sent, kind: 'cash' }, request, soap)).toThrow('للمرسل');
  // Reusing the old transfer's id for the new draft is refused.
  expect(() => peerRepeatDraft(sent, own, soap)).toThrow('مراجع جديدة');
});

// Oil is missing from the product list given here, so it is told by the general word for a
// product. A received quantity of 0 is still listed, since that is the point of a dispute.
test('a dispute is told in one line', () => {
  const tell = (payload: object, action = 'dispute') =>
    disputeSummary({ action, payload }, [{ product_id: soap, name: 'صابون' }], (amount) => `[${amount}]`);
  const items = [
    { product_id: soap, qty: 0 },
    { product_id: oil, qty: 3 },
  ];
  expect(tell({ actual_amount: '0.00' })).toBe('المبلغ المستلم فعلياً: [0.00]');
  expect(tell({ items })).toBe('الكميات المستلمة فعلياً: صابون × 0، منتج × 3');
  // Empty text both for a dispute without details and for an action that is no dispute.
  expect([tell({}), tell({ items }, 'send')]).toEqual(['', '']);
});

// Both ends are included, so a week is today and the six days before it: 3 March goes back to 25
// February. A month starts on its first day, not thirty days back.
test.each([
  ['all', {}],
  ['today', { from: '2026-03-03', to: '2026-03-03' }],
  ['week', { from: '2026-02-25', to: '2026-03-03' }],
  ['month', { from: '2026-03-01', to: '2026-03-03' }],
] as const)('the period "%s"', (period, days) => {
  expect(peerPeriod(period, '2026-03-03')).toEqual(days);
});

// The third `Error` holds both "fetch" and "schema cache"; the missing service wins, so it is not
// taken for a lost call. The last failure is a bare string, whose text is not read, hence the
// general message and no uncertainty.
test.each<[unknown, string, boolean]>([
  [new NetworkError(), 'تعذّر الاتصال بالخادم', true],
  [new Error('Upstream Timeout'), 'Upstream Timeout', true],
  [new Error('المبلغ كبير'), 'المبلغ كبير', false],
  [
    new Error('PGRST202: fetch it from the schema cache'),
    'العمليات بين الكباتن غير متاحة بعد على الخادم.',
    false,
  ],
  ['network', 'تعذّر إكمال العملية. حاول مجدداً.', false],
])('the failure %s reads "%s"; lost: %s', (failure, text, lost) => {
  expect(peerErrorText(failure)).toBe(text);
  expect(isUncertain(failure)).toBe(lost);
});
