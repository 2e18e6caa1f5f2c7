import type { PickupState } from '@/domain/account/withdrawals';
import type { Withdrawal, WithdrawalBook, WithdrawalPage } from '@/domain/records/wallet';

/** The page as far as the day's own records tell it, until the server has answered. */
export function localPage({ open, done, custody }: WithdrawalBook, chip: PickupState): WithdrawalPage {
  const rows: Withdrawal[] = [
    ...open.map((one) => ({ ...one, state: one.stage ?? ('new' as const) })),
    ...done.map((one) => ({
      ...one,
      state: 'delivered' as const,
      stage: null,
      requested_at: one.delivered_at ?? one.requested_at,
      decided_at: one.delivered_at,
    })),
  ];
  const counts: WithdrawalPage['counts'] = {};
  for (const { state } of rows) counts[state] = (counts[state] ?? 0) + 1;
  return { rows: rows.filter(({ state }) => chip === 'all' || state === chip), counts, custody };
}

/** The page once a request on it has been paid out, until the server's own has come. */
export function withPaid(
  { rows, counts }: WithdrawalPage,
  chip: PickupState,
  paid: Withdrawal,
  custody: number,
): WithdrawalPage {
  const before = rows.find(({ id }) => id === paid.id);
  if (!before || before.state === 'delivered') return { rows, counts, custody };
  const row: Withdrawal = { ...before, ...paid, state: 'delivered' };
  return {
    rows: rows.flatMap((one) => (one !== before ? one : chip === 'all' ? row : [])),
    counts: {
      ...counts,
      [before.state]: (counts[before.state] ?? 1) - 1,
      delivered: (counts.delivered ?? 0) + 1,
    },
    custody,
  };
}
