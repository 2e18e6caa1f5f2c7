import { type DepositField, depositFieldNames } from '@/domain/deposits/deposit';
import type { DepositRefusal } from '@/domain/deposits/deposit-refusal';

/** What the administration changed while the captain had the deposit open. */
export function changesText({ kind, retry }: DepositRefusal, changed: readonly DepositField[]) {
  if (kind !== 'stale' || retry !== 'review') return false;
  const names = changed.map((field) => depositFieldNames[field]).join('، ');
  return names ? `تغيّر: ${names}` : 'تغيّرت تفاصيله لدى الإدارة';
}
