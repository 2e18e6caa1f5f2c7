/*
 * Words the two notices that stand above the settlement's list, one for overdue parcels and one
 * for flagged ones, which also links to them. Neither checks whether its count is zero; that is
 * left to the caller.
 */
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { AmountFormat } from '@/domain/money';
import type { FlaggedTally } from '@/domain/records/carrier';
import { Notice } from '@/ui/controls/notice';

/** Carriers that keep the money longer than was agreed. */
export const OverdueNotice = ({ count }: { count: number }) => (
  <Notice
    testID="shipping-overdue"
    tone="warning"
    icon="hourglass"
    text={`${ordersWord(count)} تجاوزت مدة التحويل المتفق عليها مع الشركة. راجع الشركة لقبضها.`}
  />
);

interface Props {
  flagged: FlaggedTally;
  m: AmountFormat;
  onPress: () => void;
}

/** The way to the parcels that are lost or argued about. */
export function FlaggedNotice({ flagged: { count, total, lost, disputed }, m, onPress }: Props) {
  // A kind with no parcels yields false and is filtered out: 2 lost and 0 disputed give one part,
  // with no "and" before it.
  const parts = [
    lost > 0 && `${ordersWord(lost)} ضائعة`,
    disputed > 0 && `${ordersWord(disputed)} متنازع عليها`,
  ].filter(Boolean);
  // A single lost parcel is enough for the danger tone; disputed ones alone give a warning.
  return (
    <Notice
      testID="shipping-flagged"
      tone={lost > 0 ? 'danger' : 'warning'}
      icon={lost > 0 ? 'search' : 'info'}
      text={`${parts.join(' و')} مع الشركة، بقيمة ${m(total)}.`}
      link={{ label: `${ordersWord(count)} معلّمة: ضائعة أو متنازع عليها. عرضها`, onPress }}
    />
  );
}
