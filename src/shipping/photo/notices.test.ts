/*
 * Checks the plain functions behind the notices: the words and tone of a due chip, the choice of
 * the newest receipt, the file names, and the time limits and failure texts of an upload. Nothing
 * is rendered and nothing is waited for, as times go in as values.
 */
import { dueChip } from '@/shipping/due-chip';
import { latestReceipt, receiptFileName, sharedNoticeName } from './notice-files';
import { uploadFailureMessage, uploadNotice } from './upload-progress';

// Days may come as text or as a number: '3.7' is told as 3 days and -1 as today.
test.each([
  [{ state: 'pickup', days: '3.7' }, 'حان وقت الاستلام · منذ 3 أيام', 'warning'],
  [{ state: 'pickup', days: -1 }, 'حان وقت الاستلام · اليوم', 'warning'],
  [{ state: 'return', days: 1 }, 'حان موعد استردادها · منذ يوم', 'danger'],
  [{ state: 'return', days: 2 }, 'حان موعد استردادها · منذ يومين', 'danger'],
] as const)('%o is told as "%s"', (due, label, tone) => {
  expect(dueChip({ order_id: 'o', ...due })).toEqual({ label, tone });
});

test('the newest photo counts, of one moment the last, and one without a time never before another', () => {
  const receipt = (id: string, created_at: string) => ({
    id,
    created_at,
    bucket: 'b',
    path: id,
    mime_type: 'image/jpeg',
  });
  // Newer and twin are one moment, since 10:00 at +03:00 is 07:00 UTC, so their place in the list
  // decides.
  const [older, newer, twin, timeless] = [
    receipt('older', '2025-03-01T10:00:00Z'),
    receipt('newer', '2025-03-02T10:00:00+03:00'),
    receipt('twin', '2025-03-02T07:00:00Z'),
    receipt('timeless', ''),
  ];
  expect(latestReceipt([newer, older, timeless])?.id).toBe('newer');
  expect(latestReceipt([newer, twin, older])?.id).toBe('twin');
  expect(latestReceipt([])).toBeNull();
});

test('photos have names that every file system takes', () => {
  expect(receiptFileName(7, 'updated', 'image/png', 12)).toBe('shipping-notice-7-updated-12.png');
  expect(sharedNoticeName(7, 'image/webp')).toBe('olvessa-notice-7.jpg');
  // The number comes from the server: it must not lead out of the cache.
  expect(sharedNoticeName(JSON.parse('"../7"'), 'image/png')).toBe('olvessa-notice-..-7.png');
});

test('a slow upload is told, then given up, and the photo can be sent again', () => {
  // Both limits belong to the later answer: 8,000 is already slow, 45,000 already stalled.
  expect([7_999, 8_000, 45_000].map(uploadNotice)).toEqual(['none', 'slow', 'stalled']);
  expect(uploadFailureMessage(new Error('STALLED'))).toContain('لن تتكرر');
  // A plain string is not an Error, so its text is dropped for the general message.
  expect(uploadFailureMessage('lost')).toBe('تعذّر رفع الصورة. أعد المحاولة بالصورة نفسها.');
});
