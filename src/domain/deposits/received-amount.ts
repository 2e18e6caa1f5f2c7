/*
 * Validates what the captain types when recording or declining a deposit, and words the
 * difference. receivedCheck parses the text, compares it in cents with the requested amount, then
 * judges the reason; the first problem found decides the error. Every outcome has the same shape,
 * so a refused entry can still show its difference. declineCheck applies the same length limits to
 * a reason alone.
 */
import { cents } from '@/domain/cents';
import { money } from '@/domain/money';
import { parseAmount } from '@/domain/parse-amount';
import type { InvestDeposit } from '@/domain/records/wallet';

const problems = {
  empty: 'اكتب المبلغ الذي استلمته.',
  invalid: 'اكتب المبلغ بالأرقام، وبمنزلتين عشريتين على الأكثر.',
  zero: 'لا يُسجَّل إيداع بمبلغ صفر. إن لم تستلم شيئاً فاختر «تعذّر الاستلام».',
  more: 'المبلغ أكبر من المطلوب في الطلب. استلم المطلوب فقط؛ الزيادة تحتاج طلب إيداع جديداً من صاحبتها.',
  reason: 'اكتب سبب الفرق بين المطلوب والمستلم.',
  reason_long: 'سبب الفرق طويل؛ اختصره في 300 حرف.',
};

/**
 * Derived from the messages, so a new problem cannot be added without its text.
 */
export type ReceivedProblem = keyof typeof problems;

export type ReceivedCheck = {
  ok: boolean;
  /**
   * Null for empty or unreadable text; a typed zero is kept as 0.
   */
  received: number | null;
  /** Received less requested. */
  difference: number;
  direction: 'same' | 'less' | 'more';
  /**
   * True for any difference, including an excess, which is refused whatever reason is given.
   */
  needsReason: boolean;
  /**
   * The trimmed reason, present only when the check passed and the amounts differ.
   */
  reason: string | null;
  error: ReceivedProblem | null;
  message: string;
};

export type DeclineCheck = { ok: boolean; reason: string | null; message: string };

/**
 * Both limits are inclusive and apply to the trimmed text, so 3 and 300 characters pass. The
 * number 300 is also written out in the messages.
 */
const SHORTEST_REASON = 3;
const LONGEST_REASON = 300;

export const declineReasons = [
  'لم تردّ على الاتصال',
  'طلبت تأجيل الموعد',
  'المبلغ غير جاهز معها',
  'العنوان غير واضح',
];

/** An amount as a person would type it. */
export const amountText = (amount: number | string): string => String(cents(amount) / 100);

type Comparison = Pick<ReceivedCheck, 'received' | 'difference' | 'direction' | 'needsReason'>;

/**
 * Also the base for equal amounts in compare, which only adds the received value.
 */
const uncompared: Comparison = { received: null, difference: 0, direction: 'same', needsReason: false };

const refused = (error: ReceivedProblem, comparison: Comparison): ReceivedCheck => ({
  ok: false,
  ...comparison,
  reason: null,
  error,
  message: problems[error],
});

/**
 * 999.99 against 1000 gives -1 cent: a difference of -0.01, direction "less", reason needed.
 */
function compare(received: number, requested: InvestDeposit['amount']): Comparison {
  const difference = cents(received) - cents(requested);
  if (difference === 0) return { ...uncompared, received };
  return {
    received,
    difference: difference / 100,
    direction: difference < 0 ? 'less' : 'more',
    needsReason: true,
  };
}

export function receivedCheck(deposit: InvestDeposit, text: string, reason: string): ReceivedCheck {
  if (!text.trim()) return refused('empty', uncompared);
  const received = parseAmount(text);
  if (received === null) return refused('invalid', uncompared);
  // Stays uncompared, so the result shows no shortfall of the whole amount; the message points to
  // declining instead.
  if (received === 0) return refused('zero', { ...uncompared, received });

  const comparison = compare(received, deposit.amount);
  const given = reason.trim();
  // Comes before the reason checks, so the captain is not asked to justify an amount that will be
  // refused anyway.
  if (comparison.direction === 'more') return refused('more', comparison);
  if (comparison.needsReason && given.length < SHORTEST_REASON) return refused('reason', comparison);
  if (comparison.needsReason && given.length > LONGEST_REASON) return refused('reason_long', comparison);
  // A reason typed for an equal amount is discarded here.
  return { ok: true, ...comparison, reason: comparison.needsReason ? given : null, error: null, message: '' };
}

export function declineCheck(reason: string): DeclineCheck {
  const given = reason.trim();
  if (given.length < SHORTEST_REASON) {
    return { ok: false, reason: null, message: 'اكتب سبب تعذّر الاستلام.' };
  }
  if (given.length > LONGEST_REASON) {
    return { ok: false, reason: null, message: 'السبب طويل؛ اختصره في 300 حرف.' };
  }
  return { ok: true, reason: given, message: '' };
}

/** Compares what was received with what the customer asked to deposit. */
export function differenceWords(difference: number | string, currency?: string | null): string {
  // Rounding first means that -0.004 reads as equal instead of "less by 0".
  const value = cents(difference);
  if (value === 0) return 'مطابق للمبلغ المطلوب';
  return `${value < 0 ? 'أقل من' : 'أكثر من'} المطلوب بـ ${money(Math.abs(value) / 100, currency)}`;
}
