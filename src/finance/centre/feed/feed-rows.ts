/*
 * Decides which movements the feed shows and under which day they stand. One table holds both the
 * label and the test of each chip, so what is offered and what is kept can't drift apart.
 */
import { damascusDay } from '@/domain/damascus';
import type { CustodyRow } from '@/domain/records/custody';
import type { Day } from '@/domain/records/vocabulary';

export type FeedChip = 'all' | 'collection' | 'pickup_payout' | 'admin_payment' | 'peer' | 'invest';

interface Chip {
  key: FeedChip;
  label: string;
  keeps: (kind: string) => boolean;
}

const chips: readonly Chip[] = [
  { key: 'all', label: 'الكل', keeps: () => true },
  { key: 'collection', label: 'تحصيل', keeps: (kind) => kind === 'collection' },
  { key: 'pickup_payout', label: 'صرف قبض', keeps: (kind) => kind === 'pickup_payout' },
  { key: 'admin_payment', label: 'تسديد', keeps: (kind) => kind === 'admin_payment' },
  { key: 'peer', label: 'تحويلات', keeps: (kind) => kind.startsWith('peer_') },
  { key: 'invest', label: 'إيداعات', keeps: (kind) => kind.startsWith('invest_deposit') },
];

/**
 * Takes away the chip, not the movements: deposit rows still pass under 'all'.
 */
export const feedChips = (withDeposits: boolean): readonly Chip[] =>
  withDeposits ? chips : chips.filter(({ key }) => key !== 'invest');

/**
 * A chip that isn't in the table keeps no rows.
 */
export const chosenRows = (rows: readonly CustodyRow[], chip: FeedChip): CustodyRow[] => {
  const keeps = chips.find(({ key }) => key === chip)?.keeps;
  return rows.filter(({ kind }) => keeps?.(kind));
};

export interface FeedDay {
  day: Day;
  rows: CustodyRow[];
}

/** Rows of one day that follow each other, under that day. */
export function byDay(rows: readonly CustodyRow[]): FeedDay[] {
  // Compares each row with the last group alone, so the rows must come in order of time. A day
  // that returns later opens a second group, and no group is ever empty.
  const days: FeedDay[] = [];
  for (const row of rows) {
    const day = damascusDay(row.at);
    const last = days.at(-1);
    if (last?.day === day) last.rows.push(row);
    else days.push({ day, rows: [row] });
  }
  return days;
}
