/*
 * Covers the path from template to chat link: filling placeholders, spotting leftovers,
 * normalizing the number and encoding the text.
 */
import { defaultTemplates, fill, unresolved, waLink, waNumber } from './whatsapp-templates';

test('the default message is filled with the names and the order number', () => {
  // In a plain replacement string $& would insert the matched placeholder; the name must come
  // through literally, trimmed of its spaces.
  const message = fill(defaultTemplates.no_answer, { customer: ' $& ', captain: 'سامر', orderNo: 101 });
  expect(message.split('\n\n')).toEqual([
    'مرحباً $& 🌿',
    'معك سامر، كابتن توصيل Olvessa.',
    'حاولت الاتصال بك لتحديد موعد مناسب لاستلام طلبك رقم 101، ولم أتلقَّ رداً.',
    'يرجى الرد على هذه الرسالة بالوقت المناسب للتواصل وتنسيق استلام الطلب. شكراً لك.',
  ]);
  expect(unresolved(message)).toBe(false);
});

test('the message still reads well without names', () => {
  // A blank name counts as missing, so the placeholder goes together with the space before it, and
  // the introduction is swapped for a team one.
  const message = fill(defaultTemplates.phone_off, { customer: ' ', captain: null, orderNo: 101 });
  expect(message.split('\n\n').slice(0, 2)).toEqual(['مرحباً 🌿', 'معك فريق توصيل Olvessa.']);
  expect(fill('\n\nأنا {اسم_الكابتن} \t\n\nشكراً\n', { orderNo: 1 })).toBe('أنا فريق توصيل Olvessa\n\nشكراً');
});

test.each([
  ['{الاسم}', true],
  ['{ }', false],
  ['{}', false],
  ['{الاسم', false],
])('%s is unresolved: %s', (text, open) => {
  expect(unresolved(text)).toBe(open);
});

// A number needs 9 to 15 digits after conversion, so +12345678 fails with eight. One Persian digit
// is enough to refuse the text, and a number with a leading zero needs a country.
test.each([
  ['0944 123 456', undefined, '963944123456'],
  ['٠٩٤٤١٢٣٤٥٦', undefined, '963944123456'],
  ['963944123456', undefined, '963944123456'],
  ['+1 212 555 0100', undefined, '12125550100'],
  ['00961 71 123456', undefined, '96171123456'],
  ['+12345678', undefined, null],
  ['+963+944123456', undefined, null],
  ['944123456', undefined, null],
  ['۰۹۴۴۱۲۳۴۵۶', undefined, null],
  ['0944123456۷', undefined, null],
  ['0944123456', '', null],
  [undefined, undefined, null],
])('the number %s with the country %s', (phone, country, number) => {
  expect(waNumber(phone, country)).toBe(number);
});

test('the link carries the whole message', () => {
  // encodeURIComponent leaves parentheses and the apostrophe as they are.
  expect(waLink('963944123456', "a&b (c)'ص")).toBe("https://wa.me/963944123456?text=a%26b%20(c)'%D8%B5");
});
