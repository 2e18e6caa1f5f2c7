/*
 * The props the composer gathers anew on each render and spreads into its provider and products
 * steps, along with the composition they act on.
 */
import type { PeerStockRequestContext } from '@/domain/records/peer';
import type {
  RequestComposition,
  RequestCompositionObject,
} from '@/peers/stock-requests/request-composition';

export interface StepProps {
  composition: RequestCompositionObject;
  state: RequestComposition;
  /** The server's last answer, for the present search. */
  context?: PeerStockRequestContext;
  isLoading: boolean;
  search: string;
  onSearch: (text: string) => void;
  readonly: boolean;
}
