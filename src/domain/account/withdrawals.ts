import type { Choices } from '@/domain/choices';
import type { Numeric } from '@/domain/records/vocabulary';
import type { Withdrawal, WithdrawalStage, WithdrawalState } from '@/domain/records/wallet';

export type PickupState = 'all' | WithdrawalState;

/** The filters of the marketers' withdrawal requests. */
export const pickupStates: Choices<PickupState> = [
  ['all', 'الكل'],
  ['new', 'جديد'],
  ['in_progress', 'قيد التنفيذ'],
  ['no_answer', 'لم يتم الرد'],
  ['closed', 'مغلق'],
  ['other', 'ملاحظة'],
  ['cancelled', 'ملغى'],
  ['delivered', 'مسلَّم'],
];

/** The stages of a visit that the captain can record. */
export const withdrawalStages: Choices<WithdrawalStage> = [
  ['in_progress', 'في الطريق'],
  ['no_answer', 'لم تردّ'],
  ['closed', 'هاتفها مغلق'],
  ['other', 'ملاحظة'],
];

/** Whether the available cash covers the withdrawal, and what is missing. */
export function withdrawalCheck(
  withdrawal: Pick<Withdrawal, 'amount'>,
  available: Numeric | null | undefined,
): { allowed: boolean; missing: number } {
  const missing = Math.max(0, Number(withdrawal.amount) - Number(available ?? 0));
  return { allowed: missing === 0, missing };
}
