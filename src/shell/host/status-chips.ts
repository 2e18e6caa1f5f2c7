import type { StatusChip } from '@/contract/host-state';
import type { Choices } from '@/domain/choices';
import { statuses } from '@/domain/orders/order-status';

/** The chips of the orders screen in their own order, until the captain arranges them. */
export const statusChips: Choices<StatusChip> = [
  ['assigned', statuses.assigned.label],
  ['in_delivery', statuses.in_delivery.label],
  ['followup', 'للمتابعة'],
  ['postponed', 'المؤجلة'],
  ['no_answer', statuses.no_answer.label],
  ['closed', statuses.closed.label],
  ['other', statuses.other.label],
  ['delivered', statuses.delivered.label],
  ['cancelled', statuses.cancelled.label],
  ['returned', statuses.returned.label],
];

/** The chips that always show. */
export const primaryChips: readonly StatusChip[] = ['assigned', 'in_delivery', 'followup', 'delivered'];
