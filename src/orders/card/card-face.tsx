/*
 * Arranges the rows of an order card for three densities, using facts and measures that are handed
 * in. Dense has no header and puts the controls in its location row; the other two have a header
 * and a location block. Preferences from the context switch the address, note, contacts and items
 * on or off. The only state kept here is whether the card is expanded, which the toggle and the
 * expanded section share.
 */
import { useRecyclingState } from '@shopify/flash-list';
import { useContext } from 'react';
import { fulfillmentNote } from '@/domain/orders/order-note';
import { MoreButton } from '@/ui/controls/more-button';
import { RoundToggle } from '@/ui/controls/round-toggle';
import { UiContext } from '@/ui/theme/ui-context';
import type { CardFacts } from './card-facts';
import type { OrderCardProps } from './card-inputs';
import type { CardLook } from './card-look';
import { addressLine, stageOf } from './card-rules';
import { NO_ADDRESS } from './place/address-text';
import { ActionRow } from './rows/action-row';
import { ExpandedSection } from './rows/expanded-section';
import { HeaderRow } from './rows/header-row';
import { IdentityRow } from './rows/identity-row';
import { ItemsLine } from './rows/items-line';
import { LocationBlock } from './rows/location-block';
import { LocationRow } from './rows/location-row';
import { ProductToggle } from './rows/product-toggle';
import { StateRows } from './rows/state-rows';

interface Props {
  card: OrderCardProps;
  facts: CardFacts;
  look: CardLook;
  showMenu: () => void;
}

/** The rows of a card, as the captain's density and preferences arrange them. */
export function CardFace({ card, facts, look, showMenu }: Props) {
  const { order, currency, ops, onDetail, onError } = card;
  const { prefs } = useContext(UiContext);
  // The list reuses a card's component for other orders. The state starts afresh when the order or
  // the preference changes, so an expanded card does not pass its state on to the next order.
  const [expanded, setExpanded] = useRecyclingState(prefs.cards === 'detailed', [order.id, prefs.cards]);
  const dense = look.density === 'dense';
  const roomy = look.density === 'comfortable';

  // One set of props serves both toggles: comfortable has the product toggle, the others the round
  // one among the controls.
  const toggle = {
    open: expanded,
    label: expanded ? 'طي الطلب' : 'توسيع الطلب',
    onPress: () => setExpanded(!expanded),
  };
  const controls = (
    <>
      {!roomy && <RoundToggle {...toggle} />}
      <MoreButton label={`إجراءات الطلب ${order.order_no}`} onPress={showMenu} />
    </>
  );
  // With the preference off this is empty, which lets the dense row fall back to the governorate.
  // With it on, a missing address is stated instead.
  const address = prefs.cardAddress ? addressLine(order) || NO_ADDRESS : '';
  const location = {
    place: facts.place,
    copy: facts.copy,
    note: prefs.cardNote ? (fulfillmentNote(order)?.trim() ?? '') : '',
    onError,
  };
  // A parcel at a known carrier stage keeps one contact however wide the card is. The cut keeps
  // the front of the list, so the order of the contacts decides which ones remain.
  const contacts = prefs.cardContacts ? facts.contacts.slice(0, stageOf(order) ? 1 : look.contacts) : [];

  return (
    <>
      {!dense && (
        <HeaderRow order={order} now={ops?.now}>
          {controls}
        </HeaderRow>
      )}
      <IdentityRow order={order} currency={currency} look={look} now={ops?.now} onDetail={onDetail} />
      <StateRows card={card} look={look} tracking={facts.tracking} />
      {dense && (
        <LocationRow {...location} shown={address || (order.governorate ?? '')}>
          {controls}
        </LocationRow>
      )}
      {roomy && <ProductToggle {...toggle} />}
      {!dense && (
        <LocationBlock {...location} shown={address} onDetail={roomy ? () => onDetail(order) : undefined} />
      )}
      {prefs.cardItems && <ItemsLine order={order} lines={roomy ? 3 : 1} />}
      {expanded && (
        <ExpandedSection order={order} currency={currency} requests={card.requests} onDetail={onDetail} />
      )}
      <ActionRow card={card} look={look} step={facts.step} contacts={contacts} />
    </>
  );
}
