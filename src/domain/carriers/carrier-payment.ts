/*
 * Checks a payment that a captain received from a shipping company and prepares its lines for
 * sending. Typed text is read into numbers and a day, lines are summed into gross and fees, and
 * the results are compared with the amount received. Problems are gathered as messages by field,
 * with fee problems also kept by order, instead of stopping at the first. Sums stay unrounded
 * until the result is built, where money is cut to two decimals.
 */
import { isCalendarDay } from '@/domain/calendar-day';
import { twoDecimals } from '@/domain/cents';
import { ascii } from '@/domain/digits';
import { parseAmount } from '@/domain/parse-amount';
import { numberOr } from '@/domain/received-values';
import type { CarrierOrder } from '@/domain/records/carrier';

/** An empty fee text takes the expected fee. */
export type CarrierPaymentLine = { order: CarrierOrder; feeText: string };

export type CarrierPaymentDraft = {
  company: string | null;
  lines: CarrierPaymentLine[];
  receivedText: string;
  receivedOn: string;
  note: string;
  /** Today's Damascus day. */
  today?: string;
};

export type CarrierPaymentField = 'company' | 'orders' | 'too_many' | 'fee' | 'amount' | 'date' | 'note';

/**
 * received and receivedOn are null when their text cannot be read, and difference is null along
 * with received. The sums are filled in even when ok is false.
 */
export type CarrierPaymentCheck = {
  ok: boolean;
  gross: number;
  fees: number;
  net: number;
  received: number | null;
  receivedOn: string | null;
  difference: number | null;
  errors: Partial<Record<CarrierPaymentField, string>>;
  /** By order id. */
  feeErrors: Record<string, string>;
};

/**
 * The same number stands in the too_many message, so both have to change together.
 */
const MAX_LINES = 500;

/** A typed day as YYYY-MM-DD, or null when there is no such day. */
export function calendarDay(text: string | null | undefined): string | null {
  // Digits are converted first because the day check accepts ASCII only: ' ٢٠٢٤-٠٥-٠١ ' becomes
  // '2024-05-01'.
  const day = ascii(text ?? '').trim();
  return isCalendarDay(day) ? day : null;
}

/**
 * Null means that something was typed but could not be read. A blank text is no error and gives
 * the expected fee, or 0 without one.
 */
export const lineFee = ({ order, feeText }: CarrierPaymentLine): number | null =>
  feeText.trim() ? parseAmount(feeText) : (order.expected_fee ?? 0);

/**
 * A fee equal to the collected amount passes. Expected fees are held to the same limit as typed
 * ones.
 */
function feeProblem(fee: number | null, collected: number): string | undefined {
  if (fee === null || fee < 0) return 'رسوم غير صالحة';
  return fee > collected ? 'الرسوم أكبر من مبلغ الطلب' : undefined;
}

function sumLines(lines: CarrierPaymentLine[]) {
  let gross = 0;
  let fees = 0;
  const feeErrors: CarrierPaymentCheck['feeErrors'] = {};
  for (const line of lines) {
    const collected = numberOr(line.order.cod_amount, 0);
    const fee = lineFee(line);
    const problem = feeProblem(fee, collected);
    // The amount counts even if the fee is wrong, while the fee is left out. Three orders of 1000
    // with fees 1,500, −5 and 10 give gross 3000 and fees 10.
    gross += collected;
    if (problem) feeErrors[line.order.id] = problem;
    else fees += fee ?? 0;
  }
  return { gross, fees, feeErrors };
}

function amountProblem(text: string, received: number | null): string | undefined {
  // Tests for null, not for falsiness, because 0 is an amount that may be received.
  if (received !== null) return undefined;
  return text.trim() ? 'اكتب المبلغ بالأرقام' : 'اكتب المبلغ الذي قبضته';
}

function dayProblem(day: string | null, today: string): string | undefined {
  if (!day) return 'اكتب تاريخاً صحيحاً';
  // Comparing as text gives calendar order, since both days are written as YYYY-MM-DD with fixed
  // width.
  return day > today ? 'تاريخ القبض لا يكون بعد اليوم' : undefined;
}

/** Checks everything at once, so that the captain sees all that is missing. */
export function checkDraft(draft: CarrierPaymentDraft): CarrierPaymentCheck {
  const { company, lines, receivedText, note } = draft;
  const { gross, fees, feeErrors } = sumLines(lines);
  // Taken from the unrounded sums and rounded once; the difference below builds on this rounded
  // net.
  const net = twoDecimals(gross - fees);
  const received = parseAmount(receivedText);
  const receivedOn = calendarDay(draft.receivedOn);
  const today = draft.today || new Date().toISOString().slice(0, 10);

  // The Record type demands an entry for each field, so a new field cannot be forgotten here.
  // False or undefined means no problem.
  const problems: Record<CarrierPaymentField, string | false | undefined> = {
    company: !company && 'اختر شركة الشحن',
    orders: lines.length === 0 && 'اختر الطلبات التي تشملها الدفعة',
    too_many: lines.length > MAX_LINES && 'الدفعة الواحدة حتى 500 طلب',
    fee: Object.keys(feeErrors).length > 0 && 'صحّح رسوم الطلبات المعلّمة',
    amount: amountProblem(receivedText, received),
    date: dayProblem(receivedOn, today),
    note: note.trim().length > 500 && 'الملاحظة حتى 500 حرف',
  };
  // Keeps only the entries with a message, so an empty object means that the draft is fine.
  const errors: CarrierPaymentCheck['errors'] = Object.fromEntries(
    Object.entries(problems).filter((problem): problem is [string, string] => !!problem[1]),
  );

  return {
    ok: Object.keys(errors).length === 0,
    gross: twoDecimals(gross),
    fees: twoDecimals(fees),
    net,
    received,
    receivedOn,
    difference: received === null ? null : twoDecimals(received - net),
    errors,
    feeErrors,
  };
}

/** A line without a typed fee carries none: the server then takes the expected fee. */
export const draftItems = (lines: CarrierPaymentLine[]): { order_id: string; fee?: number | null }[] =>
  lines.map(({ order, feeText }) =>
    feeText.trim() ? { order_id: order.id, fee: parseAmount(feeText) } : { order_id: order.id },
  );

/**
 * Only orders in the state 'due' qualify. Without a company, those of every company are returned.
 */
export const payable = (orders: CarrierOrder[], company: string | null | undefined): CarrierOrder[] =>
  orders.filter((order) => order.state === 'due' && (!company || order.company_id === company));

/** Compares what was received with the orders' net. */
export function differenceWords(
  difference: number | null | undefined,
  format: (amount: number) => string,
): string {
  // Rounding comes before the comparison, so −0.004 counts as equal. The formatter then gets a
  // positive amount, as the words already tell the direction.
  const value = twoDecimals(difference ?? 0);
  if (value === 0) return 'مطابق لصافي الطلبات';
  return value < 0 ? `أقل من الصافي بـ ${format(-value)}` : `أكثر من الصافي بـ ${format(value)}`;
}

/** The server has no code for it, and spells the message with or without hamza and vowel marks. */
export const alreadyVoided = (message: string | null | undefined): boolean =>
  (message ?? '')
    .replace(/[\u064b-\u0652]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .includes('الغيت من قبل');
