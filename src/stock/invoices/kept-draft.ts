import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { sameValue } from '@/domain/draft-changes';
import { inventoryDate, type StockInvoiceDraft, selfInvoiceReference } from '@/domain/stock/stock-invoice';
import { random } from '@/platform/random';
import { linesBeyond } from './composer/invoice-lines';

export const unsure = 'لم نعرف بعد هل وصلت فاتورتك الأخيرة إلى الإدارة. أعد المحاولة.';

/** The invoice that the captain has begun, kept on the device. */
export interface InvoiceDrafts {
  read: () => Promise<StockInvoiceDraft | null>;
  save: (draft: StockInvoiceDraft | null) => Promise<void>;
}

/** Puts what is left of a draft in its place. What was kept while an answer was on its way stays. */
export async function settle(
  { read, save }: InvoiceDrafts,
  kept: StockInvoiceDraft,
  rest: StockInvoiceDraft | null,
) {
  if (sameValue(await read(), kept)) await save(rest);
}

/** An invoice to go on with. */
export interface Resumed {
  draft: StockInvoiceDraft;
  /** The one before it had arrived; it holds what is left. */
  arrived?: boolean;
}

/** A draft without goods is none. */
export const toKeep = ({ draft }: Resumed) => (draft.items.length > 0 ? draft : null);

export const newDraft = (items: StockInvoiceDraft['items'] = []): StockInvoiceDraft => ({
  id: random.uuid(),
  reference: '',
  source: '',
  receivedOn: inventoryDate(),
  note: '',
  items,
});

async function recordedGoods(reference: string) {
  const { rows } = await api.stockInvoices(0);
  const invoice = rows.find((one) => one.reference === reference);
  return invoice && (await api.stockInvoice(invoice.id)).items;
}

/**
 * Finds out what became of an invoice that was sent without an answer. One that arrived is closed, whatever the captain
 * has changed since: what it does not hold goes on as a new one.
 */
export async function resume(draft: StockInvoiceDraft): Promise<Resumed> {
  const reference = selfInvoiceReference(draft.id);
  const recorded = await recordedGoods(reference).catch((failure: unknown) => {
    if (!(failure instanceof NetworkError)) throw failure;
    throw new Error(unsure, { cause: failure });
  });
  return recorded ? { draft: newDraft(linesBeyond(draft.items, recorded)), arrived: true } : { draft };
}

/** The invoice that the captain had begun, or a new one. */
export async function beginInvoice(drafts: InvoiceDrafts): Promise<Resumed> {
  const kept = await drafts.read();
  if (!kept?.sent) return { draft: kept ?? newDraft() };
  const resumed = await resume(kept);
  if (resumed.arrived) await settle(drafts, kept, toKeep(resumed)).catch(() => undefined);
  return resumed;
}
