/*
 * Checks the texts and links of the WhatsApp notices. The helper message builds a link and reads
 * the decoded text back out of it, so the expectations compare what the customer would read and
 * not the encoded address.
 */
import { testOrder } from '@/domain/order-fixture';
import { type NoticeOptions, renderTemplate, trackingLink, whatsappNoticeLink } from './notices';

/**
 * The name holds "$&", which has a special meaning in a replacement string, and "{days}", which
 * looks like a placeholder. Both have to reach the customer unchanged. The space in the waybill
 * shows where encoding applies.
 */
const order = testOrder({ waybill_no: 'A B', customer_name: 'سلمى $& {days}' });

function message(notice: string | null, options: NoticeOptions, from = order): string | null {
  const link = whatsappNoticeLink(from, notice, options);
  return link && new URL(link).searchParams.get('text');
}

test('the hand-over notice tells all that is known', () => {
  const options = { company: 'النجم', trackingTemplate: 'https://track.example/{waybill}' };
  // The waybill stays "A B" in its own line and becomes "A%20B" only inside the tracking link.
  expect(message('https://photo.example/1', options)).toBe(
    [
      'السلام عليكم سلمى $& {days}، شحنة طلبك رقم #101 سُلّمت لشركة الشحن النجم.',
      'رقم البوليصة: A B',
      'رابط التتبّع: https://track.example/A%20B',
      'صورة إشعار الشحن: https://photo.example/1',
    ].join('\n'),
  );
  expect(message(null, {}, testOrder())).toBe('السلام عليكم سلمى، شحنة طلبك رقم #101 سُلّمت لشركة الشحن.');
});

test('a reminder uses the captain’s text, or the default while that is blank', () => {
  const reminder = { purpose: 'pickup_reminder', company: 'النجم' } as const;
  // The "{days}" from the name is not turned into 4, because inserted values are not scanned
  // again. The unknown "{x}" stays, and so do the outer spaces.
  expect(message(null, { ...reminder, template: ' {name}: {waybill} {x} ', days: 4 })).toBe(
    ' سلمى $& {days}: A B {x} ',
  );
  // With no days given the placeholder becomes empty, which leaves two spaces in a row.
  expect(message(null, { ...reminder, template: ' ' })).toBe(
    'السلام عليكم سلمى $& {days}، شحنتك وصلت إلى شركة الشحن النجم (بوليصة A B) منذ  أيام وتنتظر استلامك. نرجو استلامها في أقرب وقت.',
  );
});

test('the link goes to the customer’s international number, or nowhere', () => {
  expect(whatsappNoticeLink(order)).toContain('/963944123456?text=');
  expect(whatsappNoticeLink(order, null, { country: '90' })).toContain('/90944123456?text=');
  expect(whatsappNoticeLink(testOrder({ customer_phone: '-' }))).toBeNull();
});

test('every placeholder is filled, in a tracking link only the first', () => {
  // The value 0 is printed, since only null and undefined become empty text.
  expect(renderTemplate('{days}/{days}{}', { days: 0 })).toBe('0/0{}');
  expect(trackingLink('{waybill}/{waybill}', "$&'")).toBe("%24%26'/{waybill}");
  expect(trackingLink('', 'A')).toBeNull();
  expect(trackingLink('{waybill}', null)).toBeNull();
});
