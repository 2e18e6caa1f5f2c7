import type { ShippingDueState } from '@/contract/shipping-due';
import type { Order } from '@/domain/records/order';
import { sectionOfStage } from '@/domain/shipping/board';
import { companyStages } from '@/domain/shipping/stages';

const finished = ['delivered', 'returned', 'reassigned'];

/** Parcels with something left to do. */
export const activeParcels = (orders: readonly Order[]): number =>
  orders.filter(({ shipping_stage }) => {
    const section = sectionOfStage(shipping_stage);
    return section !== null && !finished.includes(section);
  }).length;

/** Parcels would jump to other sections as soon as it is known which of them are overdue. */
export const awaitsDueTimes = (
  orders: readonly Order[],
  { state, map }: ShippingDueState,
  readonly: boolean,
): boolean =>
  !readonly &&
  (state === 'idle' || state === 'loading') &&
  Object.keys(map).length === 0 &&
  orders.some(({ shipping_stage: stage }) => stage && companyStages.includes(stage));
