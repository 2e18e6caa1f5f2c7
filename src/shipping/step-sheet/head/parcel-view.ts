/*
 * Derives from an order what the sheet says about its parcel and what the customer agrees to.
 * parcelView and agreementOf both take their figure from amountOf, so the amount on display and
 * the amount agreed to follow the same rule.
 */
import { money } from '@/domain/money';
import type { Order } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import { type ShippingAmounts, shippingAmounts } from '@/domain/shipping/amounts';
import type { ShippingGlyphName } from '@/domain/shipping/steps';

/**
 * A full Record, so a stage added to the type does not compile until it has a glyph here.
 */
export const stageGlyphs: Record<ShippingStage, ShippingGlyphName> = {
  awaiting_confirmation: 'parcel',
  awaiting_handoff: 'parcel',
  handed_to_carrier: 'parcel',
  in_transit: 'truck',
  arrived: 'parcel',
  delivery_failed: 'fail',
  delivered_by_carrier: 'check',
  return_started: 'return',
  return_received: 'return',
  reassigned: 'return',
};

/** What every step of the sheet says about the parcel. */
export interface ParcelView {
  heading: string;
  glyph: ShippingGlyphName;
  amounts: ShippingAmounts;
  /** The one amount that counts: what the customer pays, or has paid. */
  amountText: string;
}

/**
 * Only null or undefined in cod_amount falls back to due; a cod_amount of 0 stays 0.
 */
const amountOf = (order: Order, { prepaid, total, due }: ShippingAmounts) =>
  prepaid ? total : (order.cod_amount ?? due);

/**
 * A blank address gives an empty string even when the governorate is known. The governorate goes
 * in front only if the address does not contain it already, which keeps it from being named twice.
 */
export function fullAddress({ governorate, customer_address }: Order): string {
  const address = customer_address?.trim() ?? '';
  if (!address || !governorate || address.includes(governorate)) return address;
  return `${governorate}، ${address}`;
}

/** What the customer is asked to agree to, in two parts. */
export function agreementOf(order: Order) {
  // The amount part also carries the prepaid flag, so a change of payment kind alters it even when
  // the figure stays the same.
  const amounts = shippingAmounts(order);
  return {
    info: [order.customer_name, order.customer_phone, fullAddress(order)].join('\n'),
    amount: `${amountOf(order, amounts)} ${amounts.prepaid}`,
  };
}

export function parcelView(order: Order, currency: string): ParcelView {
  const amounts = shippingAmounts(order);
  return {
    heading: `${order.customer_name} · #${order.order_no}`,
    glyph: (order.shipping_stage && stageGlyphs[order.shipping_stage]) || 'truck',
    amounts,
    amountText: money(amountOf(order, amounts), currency),
  };
}
