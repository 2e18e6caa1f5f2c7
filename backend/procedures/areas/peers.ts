import { damascusDay } from '@/domain/damascus';
import { newestFirst } from '@/domain/orders/order-list';
import type { PeerStockRequestPage, PeerTransferPage } from '@/domain/records/peer';
import { isUnfinished, stockRequestView, transferActions, transferView } from '../../rules/peers';
import type { PeerTransferRow, StockRequestRow } from '../../world/rows';
import { pageOf } from '../page';
import { day, id, oneOf, optional, type Read, record, text, whole } from '../parameters';
import { type Call, type Procedures, procedure } from '../procedure';

const direction = optional(oneOf('incoming', 'outgoing', 'history'));

const transferFilters = {
  kind: optional(oneOf('all', 'cash', 'stock')),
  status: optional(
    oneOf('all', 'open', 'pending', 'disputed', 'accepted', 'rejected', 'cancelled', 'reversed'),
  ),
  captain_id: optional(id),
  from: optional(day),
  to: optional(day),
  direction,
  search: optional(text(200)),
};

const requestFilters = {
  direction,
  status: optional(oneOf('requested', 'fulfilled', 'rejected', 'cancelled')),
};

interface Sides {
  from: string;
  to: string;
  isUnfinished: boolean;
}

/** Unfinished work stands under its direction, finished work in the history; a status asked for overrules that. */
function inDirection(
  { from, to, isUnfinished: open }: Sides,
  me: string,
  wanted: 'incoming' | 'outgoing' | 'history' | undefined,
  byStatus: boolean,
): boolean {
  if (from !== me && to !== me) return false;
  if (wanted === undefined) return true;
  if (wanted === 'history') return !open;
  return (wanted === 'incoming' ? to : from) === me && (open || byStatus);
}

function matches(
  { world, captain }: Call,
  transfer: Readonly<PeerTransferRow>,
  filters: Read<typeof transferFilters>,
): boolean {
  const { kind = 'all', status = 'all', from, to, captain_id, search = '' } = filters;
  const sides = {
    from: transfer.sender_id,
    to: transfer.receiver_id,
    isUnfinished: isUnfinished(transfer),
  };
  const view = transferView(world, transfer, captain.id);
  const sent = damascusDay(transfer.created_at);
  return (
    inDirection(sides, captain.id, filters.direction, status !== 'all') &&
    (kind === 'all' || kind === transfer.kind) &&
    (status === 'all' || (status === 'open' ? sides.isUnfinished : status === transfer.status)) &&
    (!captain_id || captain_id === sides.from || captain_id === sides.to) &&
    (!from || sent >= from) &&
    (!to || sent <= to) &&
    [view.reference, view.sender_name, view.receiver_name].some((shown) => shown.includes(search.trim()))
  );
}

const requestSides = (request: Readonly<StockRequestRow>): Sides => ({
  from: request.requester_id,
  to: request.provider_id,
  isUnfinished: request.status === 'requested',
});

export const peers: Procedures = {
  peer_transfer_page: procedure(
    { p_filters: record(transferFilters), p_offset: whole() },
    (call, { p_filters, p_offset }): PeerTransferPage => {
      const { world, captain } = call;
      const found = newestFirst(world.peerTransfers.where((one) => matches(call, one, p_filters)));
      const rows = found.map((transfer) => transferView(world, transfer, captain.id));
      const incoming = world.peerTransfers.where(
        (one) => one.receiver_id === captain.id && isUnfinished(one),
      );
      return {
        ...pageOf(rows, p_offset),
        incoming_count: incoming.length,
        attention: incoming.filter((one) => transferActions(one, captain.id).length > 0).length,
      };
    },
  ),

  peer_stock_request_page: procedure(
    { p_filters: record(requestFilters), p_offset: whole() },
    ({ world, captain }, { p_filters, p_offset }): PeerStockRequestPage => {
      const { direction: wanted, status } = p_filters;
      const found = world.stockRequests.where(
        (request) =>
          inDirection(requestSides(request), captain.id, wanted, status !== undefined) &&
          (status === undefined || status === request.status),
      );
      const rows = newestFirst(found).map((request) => stockRequestView(world, request, captain.id));
      const waiting = world.stockRequests.where(
        (one) => one.provider_id === captain.id && one.status === 'requested',
      );
      return { ...pageOf(rows, p_offset), incoming_count: waiting.length };
    },
  ),
};
