import { depositWaiting } from '@/domain/deposits/deposit';
import type { DepositRefusal } from '@/domain/deposits/deposit-refusal';
import type { ReceivedCheck, ReceivedProblem } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import type { InvestDeposit } from '@/domain/records/wallet';
import type { OpenDeposit } from '@/wallet/deposits/desk/desk-state';

export type SheetView = 'receipt' | 'declined' | 'decline' | 'review';

export function viewOf({ receipt, declined, step, task }: OpenDeposit): SheetView {
  if (receipt) return 'receipt';
  if (declined) return 'declined';
  return step === 'decline' && depositWaiting(task) ? 'decline' : 'review';
}

/** The only way on is to send the same attempt again. */
export const awaitsResend = (refusal: DepositRefusal | null): boolean => refusal?.retry === 'resend';

/** Nothing more can be recorded here: the captain goes back to the lists. */
export const isClosedOut = (refusal: DepositRefusal | null): boolean =>
  refusal !== null && (refusal.kind === 'gone' || refusal.retry === null);

/** What was typed belongs to an attempt that may still be recorded, or to one that never will be. */
export const isLocked = (refusal: DepositRefusal | null): boolean =>
  awaitsResend(refusal) || isClosedOut(refusal);

export type MainAction = 'resend' | 'back' | 'recheck' | 'reviewed' | 'confirm' | null;

export function mainActionOf(task: InvestDeposit, refusal: DepositRefusal | null): MainAction {
  if (awaitsResend(refusal)) return 'resend';
  if (isClosedOut(refusal)) return 'back';
  if (refusal?.kind === 'stale') return refusal.retry === 'refresh' ? 'recheck' : 'reviewed';
  return depositWaiting(task) ? 'confirm' : null;
}

export const canDecline = (task: InvestDeposit, refusal: DepositRefusal | null): boolean =>
  depositWaiting(task) && !isLocked(refusal);

const ofReason: (ReceivedProblem | null)[] = ['reason', 'reason_long', null];

/** The amount itself cannot be recorded, whatever the reason for a difference. */
export const hasAmountError = ({ error }: ReceivedCheck): boolean => !ofReason.includes(error);

/** What the captain is about to record, or what is missing for it. */
export function reviewHint(check: ReceivedCheck, currency: string, readonly: boolean): string {
  if (readonly) return 'التأكيد يحتاج اتصالاً بالإنترنت.';
  if (hasAmountError(check)) return 'صحّح المبلغ المستلم ليُفعَّل التأكيد.';
  if (!check.ok) return check.message;
  const received = money(check.received, currency);
  return check.direction === 'less'
    ? `يُسجَّل ما استلمته بعد العدّ: ${received} (أقل من المطلوب).`
    : `يُسجَّل استلام ${received} بعد أن تعدّها بيدك.`;
}
