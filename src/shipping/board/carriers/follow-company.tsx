/*
 * Shows a sheet of the parcels to be claimed back from their carriers, each with its days, its
 * waybill and two buttons. `FollowCompany` binds the callbacks to each order, and `LateParcel`
 * asks `facts` for what the order itself doesn't hold. A tracking link travels back up to be
 * opened, and a failure there ends in `onError`. Nothing is recorded here: a press on "returned"
 * only hands the order to the caller.
 */
import { View } from 'react-native';
import { isolated } from '@/domain/isolated';
import type { Order } from '@/domain/records/order';
import { unbroken } from '@/domain/unbroken';
import { rtlRow } from '@/kit/text/layout';
import { links } from '@/platform/links';
import type { ParcelFacts } from '@/shipping/board/reminders/reminders';
import { Button } from '@/ui/controls/button';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { Text } from '@/ui/text/text';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

interface FollowCompanyProps {
  /** The parcels that the carrier should bring back. */
  rows: readonly Order[];
  /**
   * Asked anew for each parcel on every draw; days, link and company can each be missing.
   */
  facts: ParcelFacts;
  /** The parcel is back: its steps open. */
  onOpen: (order: Order) => void;
  onClose: () => void;
  /**
   * Gets a fixed sentence when a tracking link can't be opened; the cause of the failure is not
   * passed on.
   */
  onError: (text: string) => void;
}

/** Where each overdue parcel is to be asked for. */
export function FollowCompany({ rows, facts, onOpen, onClose, onError }: FollowCompanyProps) {
  const { s } = useTheme();
  // An empty `rows` keeps the sheet open with a line saying so, for instance when the last parcel
  // leaves the list while the sheet is showing.
  return (
    <BackSheet title="تابع الشركة" testID="follow-company" onClose={onClose}>
      <Text style={s.muted}>
        هذه الشحنات حان موعد استردادها. تابع الشركة ببوليصتها حتى تعيدها، وعندما تصلك سجّل «رجعت الشحنة إليّ».
      </Text>
      {rows.length === 0 && <Text style={{ textAlign: 'center' }}>لا شحنات حان موعد استردادها.</Text>}
      {rows.map((order) => (
        <LateParcel
          key={order.id}
          order={order}
          facts={facts}
          onOpen={() => onOpen(order)}
          onTrack={(link) => {
            // The press doesn't wait for the link to open, so the failure has to be caught here or
            // it would be an unhandled rejection.
            links.open(link).catch(() => onError('تعذّر فتح رابط التتبّع'));
          }}
        />
      ))}
    </BackSheet>
  );
}

/**
 * Both callbacks are already tied to one order, which is why `onOpen` takes nothing and `onTrack`
 * only the link.
 */
interface LateParcelProps {
  order: Order;
  facts: ParcelFacts;
  onOpen: () => void;
  onTrack: (link: string) => void;
}

function LateParcel({ order, facts, onOpen, onTrack }: LateParcelProps) {
  const { colors, s } = useTheme();
  // Undefined means no number is known and leaves the label out; 0 is a number and is still shown.
  const days = facts.daysFor(order);
  // Without a link the tracking button is disabled and a line at the bottom tells the captain to
  // call the company.
  const tracking = facts.trackFor(order);
  // `||` rather than `??`, so that an empty name gets the general word too.
  const company = facts.companyFor(order)?.name || 'شركة الشحن';
  // Large letters on a narrow phone put the buttons below each other.
  const half = { flexGrow: 1, flexBasis: 125 * useTextScale() };
  // The customer's name is cut to one line while the days keep their full width. Both buttons
  // share one flex basis that grows with the text scale: at 1.5 it is 187.5 each, and the row
  // wraps when the two no longer fit.
  return (
    <View style={{ gap: 8, padding: 14, borderWidth: 1, borderRadius: 18, borderColor: colors.border }}>
      <View style={{ ...rtlRow, gap: 8 }}>
        <Text numberOfLines={1} style={{ flex: 1, fontWeight: '700' }}>
          {`#${order.order_no} · ${order.customer_name}`}
        </Text>
        {days !== undefined && (
          <Text style={{ flexShrink: 0, fontSize: 14, fontWeight: '700', color: colors.red }}>
            {`${days} يوماً`}
          </Text>
        )}
      </View>
      <Text numberOfLines={2} style={s.muted}>
        {order.waybill_no ? `${company} · بوليصة ${isolated(unbroken(order.waybill_no))}` : company}
      </Text>
      <View style={{ ...rtlRow, flexWrap: 'wrap', gap: 8 }}>
        <Button
          outline
          icon="pin"
          label="تتبّع الشحنة"
          disabled={!tracking}
          style={half}
          onPress={() => tracking && onTrack(tracking)}
        />
        <Button icon="undo" label="رجعت إليّ" style={half} onPress={onOpen} />
      </View>
      {!tracking && <Text style={s.muted}>لا رابط تتبّع لهذه الشركة أو لا بوليصة؛ اتصل بالشركة مباشرة.</Text>}
    </View>
  );
}
