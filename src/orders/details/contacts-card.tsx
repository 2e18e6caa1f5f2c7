/*
 * Offers the ways to reach the customer: a call button that shows the number, the address,
 * WhatsApp and the map. contactButtons works out the links on each render, and `open` follows the
 * one that was pressed. The rows for phone and address vanish when the order lacks them, and so
 * does the map button without a link, whereas the WhatsApp button stays and is disabled.
 */
import { Pressable, View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { type ContactButton, contactButtons } from '@/orders/card/card-rules';
import { links } from '@/platform/links';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { CopyButton } from '@/ui/controls/copy-button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

interface ContactsCardProps {
  order: Order;
  snapshot: CaptainSnapshot;
  onError: (text: string) => void;
}

export function ContactsCard({ order, snapshot: { captain, settings }, onError }: ContactsCardProps) {
  const { colors, s } = useTheme();
  // The names are given by position, so this relies on contactButtons returning call, chat and map
  // in this order. Another order there would put the wrong link behind a button. Settings that are
  // absent go in as empty strings.
  const [call, chat, map] = contactButtons(order, null, {
    captain: captain.name,
    business: settings.business_name ?? '',
    currency: settings.currency ?? '',
    country: settings.phone_country ?? '',
  });
  // A link is a function, called only at the press. Without one nothing happens, and a promise
  // that rejects becomes a message through onError instead of an unhandled rejection.
  const open = (link: ContactButton['link'] | undefined) => {
    if (link) links.open(link()).catch(() => onError('تعذر فتح الرابط'));
  };
  const { customer_phone: phone, customer_address: address } = order;
  // Large letters on a narrow phone put the buttons below each other.
  const half = { flexGrow: 1, flexBasis: 115 * useTextScale() };
  // At a text scale of 1 each button asks for a width of 115, at 1.5 for 172.5, so a pair that
  // shared a row may then wrap. flexGrow lets a button that stands alone fill its row.
  return (
    <Card style={{ gap: 12 }}>
      {phone && (
        <View style={s.row}>
          <Pressable
            role="button"
            aria-label={`اتصال ${phone}`}
            disabled={!call?.link}
            onPress={() => open(call?.link)}
            style={({ pressed }) => [
              s.row,
              {
                flex: 1,
                justifyContent: 'center',
                minHeight: 48,
                paddingHorizontal: 8,
                borderRadius: 24,
                backgroundColor: colors.successFill,
                opacity: pressed ? 0.75 : 1,
              },
            ]}
          >
            <Icon name="phone" size={20} color={colors.green} />
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              style={{
                flexShrink: 1,
                fontSize: fitFont(phone, 20),
                fontWeight: '700',
                color: colors.green,
                fontVariant: ['tabular-nums'],
              }}
            >
              {phone}
            </Text>
          </Pressable>
          <CopyButton value={phone} label="الرقم" />
        </View>
      )}
      {address && (
        <View style={s.row}>
          <Icon name="pin" size={20} color={colors.muted} />
          <Text style={{ flex: 1 }}>{address}</Text>
          <CopyButton value={address} label="العنوان" />
        </View>
      )}
      <View style={[s.row, { flexWrap: 'wrap', alignItems: 'flex-start' }]}>
        <Button
          label="واتساب"
          icon="wa"
          disabled={!chat?.link}
          onPress={() => open(chat?.link)}
          style={half}
        />
        {map?.link && (
          <Button outline label="الخريطة" icon="pin" onPress={() => open(map.link)} style={half} />
        )}
      </View>
    </Card>
  );
}
