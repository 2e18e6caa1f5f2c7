/*
 * Builds sample deposits and pages for tests. Overrides are spread last, so a test names only the
 * fields it cares about.
 */
import type { InvestDeposit, InvestDepositPage } from '@/domain/records/wallet';

export const deposit = (change: Partial<InvestDeposit> = {}): InvestDeposit => ({
  id: 'd1',
  deposit_no: 12,
  name: 'ليلى',
  phone: '0944000000',
  area: 'المزة',
  amount: 1000,
  currency: 'ل.س',
  status: 'pending',
  revision: 1,
  created_at: '2024-05-01T08:00:00Z',
  ...change,
});

/**
 * The open count and the total follow the rows passed in, whatever their status, unless
 * overridden.
 */
export const depositPage = (
  rows: InvestDeposit[],
  change: Partial<InvestDepositPage> = {},
): InvestDepositPage => ({
  custody: 0,
  currency: 'ل.س',
  counts: { open: rows.length, done: 0 },
  total: rows.length,
  offset: 0,
  rows,
  ...change,
});
