/*
 * Draws one stock request as a card that is pressed as a whole: the other captain, the reference
 * with its date, the amounts and the status. A fulfilled request gets an extra line saying that
 * the transfer still awaits its receipt.
 */
import { Pressable, View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import { isolated } from '@/domain/isolated';
import type { PeerStockRequest } from '@/domain/records/peer';
import { stockRequestLook } from '@/peers/rules/vocabulary';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface RequestRowProps {
  request: PeerStockRequest;
  disabled: boolean;
  onOpen: () => void;
}

/** A request for goods, from the side of the captain who reads it. */
export function RequestRow({ request, disabled, onOpen }: RequestRowProps) {
  const { colors, s } = useTheme();
  const { reference, status, units, item_count } = request;
  // The same look supplies the label in the card's aria-label and the badge, so what is read aloud
  // matches what is seen.
  const look = stockRequestLook(status);
  // The card names the other side: a provider reads who is asking, and with any other role the
  // provider is named.
  const other =
    request.me_role === 'provider' ? `من ${request.requester_name}` : `من المزوّد ${request.provider_name}`;
  // The aria-disabled flag tells assistive technology what the disabled flag does to presses; the
  // list sets both while it loads.
  return (
    <Pressable
      role="button"
      aria-label={`${reference}، ${look.label}`}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onOpen}
      style={({ pressed }) => [s.card, { gap: 8, padding: 14 }, pressed && { backgroundColor: colors.soft }]}
    >
      <View style={[s.row, { gap: 12 }]}>
        <Icon name="inbox" size={24} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>{other}</Text>
          <Text style={[s.muted, { fontSize: 12 }]}>
            {`${isolated(reference)} · ${damascusDate(request.created_at)}`}
          </Text>
        </View>
      </View>
      <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between' }]}>
        <Text numberOfLines={1}>{`${units} قطعة · ${item_count} منتجات`}</Text>
        <View style={{ flexShrink: 0 }}>
          <StatusBadge {...look} />
        </View>
      </View>
      {status === 'fulfilled' && (
        <Text style={s.muted}>مناقلة مستقلة بانتظار تأكيد الاستلام؛ الطلب وحده لا يضيف مخزوناً.</Text>
      )}
    </Pressable>
  );
}
