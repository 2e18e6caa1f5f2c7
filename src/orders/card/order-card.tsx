/*
 * Works out once per render what an order allows: its next step, its place on the map, the ways to
 * the customer, the tracking link and the address copy. The same facts then go to the long-press
 * menu and to the card's face, so the two cannot disagree.
 */
import { trackingLink } from '@/domain/shipping/notices';
import { isShipping } from '@/domain/shipping/stages';
import { LongPressMenu } from '@/ui/menu/long-press-menu';
import { useTheme } from '@/ui/theme/use-theme';
import { CardFace } from './card-face';
import type { CardFacts } from './card-facts';
import type { OrderCardProps } from './card-inputs';
import { useCardLook } from './card-look';
import { cardMenu } from './card-menu';
import { contactButtons, nextStep } from './card-rules';
import { destination } from './place/destination';
import { fullAddress } from './place/full-address';
import { useAddressCopy } from './place/use-address-copy';

/** One order of a list: who it is for, what is collected, where to go, and the next step. */
export function OrderCard(card: OrderCardProps) {
  const { order, currency, ops, captain, business, country, onError } = card;
  const { s } = useTheme();
  const look = useCardLook();
  // The hook gets the joined address, not the short text on the card. A province from `ops` takes
  // precedence over the order's own governorate.
  const copy = useAddressCopy(fullAddress(order, ops?.area, ops?.province), onError);
  const place = destination(order.map_url);
  // An order that is not shipped gets no carrier even if one was passed in, so no tracking
  // template reaches the link below.
  const carrier = isShipping(order) ? card.shippingCompany : null;
  const facts: CardFacts = {
    step: nextStep(order),
    place,
    contacts: contactButtons(order, place, { captain, business, currency, country }),
    tracking: trackingLink(carrier?.tracking_url_template, order.waybill_no),
    copy,
  };
  return (
    <LongPressMenu
      title={`الطلب #${order.order_no} · ${order.customer_name}`}
      actions={cardMenu(card, facts)}
      testID={`order-${order.id}`}
      style={[s.card, { padding: look.padding, gap: look.gap }]}
    >
      {(showMenu) => <CardFace card={card} facts={facts} look={look} showMenu={showMenu} />}
    </LongPressMenu>
  );
}
