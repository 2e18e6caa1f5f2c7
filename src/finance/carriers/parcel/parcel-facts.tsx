import { useState } from 'react';
import { View } from 'react-native';
import { messageOf } from '@/core/message-of';
import { carrierStateLook } from '@/domain/carriers/carrier-state';
import { twoDecimals } from '@/domain/cents';
import { isolated } from '@/domain/isolated';
import type { AmountFormat } from '@/domain/money';
import type { CarrierFlag, CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { Line } from '@/finance/carriers/widgets/line';
import { StateBadge } from '@/finance/carriers/widgets/state-badge';
import { links } from '@/platform/links';
import { Button } from '@/ui/controls/button';
import { Notice } from '@/ui/controls/notice';
import { StatusBadge } from '@/ui/controls/status-badge';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  parcel: CarrierOrder;
  m: AmountFormat;
  onOpenPayment: (id: Id) => void;
}

function linesOf(parcel: CarrierOrder, m: AmountFormat): [label: string, value: string, strong?: boolean][] {
  const { province, area, waybill_no, cod_amount, expected_fee, owed_amount } = parcel;
  const { state, status, handed_at, delivered_at } = parcel;
  const lines: [string, string, boolean?][] = [['الزبون', parcel.customer_name]];
  if (area) lines.push(['المنطقة', [province, area].filter(Boolean).join(' · ')]);
  lines.push(['شركة الشحن', parcel.company_name]);
  if (waybill_no) lines.push(['رقم البوليصة', isolated(waybill_no)]);
  lines.push(['تحصّله الشركة من الزبون', m(cod_amount), true]);
  if (state === 'due' && expected_fee != null) {
    const net = Math.max(0, twoDecimals(Number(cod_amount) - expected_fee));
    lines.push(['رسوم الشركة المتوقعة', m(expected_fee)], ['صافي متوقع لك', m(net)]);
  }
  if (Number(owed_amount) > 0 && status === 'delivered')
    lines.push(['على رصيد الشحن للإدارة', m(owed_amount)]);
  if (handed_at) lines.push(['سُلّم للشركة', carrierDay(handed_at)]);
  if (delivered_at) lines.push(['سلّمته الشركة للزبون', carrierDay(delivered_at)]);
  return lines;
}

/** Where a parcel stands with its carrier, and what it brings the captain. */
export function ParcelFacts({ parcel, m, onOpenPayment }: Props) {
  const { state, overdue, flag, payment, tracking_url: tracking } = parcel;
  const [failure, setFailure] = useState('');
  return (
    <>
      <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
        <StateBadge state={state} />
        {overdue && <StatusBadge tone="warning" icon="hourglass" label="تجاوز مدة التحويل" />}
      </View>
      {flag && <FlagNotice flag={flag} />}
      <View>
        {linesOf(parcel, m).map(([label, value, strong]) => (
          <Line key={label} label={label} value={value} strong={strong} />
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
            setFailure('');
            links.open(tracking).catch((error: unknown) => setFailure(messageOf(error)));
          }}
        />
      )}
      <AlertLine text={failure} />
    </>
  );
}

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
