/*
 * Describes what changed in an order after the captain last looked. One part decides whether a
 * revision still needs attention, the other reduces its changes to a single sentence by a fixed
 * priority: amount, place, products, fee, then a general line.
 */
import type { Revision, RevisionChange, RevisionField } from '@/domain/records/followup';

/**
 * The Record type makes the compiler demand a label for every RevisionField.
 */
export const fieldLabels: Record<RevisionField, string> = {
  address: 'العنوان',
  map_url: 'الموقع على الخريطة',
  governorate: 'المحافظة',
  province: 'المحافظة',
  area: 'المنطقة',
  total: 'المطلوب',
  items_total: 'قيمة المنتجات',
  delivery_fee: 'الأجرة',
  items: 'المنتجات',
};

/** Whether the order holds changes that the captain has not acknowledged. */
export const unseen = (revision: Revision | null | undefined): boolean =>
  revision != null && revision.revision > (revision.seen ?? 0) && revision.changes.length > 0;

const placeFields = ['address', 'map_url', 'area', 'province'];

/** The most important change in one line. */
export function changeSummary(
  changes: readonly RevisionChange[],
  currency: string | null | undefined,
  format: (amount: number, currency?: string | null) => string,
): string {
  // The whole list is searched for a total first, so its position does not matter. Without numbers
  // on both sides there is nothing to format, and the total is passed over.
  for (const { field, before, after } of changes) {
    if (field === 'total' && typeof before === 'number' && typeof after === 'number') {
      return `المطلوب صار ${format(after, currency)} بدل ${format(before, currency)}`;
    }
  }
  const changed = changes.map(({ field }) => field);
  if (changed.some((field) => placeFields.includes(field))) return 'تغيّر العنوان — اعرض الجديد';
  if (changed.includes('items')) return 'تغيّرت المنتجات — اعرض التفاصيل';
  if (changed.includes('delivery_fee')) return 'تغيّرت الأجرة — اعرض التفاصيل';
  return 'تغيّر الطلب — اعرض التفاصيل';
}
