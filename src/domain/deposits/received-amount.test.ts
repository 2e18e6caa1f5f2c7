/*
 * Checks the validation of a received amount, of a decline reason, and the wording of differences.
 * The main table types an amount and a reason against one deposit and compares only the listed
 * fields of the result. Its rows sit on the limits: a cent below, a cent above, zero, and reasons
 * just too short or too long.
 */
import { deposit } from './deposit.fixture';
import { amountText, declineCheck, differenceWords, receivedCheck } from './received-amount';

/**
 * Shared by the equal amount and by the refusals made before any comparison, which report no
 * difference.
 */
const same = { difference: 0, direction: 'same', needsReason: false, reason: null };
const less = { received: 999.99, difference: -0.01, direction: 'less', needsReason: true };

test.each([
  ['1000.00', 'أي سبب', { ...same, ok: true, received: 1000, error: null, message: '' }],
  ['999.99', ' دفعت أقل ', { ...less, ok: true, reason: 'دفعت أقل', error: null }],
  [' ', '', { ...same, ok: false, received: null, error: 'empty', message: 'اكتب المبلغ الذي استلمته.' }],
  ['1,00', '', { ...same, ok: false, received: null, error: 'invalid' }],
  ['0', '', { ...same, ok: false, received: 0, error: 'zero' }],
  ['1000.01', 'سبب كافٍ', { ok: false, direction: 'more', needsReason: true, reason: null, error: 'more' }],
  ['999.99', ' لا ', { ...less, ok: false, reason: null, error: 'reason' }],
  ['999.99', 'x'.repeat(301), { ...less, ok: false, reason: null, error: 'reason_long' }],
])('received "%s" of 1000 with the reason "%s"', (text, reason, expected) => {
  // The requested 1000.004 rounds to 100000 cents, so typing 1000.00 counts as the same amount and
  // the reason given with it is dropped.
  expect(receivedCheck(deposit({ amount: 1000.004 }), text, reason)).toMatchObject(expected);
});

test('a decline needs a reason of sensible length', () => {
  // Only two characters remain after trimming, one short of the minimum.
  expect(declineCheck(' لا ')).toEqual({ ok: false, reason: null, message: 'اكتب سبب تعذّر الاستلام.' });
  expect(declineCheck('x'.repeat(301)).message).toBe('السبب طويل؛ اختصره في 300 حرف.');
  expect(declineCheck(' لم تردّ ')).toEqual({ ok: true, reason: 'لم تردّ', message: '' });
});

// The sign chooses the words and is not printed. 0.004 is below half a cent and reads as equal.
test.each([
  [-250, 'أقل من المطلوب بـ 250\u00a0ل.س'],
  [12.5, 'أكثر من المطلوب بـ 12.5\u00a0ل.س'],
  [0.004, 'مطابق للمبلغ المطلوب'],
])('words the difference %d', (difference, text) => {
  expect(differenceWords(difference, 'ل.س')).toBe(text);
});

test('writes an amount to the cent', () => {
  // Trailing zeros are not kept, and the text "0.999" rounds up to 1.
  expect([1500, 1500.5, '0.999'].map(amountText)).toEqual(['1500', '1500.5', '1']);
});
