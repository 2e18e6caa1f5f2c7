/*
 * Steps for a parcel's shipping sheet: openParcel reaches the sheet through a device link and
 * returns it, and photograph takes a picture inside it.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { stableId } from '../backend/seed/stable-id';

/** Opens the steps of a parcel from its details, as a link or a notice leads to them. */
export async function openParcel(page: Page, no: number): Promise<Locator> {
  await page.evaluate(
    (order) => window.device.link(`tavrel://captain?order=${order}`),
    stableId(`order ${no}`),
  );
  await page
    .getByRole('dialog', { name: 'تفاصيل الطلب' })
    .getByRole('button', { name: 'تغيير الحالة / ملاحظة' })
    .click();
  const sheet = page.getByRole('dialog', { name: `شحن الطلب #${no}` });
  await expect(sheet).toBeVisible();
  return sheet;
}

export async function photograph(sheet: Locator) {
  await sheet.getByRole('button', { name: 'افتح الكاميرا' }).click();
  const allow = sheet.getByRole('button', { name: 'اسمح بالكاميرا' });
  // isVisible answers at once instead of waiting, so the permission is given only when its button
  // is already there.
  if (await allow.isVisible()) await allow.click();
  await sheet.getByRole('button', { name: 'التقاط الصورة' }).click();
  await expect(sheet.getByLabel('الصورة الملتقطة لإشعار الشحن')).toBeVisible();
}
