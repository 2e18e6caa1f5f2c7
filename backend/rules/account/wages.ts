import type { CustodyRow, LedgerKind } from '@/domain/records/custody';
import type { World } from '../../world/world';
import { sum } from '../ledger';
import type { Movement } from './period';

export type Wage = CustodyRow & { amount: number };

type Earned = { title: string; kind: LedgerKind; amount: number };

/** A delivery earns its fee, whoever paid for it; a payout the fee that the marketer leaves. */
function earnedBy(world: World, row: Movement): Earned | undefined {
  if (row.kind === 'pickup_payout')
    return { title: 'أجرة قبض', kind: 'pickup_payout', amount: sum([row.fee ?? 0]) };
  if (row.kind !== 'collection' && row.kind !== 'wallet_delivery_fee') return undefined;
  const fee = sum([world.orders.get(row.order_id ?? '')?.delivery_fee ?? 0]);
  return { title: 'أجرة توصيل', kind: 'wallet_delivery_fee', amount: fee };
}

/** What the captain earned with these movements. Wages are no part of the custody: their balance is a sum of its own. */
export function wagesOf(world: World, rows: readonly Movement[]): Wage[] {
  let before = 0;
  return rows.flatMap((row) => {
    const earned = earnedBy(world, row);
    if (!earned || earned.amount === 0) return [];
    const { seq, at, party, order_no, request_no, scope } = row;
    const wage = { seq, at, party, order_no, request_no, scope, ...earned, before };
    before = sum([before, earned.amount]);
    return [{ ...wage, after: before }];
  });
}
