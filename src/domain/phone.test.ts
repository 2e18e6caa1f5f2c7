/*
 * Checks how typed phone numbers become international digits and how typed logins become sign-in
 * addresses.
 */
import { loginId } from './login-id';
import { phone } from './phone';

// The plus of the country +961 is dropped, and without a country the leading zero stays.
test.each([
  ['+963 944 123 456', undefined, '963944123456'],
  ['٠٩٤٤ ۱۲۳ ٤٥٦', undefined, '963944123456'],
  ['00963944123456', undefined, '963944123456'],
  ['0944123456', '+961', '961944123456'],
  ['0944123456', '', '0944123456'],
  ['944123456', undefined, '944123456'],
  [null, undefined, ''],
])('the phone number %s with the country %s', (text, country, number) => {
  expect(phone(text, country)).toBe(number);
});

// 963123456 gains a zero instead of losing 963 as a country code.
test.each([
  ['0944123456', '0944123456@captain.invalid'],
  ['+963 944 123 456', '0944123456@captain.invalid'],
  ['00963944123456', '0944123456@captain.invalid'],
  ['٩٤٤١٢٣٤٥٦', '0944123456@captain.invalid'],
  ['963123456', '0963123456@captain.invalid'],
  ['12345678', '12345678@captain.invalid'],
  [' Captain٧@Example.COM ', 'captain7@example.com'],
])('%s signs in as %s', (typed, id) => {
  expect(loginId(typed)).toBe(id);
});
