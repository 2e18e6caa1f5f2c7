/*
 * Shows the handoffs offered to the captain, one card for each, with buttons to accept, refuse
 * and, where a number is known, call the colleague. The cards hold no state: an answer goes up
 * through onDecide, and an offer stays on screen until the items come without it. The busy flag
 * locks accepting and refusing on all the cards at once, while calling stays possible.
 */
import { Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import type { IncomingHandoff } from '@/domain/records/order';
import { links } from '@/platform/links';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { TapShield } from '@/ui/controls/tap-shield';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * accept is true for taking the order and false for refusing it. Nothing is returned to wait for,
 * so the receiver deals with its own failures.
 */
type Decide = (item: IncomingHandoff, accept: boolean) => void;

interface IncomingHandoffsProps {
  items: readonly IncomingHandoff[];
  currency: string;
  busy: boolean;
  onDecide: Decide;
}

/** The orders that colleagues offer to the captain. */
export function IncomingHandoffs({ items, currency, busy, onDecide }: IncomingHandoffsProps) {
  const { s } = useTheme();
  // Leaves before the heading, so a count of zero is not shown. The theme hook has to stay above
  // this return, because hooks must run in the same order on each render.
  if (items.length === 0) return null;
  // The shield's key joins the ids of the offers, so a change in the list mounts a new shield: "a
  // b" becomes "b" once the first offer is gone. A render with the same offers keeps the old one.
  return (
    <View testID="incoming-handoffs" style={{ gap: 10 }}>
      <Text role="heading" style={s.heading}>{`أُسند إليك (${items.length})`}</Text>
      {items.map((item) => (
        <Offer key={item.id} item={item} currency={currency} busy={busy} onDecide={onDecide} />
      ))}
      {/* Where one has left, the next comes under the finger. */}
      <TapShield key={items.map(({ id }) => id).join(' ')} />
    </View>
  );
}

/**
 * Everything but the list is taken from the parent's props, so a prop added there is asked for
 * here too.
 */
interface OfferProps extends Omit<IncomingHandoffsProps, 'items'> {
  item: IncomingHandoff;
}

function Offer({ item, currency, busy, onDecide }: OfferProps) {
  const { colors, s } = useTheme();
  // Missing and empty parts are dropped before joining, so no separator is left hanging: without
  // an area the line reads "governorate · address". With none of the three it is empty, and the
  // line is left out.
  const place = [item.governorate, item.area, item.address].filter(Boolean).join(' · ');
  // Two of A and one of B read "A ×2، B ×1".
  const products = item.items.map(({ name, qty }) => `${name} ×${qty}`).join('، ');
  return (
    <Card style={{ gap: 8, borderColor: colors.accent }}>
      <View style={s.row}>
        <Icon name="swap" size={20} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{`الطلب #${item.order_no} من ${item.from}`}</Text>
        <Text style={{ flexShrink: 0, fontWeight: '700' }}>{money(item.total, currency)}</Text>
      </View>
      {place !== '' && <Text style={s.muted}>{place}</Text>}
      <Text>{`${item.pieces} قطعة: ${products}`}</Text>
      {item.note && <Text style={{ color: colors.primary }}>{`«${item.note}»`}</Text>}
      <Button
        accent
        testID={`handoff-accept-${item.id}`}
        icon="check"
        label="قبول الطلب"
        disabled={busy}
        onPress={() => onDecide(item, true)}
      />
      <View style={s.row}>
        <Button
          outline
          label="رفض"
          disabled={busy}
          onPress={() => onDecide(item, false)}
          style={{ flex: 1 }}
        />
        {item.from_phone && <CallButton name={item.from} phone={item.from_phone} />}
      </View>
    </Card>
  );
}

/**
 * Drawn when the offer carries a phone number. A rejected open is swallowed, so on a device that
 * cannot dial the tap does nothing instead of leaving an unhandled rejection.
 */
function CallButton({ name, phone }: { name: string; phone: string }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={`اتصال بـ ${name}`}
      // A tablet has no dialer.
      onPress={() => links.open(`tel:${phone}`).catch(() => undefined)}
      style={({ pressed }) => [s.iconButton, { opacity: pressed ? 0.7 : 1 }]}
    >
      <Icon name="phone" size={20} color={colors.primary} />
    </Pressable>
  );
}
