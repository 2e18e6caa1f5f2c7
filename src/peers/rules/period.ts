import { shiftDay } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';

export type PeerPeriod = 'all' | 'today' | 'week' | 'month';

/** The days that a period covers, up to today; "all" has no bounds. */
export function peerPeriod(period: PeerPeriod, today: Day): { from?: Day; to?: Day } {
  const from = {
    all: undefined,
    today,
    week: shiftDay(today, -6),
    month: `${today.slice(0, '2000-01'.length)}-01`,
  }[period];
  return from === undefined ? {} : { from, to: today };
}
