/*
 * Checks how the steps open at a stage are sorted into groups, which client method records a step
 * and with what arguments, and that a handover without a photo is refused. The mocks of `client`
 * are shared by the tests, so their calls pile up: the table looks at the last call, and the
 * refusal test clears its mock first.
 */
import { testOrder } from '@/domain/order-fixture';
import type { ShippingStage } from '@/domain/records/shipping';
import { type ShippingOp, shippingOps } from '@/domain/shipping/steps';
import { groupOps } from './op-groups';
import { shippingCall } from './shipping-call';
import { emptyDraft, stepFields } from './step-fields';

test.each<[ShippingStage, ReturnType<typeof groupOps>]>([
  [
    'awaiting_confirmation',
    {
      primary: 'confirm',
      quick: ['contact_no_answer', 'contact_closed', 'contact_other'],
      others: [],
      cancel: true,
      reassign: false,
    },
  ],
  ['awaiting_handoff', { primary: 'handoff', quick: [], others: ['reopen'], cancel: true, reassign: true }],
  [
    'in_transit',
    {
      primary: 'arrived',
      quick: [],
      others: ['in_transit', 'delivery_failed', 'deliver', 'start_return', 'receive_return'],
      cancel: false,
      reassign: true,
    },
  ],
  ['return_started', { primary: 'receive_return', quick: [], others: [], cancel: false, reassign: true }],
  ['reassigned', { primary: null, quick: [], others: [], cancel: false, reassign: false }],
])('the choices at %s', (shipping_stage, groups) => {
  // The order's status has to go with its stage: 'awaiting_handoff' gives 'assigned',
  // 'return_started' gives 'in_delivery'.
  const status = shipping_stage.startsWith('awaiting') ? 'assigned' : 'in_delivery';
  expect(groupOps(shipping_stage, shippingOps(testOrder({ shipping_stage, status })), true)).toEqual(groups);
});

const client = {
  shippingContact: jest.fn(),
  shippingHandoff: jest.fn(),
  shippingProgress: jest.fn(),
  shippingDeliver: jest.fn(),
  shippingStartReturn: jest.fn(),
  shippingReceiveReturn: jest.fn(),
};

const company = { id: 'c', name: 'الساحل', tracking_url: '', return_loss_bearer: 'captain' } as const;

// The last column is the exact argument list. In the 'confirm' row, true is the `infoOk` set in
// the draft and false the `amountOk` left as it was.
test.each<[ShippingOp, keyof typeof client, unknown[]]>([
  ['confirm', 'shippingContact', ['o', 'confirmed', 'نعم', true, false]],
  ['cancel_by_customer', 'shippingContact', ['o', 'cancel', 'نعم']],
  ['handoff', 'shippingHandoff', ['o', 'SH-12', 'photo', 'نعم']],
  ['delivery_failed', 'shippingProgress', ['o', 'delivery_failed', 'نعم']],
  ['receive_return', 'shippingReceiveReturn', ['o', 'captain', 12.5, 'نعم']],
])('%s is recorded by %s', async (op, name, sent) => {
  // One draft serves every row and shows the tidying as well: ' sh-١٢ ' is sent as 'SH-12', ' نعم
  // ' as 'نعم' and '١٢٫٥' as the number 12.5.
  const draft = { ...emptyDraft, waybill: ' sh-١٢ ', note: ' نعم ', loss: '١٢٫٥', infoOk: true };
  await shippingCall('o', op, stepFields(op, draft, 'photo', company), client);
  expect(client[name]).toHaveBeenLastCalledWith(...sent);
});

test('no parcel is handed over without its photo', async () => {
  // The handover row above has already called this mock, so without clearing it the last check
  // would fail.
  client.shippingHandoff.mockClear();
  // The waybill is filled in and the photo is null, which leaves the photo as the reason for the
  // refusal.
  const fields = stepFields('handoff', { ...emptyDraft, waybill: 'SH-1' }, null, company);
  await expect(shippingCall('o', 'handoff', fields, client)).rejects.toThrow('صوّر إشعار الشحن');
  expect(client.shippingHandoff).not.toHaveBeenCalled();
});
