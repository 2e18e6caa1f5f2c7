/*
 * Builds the custody log of one captain for a period. The balances and the totals in `day` come
 * from all movements of the period, while the filters narrow just the listed rows and the totals
 * in `filtered`. A row has to pass the kind, the direction and the search together.
 */
import { ascii } from '@/domain/digits';
import type { CustodyLogPage } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import type { World } from '../../world/world';
import { flowOf, ledgerDuring, type Movement, type Period } from './period';
import { custodyRow } from './rows';

export interface LogFilters {
  kind: string | null;
  direction: 'in' | 'out' | null;
  search: string;
}

/** Numbers are found with and without their sign, names by any part of them. */
function isFound(row: Movement, search: string): boolean {
  const wanted = ascii(search).replace(/#/g, '').trim().toLowerCase();
  const { order_no, request_no, deposit_no, seq, reference, peer_reference, party, title } = row;
  // A missing fact is compared as empty text, so an empty search finds every row. Matching is by
  // part: 102 also finds 1024.
  return [order_no, request_no, deposit_no, seq, reference, peer_reference, party, title].some((fact) =>
    String(fact ?? '')
      .toLowerCase()
      .includes(wanted),
  );
}

/** The movements of a period, the oldest first: filters choose rows, and never change a balance. */
export function custodyLog(
  world: World,
  captainId: Id,
  period: Period,
  { kind, direction, search }: LogFilters,
): CustodyLogPage {
  const { rows, opening, closing } = ledgerDuring(world, captainId, period);
  // The direction asks only whether the amount is above zero, so a movement of zero would be
  // listed under `out`.
  const found = rows.filter(
    (row) =>
      (kind === null || row.kind === kind) &&
      (direction === null || row.amount > 0 === (direction === 'in')) &&
      isFound(row, search),
  );
  const { net, ...filtered } = flowOf(found);
  return {
    rows: found.map(custodyRow),
    opening,
    closing,
    day: flowOf(rows),
    filtered,
    current: period.end > world.clock.now(),
    as_of: world.clock.instant(),
  };
}
