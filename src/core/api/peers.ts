/*
 * Passes the work between captains to the backend: finding a peer, listing records, reading one
 * and acting on it. Transfers and stock requests follow the same pattern through separate
 * procedures. Lists are read by filters and offset, while an action names the record, a request
 * id, a revision and a payload.
 */
import type { Calls } from '@/core/backend/calls';
import type {
  PeerContext,
  PeerStockRequestAction,
  PeerStockRequestContext,
  PeerStockRequestDetails,
  PeerStockRequestPage,
  PeerTransferAction,
  PeerTransferDetails,
  PeerTransferKind,
  PeerTransferPage,
} from '@/domain/records/peer';
import type { Day, Id } from '@/domain/records/vocabulary';
import { orNull } from './parameters';

type Direction = 'incoming' | 'outgoing' | 'history';

/**
 * Travels whole as `p_filters`. JSON leaves out undefined keys, so a filter that is not set is
 * absent from the request rather than null.
 */
export interface PeerFilters {
  kind?: 'all' | PeerTransferKind;
  /** "open" is pending or disputed. */
  status?: string;
  captain_id?: Id;
  from?: Day;
  to?: Day;
  direction?: Direction;
  search?: string;
}

export interface PeerStockRequestFilters {
  direction?: Direction;
  status?: string;
}

/** Work between two captains: cash, stock, and requests for stock. */
export const peerOperations = ({ call }: Calls) => ({
  peerContext: (kind: PeerTransferKind, search = '') =>
    call<PeerContext>('peer_transfer_context', { p_kind: kind, p_search: search }),

  peerRepeatContext: (id: Id) => call<PeerContext>('peer_transfer_repeat_context', { p_id: id }),

  // `??` keeps false apart from a missing value: (id, false) sends false, (id) sends null. An
  // empty captain id becomes null as well.
  peerPreferences: (captain?: Id | null, favourite?: boolean | null) =>
    call<{ favorites: Id[] }>('peer_transfer_preferences', {
      p_captain: orNull(captain),
      p_favorite: favourite ?? null,
    }),

  peerPage: (filters: PeerFilters = {}, offset = 0) =>
    call<PeerTransferPage>('peer_transfer_page', { p_filters: filters, p_offset: offset }),

  peerDetails: (id: Id) => call<PeerTransferDetails>('peer_transfer_details', { p_id: id }),

  // An action without details still sends {} as its payload. The answer is `unknown`, so a caller
  // has to check its shape before using it.
  peerAction: (
    id: Id,
    request: Id,
    revision: number,
    action: 'send' | PeerTransferAction,
    payload: object = {},
  ) =>
    call<unknown>('peer_transfer_action', {
      p_id: id,
      p_request: request,
      p_revision: revision,
      p_action: action,
      p_payload: payload,
    }),

  // An empty provider goes out as null, but the search text is sent as typed, with its spaces.
  peerStockRequestContext: (provider: Id | null = null, search = '') =>
    call<PeerStockRequestContext>('peer_stock_request_context', {
      p_provider: orNull(provider),
      p_search: search,
    }),

  peerStockRequestPage: (filters: PeerStockRequestFilters = {}, offset = 0) =>
    call<PeerStockRequestPage>('peer_stock_request_page', { p_filters: filters, p_offset: offset }),

  peerStockRequestDetails: (id: Id) =>
    call<PeerStockRequestDetails>('peer_stock_request_details', { p_id: id }),

  // Has the shape of `peerAction`, but takes 'request' where that one takes 'send' and calls its
  // own procedure.
  peerStockRequestAction: (
    id: Id,
    request: Id,
    revision: number,
    action: 'request' | PeerStockRequestAction,
    payload: object = {},
  ) =>
    call<unknown>('peer_stock_request_action', {
      p_id: id,
      p_request: request,
      p_revision: revision,
      p_action: action,
      p_payload: payload,
    }),
});
