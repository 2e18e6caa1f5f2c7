import type { ReceiptKind } from '@/core/api/receipts';
import type { Order } from '@/domain/records/order';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { timeValue } from '@/domain/time-value';
import { clock } from '@/platform/clock';

/** The parcel came from another order: the carrier's notice still names the first customer. */
export const needsReceiptUpdate = (order: Pick<Order, 'receipt_update_pending'>): boolean =>
  order.receipt_update_pending === true;

const takenAt = (receipt: ShippingReceipt): number => timeValue(receipt.created_at) || 0;

/** The newest photo; of several from one moment the last. */
export function latestReceipt(
  receipts: readonly ShippingReceipt[] | null | undefined,
): ShippingReceipt | null {
  let latest: ShippingReceipt | null = null;
  for (const receipt of receipts ?? []) if (!latest || takenAt(receipt) >= takenAt(latest)) latest = receipt;
  return latest;
}

export const receiptExtension = (mimeType: string): string => (mimeType === 'image/png' ? 'png' : 'jpg');

export const receiptFileName = (
  orderNo: number,
  kind: ReceiptKind,
  mimeType = 'image/jpeg',
  now = clock.now(),
): string => `shipping-notice-${orderNo}-${kind}-${now}.${receiptExtension(mimeType)}`;

/** The name under which a customer receives the photo. */
export const sharedNoticeName = (orderNo: number, mimeType: string): string =>
  `olvessa-notice-${orderNo}.${receiptExtension(mimeType)}`.replace(/[^A-Za-z0-9._-]/g, '-');
