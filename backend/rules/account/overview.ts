/*
 * Turns a captain's ledger into two reports, the account overview and the breakdown of customer
 * payments. Both take the movements of the period, pick them by kind and look up the order behind
 * a movement where the ledger alone is not enough. Money that leaves the custody is negative in
 * the ledger and is turned positive for its own figure. The balance, the held cash, the scopes and
 * the recent movements describe the present and ignore the period.
 */
import { damascusDay, shiftDay } from '@/domain/damascus';
import { awaitingPayment, paymentLabels } from '@/domain/orders/order-payment';
import type { AccountOverview, LedgerKind, PaymentBreakdown } from '@/domain/records/custody';
import type { PaymentMethod } from '@/domain/records/order';
import type { Day, Id } from '@/domain/records/vocabulary';
import type { World } from '../../world/world';
import { custody, sum } from '../ledger';
import { heldCash } from '../peers';
import { flowOf, ledgerDuring, ledgerOf, type Movement, type Period } from './period';
import { custodyRow } from './rows';
import { wagesOf } from './wages';

/** As many days as a chart has room for. */
const CHART_DAYS = 7;
const RECENT = 10;

const ofKind = (rows: readonly Movement[], ...kinds: LedgerKind[]) =>
  rows.filter((row) => kinds.some((kind) => kind === row.kind));

const amountOf = (rows: readonly Movement[]): number => sum(rows.map((row) => row.amount));

const orderOf = (world: World, row: Movement) => world.orders.get(row.order_id ?? '');

/** The balance in its two parts: what carriers collected, and everything else. */
function scopesOf(world: World, captainId: Id): NonNullable<AccountOverview['scopes']> {
  // The whole ledger is read here, because this part is subtracted from the present balance. With
  // a balance of 500 and 120 from shipping, delivery is 380, so the two parts always make up the
  // balance.
  const shipping = amountOf(ledgerOf(world, captainId).filter((row) => row.scope === 'shipping'));
  return {
    delivery: sum([custody(world, captainId), -shipping]),
    shipping,
    shipping_officer: world.shippingAreas.find((area) => area.captain_id === captainId) !== undefined,
  };
}

function deliveredByDay(world: World, captainId: Id, { from, to }: Period): AccountOverview['days'] {
  const counts = new Map<Day, number>();
  for (const { captain_id, status, delivered_at } of world.orders.all()) {
    // A delivered order without a delivery time cannot be placed on a day and is left out of the
    // chart.
    if (captain_id !== captainId || status !== 'delivered' || !delivered_at) continue;
    const day = damascusDay(delivered_at);
    counts.set(day, (counts.get(day) ?? 0) + 1);
  }
  const days: Day[] = [];
  // Walks back from the last day and stops at the first day or after seven. A period from the 1st
  // to the 30th therefore shows the 24th to the 30th, and `unshift` keeps the oldest day first.
  // Days without a delivery follow as zero.
  for (let day = to; day >= from && days.length < CHART_DAYS; day = shiftDay(day, -1)) days.unshift(day);
  return days.map((day) => ({ day, delivered: counts.get(day) ?? 0 }));
}

