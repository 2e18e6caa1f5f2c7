/*
 * Builds the quick actions of the finance centre from the account overview and the handlers it is
 * given. The list is written in display order, with entries that may come out as false or
 * undefined, and these are dropped just before QuickActions gets it. An action with an optional
 * handler appears only if that handler is passed, so the parent decides what is offered; the
 * shipping one also needs a balance split that isn't null.
 */
import { balanceSplit } from '@/domain/carriers/carrier-settlement';
import type { IconName } from '@/domain/looks';
import { numberOr } from '@/domain/received-values';
import type { AccountOverview, Round } from '@/domain/records/custody';
import type { QuickActionItem } from '@/kit/finance/quick-action';
import { QuickActions } from '@/kit/finance/quick-actions';
import { Icon } from '@/ui/icons/icon';

interface Props {
  overview?: AccountOverview;
  latestRound?: Round;
  pickupsOpen: number;
  investOpen: number;
  onRound: () => void;
  onPeer?: () => void;
  onPickups: () => void;
  onInvestDeposits?: () => void;
  onShippingAccounts?: () => void;
  onStatement: () => void;
}

/**
 * Returns a function because the colour is chosen by whoever draws the item, not here.
 */
const drawn = (name: IconName) => (color: string) => <Icon name={name} size={24} color={color} />;

/**
 * Without a round there is no caption; a status other than 'acknowledged' reads as waiting for
 * review.
 */
const roundCaption = (round?: Round): string | undefined =>
  round && (round.status === 'acknowledged' ? 'روجعت ✓' : 'بانتظار المراجعة');

/** The captain's ways to move money, and to account for it. */
export function CentreActions(props: Props) {
  const { overview, latestRound, pickupsOpen, investOpen } = props;
  const { onRound, onPeer, onPickups, onInvestDeposits, onShippingAccounts, onStatement } = props;
  // Stays false until the overview is there, so the transfer isn't disabled on a balance not yet
  // known. peer_available wins over balance even when it is 0: with 0 available out of a balance
  // of 120, the transfer is disabled.
  const hasNothing = overview !== undefined && numberOr(overview.peer_available ?? overview.balance, 0) <= 0;

  const items: (QuickActionItem | false | undefined)[] = [
    {
      key: 'round',
      label: 'إقفال الجولة',
      caption: roundCaption(latestRound),
      icon: drawn('lock'),
      accent: true,
      onPress: onRound,
    },
    onPeer && {
      key: 'peer',
      label: 'تحويل لكابتن',
      icon: drawn('swap'),
      disabled: hasNothing,
      hint: hasNothing ? 'لا مبلغ متاح للتحويل الآن' : undefined,
      onPress: onPeer,
    },
    {
      key: 'pickups',
      label: 'طلبات القبض',
      icon: drawn('cash'),
      badge: pickupsOpen,
      onPress: onPickups,
    },
    onInvestDeposits && {
      key: 'invest',
      label: 'الإيداعات',
      icon: drawn('walletin'),
      badge: investOpen,
      onPress: onInvestDeposits,
    },
    onShippingAccounts &&
      balanceSplit(overview) !== null && {
        key: 'shipping',
        label: 'الشحن والتسوية',
        icon: drawn('truck'),
        onPress: onShippingAccounts,
      },
    { key: 'statement', label: 'كشف حساب', icon: drawn('receipt'), onPress: onStatement },
  ];
  return <QuickActions items={items.filter((item) => item !== false && item !== undefined)} />;
}
