/*
 * Holds the rules for a deposit's state, its look and what changed in it. depositLook puts a
 * reversal ahead of the status and falls back to a neutral look for a status it does not know.
 * depositChanges compares the copy the captain saw with the current one, field by field, after
 * bringing both to comparable text.
 */
import { cents } from '@/domain/cents';
import type { StatusLook } from '@/domain/looks';
import type { DepositStatus, InvestDeposit } from '@/domain/records/wallet';

/**
 * The Record type makes the compiler demand an entry as soon as DepositStatus gains a value.
 */
const looks: Record<DepositStatus, StatusLook> = {
  pending: { label: 'بانتظار الاستلام', tone: 'info', icon: 'hourglass' },
  confirmed: { label: 'تم الاستلام', tone: 'success', icon: 'checkc' },
  declined: { label: 'تعذّر الاستلام', tone: 'warning', icon: 'xc' },
  cancelled: { label: 'أُلغي الطلب', tone: 'neutral', icon: 'x' },
};

// A Map, because the status comes from the server and "constructor" is not one.
const looksByStatus = new Map<string, StatusLook>(Object.entries(looks));

const reversedLook: StatusLook = { label: 'صحّحته الإدارة', tone: 'warning', icon: 'undo' };

const unknownLook: StatusLook = { label: 'حالة غير معروفة', tone: 'neutral', icon: 'info' };

export const depositWaiting = (deposit: InvestDeposit): boolean => deposit.status === 'pending';

/** The administration took a confirmed deposit back afterwards. */
export const depositReversed = (deposit: InvestDeposit): boolean =>
  deposit.status === 'confirmed' && deposit.reversed === true;

export function depositLook(deposit: InvestDeposit): StatusLook {
  // A reversed deposit still has the status "confirmed", so this test must precede the lookup or
  // it would look like a plain success.
  if (depositReversed(deposit)) return reversedLook;
  const look = looksByStatus.get(deposit.status) ?? unknownLook;
  // The copy keeps the shared look intact. A server label replaces the local one, even for an
  // unknown status, while an empty label does not.
  return { ...look, label: deposit.status_label || look.label };
}

export type DepositField = 'amount' | 'name' | 'phone' | 'area' | 'note';

/** What can change under the captain. */
export const depositFieldNames: Record<DepositField, string> = {
  amount: 'المبلغ المطلوب',
  name: 'اسم صاحبة الطلب',
  phone: 'رقم الهاتف',
  area: 'المنطقة',
  note: 'ملاحظة الطلب',
};

/**
 * This order is also the order in which changes are reported.
 */
const depositFields: DepositField[] = ['amount', 'name', 'phone', 'area', 'note'];

/**
 * Amounts are compared in cents, so 1000 and 1000.004 both become "100000" and count as unchanged.
 * For the text fields, null, missing and empty are all the same.
 */
const comparable = (deposit: InvestDeposit, field: DepositField): string =>
  field === 'amount' ? String(cents(deposit.amount ?? 0)) : String(deposit[field] ?? '');

export const depositChanges = (seen: InvestDeposit, now: InvestDeposit): DepositField[] =>
  depositFields.filter((field) => comparable(seen, field) !== comparable(now, field));

/** Whether a notification of this kind is about wallet deposits. */
export const investNoticeKind = (kind: string | null | undefined): boolean =>
  (kind ?? '').startsWith('invest_deposit');
