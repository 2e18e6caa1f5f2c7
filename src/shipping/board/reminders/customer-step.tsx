/*
 * Shows one order of the reminder queue: the customer's name and number, a line about the parcel,
 * the message text, and the buttons to open, skip or close. It decides nothing itself; each press
 * goes to the caller, and what is known of the parcel comes through the functions in the facts.
 */
import { View } from 'react-native';
import { isolated } from '@/domain/isolated';
import type { Order } from '@/domain/records/order';
import { unbroken } from '@/domain/unbroken';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ParcelFacts } from './reminders';

interface CustomerStepProps {
  order: Order;
  facts: ParcelFacts;
  /**
   * Only adds the green line; the open button stays usable, so a customer can be reminded again.
   */
  isReminded: boolean;
  onOpen: () => void;
  onSkip: () => void;
  onClose: () => void;
}

/**
 * Joins what is known of the parcel and leaves out the rest. Order 1042 without a company or
 * waybill but with 3 days gives "#1042 · شركة الشحن · منذ 3 يوماً".
 */
function parcelLine(order: Order, { companyFor, daysFor }: ParcelFacts): string {
  const days = daysFor(order);
  // An empty name falls back to the general word too, not just a missing company.
  const company = companyFor(order)?.name || 'شركة الشحن';
  const waybill = order.waybill_no ? ` · بوليصة ${isolated(unbroken(order.waybill_no))}` : '';
  // Compared with undefined rather than tested for truth, so a parcel at 0 days still shows its
  // days.
  const since = days === undefined ? '' : ` · منذ ${days} يوماً`;
  return `#${order.order_no} · ${company}${waybill}${since}`;
}

/** One customer of the queue, and the message as it will go out. */
export function CustomerStep({ order, facts, isReminded, onOpen, onSkip, onClose }: CustomerStepProps) {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 12 }}>
      <View>
        <Text style={{ fontSize: 22, fontWeight: '700' }}>{order.customer_name}</Text>
        {order.customer_phone ? (
          <Text style={{ writingDirection: 'ltr', fontVariant: ['tabular-nums'] }}>
            {order.customer_phone}
          </Text>
        ) : (
          <Text style={{ color: colors.warning }}>لا رقم للزبون</Text>
        )}
        <Text style={s.muted}>{parcelLine(order, facts)}</Text>
      </View>
      <View style={{ gap: 4, padding: 14, borderRadius: 16, backgroundColor: colors.soft }}>
        <Text style={[s.muted, { fontWeight: '700' }]}>الرسالة التي ستفتح في واتساب</Text>
        <Text testID="remind-preview" selectable style={{ fontSize: 15 }}>
          {facts.textFor(order)}
        </Text>
      </View>
      {isReminded && (
        <View style={{ ...rtlRow, gap: 6 }}>
          <Icon name="checkc" size={18} color={colors.green} />
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.green }}>ذُكّر هذا الزبون اليوم</Text>
        </View>
      )}
      <Button
        icon="wa"
        testID="remind-open"
        label="افتح واتساب"
        disabled={!order.customer_phone}
        onPress={onOpen}
      />
      <View style={{ ...rtlRow, gap: 8 }}>
        <Button outline label="تخطّي" style={{ flex: 1 }} onPress={onSkip} />
        <Button outline label="إغلاق" style={{ flex: 1 }} onPress={onClose} />
      </View>
    </View>
  );
}
