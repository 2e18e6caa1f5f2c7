import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { usePages } from '@/core/answers/use-pages';
import { api } from '@/core/backend/client';
import { type CarrierTabKey, carrierPageSize, carrierSearch } from '@/domain/carriers/carrier-settlement';
import type { Id } from '@/domain/records/vocabulary';

/** What the settlement with the carriers shows of all parcels and payments. */
export interface Choice {
  tab: CarrierTabKey;
  /** All carriers without one. */
  company: Id | null;
  /** As typed. */
  search: string;
}

/** The carriers' figures and the chosen list. Figures and parcels follow the `news` of them in the refreshed day. */
export function useSettlement(news: string) {
  const [choice, setChoice] = useState<Choice>({ tab: 'due', company: null, search: '' });
  const { tab, company } = choice;
  const search = carrierSearch(choice.search);
  const shows = tab === 'payments' && search === '' ? 'payments' : 'parcels';
  const state = search === '' ? tab : 'all';
  const list = [search === '' ? tab : 'search', company ?? 'all', search].join(' ');

  const overview = useAnswer('overview', () => api.carrierOverview());
  const parcels = usePages(
    shows === 'parcels' ? list : null,
    (offset) => api.carrierOrders({ state, company, search, offset }),
    ({ id }) => id,
  );
  const payments = usePages(
    shows === 'payments' ? list : null,
    (offset) => api.carrierPayments(company, offset),
    ({ id }) => id,
  );

  const shown = shows === 'payments' ? payments : parcels;
  const known = useRef(news);
  const follow = useEffectEvent(() => {
    void overview.again();
    // Further pages would go from under the captain's finger.
    if (parcels.received <= carrierPageSize && !parcels.isLoadingMore) void parcels.again();
  });
  useEffect(() => {
    if (known.current !== news) follow();
    known.current = news;
  }, [news]);

  return {
    choice,
    choose: (change: Partial<Choice>) => setChoice((before) => ({ ...before, ...change })),
    search,
    list,
    shows,
    overview: overview.answer,
    overviewError: overview.error,
    parcels,
    payments,
    reload() {
      void overview.again();
      void shown.again();
    },
    /** Asks once more for what did not come. */
    retry() {
      if (overview.error !== '') void overview.again();
      if (shown.error !== '') void shown.again();
    },
  };
}

export type Settlement = ReturnType<typeof useSettlement>;
