/*
 * Pins how a failed confirmation or decline is classified and worded by depositRefusal. The first
 * table pairs a failure with the deposit found afterwards and checks the kind, the retry and a
 * fragment of the detail; the second checks that the wording follows the action. Many rows satisfy
 * more than one condition on purpose, so they fix the order of the checks.
 */
import type { InvestDeposit } from '@/domain/records/wallet';
import { deposit } from './deposit.fixture';
import { type DepositAction, type DepositFailure, depositRefusal } from './deposit-refusal';

const waiting = deposit();
const was = (status: string) => deposit({ status });

// Network wins over access in the first row. OV403 with a null row is "gone", but with a pending
// row it is "off". The not-found message means "gone" only while the row is unknown; beside a
// pending row it is "other". OV409 asks for a review if the pending row is at hand, otherwise for
// a refresh.
test.each<[DepositFailure, InvestDeposit | null | undefined, string, string | null, string]>([
  [{ network: true, access: true }, null, 'network', 'resend', 'لن تزيد عهدتك مرتين.'],
  [{ message: 'Network request failed' }, waiting, 'network', 'resend', 'لم نتأكد بعد من تسجيل الاستلام.'],
  [{ access: true }, null, 'access', null, 'سجّل الدخول من جديد ثم حاول.'],
  [
    { code: 'OV409' },
    was('cancelled'),
    'gone',
    'refresh',
    'لم يُسجَّل أي استلام ولم تتغيّر عهدتك. لا تستلم المبلغ',
  ],
  [{ code: 'OV409' }, was('confirmed'), 'gone', 'refresh', 'لن يُسجَّل مرتين'],
  [{ code: 'OV409' }, was('declined'), 'gone', 'refresh', 'مع سببه'],
  [{ code: 'OV403' }, null, 'gone', 'refresh', 'ولم تتغيّر عهدتك باسمك.'],
  [{ message: 'طلب الإيداع غير موجود' }, undefined, 'gone', 'refresh', 'أُسند إلى كابتن آخر'],
  [{ message: 'طلب الإيداع غير موجود' }, waiting, 'other', 'review', 'طلب الإيداع غير موجود'],
  [{ code: 'OV403', message: 'متوقفة' }, waiting, 'off', null, 'متوقفة'],
  [{}, waiting, 'other', 'review', 'حاول مرة أخرى بعد قليل.'],
  [{ code: 'OV409' }, waiting, 'stale', 'review', 'راجعها ثم قرّر من جديد.'],
  [{ code: 'OV409' }, undefined, 'stale', 'refresh', 'تغيّر الطلب بعد أن فتحته. حدّث القائمة ثم راجعه.'],
])('after %j', (failure, row, kind, retry, words) => {
  // No action is passed, so these rows run with the default "confirm".
  const refusal = depositRefusal(failure, row);
  expect(refusal).toMatchObject({ kind, retry });
  expect(refusal.detail).toContain(words);
});

test.each<[DepositAction, string, string]>([
  ['confirm', 'تعذّر تسجيل الاستلام', 'لم يُسجَّل أي استلام ولم تتغيّر عهدتك'],
  ['decline', 'تعذّر تسجيل أنك لم تستلم المبلغ', 'لم يُسجَّل شيء'],
])('speaks of the action %s', (action, title, unchanged) => {
  // An empty failure on a pending deposit falls through to "other", the kind whose title comes
  // from the action.
  expect(depositRefusal({}, waiting, action).title).toBe(title);
  expect(depositRefusal({ code: 'OV409' }, waiting, action).detail).toBe(
    `عُدّل الطلب بعد أن فتحته، و${unchanged}. حُدّثت البيانات أمامك؛ راجعها ثم قرّر من جديد.`,
  );
});
