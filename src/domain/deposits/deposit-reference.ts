import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';

/** The deposit's name in every list, receipt and message. */
export const depositReference = ({
  reference,
  deposit_no,
}: Pick<InvestDeposit | DepositReceipt, 'reference' | 'deposit_no'>): string =>
  reference || `OV-DEP-${deposit_no}`;
