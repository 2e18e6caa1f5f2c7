/*
 * Tests the receipt photo check and the rule for shipping days at their limits. Each refused photo
 * is a valid one with a change.
 */
import { shippingDaysValid } from './carrier-stock';
import { validateShippingReceipt } from './receipt-file';

const photo = { uri: 'file:///x.jpg', name: ' إشعار.jpg ', mimeType: 'image/jpeg', size: 10_485_760 };

test('accepts a photo up to the limit', () => {
  expect(validateShippingReceipt(photo)).toEqual({
    name: 'إشعار.jpg',
    mimeType: 'image/jpeg',
    size: 10_485_760,
  });
});

// The tab is refused although trimming would remove it, because control characters are sought in
// the untrimmed name. Cases with a second fault of size 0 show that name and type are tested
// before size.
test.each([
  [{ name: '  ' }, 'اسم الصورة غير صالح.'],
  [{ name: 'a.jpg\t' }, 'اسم الصورة غير صالح.'],
  [{ name: 'x'.repeat(121), size: 0 }, 'اسم الصورة غير صالح.'],
  [{ mimeType: 'image/jpg', size: 0 }, 'صوّر الإشعار بصيغة JPEG أو PNG.'],
  [{ size: 0 }, 'حجم الصورة يجب أن يكون حتى 10MB.'],
  [{ size: 1.5 }, 'حجم الصورة يجب أن يكون حتى 10MB.'],
  [{ size: 10_485_761 }, 'حجم الصورة يجب أن يكون حتى 10MB.'],
])('refuses a photo with %j', (change, message) => {
  expect(() => validateShippingReceipt({ ...photo, ...change })).toThrow(new Error(message));
});

// The pickup must come strictly before the return, so 5 and 5 fail.
test.each([
  [1, 2, true],
  [119, 120, true],
  [0, 5, false],
  [5, 5, false],
  [5, 121, false],
  [1.5, 3, false],
])('pickup after %d and return after %d days: %s', (pickup, back, valid) => {
  expect(shippingDaysValid(pickup, back)).toBe(valid);
});
