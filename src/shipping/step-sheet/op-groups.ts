/*
 * Sorts the allowed steps of a parcel into the groups of the choice list. groupOps first settles
 * the primary step through primaryOp and then filters fixed lists, so the primary is not repeated
 * among the quick or other steps, and those two keep the order of the lists, not of the allowed
 * steps.
 */
import type { ShippingStage } from '@/domain/records/shipping';
import type { ShippingOp } from '@/domain/shipping/steps';

/** The steps that are open to the captain, as the list of choices shows them. */
export interface ShippingOpGroups {
  primary: ShippingOp | null;
  /** How a call to the customer went. */
  quick: ShippingOp[];
  others: ShippingOp[];
  cancel: boolean;
  reassign: boolean;
}

export const contactQuickOps = [
  'contact_no_answer',
  'contact_closed',
  'contact_other',
] as const satisfies ShippingOp[];

const otherOps = [
  'in_transit',
  'arrived',
  'delivery_failed',
  'deliver',
  'start_return',
  'receive_return',
  'reopen',
] as const satisfies ShippingOp[];

/**
 * Partial on purpose of the lookup below: a stage without an entry takes the fallback in
 * primaryOp.
 */
const primaryOps: Partial<Record<ShippingStage, ShippingOp>> = {
  awaiting_confirmation: 'confirm',
  awaiting_handoff: 'handoff',
  handed_to_carrier: 'in_transit',
  in_transit: 'arrived',
  arrived: 'deliver',
  delivery_failed: 'deliver',
  return_started: 'receive_return',
};

type Stage = ShippingStage | null | undefined;

/** The step that a stage leads to. */
export function primaryOp(stage: Stage, allowed: readonly ShippingOp[]): ShippingOp | null {
  const own = stage && primaryOps[stage];
  if (own && allowed.includes(own)) return own;
  // With 'arrived' and only 'start_return' and 'reassign' allowed, 'deliver' is ruled out and
  // 'start_return' is returned. If 'reassign' is all there is, the result is null.
  return allowed.find((op) => op !== 'reassign') ?? null;
}

export function groupOps(
  stage: Stage,
  allowed: readonly ShippingOp[],
  canReassign = false,
): ShippingOpGroups {
  const primary = primaryOp(stage, allowed);
  const isOpen = (op: ShippingOp) => op !== primary && allowed.includes(op);
  return {
    primary,
    quick: contactQuickOps.filter(isOpen),
    others: otherOps.filter(isOpen),
    cancel: allowed.includes('cancel_by_customer'),
    reassign: canReassign && allowed.includes('reassign'),
  };
}
