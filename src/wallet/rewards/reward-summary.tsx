/*
 * Fills the shared waiting card with the rewards' texts and counts, and passes the refresh state
 * and its callback straight through. Without `counts` the number stays undefined and the status
 * line tells that the rewards are being fetched.
 */
import { type FailedRefresh, WaitingCard } from '@/wallet/widgets/waiting-card';
import type { ClubCounts } from './club-rules';
import { PlusMark } from './plus-mark';

interface RewardSummaryProps {
  /** Missing until the claims are loaded. */
  counts?: ClubCounts;
  refreshing: boolean;
  disabled: boolean;
  failure: FailedRefresh | null;
  onRefresh: () => void;
}

/** How many rewards the captain can hand over now. */
export const RewardSummary = ({ counts, ...card }: RewardSummaryProps) => (
  <WaitingCard
    caption="جاهزة للتسليم الآن"
    count={counts?.ready}
    mark={<PlusMark inverse size={28} />}
    status={
      counts
        ? `${counts.preparing}\u00a0قيد التجهيز لدى الإدارة · ${counts.delivered}\u00a0مسلّمة`
        : 'جارٍ جلب الجوائز…'
    }
    offline="تعذّر التحديث دون اتصال"
    what="الجوائز"
    {...card}
  />
);
