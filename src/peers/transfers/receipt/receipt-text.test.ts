/*
 * Pins down the wording of a receipt, both as the message that is shared and as the title, heading
 * and note of the sheet. Each case lays a small change over one accepted cash transfer, so what
 * differs in the result comes from that change alone.
 */
import type { PeerTransferDetails } from '@/domain/records/peer';
import { receiptTexts, sharedReceipt } from './receipt-text';

/**
 * Holds just the fields that the two functions read, hence the cast. It has both an amount and
 * units, so switching `kind` is enough to test goods.
 */
const transfer = {
  kind: 'cash',
  status: 'accepted',
  reference: 'OV-TR-1',
  sender_name: 'سامر',
  receiver_name: 'لمى',
  amount: '1250.50',
  currency: 'ل.س',
  units: 7,
  updated_at: '2026-03-01T10:00:00Z',
} as PeerTransferDetails;

test('a receipt is shared in six lines, which hide what the captain hides', () => {
  const lines = (change: Partial<PeerTransferDetails> = {}, hidden = false) =>
    sharedReceipt({ ...transfer, ...change }, hidden).split('\n');
  // The amount is joined to its currency by a non-breaking space. 10:00 UTC is 13:00 in Damascus,
  // hence "1:00".
  expect(lines()).toEqual([
    'Olvessa · إيصال استلام',
    'OV-TR-1',
    'من سامر إلى لمى',
    '1,250.5\u00a0ل.س',
    'تم الاستلام',
    expect.stringContaining('1:00'),
  ]);
  expect(lines({}, true)[3]).toBe('••••');
  expect(lines({ kind: 'stock', status: 'rejected' })).toMatchObject({
    0: 'Olvessa · إشعار إرسال وحجز',
    3: '7 قطعة',
    4: 'مرفوضة',
  });
});

// An `undefined` warning means that there is no note at all. The unknown status 'archived' comes
// back as its own label.
test.each([
  ['accepted', 'إيصال استلام معتمد', 'اكتمل الاستلام', false],
  ['pending', 'إشعار إرسال وحجز', 'أُرسلت وبانتظار الاستلام', true],
  ['disputed', 'إشعار إرسال وحجز', 'بحاجة للمطابقة', true],
  ['cancelled', 'سجل العملية', 'ملغاة', undefined],
  ['archived', 'سجل العملية', 'archived', undefined],
])('the receipt of a transfer that is %s', (status, title, heading, isWarning) => {
  const texts = receiptTexts({ ...transfer, status } as PeerTransferDetails);
  expect(texts).toMatchObject({ title, heading });
  expect(texts.note?.isWarning).toBe(isWarning);
});
