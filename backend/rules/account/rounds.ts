/*
 * Previews and closes a captain's custody rounds, which form a chain. Closing stores a preview as
 * the snapshot of the round, and the next preview takes its opening balance, its start and its
 * first movement from that snapshot. Movements are divided between rounds by seq, deliveries and
 * returns by time. A caller previews first and hands the `last_seq` it saw to `closeRound`.
 */
import { randomUUID } from 'node:crypto';
import type { ClosedRound, LedgerKind, Round, RoundMoney, RoundPreview } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { conflict } from '../../world/refusal';
import type { CaptainRow, RoundRow } from '../../world/rows';
import type { World } from '../../world/world';
import { custody, sum } from '../ledger';
import { owedAmount } from '../orders/orders';
import { isUnfinished } from '../peers';
import { isWithin, ledgerOf, type Movement } from './period';

type Closed = Readonly<RoundRow>;

/** A captain's closed rounds, the newest first. */
export const roundsOf = (world: World, captainId: Id): Closed[] =>
  world.rounds.where((round) => round.captain_id === captainId).reverse();

export const roundView = ({ round_no, status }: Closed): Round => ({ round_no, status });

/**
 * Outgoing kinds are negated, so a payout of -300 is shown as 300. The closing balance is passed
 * in and not added up here, so it agrees with the parts only if `rows` holds every movement since
 * the opening.
 */
function moneyOf(opening: number, closing: number, rows: readonly Movement[]): RoundMoney {
  const total = (...kinds: LedgerKind[]) =>
    sum(rows.filter((row) => kinds.some((kind) => kind === row.kind)).map((row) => row.amount));
  return {
    opening,
    collections: total('collection'),
    invest_deposits: total('invest_deposit', 'invest_deposit_reversal'),
    peer_in: total('peer_in'),
    peer_out: 0 - total('peer_out'),
    pickups: 0 - total('pickup_payout'),
    payments: 0 - total('admin_payment'),
    wallet_fees: 0 - total('wallet_delivery_fee'),
    adjustments: total('adjustment'),
    closing,
  };
}

/** What a round closed now would hold: everything since the last one. */
export function previewRound(world: World, captain: Readonly<CaptainRow>): RoundPreview {
  // The list is newest first, so this is the latest round, or undefined before the first one is
  // closed.
  const [previous] = roundsOf(world, captain.id);
  const ledger = ledgerOf(world, captain.id);
  // Seq decides and not time, so a movement booked in the instant of closing cannot fall into two
  // rounds or into none.
  const rows = ledger.filter((row) => row.seq > (previous?.snapshot.last_seq ?? 0));
  // The first round begins with the oldest movement, or now if the ledger is empty.
  const from = previous?.snapshot.to ?? ledger[0]?.at ?? world.clock.instant();
  // The end of a window is exclusive, so one millisecond is added to include `to` itself. If the
  // last round ended at 10:00:00.000, this one takes deliveries from 10:00:00.001.
  const to = world.clock.instant();
  // What happened in the very moment of closing belongs to the round that was closed.
  const period = { start: Date.parse(from) + (previous ? 1 : 0), end: Date.parse(to) + 1 };
  const opening = Number(previous?.snapshot.money.closing ?? 0);
  const orders = world.orders.where((order) => order.captain_id === captain.id);
  const facts = ({ id, order_no, customer_name }: (typeof orders)[number]) => ({
    order_id: id,
    order_no,
    customer: customer_name,
  });

  // `last_seq` identifies the state of the ledger that was shown and is 0 while there are no
  // movements. Postponed orders and pending transfers are listed as they stand now, whatever the
  // start of the round.
  return {
    captain: captain.name,
    from,
    to,
    currency: world.settings.get('currency')?.value ?? '',
    last_seq: ledger.at(-1)?.seq ?? 0,
    previous: previous ? roundView(previous) : null,
    pendingPeer: world.peerTransfers
      .where((transfer) => transfer.sender_id === captain.id && isUnfinished(transfer))
      .map((transfer) => ({ id: transfer.id, reference: transfer.reference })),
    delivered: orders.flatMap((order) =>
      order.status === 'delivered' && order.delivered_at && isWithin(period, order.delivered_at)
        ? [{ ...facts(order), at: order.delivered_at, amount: owedAmount(order) }]
        : [],
    ),
    postponed: orders.flatMap((order) => {
      const postponement = world.followups.find(
        (one) => one.order_id === order.id && one.kind === 'postpone' && one.status === 'open',
      );
      // An open postponement without both ends of its delivery window is not listed.
      if (!postponement?.deliver_from || !postponement.deliver_to) return [];
      const { deliver_from, deliver_to, confirmed } = postponement;
      return [{ ...facts(order), deliver_from, deliver_to, confirmed: confirmed === true }];
    }),
    // They had left the warehouse with the captain: only then is there a parcel to bring back.
    returns: orders
      .filter(
        (order) =>
          (order.status === 'cancelled' || order.status === 'returned') &&
          order.shipping_stage !== 'reassigned' &&
          order.fulfillment_warehouse_id &&
          isWithin(period, order.status_at),
      )
      .map((order) => ({
        ...facts(order),
        pieces: order.order_items.reduce((pieces, item) => pieces + item.qty, 0),
        status: order.status,
      })),
    money: moneyOf(opening, custody(world, captain.id), rows),
  };
}

/** The captain closes what they have seen: movements that came meanwhile belong to another preview. */
export function closeRound(
  world: World,
  captain: Readonly<CaptainRow>,
  expectedLastSeq: number,
): ClosedRound {
  // The snapshot is computed anew, so what gets stored is the present state and the caller
  // supplies no figures.
  const snapshot = previewRound(world, captain);
  // If the captain saw 41 and movement 42 was booked since, the closing is refused and the new seq
  // goes along with the refusal.
  if (snapshot.last_seq !== expectedLastSeq)
    throw conflict('round_changed', 'تغيّرت حركات العهدة بعد المعاينة.', { last_seq: snapshot.last_seq });
  const round_no = (roundsOf(world, captain.id)[0]?.round_no ?? 0) + 1;
  // Storing comes after the preview and the numbering, since both read the latest round and would
  // otherwise find this one.
  world.rounds.insert({ id: randomUUID(), captain_id: captain.id, round_no, status: 'submitted', snapshot });
  return {
    round_no,
    period_from: snapshot.from,
    period_to: snapshot.to,
    snapshot: { money: { closing: snapshot.money.closing } },
  };
}
