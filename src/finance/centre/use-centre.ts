import { useState } from 'react';
import { type Answer, useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { Period } from '@/finance/widgets/periods';

/** Movements that the finance centre shows; the ledger has them all. */
export const FEED_LIMIT = 30;

/** An answer of an earlier period may stand in while the present one loads, but no more once that has failed. */
function useStanding<Result>({ answer, answered, error }: Answer<Result>, range: string) {
  const [failed, setFailed] = useState('');
  if (error !== '' && failed !== range) setFailed(range);
  return failed === range && !answered?.startsWith(range) ? undefined : answer;
}

/**
 * What the finance centre asks the server: the figures of a period first, everything beside them afterwards. It asks
 * anew when the refreshed day tells other `news`.
 */
export function useCentre(period: Period, news: string) {
  const { from, to } = period;
  const range = `${from} ${to}`;
  const [loads, setLoads] = useState(0);
  const overview = useAnswer(`${range} ${news}`, async () => ({
    period,
    figures: await api.accountOverview(from, to),
  }));
  const rest = overview.isAsking ? null : `${range} ${loads}`;
  const feed = useAnswer(rest, () => api.custodyLog({ from, to, desc: true, limit: FEED_LIMIT }));
  const transfers = useAnswer(rest, () =>
    api.peerPage({ kind: 'cash', direction: 'outgoing', status: 'pending' }),
  );
  const rounds = useAnswer(rest, () => api.rounds());
  const breakdown = useAnswer(rest, () => api.paymentBreakdown(from, to));
  return {
    overview: overview.answer?.figures,
    /** What the figures belong to: an earlier period while the chosen one has none. */
    shown: (!overview.answered?.startsWith(range) && overview.answer?.period) || period,
    error: overview.error,
    isLoading: overview.isAsking,
    feed: useStanding(feed, range),
    feedError: feed.error,
    isLoadingFeed: overview.isAsking || feed.isAsking,
    waiting: transfers.answer?.rows ?? [],
    latestRound: rounds.answer?.[0],
    breakdown: useStanding(breakdown, range),
    reload() {
      setLoads(loads + 1);
      void overview.again();
    },
  };
}
