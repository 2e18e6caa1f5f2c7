import { ascii } from '@/domain/digits';
import type { IconName } from '@/domain/looks';
import { money } from '@/domain/money';
import { doorLine, mapLink } from '@/domain/orders/order-address';
import { piecesOf } from '@/domain/orders/order-items';
import { cashDue, collectLabel } from '@/domain/orders/order-payment';
import { isOpen, orderActionAllowed, primaryAction } from '@/domain/orders/order-status';
import { whatsapp } from '@/domain/orders/order-texts';
import type { Order, OrderStatus } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import { shippingAmounts } from '@/domain/shipping/amounts';
import { isShipping, shippingStages } from '@/domain/shipping/stages';
import { shippingActionLabel, shippingOps } from '@/domain/shipping/steps';
import { unbroken } from '@/domain/unbroken';
import { isResting } from '@/orders/shipping-badge/badge-rules';
import type { OrderCardProps } from './card-inputs';
import type { MapDestination } from './place/destination';

/** The carrier's stage takes the place of the order's status, unless it is newer than this application. */
export function stageOf(order: Order): ShippingStage | null {
  const stage = isShipping(order) ? order.shipping_stage : null;
  return stage && Object.hasOwn(shippingStages, stage) ? stage : null;
}

export const addressLine = (order: Order): string =>
  order.customer_address?.trim() || doorLine(order.door_address);

/** The next status that the card offers; null when there is none. */
export function nextStatus(order: Order): OrderStatus | null {
  const next = primaryAction(order.status);
  const stage = stageOf(order);
  if (!next || !orderActionAllowed(order, next) || (stage && isResting(stage))) return null;
  return next;
}

export interface Step {
  next: OrderStatus;
  label: string;
  icon: IconName;
  /** Nothing can be recorded now: the step only shows the parcel. */
  quiet: boolean;
}

const RESTORE = 'استرجاع الطلب';

function stepLabel(order: Order, next: OrderStatus): string {
  if (next === 'assigned') return RESTORE;
  if (isShipping(order)) return shippingActionLabel(order) ?? 'تفاصيل الشحنة';
  if (next === 'delivered') return 'تم التسليم';
  return order.status === 'assigned' ? 'ابدأ التوصيل' : 'إعادة المحاولة';
}

const stepIcons: Partial<Record<OrderStatus, IconName>> = { delivered: 'checkc', assigned: 'undo' };

/** What the main button does. */
export function nextStep(order: Order): Step | null {
  const next = nextStatus(order);
  return (
    next && {
      next,
      label: stepLabel(order, next),
      icon: stepIcons[next] ?? 'truck',
      quiet: isShipping(order) && next !== 'assigned' && shippingOps(order).length === 0,
    }
  );
}

export interface ContactButton {
  label: string;
  icon: IconName;
  /** Writes the link when it is wanted; null while the customer cannot be reached this way. */
  link: (() => string) | null;
  color: 'primary' | 'green' | 'info';
}

type Introduction = Pick<OrderCardProps, 'captain' | 'business' | 'currency' | 'country'>;

function chatLink(order: Order, { captain, business, currency, country }: Introduction): string {
  return whatsapp(order, captain, business, currency, country || '963');
}

/** An order known only by its door is searched for by that address. */
function searchedPlace(order: Order): ContactButton['link'] {
  const map_url = order.map_url?.trim();
  const customer_address = addressLine(order);
  const url = map_url || customer_address ? mapLink({ map_url, customer_address }) : null;
  return url === null ? null : () => url;
}

/** The ways to the customer. A saved place is opened by the card's pin instead of a button. */
export function contactButtons(
  order: Order,
  place: MapDestination | null,
  introduction: Introduction,
): ContactButton[] {
  const number = ascii(order.customer_phone ?? '').replace(/[^\d+]/g, '');
  const reachable = /\d/.test(number);
  const buttons: ContactButton[] = [
    { label: 'اتصال', icon: 'phone', link: reachable ? () => `tel:${number}` : null, color: 'primary' },
    {
      label: 'واتساب',
      icon: 'wa',
      link: reachable ? () => chatLink(order, introduction) : null,
      color: 'green',
    },
  ];
  if (!place) {
    buttons.push({ label: 'الخريطة', icon: 'pin', link: searchedPlace(order), color: 'info' });
  }
  return buttons;
}

/** What the customer pays, and to whom. */
export function amountShown(order: Order, currency: string): { amount: string; caption: string } {
  const carried = isShipping(order);
  const caption = carried ? shippingAmounts(order).headline : collectLabel(order, isOpen(order));
  return {
    amount: money(carried ? order.total : cashDue(order), currency),
    caption: `${caption} ${unbroken(`· ${piecesOf(order)} قطعة`)}`,
  };
}
