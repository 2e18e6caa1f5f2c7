import type { HoldLine } from '@/domain/records/stock';
import type { Id, Numeric } from '@/domain/records/vocabulary';

export interface IncomingTransfer {
  id: Id;
  number: Numeric;
  /** Pieces of the product that it still brings. */
  pieces: number;
  product: string;
}

/** The warehouse transfer that brings a missing product. */
export const incomingTransfer = ({ transfer, incoming, name }: HoldLine): IncomingTransfer | null =>
  transfer && {
    id: transfer.id,
    number: transfer.transfer_no,
    pieces: transfer.remaining ?? incoming,
    product: name,
  };
