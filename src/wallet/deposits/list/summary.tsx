/*
 * Feeds the number of open deposits and a status line into WaitingCard, along with the fixed
 * Arabic wording and a round icon.
 */
import { View } from 'react-native';
import type { InvestDepositPage } from '@/domain/records/wallet';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';
import { type FailedRefresh, WaitingCard } from '@/wallet/widgets/waiting-card';

interface SummaryProps {
  /**
   * While this is null the card gets an undefined count, which is not the same as a count of 0.
   */
  counts: InvestDepositPage['counts'] | null;
  /** What is to be collected, or why that is not known. */
  status: string;
  /**
   * This and the props below travel in the rest object, spread after the fixed ones.
   */
  refreshing: boolean;
  disabled: boolean;
  failure: FailedRefresh | null;
  onRefresh: () => void;
}

/** How many deposits wait, and how much cash that is. */
export const Summary = ({ counts, status, ...card }: SummaryProps) => (
  <WaitingCard
    caption="بانتظار الاستلام"
    count={counts?.open}
    mark={<Mark />}
    offline="لا اتصال: لم تُحدَّث"
    what="الإيداعات"
    status={status}
    {...card}
  />
);

/**
 * Summary may name this constant above its definition because it is read only on rendering, after
 * the module has loaded.
 */
const Mark = () => (
  <View
    aria-hidden
    style={{
      width: 56,
      height: 56,
      borderRadius: 28,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(255,255,255,0.1)',
    }}
  >
    <Icon name="walletin" size={28} color={useTheme().colors.accent} />
  </View>
);
