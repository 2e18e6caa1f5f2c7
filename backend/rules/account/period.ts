import { damascusDay, shiftDay } from '@/domain/damascus';
import type { Day, Id } from '@/domain/records/vocabulary';
import { refuse } from '../../world/refusal';
import type { LedgerRow } from '../../world/rows';
import type { World } from '../../world/world';
import { sum } from '../ledger';

export type Movement = Readonly<LedgerRow>;

/** Whole Damascus days, and the instants in which they begin and end. */
export interface Period {
  from: Day;
  to: Day;
  start: number;
  end: number;
}

const midnight = (day: Day): number => Date.parse(`${day}T00:00:00+03:00`);

/** Without any day it is today; one day alone is a period too. */
export function periodOf(world: World, from: Day | null, to: Day | null): Period {
  const first = from ?? damascusDay(world.clock.now());
  const last = to ?? first;
  if (last < first) throw refuse('نهاية الفترة قبل بدايتها.');
  return { from: first, to: last, start: midnight(first), end: midnight(shiftDay(last, 1)) };
}

export const isWithin = (
  { start, end }: Pick<Period, 'start' | 'end'>,
  instant: string | null | undefined,
) => {
  const time = Date.parse(instant ?? '');
  return time >= start && time < end;
};

export const ledgerOf = (world: World, captainId: Id): Movement[] =>
  world.ledger.where((row) => row.captain_id === captainId);

/** What the ledger says about a period; the balance is carried over also when nothing moved. */
export function ledgerDuring(world: World, captainId: Id, period: Period) {
  const rows = ledgerOf(world, captainId);
  const until = (time: number) => rows.findLast((row) => Date.parse(row.at) < time)?.after ?? 0;
  return {
    rows: rows.filter((row) => isWithin(period, row.at)),
    opening: until(period.start),
    closing: until(period.end),
  };
}

/** What came in and what went out, both as positive amounts. */
export function flowOf(rows: readonly Pick<Movement, 'amount'>[]) {
  const amounts = rows.map((row) => row.amount);
  return {
    in: sum(amounts.filter((amount) => amount > 0)),
    out: 0 - sum(amounts.filter((amount) => amount < 0)),
    net: sum(amounts),
    count: rows.length,
  };
}
