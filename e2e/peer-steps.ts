import type { Page } from '@playwright/test';
import type { RunningServer } from '../backend/server';

/** A button by its whole name: many names here begin like others. */
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Begins a cash transfer to the colleague and goes as far as its review. */
export async function prepareCash(page: Page, amount: string, note = '') {
  await button(page, 'تحويل مالي').click();
  await page.getByRole('radio', { name: /^لمى الحسن/ }).click();
  await button(page, 'متابعة إلى التفاصيل').click();
  await page.getByLabel('مبلغ التحويل').fill(amount);
  await page.getByLabel('ملاحظة العملية').fill(note);
  // The review's own button takes its place, and must not be pressed with it.
  await button(page, 'مراجعة التحويل').dblclick();
}

export const sendIt = (page: Page) => button(page, 'إرسال وحجز حتى تأكيد المستلم').click();

/** The transfers that were not there when the day began, newest last. */
export const newTransfers = ({ world }: RunningServer) => world.peerTransfers.all().slice(8);
