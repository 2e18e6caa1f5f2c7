import type { ContactButton, Step } from './card-rules';
import type { MapDestination } from './place/destination';
import type { AddressCopy } from './place/use-address-copy';

/** What a card works out once for its face and its menu. */
export interface CardFacts {
  step: Step | null;
  /** The place that was saved with the order. */
  place: MapDestination | null;
  contacts: readonly ContactButton[];
  /** Follows the parcel at its carrier. */
  tracking: string | null;
  copy: AddressCopy;
}
