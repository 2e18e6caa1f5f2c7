import type { Calls } from '@/core/backend/calls';
import { type ShippingReceiptFile, validateShippingReceipt } from '@/domain/carriers/receipt-file';
import type { ShippingReceipt, Slot } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { files } from '@/platform/files';
import { random } from '@/platform/random';

/** "updated" amends the notice after another order took the parcel over. */
export type ReceiptKind = 'handoff' | 'updated';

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

/** An upload that is repeated because its answer was lost finds the photo in its place. */
const isAlreadyStored = (refusal: { message: string; statusCode?: string }) =>
  refusal.statusCode === '409' ||
  refusal.statusCode === 'Duplicate' ||
  /already exists|duplicate/i.test(refusal.message);

async function upload({ client }: Calls, { bucket, path }: Slot, uri: string, { mimeType, size }: Photo) {
  const bytes = await files.readBytes(uri);
  if (bytes.length !== size) throw new Error('تغيّر حجم الصورة؛ اختر الصورة من جديد.');
  const options = { contentType: mimeType, upsert: false };
  const { error } = await client.storage.from(bucket).upload(path, bytes, options);
  if (error && !isAlreadyStored(error)) throw error;
}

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
    const photo = validateShippingReceipt(file);
    const slot = await announce(calls, order, request, photo, kind);
    if (!slot.confirmed) await upload(calls, slot, file.uri, photo);
    return confirm(calls, slot.id);
  },
});
