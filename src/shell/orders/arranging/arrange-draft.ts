import type { ArrangeDraft, ArrangeTab } from '@/contract/host-state';

export const arrangeTabs: readonly ArrangeTab[] = ['orders', 'areas', 'states'];

/** How many places of a list hold something else than when arranging began. */
export const movedPlaces = (draft: ArrangeDraft, list: ArrangeTab): number =>
  draft.initial[list].filter((id, place) => draft[list][place] !== id).length;

export const changedLists = (draft: ArrangeDraft): ArrangeTab[] =>
  arrangeTabs.filter((list) => movedPlaces(draft, list) > 0);

export const changesOf = (draft: ArrangeDraft): number =>
  arrangeTabs.reduce((sum, list) => sum + movedPlaces(draft, list), 0);
