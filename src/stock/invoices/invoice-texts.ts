/*
 * Turns the fields of an invoice into the words, tone and icon that the card and the sheet show,
 * and words the message for one that was sent. These are pure functions without shared state.
 */
import type { IconName, StatusLook, Tone } from '@/domain/looks';
import type { StockInvoice } from '@/domain/records/stock';
import {
  invoiceStatusLabels,
  type StockInvoiceStatus,
  selfInvoiceSource,
} from '@/domain/stock/stock-invoice';

/**
 * Typed as a full record, so a status added to `StockInvoiceStatus` does not compile until it has
 * a look here.
 */
const looks: Record<StockInvoiceStatus, { tone: Tone; icon: IconName }> = {
  pending: { tone: 'warning', icon: 'hourglass' },
  approved: { tone: 'success', icon: 'check' },
  rejected: { tone: 'danger', icon: 'x' },
};

/** A status that this version does not know has no name. */
export const statusOf = (invoice: StockInvoice): StatusLook => ({
  label: invoiceStatusLabels[invoice.status] ?? '',
  ...(looks[invoice.status] ?? { tone: 'warning', icon: 'note' }),
});

/**
 * The reference stands in while there is no number.
 */
export const titleOf = ({ invoice_no, reference }: StockInvoice): string =>
  invoice_no ? `فاتورة #${invoice_no}` : `فاتورة ${reference}`;

export const authorOf = ({ submitted_by_admin }: StockInvoice): string =>
  submitted_by_admin ? 'من الإدارة' : 'أرسلتها أنت';

/** Where the goods came from, and when. */
export const originOf = ({ source, received_on }: StockInvoice): string =>
  source === selfInvoiceSource ? received_on : `${source} · ${received_on}`;

export const sentText = (reference: string): string => `أُرسلت الفاتورة ${reference} للمراجعة.`;
