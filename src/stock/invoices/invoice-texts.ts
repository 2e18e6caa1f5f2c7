import type { Tone } from '@/domain/looks';
import type { StockInvoice } from '@/domain/records/stock';
import {
  invoiceStatusLabels,
  type StockInvoiceStatus,
  selfInvoiceSource,
} from '@/domain/stock/stock-invoice';

const tones: Record<StockInvoiceStatus, Tone> = {
  pending: 'warning',
  approved: 'success',
  rejected: 'danger',
};

/** A status that this version does not know has no name. */
export const statusOf = (invoice: StockInvoice): { label: string; tone: Tone } => ({
  label: invoiceStatusLabels[invoice.status] ?? '',
  tone: tones[invoice.status] ?? 'warning',
});

export const titleOf = ({ invoice_no, reference }: StockInvoice): string =>
  invoice_no ? `فاتورة #${invoice_no}` : `فاتورة ${reference}`;

export const authorOf = ({ submitted_by_admin }: StockInvoice): string =>
  submitted_by_admin ? 'من الإدارة' : 'أرسلتها أنت';

/** Where the goods came from, and when. */
export const originOf = ({ source, received_on }: StockInvoice): string =>
  source === selfInvoiceSource ? received_on : `${source} · ${received_on}`;
