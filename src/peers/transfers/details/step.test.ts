/*
 * Checks the three parts of a step: the payload built from the form, the request kept across
 * retries, and the outcome read from the server. The first and last are tables of cases around one
 * sample transfer at revision 1, and the server is a small stub whose failures and revisions come
 * from the row.
 */
import { NetworkError } from '@/core/backend/errors';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { createKeptStep, emptyForm, type StepAction, type StepForm, stepPayload, takeStep } from './step';

/**
 * The cast allows a sample with just the fields that these cases need.
 */
const transfer = {
  id: 'transfer',
  kind: 'stock',
  revision: 1,
  items: [
    { product_id: 'soap', name: 'صابون', qty: 5 },
    { product_id: 'oil', name: 'زيت', qty: 2 },
  ],
} as PeerTransferDetails;
/**
 * Keeps the items of the stock sample, so the cash rows also prove that no items enter their
 * payload.
 */
const cash: PeerTransferDetails = { ...transfer, kind: 'cash' };

// An object is the exact payload expected, a string a part of the error text. The Arabic digit ٣
// becomes 3 while the untouched oil stays at 2. An empty count fails the digits check; 9999999999
// passes it but is not an accepted quantity.
test.each<[StepAction, PeerTransferDetails, Partial<StepForm>, object | string]>([
  ['accept', cash, {}, {}],
  ['reject', cash, { reason: ' لم يحدث ' }, { note: 'لم يحدث', not_received: true }],
  ['cancel', cash, { reason: 'خطأ' }, { note: 'خطأ' }],
  ['cancel', cash, { reason: '  ' }, 'اختر سبباً'],
  ['dispute', cash, { reason: 'نقص', amount: ' ' }, { note: 'نقص' }],
  ['dispute', cash, { reason: 'نقص', amount: '٠' }, { note: 'نقص', actual_amount: '0.00' }],
  ['dispute', cash, { reason: 'نقص', amount: '1,000' }, 'دون فواصل'],
  [
    'dispute',
    transfer,
    { reason: 'نقص', counts: { soap: '٣' } },
    {
      note: 'نقص',
      items: [
        { product_id: 'soap', qty: 3 },
        { product_id: 'oil', qty: 2 },
      ],
    },
  ],
  ['dispute', transfer, { reason: 'نقص', counts: { soap: '' } }, 'العدد الفعلي لكل منتج'],
  ['dispute', transfer, { reason: 'نقص', counts: { soap: '9999999999' } }, 'كميات فعلية صحيحة'],
])('%s of %j with %j', (action, about, form, expected) => {
  // Wrapped in a function so that toThrow can catch the error.
  const read = () => stepPayload(action, about, { ...emptyForm, ...form });
  if (typeof expected === 'string') expect(read).toThrow(expected);
  else expect(read()).toEqual(expected);
});

test('a step keeps its request and revision until it says something else or is chosen anew', () => {
  const kept = createKeptStep();
  const first = kept.of('reject', { note: 'أ' }, 1);
  // Revision 2 is offered, but the content is the same, so the first request comes back with
  // revision 1.
  expect(kept.of('reject', { note: 'أ' }, 2)).toEqual(first);
  const second = kept.of('reject', { note: 'ب' }, 2);
  expect(second).toMatchObject({ revision: 2, payload: { note: 'ب' } });
  expect(second.request).not.toBe(first.request);
  // Without this the same note would still return revision 2.
  kept.forget();
  expect(kept.of('reject', { note: 'ب' }, 3)).toMatchObject({ revision: 3 });
});

const refused = new Error('غير متاح');
const lost = new NetworkError();

// The columns are the failure of the action, then the revision or error that the following read
// gives. Revision 2 after a lost answer counts as possibly own; after a refusal it belongs to
// another step. Revision 1 means nothing changed, so fresh is null.
test.each<[string, Error | null, number | Error, object]>([
  ['it worked', null, 2, { fresh: { revision: 2 }, isOwn: true, message: '' }],
  ['its answer was lost, and it is recorded', lost, 2, { fresh: { revision: 2 }, isOwn: true }],
  ['it was lost on its way', lost, 1, { fresh: null, message: lost.message }],
  ['nobody can tell', lost, lost, { fresh: null, message: lost.message }],
  ['another step came first', refused, 2, { fresh: { revision: 2 }, isOwn: false, message: 'غير متاح' }],
  ['it is refused', refused, 1, { fresh: null, message: 'غير متاح' }],
])('after a step, when %s', async (_, failure, found, expected) => {
  const api = {
    peerAction: async () => {
      if (failure) throw failure;
    },
    peerDetails: async () => {
      if (found instanceof Error) throw found;
      return { ...transfer, revision: found };
    },
  };
  const step = { request: 'request', revision: 1, action: 'accept', payload: {} } as const;
  // Matches only the fields a row names, so some rows leave out isOwn or message.
  expect(await takeStep(api, transfer, step)).toMatchObject(expected);
});
