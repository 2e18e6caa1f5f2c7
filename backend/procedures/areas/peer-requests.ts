/*
 * Handles requests for goods between captains, from choosing a provider to answering. The page
 * filters with the shared direction rule, turns rows into views for the caller and cuts them by
 * offset. Actions go through onceEach: 'request' creates a record, while the others load one,
 * compare revisions and hand the answer to the rules.
 */
import { newestFirst } from '@/domain/orders/order-list';
import type { PeerStockRequestPage } from '@/domain/records/peer';
import {
  answerRequest,
  requestContext,
  requestDetails,
  requestGoods,
  requestOf,
  requestView,
} from '../../rules/peers-requests';
import { stale } from '../../world/refusal';
import { pageOf } from '../page';
import { id, listOf, oneOf, optional, orNull, type Reader, record, text, whole } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';
import { peerDirection, stands } from './peer-lists';

const filters = {
  direction: peerDirection,
  status: optional(oneOf('requested', 'fulfilled', 'rejected', 'cancelled')),
};

/**
 * The payload's shape depends on the action, so it passes unread here and is read in the handler
 * once the action is known.
 */
const anything: Reader<unknown> = (value) => value;

const wanted = record({
  provider_id: id,
  items: listOf(record({ product_id: id, qty: whole(1) }), 1, 150),
  note: text(500),
});
const agreement = record({ note: text(500) });
/**
 * Unlike an agreement, a refusal needs a written note; cancelling is read with this too.
 */
const refusal = record({ note: text(500, 1) });

/** Captains ask each other for goods. */
export const peerRequests: Procedures = {
  peer_stock_request_context: procedure(
    { p_provider: orNull(id), p_search: text(200) },
    ({ world, captain, origin }, { p_provider, p_search }) =>
      requestContext(world, captain, origin, { provider: p_provider, search: p_search }),
  ),

  peer_stock_request_page: procedure(
    { p_filters: record(filters), p_offset: whole() },
    ({ world, captain }, { p_filters, p_offset }): PeerStockRequestPage => {
      const { direction, status } = p_filters;
      const found = world.stockRequests.where((request) => {
        // The requester is the sending side of the request, although the goods would travel the
        // other way.
        const sides = {
          from: request.requester_id,
          to: request.provider_id,
          isUnfinished: request.status === 'requested',
        };
        return (
          stands(sides, captain.id, direction, status !== undefined) &&
          (status === undefined || status === request.status)
        );
      });
      const rows = newestFirst(found).map((request) => requestView(world, request, captain.id));
      // Counted over all requests, so filters and offset do not change the number.
      const waiting = world.stockRequests.where(
        (one) => one.provider_id === captain.id && one.status === 'requested',
      );
      return { ...pageOf(rows, p_offset), incoming_count: waiting.length };
    },
  ),

  peer_stock_request_details: procedure({ p_id: id }, ({ world, captain }, { p_id }) =>
    requestDetails(world, requestOf(world, captain, p_id), captain),
  ),

  peer_stock_request_action: onceEach(
    'p_request',
    {
      p_id: id,
      p_request: id,
      p_revision: whole(),
      p_action: oneOf('request', 'fulfill', 'reject', 'cancel'),
      p_payload: anything,
    },
    ({ world, captain }, { p_id, p_revision, p_action, p_payload }) => {
      // Nothing exists yet to compare with, so p_revision is ignored and p_id becomes the new
      // request's id.
      if (p_action === 'request') {
        requestGoods(world, captain, p_id, wanted(p_payload));
        return;
      }
      const request = requestOf(world, captain, p_id);
      // Checked before the payload is read: a caller acting on an outdated view gets the stale
      // refusal first.
      if (request.revision !== p_revision) throw stale();
      const { note } = (p_action === 'fulfill' ? agreement : refusal)(p_payload);
      answerRequest(world, captain, request, p_action, note);
    },
  ),
};
