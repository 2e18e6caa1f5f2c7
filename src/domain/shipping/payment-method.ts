/*
 * Turns the quote for a new payment method into the texts of the sheet that confirms it.
 * methodChange reads both fees as numbers, feeChange classes the step between them, and that class
 * selects the wording and decides whether rows are shown. The demand to confirm again follows the
 * quote's own flag, independent of the fee.
 */
import { money } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { PaymentMethod, PaymentMethodQuote } from '@/domain/records/order';

/**
 * The Record type demands a title for each payment method, while shippingMethodGlow is partial and
 * has no entry for shamcash_cod.
 */
export const shippingMethodTitles: Record<PaymentMethod, string> = {
  cash: 'نقداً لشركة الشحن',
  shamcash_cod: 'شام كاش عند الاستلام',
  shamcash_prepaid: 'شام كاش مسبقاً',
};

/** What a choice of method does to the order's fee. */
export const shippingMethodGlow: Partial<Record<PaymentMethod, { text: string; tone: 'gold' | 'success' }>> =
  {
    cash: { text: 'تُضاف رسوم تحصيل للطلب', tone: 'gold' },
    shamcash_prepaid: { text: 'لا تُحسب رسوم تحصيل للطلب', tone: 'success' },
  };

type FeeChange = 'added' | 'changed' | 'removed';

/** The effect of another payment method, in the words of the sheet that confirms it. */
export interface PaymentMethodChange {
  fee: FeeChange | null;
  /**
   * Empty when the fee stays the same; otherwise the fee row comes first and the total second.
   */
  rows: (readonly [label: string, before: string, after: string])[];
  headline: string;
  /** The text of the final button. */
  confirm: string;
  /** The text after the change. */
  done: string;
  /** Set when the customer has to confirm the order again. */
  reconfirm: string | null;
}

/**
 * Zero means no fee: 0 to 5000 is added, 5000 to 0 is removed and 5000 to 7000 is changed.
 * Equality is tested first, so 0 to 0 gives null and not added.
 */
function feeChange(before: number, after: number): FeeChange | null {
  if (before === after) return null;
  if (before === 0) return 'added';
  return after === 0 ? 'removed' : 'changed';
}

type Wording = Pick<PaymentMethodChange, 'headline' | 'confirm' | 'done'>;

/**
 * Takes amounts that are already formatted, so the texts show the same figures as the rows.
 */
function wording(fee: FeeChange | null, before: string, after: string): Wording {
  // There is no default case. With strict null checks, a new FeeChange without its own case is
  // then reported as a path that returns nothing.
  switch (fee) {
    case 'added':
      return {
        headline: `تُضاف رسوم تحصيل بقيمة ${after}`,
        confirm: `تأكيد التغيير وإضافة ${after}`,
        done: `تغيّرت طريقة الدفع وأُضيفت رسوم تحصيل ${after}؛ أُبلغت المسوّقة والإدارة`,
      };
    case 'removed':
      return {
        headline: `تُلغى رسوم التحصيل (${before}): الدفع المسبق بشام كاش بلا رسوم تحصيل`,
        confirm: 'تأكيد التغيير وإلغاء الرسوم',
        done: 'تغيّرت طريقة الدفع وأُلغيت رسوم التحصيل؛ أُبلغت المسوّقة والإدارة',
      };
    case 'changed':
      return {
        headline: `تتغيّر رسوم التحصيل من ${before} إلى ${after}`,
        confirm: 'تأكيد التغيير',
        done: 'تغيّرت طريقة الدفع ورسوم التحصيل؛ أُبلغت المسوّقة والإدارة',
      };
    case null:
      return {
        headline: 'لا تتغيّر رسوم التحصيل ولا الإجمالي',
        confirm: 'تأكيد التغيير',
        done: 'تغيّرت طريقة الدفع وأُبلغت الإدارة والمسوّقة',
      };
  }
}

export function methodChange(quote: PaymentMethodQuote, currency?: string): PaymentMethodChange {
  // Both fees have to be numbers before they are compared, because the strict comparison in
  // feeChange would call 0 and '0' different.
  const before = numberOr(quote.collection_before, 0);
  const after = numberOr(quote.collection_after, 0);
  const fee = feeChange(before, after);
  const [feeBefore, feeAfter] = [money(before, currency), money(after, currency)];
  // Formatted once for the total row and the reconfirm text, so the customer is asked about the
  // same total that the sheet shows.
  const totalAfter = money(quote.total_after, currency);
  return {
    fee,
    rows: fee
      ? [
          ['رسوم التحصيل', feeBefore, feeAfter],
          ['الإجمالي', money(quote.total_before, currency), totalAfter],
        ]
      : [],
    ...wording(fee, feeBefore, feeAfter),
    reconfirm: quote.reconfirm
      ? `يعود الطلب لخطوة تأكيد الزبون: أكّد معه الإجمالي الجديد ${totalAfter} قبل تسليم الشحنة.`
      : null,
  };
}
