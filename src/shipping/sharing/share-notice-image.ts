import { api } from '@/core/backend/client';
import type { Order } from '@/domain/records/order';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { files } from '@/platform/files';
import { share } from '@/platform/share';
import { sharedNoticeName } from '@/shipping/photo/notice-files';

/** Seconds that the photo can be fetched for. */
const VALID_FOR = 120;

/** Gives the text of a failure that the phone tells in its own words, which are not the captain's. */
const saying = (message: string) => () => {
  throw new Error(message);
};

/** Shares the photo of a carrier's notice as a file; its error's message is for the captain. */
export async function shareNoticeImage(order: Order, receipt: ShippingReceipt): Promise<void> {
  const address = await api
    .storedFileAddress(receipt, VALID_FOR)
    .catch(saying('تعذّر الوصول إلى صورة الإشعار. تحقّق من الاتصال وأعد المحاولة.'));
  if (!(await share.canShareFiles())) throw new Error('المشاركة غير متاحة على هذا الجهاز.');

  const file = files.inCache(sharedNoticeName(order.order_no, receipt.mime_type));
  const lost = saying('تعذّر تنزيل صورة الإشعار. أعد المحاولة.');
  if ((await files.download(address, file).catch(lost)) !== 200) lost();
  await share
    .file(file, { type: receipt.mime_type || 'image/jpeg', title: 'مشاركة إشعار الشحن' })
    .catch(saying('تعذّرت المشاركة. أعد المحاولة.'));
}
