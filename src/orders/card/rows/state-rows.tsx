/*
 * Stacks the notes, pills and badges that apply to an order right now, each under its own
 * condition. StateRows takes the card's props apart and binds the order to the callbacks, while
 * ParcelRows adds the shipping badge and its chips for an order that has a stage. The badge's key
 * and its expanded state are kept in hooks that cope with a list reusing the same row for another
 * order.
 */
import { useRecyclingState } from '@shopify/flash-list';
import { useState } from 'react';
import { officerConfirms } from '@/domain/orders/order-payment';
import { isOpen } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import type { OrderCardProps } from '@/orders/card/card-inputs';
import type { CardLook } from '@/orders/card/card-look';
import { stageOf } from '@/orders/card/card-rules';
import { copyValue, openLink } from '@/orders/card/outside';
import { WalletPaidNote } from '@/orders/card/wallet-paid-note';
import { PaymentPills } from '@/orders/payment/payment-pills';
import { PlanBadge } from '@/orders/plan/plan-badge';
import { ShippingBadge } from '@/orders/shipping-badge/shipping-badge';
import { HoldStrip } from '@/orders/stock-hold/hold-strip';
import { FollowupChips } from './followup-chips';
import { ShippingChips } from './shipping-chips';

interface Props {
  card: OrderCardProps;
  look: CardLook;
  /**
   * Null leaves the badge without an onTrack handler.
   */
  tracking: string | null;
}

/** Whatever is special about the order now; an ordinary one has none of it. */
export function StateRows({ card, look, tracking }: Props) {
  const { order, currency, ops, hold, onHold, onOps, onPayment, onPlan } = card;
  // All three must hold: the card has a payment handler, officerConfirms accepts the order and
  // actions aren't disabled. Otherwise PaymentPills gets no onConfirm.
  const confirms = onPayment && officerConfirms(order) && !card.actionsDisabled;
  const planned = order.status === 'in_delivery' && (order.captain_note || order.captain_eta);
  return (
    <>
      <WalletPaidNote order={order} currency={currency} />
      {hold && isOpen(order) && (
        <HoldStrip
          hold={hold}
          dense={look.density === 'dense'}
          onPress={() => (onHold ?? card.onDetail)(order)}
        />
      )}
      <PaymentPills order={order} onConfirm={confirms ? () => onPayment('confirm', order) : undefined} />
      {planned && (
        <PlanBadge
          key={order.id}
          order={order}
          now={ops?.now}
          onPress={onPlan ? () => onPlan(order) : undefined}
        />
      )}
      <ParcelRows card={card} look={look} tracking={tracking} />
      {ops && onOps && <FollowupChips ops={ops} currency={currency} onOps={(kind) => onOps(kind, order)} />}
    </>
  );
}

/** Changes when the next order's parcel stands elsewhere than the one before it. */
function useParcelKey({ id, shipping_stage: stage }: Order): number {
  // Say the row holds order 5 at stage A with key 0. Order 5 moving to stage B keeps 0, and so
  // does order 6 at stage A; order 6 at stage B makes it 1.
  const [held, setHeld] = useState({ id, stage, key: 0 });
  // Setting state while rendering makes React render again at once, before the children get the
  // old key. The stored id and stage then match, which ends the repetition.
  if (held.id !== id || held.stage !== stage) {
    const isAnother = held.id !== id && held.stage !== stage;
    setHeld({ id, stage, key: isAnother ? held.key + 1 : held.key });
  }
  return held.key;
}

/** Where the parcel is that a carrier delivers. */
function ParcelRows({ card, look, tracking }: Props) {
  const { order, onError, onReassign } = card;
  // Both hooks must stay above the early return: React needs the same hooks on each render, also
  // when a reused row gets an order without a stage.
  const key = useParcelKey(order);
  // Falls back to closed when the order's id changes, so a reused row doesn't hand its open badge
  // to the next order.
  const [expanded, setExpanded] = useRecyclingState(false, [order.id]);
  const stage = stageOf(order);
  if (!stage) return null;
  return (
    <>
      <ShippingBadge
        of={key}
        expanded={expanded}
        onToggle={() => setExpanded(!expanded)}
        stage={stage}
        waybill={order.waybill_no}
        density={look.density}
        room={look.room}
        company={card.shippingCompany?.name}
        visible={card.shippingVisible}
        trackingUrl={tracking}
        onTrack={tracking ? () => openLink(tracking, onError) : undefined}
        onCopy={(waybill) => copyValue(waybill, 'رقم البوليصة', onError)}
        contact={order.shipping_contact}
        due={card.shippingDue}
      />
      <ShippingChips
        onReassign={card.shippingMatch && onReassign ? () => onReassign(order) : undefined}
        updatePending={order.receipt_update_pending === true}
        reminded={card.shippingReminded === true}
      />
    </>
  );
}
