/*
 * Issues statements of a captain's account, either for a period and a kind or over everything
 * delivered and paid. The kind chooses the rows, and the totals are taken from the chosen rows.
 * Opening and closing are the custody balances of the period for every kind, so only with `all` do
 * the totals lead from one to the other.
 */
import { randomUUID } from 'node:crypto';
import type {
  CustodyRow,
  FullStatement,
  IssuedStatement,
  LedgerKind,
  StatementKind,
} from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import type { CaptainRow } from '../../world/rows';
import type { World } from '../../world/world';
import { captainBalance } from '../ledger';
import { owedAmount } from '../orders/orders';
import { flowOf, ledgerDuring, type Movement, type Period } from './period';
import { custodyRow } from './rows';
import { wagesOf } from './wages';

/**
 * `all` and `wages` have no entry, because the one takes every movement and the other is computed.
 */
const kinds: Partial<Record<StatementKind, LedgerKind>> = {
  pickups: 'pickup_payout',
  payments: 'admin_payment',
};

function rowsOf(world: World, movements: readonly Movement[], kind: StatementKind) {
  // Wages are derived from several kinds of movement, so they need the unfiltered list.
  if (kind === 'wages') return wagesOf(world, movements);
  return movements.filter((row) => kind === 'all' || row.kind === kinds[kind]);
}

/** Every statement has a reference of its own, also when the same period is issued again. */
export function issueStatement(
  world: World,
  captain: Readonly<CaptainRow>,
  period: Period,
  kind: StatementKind,
): IssuedStatement {
  const { rows: movements, opening, closing } = ledgerDuring(world, captain.id, period);
  const rows = rowsOf(world, movements, kind);
  // Payouts of -300 and -200 give a `total_in` of 0 and a `total_out` of 500.
  const total = flowOf(rows);
  // Movements still carry `captain_id` and are cut down to list rows. Wages have that shape
  // already, and the missing field tells them apart.
  return {
    kind,
    reference: `OV-ST-${randomUUID().slice(0, 8).toUpperCase()}`,
    captain: captain.name,
    captain_code: `C-${captain.phone.slice(-4)}`,
    from: period.from,
    to: period.to,
    currency: world.settings.get('currency')?.value ?? '',
    issued_at: world.clock.instant(),
    opening,
    total_in: total.in,
    total_out: total.out,
    closing,
    rows: rows.map((row): CustodyRow => ('captain_id' in row ? custodyRow(row) : row)),
  };
}

/** All that a captain ever delivered and paid. */
export const fullStatement = (world: World, captainId: Id): FullStatement => ({
  balance: captainBalance(world, captainId),
  orders: world.orders
    .where((order) => order.captain_id === captainId && order.status === 'delivered')
    .map((order) => ({
      id: order.id,
      order_no: order.order_no,
      customer_name: order.customer_name,
      delivered_at: order.delivered_at ?? null,
      status_at: order.status_at ?? null,
      created_at: order.created_at,
      delivery_fee: order.delivery_fee,
      owed_amount: owedAmount(order),
      items_total: order.items_total,
      note: order.captain_note ?? null,
    })),
  payments: world.payments.where((payment) => payment.captain_id === captainId),
});
