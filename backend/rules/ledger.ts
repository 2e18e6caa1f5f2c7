import { ledgerKinds } from '@/domain/account/ledger';
import { cents } from '@/domain/cents';
import type { CaptainBalance } from '@/domain/records/captain';
import type { LedgerKind } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import type { LedgerRow } from '../world/rows';
import type { World } from '../world/world';

type Movement = Pick<LedgerRow, 'amount' | 'why'> & { kind: LedgerKind } & Partial<LedgerRow>;

const titles = new Map<string, string>([
  ...ledgerKinds,
  ['invest_deposit', 'إيداع محفظة'],
  ['invest_deposit_reversal', 'تصحيح إيداع محفظة'],
]);

/** Sums amounts without the errors of binary fractions. */
export const sum = (amounts: readonly unknown[]): number =>
  amounts.reduce<number>((total, amount) => total + cents(amount), 0) / 100;

/** The cash that the captain holds for the business. */
export function custody(world: World, captainId: Id): number {
  return world.ledger.all().findLast((row) => row.captain_id === captainId)?.after ?? 0;
}

/** Adds a movement to the captain's ledger: the only way in which custody changes. */
export function book(world: World, captainId: Id, movement: Movement): Readonly<LedgerRow> {
  const before = custody(world, captainId);
  return world.ledger.insert({
    seq: world.ledger.all().length + 1,
    captain_id: captainId,
    at: world.clock.instant(),
    title: titles.get(movement.kind) ?? movement.kind,
    before,
    after: sum([before, movement.amount]),
    backfilled: false,
    ...movement,
  });
}

/** The running totals of a captain, all of them read from the ledger and the delivered orders. */
export function captainBalance(world: World, captainId: Id): CaptainBalance {
  const rows = world.ledger.where((row) => row.captain_id === captainId);
  const total = (...kinds: LedgerKind[]) =>
    sum(rows.filter((row) => kinds.some((kind) => kind === row.kind)).map((row) => row.amount));
  const delivered = world.orders.where(
    (order) => order.captain_id === captainId && order.status === 'delivered',
  );
  return {
    captain_id: captainId,
    balance: custody(world, captainId),
    delivered_count: delivered.length,
    delivered_total: total('collection'),
    paid_total: -total('admin_payment') + 0,
    fees_total: sum(delivered.map((order) => order.delivery_fee)),
    peer_net: total('peer_in', 'peer_out'),
    wallet_fees_total: -total('wallet_delivery_fee') + 0,
  };
}
