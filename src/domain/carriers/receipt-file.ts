export type ShippingReceiptFile = { uri: string; name: string; mimeType: string; size: number };

export const shippingReceiptTypes = ['image/jpeg', 'image/png'];

export const shippingReceiptMaxBytes = 10 * 1024 * 1024;

const isControl = (character: string): boolean => character < ' ' || character === '\u007f';

/** Tests the photo of a carrier's notice before anything is sent; the error's message is for the captain. */
export function validateShippingReceipt(file: ShippingReceiptFile): Omit<ShippingReceiptFile, 'uri'> {
  const { mimeType, size } = file;
  const name = file.name.trim();
  if (!name || name.length > 120 || Array.from(file.name).some(isControl)) {
    throw new Error('اسم الصورة غير صالح.');
  }
  if (!shippingReceiptTypes.includes(mimeType)) throw new Error('صوّر الإشعار بصيغة JPEG أو PNG.');
  if (!Number.isInteger(size) || size < 1 || size > shippingReceiptMaxBytes) {
    throw new Error('حجم الصورة يجب أن يكون حتى 10MB.');
  }
  return { name, mimeType, size };
}
