/*
 * Takes in invoices of goods that reached a warehouse and carries them from pending to approved or
 * rejected. submitInvoice stores or replaces the lines while an invoice is pending; approval and
 * rejection both go through decide, which guards the status, saves the decision and notifies the
 * captains. Only approval touches the stock, and only after decide has let it pass. The views turn
 * a stored row into what readers get, without the raw owner and warehouse ids.
 */
import type { StockInvoice, StockInvoiceDetails } from '@/domain/records/stock';
import type { Day, Id } from '@/domain/records/vocabulary';
import { hasSameGoods } from '@/domain/traces';
import { refuse } from '../world/refusal';
import type { InvoiceRow } from '../world/rows';
import type { World } from '../world/world';
import { notify } from './notices';
import { moveStock } from './stock';

type Invoice = Readonly<InvoiceRow>;

const decided = 'حُسمت هذه الفاتورة من قبل.';

interface Submission {
  /**
   * Comes from the sender, which is how a repeated submission finds the invoice of the first.
   */
  id: Id;
  warehouse_id: Id;
  /** Null for the administration. */
  captain_id: Id | null;
  reference: string;
  source: string;
  received_on: Day;
  note: string;
  items: readonly { product_id: Id; qty: number }[];
}

export const invoiceDetails = (
  world: World,
  { captain_id, warehouse_id, ...invoice }: Invoice,
): StockInvoiceDetails => ({
  ...invoice,
  submitted_by_admin: captain_id === null,
  warehouse_name: world.warehouses.get(warehouse_id)?.name ?? '',
  lines: invoice.items.length,
});

export function invoiceView(world: World, invoice: Invoice): StockInvoice {
  const { items, note, ...view } = invoiceDetails(world, invoice);
  return view;
}

/**
 * Goods that reached a warehouse, for the administration to approve. Sent again while nobody has decided, an
 * invoice takes on what it holds now; afterwards it takes no other lines. An answer of success with the old ones would
 * lose goods.
 */
export function submitInvoice(world: World, { items, ...submission }: Submission): Invoice {
  if (new Set(items.map((item) => item.product_id)).size < items.length)
    throw refuse('أضف كل منتج مرة واحدة.');
  // The name is stored with the line, so the invoice keeps it when the product is renamed later.
  const lines = items.map(({ product_id, qty }) => {
    const product = world.products.get(product_id);
    if (!product) throw refuse('أحد المنتجات لم يعد في القائمة.');
    return { product_id, name: product.name, qty };
  });

  const known = world.invoices.get(submission.id);
  if (!known) return world.invoices.insert({ ...submission, status: 'pending', items: lines });
  // Null equals null here, so the administration can send its own invoice again but not a
  // captain's.
  if (known.captain_id !== submission.captain_id) throw refuse('هذه الفاتورة ليست لك.');
  if (known.status !== 'pending') {
    // A repeat of the same goods, say after a lost answer, gets the decided invoice back
    // unchanged.
    if (hasSameGoods(known.items, lines)) return known;
    throw refuse(decided);
  }
  // The submission carries no status, so the invoice stays pending.
  return world.invoices.update(known.id, { ...submission, items: lines });
}

function decide(world: World, invoice: Invoice, decision: Partial<InvoiceRow>, title: string) {
  if (invoice.status !== 'pending') throw refuse(decided);
  world.invoices.update(invoice.id, decision);
  // An invoice of a captain concerns that captain alone; one of the administration concerns all
  // captains of the warehouse.
  const concerned = invoice.captain_id
    ? [invoice.captain_id]
    : world.captains.where((one) => one.warehouse_id === invoice.warehouse_id).map(({ id }) => id);
  for (const captain of concerned)
    notify(world, captain, {
      kind: `invoice_${decision.status}`,
      title,
      body: invoice.reference,
      inventory_invoice_id: invoice.id,
    });
}

/** The administration takes the goods into the stock, under a number of its own. */
export function approveInvoice(world: World, invoice: Invoice) {
  const numbers = world.invoices.all().map((one) => Number(one.invoice_no ?? 0));
  // Invoices without a number count as 0 and 200 is the floor: the first approval gives 201, and
  // after 201 and 205 comes 206.
  const invoice_no = Math.max(200, ...numbers) + 1;
  // Must come before the stock moves: it throws for a decided invoice, so the same goods are not
  // added twice.
  decide(world, invoice, { status: 'approved', invoice_no }, 'اعتُمدت فاتورة منتجات');
  for (const { product_id, qty } of invoice.items)
    moveStock(world, invoice.warehouse_id, product_id, { kind: 'invoice', qty, invoice_no });
}

/**
 * No number is given and no stock moves.
 */
export const rejectInvoice = (world: World, invoice: Invoice, decision_note: string) =>
  decide(world, invoice, { status: 'rejected', decision_note }, 'رُفضت فاتورة منتجات');
