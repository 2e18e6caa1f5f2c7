/*
 * Uploads the photo of a shipping notice: validate it, announce it, store its bytes, confirm the
 * slot. The single steps are offered too and share their helpers with the full upload, so both
 * send the same parameters.
 */
import type { Calls } from '@/core/backend/calls';
import { type ShippingReceiptFile, validateShippingReceipt } from '@/domain/carriers/receipt-file';
import type { ShippingReceipt, Slot } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { random } from '@/platform/random';
import { storeFile } from './stored-files';

/** "updated" amends the notice after another order took the parcel over. */
export type ReceiptKind = 'handoff' | 'updated';

const changedPhoto = 'تغيّر حجم الصورة؛ اختر الصورة من جديد.';

/**
 * The announcement needs no uri; it is added again for storing.
 */
type Photo = Omit<ShippingReceiptFile, 'uri'>;

const announce = ({ call }: Calls, order: Id, request: Id, photo: Photo, kind: ReceiptKind) =>
  call<Slot>('shipping_receipt_intent', {
    p_order: order,
    p_request: request,
    p_name: photo.name,
    p_mime: photo.mimeType,
    p_size: photo.size,
    p_kind: kind,
  });

const confirm = ({ call }: Calls, id: Id) => call<ShippingReceipt>('shipping_receipt_confirm', { p_id: id });

/** The photos of carriers' shipping notices. */
export const receiptOperations = (calls: Calls) => ({
  shippingReceiptIntent: (
    order: Id,
    request: Id,
    name: string,
    mimeType: string,
    size: number,
    kind: ReceiptKind = 'handoff',
  ) => announce(calls, order, request, { name, mimeType, size }, kind),

  shippingReceiptConfirm: (id: Id) => confirm(calls, id),

  shippingReceiptList: (order: Id) =>
    calls.call<ShippingReceipt[]>('shipping_receipt_list', { p_order: order }),

  /** Stores a photo once, however often the same request is repeated. */
  async uploadShippingReceipt(
    order: Id,
    file: ShippingReceiptFile,
    kind: ReceiptKind = 'handoff',
    request: Id = random.uuid(),
  ) {
    // Comes first, so that what is announced and stored is the validated photo: ' a.png ' is
    // announced as 'a.png'.
    const photo = validateShippingReceipt(file);
    // The default request id is new for every call. A retry counts as the same request only when
    // the caller passes the id of the first try.
    const slot = await announce(calls, order, request, photo, kind);
    if (!slot.confirmed) await storeFile(calls, slot, { ...photo, uri: file.uri }, changedPhoto);
    // Reached once the file is in its place, whether stored now or by an earlier try.
    return confirm(calls, slot.id);
  },
});
