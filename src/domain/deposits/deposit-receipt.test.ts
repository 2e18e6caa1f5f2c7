/*
 * Checks the receipt made from a confirmation's answer or from a stored deposit, and the text
 * shared from it. Incomplete data must give null, so that no receipt is shown without its proof.
 */
import { date } from '@/domain/date-text';
import { deposit } from './deposit.fixture';
import {
  confirmOutcome,
  custodyChange,
  declineOutcome,
  receiptOf,
  receiptShareText,
} from './deposit-receipt';

/**
 * The figures agree with each other: 0.2 + 999.9 = 1000.1, so the custody change must match the
 * amount received.
 */
const reply = {
  id: 'd1',
  deposit_no: '12',
  requested: '1000',
  received: 999.9,
  custody_before: 0.2,
  custody_after: '1000.1',
  confirmed_at: '2024-05-01T10:00:00Z',
};

/**
 * 750 received of 1000 requested leaves the 250 named in the shared text, and custody rises from
 * 100 to 850.
 */
const confirmed = deposit({
  status: 'confirmed',
  received: 750,
  difference_reason: 'دفعت جزءاً',
  custody_before: 100,
  custody_after: 850,
  confirmed_at: '2024-05-01T10:00:00Z',
  reversed: true,
});

test('makes a receipt of the answer to a confirmation', () => {
  // The answer carries no difference; 999.9 − 1000 must come out as −0.1 without a binary
  // remainder.
  const receipt = confirmOutcome(reply);
  expect(receipt).toEqual({
    id: 'd1',
    deposit_no: 12,
    reference: 'OV-DEP-12',
    name: '',
    requested: 1000,
    received: 999.9,
    difference: -0.1,
    difference_reason: null,
    currency: '',
    custody_before: 0.2,
    custody_after: 1000.1,
    confirmed_at: '2024-05-01T10:00:00Z',
  });
  expect(receipt && custodyChange(receipt)).toEqual({
    before: 0.2,
    after: 1000.1,
    delta: 999.9,
    direction: 'up',
    matches: true,
  });
});

// Each changed reply spoils one required field: the time, the custody afterwards or the type of
// the id.
test.each([
  null,
  [],
  { ...reply, confirmed_at: '' },
  { ...reply, custody_after: undefined },
  { ...reply, id: 1 },
])('an answer that proves nothing gives no receipt: %j', (answer) => {
  expect(confirmOutcome(answer)).toBeNull();
});

test('shares the receipt of a deposit that was reversed', () => {
  const receipt = receiptOf(confirmed);
  // The time is expected through date(), since its text depends on the device's zone. The last
  // line appears because the deposit was reversed.
  expect(receipt && receiptShareText(receipt).split('\n')).toEqual([
    'Olvessa · OV-DEP-12',
    'وصل استلام إيداع محفظة',
    'صاحبة الطلب: ليلى',
    'المبلغ المطلوب: 1,000\u00a0ل.س',
    'المبلغ المستلم: 750\u00a0ل.س',
    'الفرق: أقل من المطلوب بـ 250\u00a0ل.س',
    'سبب الفرق: دفعت جزءاً',
    date('2024-05-01T10:00:00Z'),
    'صحّحت الإدارة هذا الإيداع بعد تسجيله.',
  ]);
});

test('only a confirmed deposit has a receipt, only a declined one an outcome', () => {
  expect(receiptOf(deposit())).toBeNull();
  // Confirmation alone is not enough: without the custody before it there is no receipt.
  expect(receiptOf({ ...confirmed, custody_before: null })).toBeNull();
  const declined = deposit({ status: 'declined' });
  expect(declineOutcome(declined)).toBe(declined);
  expect(declineOutcome(confirmed)).toBeNull();
});
