import type { ShippingCompany } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import type { DueMap } from '@/domain/shipping/board';

/** The overdue parcels, and how their last load went. */
export interface ShippingDueState {
  map: DueMap;
  state: 'idle' | 'loading' | 'ready' | 'error';
  /** Why the last load failed; read in the state "error" only. */
  error: string;
  refresh: () => void;
}

export type ShippingCompanies = Readonly<Record<Id, ShippingCompany>>;
