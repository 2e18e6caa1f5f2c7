/*
 * Turns a draft into the plain object that is sent for a transfer or for a goods request, or
 * throws an Arabic message naming what has to be mended. Both exported functions share the note,
 * recipient and item checks, and the first check that fails decides which message is shown. A
 * transfer is also measured against the limits in its context, while a request is not compared
 * with any stock. Nothing is sent from here and the draft itself stays unchanged.
 */
import { arabicOrder } from '@/domain/collation';
import type { PeerContext, PeerStockRequestContext } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { peerAmount } from './amounts';
import { isQuantity, LONGEST_NOTE, type PeerDraft } from './drafts';

const MOST_PRODUCTS = 150;

interface Item {
  product_id: Id;
  qty: number;
}

type Payload =
  | { kind: 'cash'; receiver_id: Id; amount: string; currency: string | null; note: string }
  | { kind: 'stock'; receiver_id: Id; items: Item[]; note: string };

export type TransferContext = Pick<
  PeerContext,
  'enabled' | 'me' | 'captains' | 'products' | 'cash' | 'max_amount' | 'daily_remaining' | 'currency'
>;

export type RequestContext = Pick<PeerStockRequestContext, 'enabled' | 'me' | 'providers' | 'products'>;

/**
 * Trims before measuring, so spaces around the text do not count towards the limit and are not
 * sent.
 */
function noteOf({ note }: PeerDraft): string {
  const written = note.trim();
  if (written.length > LONGEST_NOTE) throw new Error('الملاحظة لا تتجاوز 500 حرف.');
  return written;
}

/**
 * An empty or outdated id fails as well, since it has to be among the captains listed in the
 * context.
 */
const isOther = (id: Id, me: Id, captains: readonly { id: Id }[]) =>
  id !== me && captains.some((captain) => captain.id === id);

/**
 * A limit of null or undefined means no limit. Both sides go through `Number` because limits come
 * as text or as numbers: compared as text, "90.00" would be above "500".
 */
const isAbove = (amount: string, limit: unknown) => limit != null && Number(amount) > Number(limit);

/**
 * Takes the typed text and returns the normalised amount. A correction skips the free balance and
 * the daily remainder but still obeys the limit for one transfer: with 500 free, 300 left today
 * and a limit of 800, correcting to 700 passes and a new 700 fails.
 */
function cashAmount(typed: string, context: TransferContext, correcting: boolean): string {
  const amount = peerAmount(typed);
  if (!correcting && isAbove(amount, context.cash.available))
    throw new Error('المبلغ يتجاوز المتاح للتحويل بعد الحجوزات.');
  if (isAbove(amount, context.max_amount)) throw new Error('المبلغ يتجاوز حد التحويل المحدد من الإدارة.');
  if (!correcting && isAbove(amount, context.daily_remaining))
    throw new Error('المبلغ يتجاوز المتبقي من حد التحويل اليومي. قلّل المبلغ أو راجع التحويل في يوم لاحق.');
  return amount;
}

/** The chosen products; `check` sees each of them. */
function itemsOf({ quantities }: PeerDraft, check: (item: Item) => void, outOfBounds: string): Item[] {
  // Looks at zeros too, before they are filtered out, so one malformed entry refuses the whole
  // selection.
  if (!Object.values(quantities).every(isQuantity)) throw new Error('أدخل كميات صحيحة موجبة فقط.');
  const items = Object.entries(quantities)
    .filter(([, qty]) => qty > 0)
    .map(([product_id, qty]) => ({ product_id, qty }));
  items.forEach(check);
  if (items.length < 1 || items.length > MOST_PRODUCTS) throw new Error(outOfBounds);
  // Sorting by id makes the list independent of the order in which products were picked. It sorts
  // the fresh array, not the draft.
  return items.sort((a, b) => arabicOrder(a.product_id, b.product_id));
}

/**
 * What is sent for a transfer; throws what the captain has to mend. A correction may use what its transfer holds
 * already, so only the server can compare it with what is free.
 */
export function peerPayload(
  draft: PeerDraft,
  context: TransferContext,
  { correcting = false }: { correcting?: boolean } = {},
): Payload {
  // Comes before the service check, so a note that is too long is reported even while the service
  // is off.
  const note = noteOf(draft);
  if (!correcting && !context.enabled)
    throw new Error('هذه الخدمة غير مفعلة حالياً. يمكنك متابعة العمليات السابقة.');
  const { receiverId: receiver_id } = draft;
  if (!isOther(receiver_id, context.me.id, context.captains))
    throw new Error('اختر كابتناً متاحاً في محافظتك.');
  if (draft.kind === 'cash') {
    const amount = cashAmount(draft.amount, context, correcting);
    return { kind: 'cash', receiver_id, amount, currency: context.currency ?? null, note };
  }
  // A product missing from the context is refused even in a correction, where just the comparison
  // with free stock is dropped.
  const check = ({ product_id, qty }: Item) => {
    const product = context.products.find(({ id }) => id === product_id);
    if (!product || (!correcting && qty > Number(product.available)))
      throw new Error(`الكمية غير متاحة للمنتج ${product?.name ?? 'المحدد'}.`);
  };
  const items = itemsOf(draft, check, 'اختر من منتج واحد إلى 150 منتجاً للمناقلة.');
  return { kind: 'stock', receiver_id, items, note };
}

/** What is sent for a request for goods. What the provider has is the provider's business. */
export function peerStockRequestPayload(draft: PeerDraft, context: RequestContext) {
  if (!context.enabled) throw new Error('طلب البضاعة غير مفعّل حالياً.');
  const { receiverId: provider_id } = draft;
  if (!isOther(provider_id, context.me.id, context.providers))
    throw new Error('اختر كابتناً مزوّداً في محافظتك.');
  const note = noteOf(draft);
  const check = ({ product_id }: Item) => {
    if (!context.products.some(({ id }) => id === product_id))
      throw new Error('أعد مراجعة المنتجات المختارة من الكتالوج.');
  };
  return { provider_id, items: itemsOf(draft, check, 'اختر من منتج واحد إلى 150 منتجاً.'), note };
}
