import type { PeerFilters } from '@/core/api/peers';
import type { PeerTransferKind } from '@/domain/records/peer';

/** What the captain narrows the list by. */
export interface ListFilters extends Pick<PeerFilters, 'captain_id' | 'from' | 'to'> {
  kind: 'all' | PeerTransferKind;
  /** "all", or one that transfers have. */
  status: string;
}

export type ListTab = 'incoming' | 'outgoing' | 'history';

/** One page of one list. */
export interface ListQuery {
  direction: ListTab;
  filters: ListFilters;
  search: string;
  offset: number;
}

export const firstQuery = (kind: PeerTransferKind | null): ListQuery => ({
  direction: 'incoming',
  filters: { kind: kind ?? 'all', status: 'all' },
  search: '',
  offset: 0,
});

/** Another list begins at its first page. */
export const changedQuery = (query: ListQuery, change: Partial<ListQuery>): ListQuery => ({
  ...query,
  offset: 0,
  ...change,
});

export const isNarrowed = ({ status, captain_id, from, to }: ListFilters): boolean =>
  status !== 'all' || [captain_id, from, to].some((one) => one !== undefined);
