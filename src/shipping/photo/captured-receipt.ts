import type { ShippingReceiptFile } from '@/domain/carriers/receipt-file';
import type { ShippingReceipt } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';

/** A notice that the server has, and its picture on this phone. */
export interface CapturedReceipt {
  receipt: ShippingReceipt;
  uri: string;
}

/** A picture still to be uploaded; every attempt goes under the same request, so that it is stored once. */
export interface TakenNotice {
  file: ShippingReceiptFile;
  request: Id;
}
