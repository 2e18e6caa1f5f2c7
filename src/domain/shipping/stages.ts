import type { Tone } from '@/domain/looks';
import type { Order } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';

export const shippingStages: Record<ShippingStage, { label: string; tone: Tone }> = {
  awaiting_confirmation: { label: 'بانتظار التأكيد', tone: 'warning' },
  awaiting_handoff: { label: 'جاهزة للتسليم', tone: 'info' },
  handed_to_carrier: { label: 'تم التسليم للشركة', tone: 'info' },
  in_transit: { label: 'في الطريق', tone: 'info' },
  arrived: { label: 'تم الوصول', tone: 'info' },
  delivery_failed: { label: 'محاولة فاشلة', tone: 'warning' },
  delivered_by_carrier: { label: 'تم التسليم', tone: 'success' },
  return_started: { label: 'قيد الرجوع', tone: 'warning' },
  return_received: { label: 'رجعت الشحنة', tone: 'neutral' },
  reassigned: { label: 'حُوّلت لطلب آخر', tone: 'neutral' },
};

/** A stage that only a newer server knows keeps the name that it gives. */
export const stageLook = (stage: ShippingStage): { label: string; tone: Tone } =>
  shippingStages[stage] ?? { label: stage, tone: 'neutral' };

/** The parcel is with the carrier, on its way to the customer. */
export const companyStages: readonly ShippingStage[] = [
  'handed_to_carrier',
  'in_transit',
  'arrived',
  'delivery_failed',
];

/** The parcel is with the carrier, whichever way it travels. */
export const atCompanyStages: readonly ShippingStage[] = [...companyStages, 'return_started'];

export const isReturnPath = (stage: ShippingStage): boolean =>
  stage === 'return_started' || stage === 'return_received';

/** The order travels with a carrier company instead of the captain. */
export const isShipping = (order: Pick<Order, 'fulfillment_type'>): boolean =>
  order.fulfillment_type === 'shipping';

/** The points of the journey bar, first to last. */
export const journeyLabels = ['تأكيد', 'تسليم للشركة', 'في الطريق', 'وصل', 'تم التسليم'] as const;

export function journeyPoint(stage: ShippingStage): number {
  switch (stage) {
    case 'awaiting_confirmation':
    case 'awaiting_handoff':
      return 0;
    case 'handed_to_carrier':
      return 1;
    case 'in_transit':
    case 'delivery_failed':
    case 'return_started':
      return 2;
    case 'arrived':
      return 3;
    default:
      return 4;
  }
}

export function journeyTone(stage: ShippingStage): Tone {
  switch (stage) {
    case 'delivery_failed':
    case 'return_started':
      return 'warning';
    case 'delivered_by_carrier':
      return 'success';
    case 'return_received':
    case 'reassigned':
      return 'neutral';
    default:
      return 'info';
  }
}