export function accountOverview(world: World, captainId: Id, period: Period): AccountOverview {
  const { rows, opening, closing } = ledgerDuring(world, captainId, period);
  // `in` is a reserved word and cannot name a variable, hence `raised`.
  const { in: raised, out, net } = flowOf(rows);
  const balance = custody(world, captainId);
  const held = heldCash(world, captainId);
  const collections = ofKind(rows, 'collection');
  const payouts = ofKind(rows, 'pickup_payout');
  const payments = ofKind(rows, 'admin_payment');
  const wages = wagesOf(world, rows);
  // `wagesOf` gives a wage one of two kinds, so whatever is not a payout is a delivery wage, also
  // when it came from a collection.
  const earned = (isPayout: boolean) =>
    sum(wages.filter((wage) => (wage.kind === 'pickup_payout') === isPayout).map((wage) => wage.amount));
  const own = ledgerOf(world, captainId);

  // Subtracting from 0 avoids the negative zero that a plain minus would make of an empty total. A
  // collection whose order is not found counts with its own amount in `value`. Deposits are
  // counted without their reversals but summed with them: a deposit of 200 that was reversed
  // leaves a count of 1 and a total of 0.
  return {
    balance,
    opening,
    closing,
    peer_available: sum([balance, -held]),
    peer_reserved: held,
    flow: { in: raised, out, net },
    orders: {
      collected: amountOf(collections),
      value: sum(collections.map((row) => orderOf(world, row)?.items_total ?? row.amount)),
      count: collections.length,
    },
    pickups: {
      deducted: 0 - amountOf(payouts),
      count: payouts.length,
      net: sum(payouts.map((row) => row.net ?? 0)),
      fees: earned(true),
    },
    payments: { total: 0 - amountOf(payments), count: payments.length },
    adjustments: {
      // Cash passed between captains has no step of its own on the way from the opening to the closing balance.
      total: amountOf(ofKind(rows, 'adjustment', 'peer_in', 'peer_out')),
      count: ofKind(rows, 'adjustment').length,
    },
    wages: { delivery: earned(false), pickup: earned(true) },
    invest_deposits: {
      count: ofKind(rows, 'invest_deposit').length,
      total: amountOf(ofKind(rows, 'invest_deposit', 'invest_deposit_reversal')),
    },
    wallet_fees: 0 - amountOf(ofKind(rows, 'wallet_delivery_fee')),
    days: deliveredByDay(world, captainId, period),
    scopes: scopesOf(world, captainId),
    as_of: world.clock.instant(),
    backfilled_until: own.findLast((row) => row.backfilled)?.at ?? null,
    recent: own.slice(-RECENT).reverse().map(custodyRow),
  };
}

/**
 * Sets the order of the rows in the breakdown. A method without payments keeps its row with zeros,
 * and a method absent here would count in the totals but have no row.
 */
const methods: readonly PaymentMethod[] = ['cash', 'shamcash_cod', 'shamcash_prepaid'];

/** How the customers of a period paid: the price of the goods and the captain's wage, by method. */
export function paymentBreakdown(world: World, captainId: Id, period: Period): PaymentBreakdown {
  // Each collection is one payment. For 100 collected with a delivery fee of 15, the company gets
  // 100, the wage is 15 and 115 was received. Without its order, a collection counts as cash with
  // no wage.
  const paid = ofKind(ledgerDuring(world, captainId, period).rows, 'collection').map((row) => {
    const order = orderOf(world, row);
    const wages = sum([order?.delivery_fee ?? 0]);
    return {
      method: order?.payment_method ?? 'cash',
      received: sum([row.amount, wages]),
      company: row.amount,
      wages,
      isDoor: order?.delivery_mode === 'door',
      door_fees: sum([(order?.delivery_mode === 'door' && order.door_fee) || 0]),
    };
  });
  // Without a second argument the total covers all payments of the period.
  const total = (field: 'received' | 'company' | 'wages' | 'door_fees', of = paid) =>
    sum(of.map((one) => one[field]));
  const byMethod = methods.map((method) => {
    const of = paid.filter((one) => one.method === method);
    return {
      method,
      label: paymentLabels[method],
      orders: of.length,
      received: total('received', of),
      company: total('company', of),
      wages: total('wages', of),
      door_fees: total('door_fees', of),
    };
  });
  const cash = total(
    'received',
    paid.filter((one) => one.method === 'cash'),
  );
  // ShamCash is what remains of the received money after cash, so the two always add up.
  // `awaiting` counts the captain's orders of any date, not just those of the period.
  return {
    totals: {
      received: total('received'),
      cash,
      shamcash: sum([total('received'), -cash]),
      orders: paid.length,
      door_orders: paid.filter((one) => one.isDoor).length,
      door_fees: total('door_fees'),
    },
    awaiting: world.orders.where((order) => order.captain_id === captainId && awaitingPayment(order)).length,
    methods: byMethod,
  };
}
