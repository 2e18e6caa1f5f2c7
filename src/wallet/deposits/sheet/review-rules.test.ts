/*
 * Pins down the review rules as two tables: which action, decline option and lock follow from a
 * refusal, and which hint follows from an amount, a reason and the connection. Refusals and checks
 * are built by the real domain functions, so a change there can fail these tests too.
 */
import { deposit } from '@/domain/deposits/deposit.fixture';
import { depositRefusal } from '@/domain/deposits/deposit-refusal';
import { receivedCheck } from '@/domain/deposits/received-amount';
import { canDecline, isLocked, mainActionOf, reviewHint } from './review-rules';

const waiting = deposit();
const cancelled = deposit({ status: 'cancelled' });

// Columns after the name: refusal, deposit, action, whether declining is allowed, whether the
// input is locked. Code OV409 appears three times because its outcome depends on the deposit
// passed along: still waiting gives 'reviewed', cancelled gives 'back', undefined gives 'recheck'.
test.each([
  ['no refusal', null, waiting, 'confirm', true, false],
  ['no refusal of a finished deposit', null, cancelled, null, false, false],
  ['a lost answer', depositRefusal({ network: true }, waiting), waiting, 'resend', false, true],
  ['no access', depositRefusal({ access: true }, waiting), waiting, 'back', false, true],
  ['a service switched off', depositRefusal({ code: 'OV403' }, waiting), waiting, 'back', false, true],
  ['a deposit that has gone', depositRefusal({ code: 'OV409' }, cancelled), cancelled, 'back', false, true],
  ['a changed deposit', depositRefusal({ code: 'OV409' }, waiting), waiting, 'reviewed', true, false],
  ['one that cannot be found', depositRefusal({ code: 'OV409' }, undefined), waiting, 'recheck', true, false],
  ['any other refusal', depositRefusal({ message: 'مشغول' }, waiting), waiting, 'confirm', true, false],
])('after %s there is one way on', (_, refusal, task, action, declines, locked) => {
  expect([mainActionOf(task, refusal), canDecline(task, refusal), isLocked(refusal)]).toEqual([
    action,
    declines,
    locked,
  ]);
});

// Against the fixture's amount, 1,000 matches, 1,100 is too much and 900 falls short. The reason '
// ' shows that blanks do not count as one, and the offline row that the connection outranks a
// valid amount.
test.each([
  ['1,000', '', false, 'يُسجَّل استلام 1,000\u00a0ل.س بعد أن تعدّها بيدك.'],
  ['1,000', '', true, 'التأكيد يحتاج اتصالاً بالإنترنت.'],
  ['1,100', '', false, 'صحّح المبلغ المستلم ليُفعَّل التأكيد.'],
  ['900', ' ', false, 'اكتب سبب الفرق بين المطلوب والمستلم.'],
  ['900', 'كان معها أقل', false, 'يُسجَّل ما استلمته بعد العدّ: 900\u00a0ل.س (أقل من المطلوب).'],
])('%s with the reason "%s", offline: %s', (amount, reason, readonly, hint) => {
  expect(reviewHint(receivedCheck(waiting, amount, reason), 'ل.س', readonly)).toBe(hint);
});
