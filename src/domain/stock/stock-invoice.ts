/*
 * Turns the stock invoice that a captain typed into the payload to send, with a default reference,
 * source and date where those were left empty. invoicePayload checks the headings, then the day,
 * then the items, and the first failure throws, so the captain gets one message at a time. Nothing
 * is stored or sent from here.
 */
import { isCalendarDay } from '@/domain/calendar-day';
import { damascusDay } from '@/domain/damascus';
import { ascii } from '@/domain/digits';
import type { StockInvoice } from '@/domain/records/stock';

export type StockInvoiceStatus = StockInvoice['status'];

export type StockInvoiceItem = {
  id: string;
  name: string;
  code?: string | null;
  image?: string | null;
  category?: string | null;
  /** As typed, in ASCII digits. */
  quantity: string;
};

/**
 * The texts stay as typed; trimming and defaults wait until invoicePayload, so a draft may be
 * incomplete.
 */
export type StockInvoiceDraft = {
  id: string;
  reference: string;
  source: string;
  receivedOn: string;
  note: string;
  items: StockInvoiceItem[];
  /** What went out under this id and may have arrived; empty when that can't be told any more. */
  sent?: StockInvoicePayload['p_items'];
};

export type StockInvoicePayload = {
  p_id: string;
  p_warehouse: string;
  p_reference: string;
  p_source: string;
  p_received_on: string;
  p_note: string;
  p_items: { product_id: string; qty: number }[];
};

export const invoiceStatusLabels: Record<StockInvoiceStatus, string> = {
  pending: 'بانتظار الاعتماد',
  approved: 'معتمدة',
  rejected: 'مرفوضة',
};

export const selfInvoiceSource = 'فاتورة ذاتية من الكابتن';

const MAX_ITEMS = 200;
const MAX_QUANTITY = 2_147_483_647;

/** The stock screens' name for the digit folder. */
export const digits = ascii;

/** Today in Damascus, as YYYY-MM-DD. */
export const inventoryDate = (): string => damascusDay(Date.now());

/**
 * An id that starts with ab12cd34-5678 gives ذاتية-AB12CD34. The same id gives the same reference
 * each time.
 */
export const selfInvoiceReference = (id: string): string =>
  `ذاتية-${id.replace(/-/g, '').slice(0, 8).toUpperCase()}`;

function headings(draft: StockInvoiceDraft) {
  const reference = draft.reference.trim() || selfInvoiceReference(draft.id);
  const source = draft.source.trim() || selfInvoiceSource;
  const note = draft.note.trim();
  // Lengths are taken after trimming and count UTF-16 units, so one emoji can count as two. An
  // empty note is allowed.
  if (!reference || reference.length > 60 || !source || source.length > 100 || note.length > 500) {
    throw new Error('أدخل مرجع الفاتورة ومصدر البضاعة وتحقق من طول الملاحظة.');
  }
  return { reference, source, note };
}

function receivedDay(typed: string): string {
  const today = inventoryDate();
  const day = typed.trim() || today;
  // In YYYY-MM-DD the order of the text is the order of the dates, so a plain comparison finds a
  // future day.
  if (!isCalendarDay(day) || day > today) {
    throw new Error('أدخل تاريخ استلام صحيحاً بصيغة سنة-شهر-يوم.');
  }
  return day;
}

function payloadItem({ id, name, quantity }: StockInvoiceItem) {
  // Text that is not purely ASCII digits, such as an empty field, -1 or 1.5, becomes 0 and fails
  // the range check.
  const qty = /^\d+$/.test(quantity) ? Number(quantity) : 0;
  if (qty < 1 || qty > MAX_QUANTITY) throw new Error(`أدخل كمية صحيحة للمنتج ${name}`);
  return { product_id: id, qty };
}

function payloadItems(items: StockInvoiceItem[]) {
  if (items.length === 0 || items.length > MAX_ITEMS) throw new Error('أضف من منتج واحد إلى 200 منتج.');
  // The set keeps each id once, so a smaller size means a repeat. This comes before the quantities
  // are read, so a repeat is reported first.
  if (new Set(items.map((item) => item.id)).size < items.length) throw new Error('أضف كل منتج مرة واحدة.');
  return items.map(payloadItem);
}

/** Throws an error whose message the captain reads when the draft cannot be sent yet. */
export function invoicePayload(draft: StockInvoiceDraft, warehouse: string): StockInvoicePayload {
  const { reference, source, note } = headings(draft);
  return {
    p_id: draft.id,
    p_warehouse: warehouse,
    p_reference: reference,
    p_source: source,
    p_received_on: receivedDay(draft.receivedOn),
    p_note: note,
    p_items: payloadItems(draft.items),
  };
}
