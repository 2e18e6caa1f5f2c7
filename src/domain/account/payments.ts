import { numberOr } from '@/domain/received-values';
import type { CaptainBalance, CaptainPayment } from '@/domain/records/captain';

/** The delivery fee of a wallet-paid order, booked as a payment although no cash was paid. */
export const walletFee = (payment: Pick<CaptainPayment, 'kind'>): boolean => payment.kind === 'wallet_fee';

/** The cash that the captain has paid to the administration. */
export function cashPaid(
  balance: Pick<CaptainBalance, 'paid_total' | 'wallet_fees_total'> | null | undefined,
  payments: readonly Pick<CaptainPayment, 'kind' | 'amount'>[],
): number {
  if (!balance) return 0;
  const paid = numberOr(balance.paid_total, 0);
  if (balance.wallet_fees_total != null) return paid;
  return payments.filter(walletFee).reduce((sum, fee) => sum - numberOr(fee.amount, 0), paid);
}
