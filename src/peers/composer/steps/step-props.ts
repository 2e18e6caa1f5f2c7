import type { PeerContext, PeerTransferDetails } from '@/domain/records/peer';
import type { Composition, CompositionObject } from '@/peers/composer/composition';

/** What every step of the composer works with. */
export interface StepProps {
  composition: CompositionObject;
  state: Composition;
  /** The server's last answer, for the present search. */
  context?: PeerContext;
  correction?: PeerTransferDetails | null;
  hidden: boolean;
  isLoading: boolean;
  search: string;
  onSearch: (text: string) => void;
  readonly: boolean;
}
