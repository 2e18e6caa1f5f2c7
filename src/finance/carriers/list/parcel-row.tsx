/*
 * Draws one parcel of a carrier as a card that can be pressed. The state gives the icon, tone and
 * label through `carrierStateLook`, `lastStep` words the date beside the badges, and `m` turns the
 * amount into text. An overdue parcel gets a warning frame and a badge, a flagged one the start of
 * its note.
 */
import { Pressable, View } from 'react-native';
import { carrierStateLook } from '@/domain/carriers/carrier-state';
import { isolated } from '@/domain/isolated';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import { unbroken } from '@/domain/unbroken';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { StateBadge } from '@/finance/carriers/widgets/state-badge';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { RowHead } from './row-head';

/**
 * Goes back from the end of the parcel's way and stops at the first step that is known. A parcel
 * handed over on the 3rd and delivered on the 7th shows the 7th; one that was never handed over
 * shows its creation day without a word before it. A received parcel without its payment falls
 * through to the delivery.
 */
function lastStep({ state, payment, delivered_at, handed_at, created_at }: CarrierOrder): string {
  if (state === 'received' && payment) return `قُبض ${carrierDay(payment.received_on)}`;
  if (delivered_at) return `سُلّم ${carrierDay(delivered_at)}`;
  return handed_at ? `سُلّم للشركة ${carrierDay(handed_at)}` : carrierDay(created_at);
}

interface Props {
  parcel: CarrierOrder;
  m: AmountFormat;
  onPress: () => void;
}

export function ParcelRow({ parcel, m, onPress }: Props) {
  const { colors, s } = useTheme();
  const { order_no, customer_name, company_name, waybill_no, cod_amount, state, overdue, flag } = parcel;
  const look = carrierStateLook(state);
  // The label replaces the card's separate texts for screen readers, so it names the state and
  // amount itself. In the detail line a missing waybill is filtered out before joining, which
  // leaves no stray separator after the company.
  return (
    <Pressable
      testID={`carrier-order-${order_no}`}
      role="button"
      aria-label={[`طلب ${order_no}`, customer_name, company_name, look.label, m(cod_amount)].join('، ')}
      onPress={onPress}
      style={({ pressed }) => [
        s.card,
        { gap: 10, padding: 14, opacity: pressed ? 0.8 : 1 },
        overdue && { borderColor: colors.warning },
      ]}
    >
      <RowHead
        icon={look.icon}
        tone={look.tone}
        title={`#${order_no} · ${customer_name}`}
        amount={m(cod_amount)}
        detail={[company_name, waybill_no && isolated(unbroken(waybill_no))].filter(Boolean).join(' · ')}
      />
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        <StateBadge state={state} />
        {overdue && <StatusBadge tone="warning" icon="hourglass" label="متأخر" />}
        <Text style={[s.muted, { flexGrow: 1, fontSize: 12, textAlign: 'left' }]}>{lastStep(parcel)}</Text>
      </View>
      {flag && (
        <Text numberOfLines={2} style={{ fontSize: 13, color: toneColors(colors, look.tone).ink }}>
          {flag.note}
        </Text>
      )}
    </Pressable>
  );
}
