import type { Order } from '@/domain/records/order';
import type { ReassignCandidate, ReassignCandidates } from '@/domain/records/shipping';

type Party = Pick<Order, 'id' | 'order_no' | 'customer_name'>;

/** The order that gives its parcel up, and the one that takes it. */
export interface ReassignPair {
  source: Party;
  target: Party;
}

export const pairOf = (
  role: ReassignCandidates['role'],
  opened: Party,
  candidate: ReassignCandidate,
): ReassignPair =>
  role === 'source' ? { source: opened, target: candidate } : { source: candidate, target: opened };
