/*
 * Shows the details of one parcel: its state, a flag if there is one, the money, the known facts,
 * the payment that covered it and a link for tracking. `factsOf` sorts the facts into groups and
 * `Facts` draws those that have a value, so missing data leaves no empty labels. The one piece of
 * state is the message of a tracking link that failed to open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { messageOf } from '@/core/message-of';
import { carrierStateLook } from '@/domain/carriers/carrier-state';
import { isolated } from '@/domain/isolated';
import type { IconName } from '@/domain/looks';
import type { AmountFormat } from '@/domain/money';
import type { CarrierFlag, CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { StateBadge } from '@/finance/carriers/widgets/state-badge';
import { links } from '@/platform/links';
import { Button } from '@/ui/controls/button';
import { Notice } from '@/ui/controls/notice';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { ParcelMoney } from './parcel-money';

interface Props {
  parcel: CarrierOrder;
  m: AmountFormat;
  /**
   * Gets the id of the payment that covered this parcel; the notice that calls it is drawn when
   * there is such a payment.
   */
  onOpenPayment: (id: Id) => void;
}

/**
 * The value may be missing. `factsOf` lists its entries all the same and leaves it to `Facts` to
 * drop the empty ones.
 */
type Fact = [label: string, value: string | null | undefined];

/** Who gets the parcel, who carries it, and since when. */
const factsOf = (parcel: CarrierOrder): { icon: IconName; facts: Fact[] }[] => [
  {
    icon: 'user',
    facts: [
      ['الزبون', parcel.customer_name],
      ['المنطقة', parcel.area && [parcel.province, parcel.area].filter(Boolean).join(' · ')],
    ],
  },
  {
    icon: 'truck',
    facts: [
      ['شركة الشحن', parcel.company_name],
      ['رقم البوليصة', parcel.waybill_no && isolated(parcel.waybill_no)],
    ],
  },
  {
    icon: 'calendar',
    facts: [
      ['سُلّم للشركة', carrierDay(parcel.handed_at)],
      ['سلّمته الشركة للزبون', carrierDay(parcel.delivered_at)],
    ],
  },
];

/** Where a parcel stands with its carrier, and what it brings the captain. */
export function ParcelFacts({ parcel, m, onOpenPayment }: Props) {
  const { state, overdue, flag, payment, tracking_url: tracking } = parcel;
  // Empty while there is nothing to report; the alert line under the tracking button shows it.
  const [failure, setFailure] = useState('');
  // Each group of facts uses its icon as its key, so no two groups may share one.
  return (
    <>
      <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
        <StateBadge state={state} />
        {overdue && <StatusBadge tone="warning" icon="hourglass" label="تجاوز مدة التحويل" />}
      </View>
      {flag && <FlagNotice flag={flag} />}
      <ParcelMoney parcel={parcel} m={m} />
      <View style={{ gap: 14 }}>
        {factsOf(parcel).map(({ icon, facts }) => (
          <Facts key={icon} icon={icon} facts={facts} />
        ))}
      </View>
      {payment && (
        <Notice
          testID="carrier-order-payment"
          tone="success"
          icon="walletin"
          text={`قُبض ضمن الدفعة #${payment.payment_no} في ${carrierDay(payment.received_on)} · رسوم ${m(payment.fee)}`}
          link={{
            label: `فتح الدفعة رقم ${payment.payment_no}`,
            onPress: () => onOpenPayment(payment.id),
          }}
        />
      )}
      {tracking && (
        <Button
          outline
          icon="share"
          label="تتبع الطرد لدى الشركة"
          onPress={() => {
            // Cleared before each try, so that the message of an earlier failure does not outlast
            // a link that opens this time.
            setFailure('');
            // The handler does not wait for the link. The catch puts a failure into the alert
            // line; without it the rejection would go unhandled and the user would see nothing.
            links.open(tracking).catch((error: unknown) => setFailure(messageOf(error)));
          }}
        />
      )}
      <AlertLine text={failure} />
    </>
  );
}

function Facts({ icon, facts }: { icon: IconName; facts: Fact[] }) {
  const { colors, s } = useTheme();
  // Null, undefined and an empty text all count as unknown. A parcel with a company but no waybill
  // keeps one entry in its group.
  const known = facts.filter(([, value]) => value);
  // Without this a group with no known fact would still draw its icon beside an empty space.
  if (known.length === 0) return null;
  // Two entries at 47% take 94% of the row and leave 6% for the gap of 12, which fits from a width
  // of 200 on; a third goes to the next line. An entry too wide to share the row grows up to the
  // full width instead.
  return (
    <View style={[s.row, { alignItems: 'flex-start', gap: 12 }]}>
      <View style={{ padding: 10, borderRadius: 12, backgroundColor: colors.soft }}>
        <Icon name={icon} size={20} />
      </View>
      <View style={{ flex: 1, flexDirection: 'row-reverse', flexWrap: 'wrap', columnGap: 12, rowGap: 6 }}>
        {known.map(([label, value]) => (
          // Two in a row, unless one is too long for its half: a name or a waybill is not broken for it.
          <View key={label} style={{ minWidth: '47%', maxWidth: '100%' }}>
            <Text style={[s.muted, { fontSize: 12 }]}>{label}</Text>
            <Text style={{ fontSize: 15, fontWeight: '700' }}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Takes label and colours from the flag's own kind, not from the parcel's state. The note is shown
 * in full here, while the row in the list cuts it after two lines.
 */
function FlagNotice({ flag: { kind, note, flagged_at } }: { flag: CarrierFlag }) {
  const { label, tone } = carrierStateLook(kind);
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <View
      testID="carrier-order-flag"
      style={{ gap: 2, padding: 14, borderRadius: 16, backgroundColor: fill }}
    >
      <Text style={{ fontWeight: '700', color: ink }}>{`${label} منذ ${carrierDay(flagged_at)}`}</Text>
      <Text style={{ fontSize: 14, lineHeight: 23 }}>{note}</Text>
    </View>
  );
}
