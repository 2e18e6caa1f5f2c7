/*
 * Lets one captain ask another for goods and carries the answer back. A request starts as
 * 'requested' and is closed by a single answer: the provider fulfils or rejects it, or the
 * requester cancels it. Fulfilling sends a separate stock transfer and keeps its id on the
 * request. The views are built for the captain who looks, so role, actions and visible stock
 * depend on the side. Callers should fetch a request through requestOf, because the later steps
 * take anyone but the provider for the requester.
 */
import { randomUUID } from 'node:crypto';
import type {
  PeerStockRequest,
  PeerStockRequestAction,
  PeerStockRequestContext,
  PeerStockRequestDetails,
} from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { refuse, serviceOff } from '../world/refusal';
import type { CaptainRow, StockRequestRow } from '../world/rows';
import type { World } from '../world/world';
import { notify } from './notices';
import { captainChoices, goodsOf, isPeerWorkOn, named, partnersOf, pictureOf, shownProducts } from './peers';
import { nameOf, piecesOf, sendTransfer } from './peers-transfers';
import { quantities } from './stock';

type Captain = Readonly<CaptainRow>;
type Request = Readonly<StockRequestRow>;

export interface Wanted {
  provider_id: Id;
  items: { product_id: Id; qty: number }[];
  note: string;
}

/**
 * Once answered, a request offers no action to either side. answerRequest checks against this same
 * list, so what is shown and what is accepted can't drift apart.
 */
function requestActions(request: Request, captainId: Id): PeerStockRequestAction[] {
  if (request.status !== 'requested') return [];
  return request.provider_id === captainId ? ['fulfill', 'reject'] : ['cancel'];
}

export const requestView = (world: World, request: Request, captainId: Id): PeerStockRequest => ({
  id: request.id,
  reference: request.reference,
  status: request.status,
  me_role: request.provider_id === captainId ? 'provider' : 'requester',
  requester_name: nameOf(world, request.requester_id),
  provider_name: nameOf(world, request.provider_id),
  created_at: request.created_at,
  units: piecesOf(request.items),
  item_count: request.items.length,
});

/** What lies in a colleague's warehouse is nobody else's business. */
export function requestDetails(world: World, request: Request, captain: Captain): PeerStockRequestDetails {
  // Only the provider gets stock figures, taken from their own goods. The requester gets null for
  // each item, which differs from the 0 a provider sees for a product they don't hold.
  const goods =
    request.provider_id === captain.id
      ? new Map(goodsOf(world, captain).map(({ id, available }) => [id, available]))
      : null;
  return {
    ...requestView(world, request, captain.id),
    revision: request.revision,
    items: request.items.map(({ product_id, qty }) => ({
      product_id,
      name: world.products.get(product_id)?.name ?? '',
      qty,
      available: goods && (goods.get(product_id) ?? 0),
    })),
    note: request.note,
    actions: requestActions(request, captain.id),
    transfer_id: request.transfer_id,
  };
}

/** The search is for a captain until one is chosen, and then for a product. */
export function requestContext(
  world: World,
  captain: Captain,
  origin: string,
  { provider, search }: { provider: Id | null; search: string },
): PeerStockRequestContext {
  const partners = partnersOf(world, captain, 'stock');
  // Until a provider is chosen the search text belongs to the captains, so the products are listed
  // with an empty search.
  const products = named(world.products.all(), provider ? search : '');
  // products_total counts the matches before the list is cut to shownProducts, so the reader can
  // tell that more exist.
  return {
    enabled: isPeerWorkOn(world),
    me: { id: captain.id },
    providers: captainChoices(world, captain, provider ? partners : named(partners, search)),
    products: products.slice(0, shownProducts).map((product) => ({
      id: product.id,
      name: product.name,
      image: pictureOf(product, origin),
    })),
    products_total: products.length,
  };
}

export function requestOf(world: World, captain: Captain, id: Id): Request {
  const request = world.stockRequests.get(id);
  // An unknown id and a request between two other captains get the same refusal, so the answer
  // doesn't reveal that the request exists.
  if (!request || ![request.requester_id, request.provider_id].includes(captain.id))
    throw refuse('هذا الطلب غير موجود في حسابك.');
  return request;
}

/**
 * An empty reason is filtered out, which leaves the reference alone without a trailing separator.
 */
function tell(world: World, request: Request, to: Id, title: string, reason = '') {
  notify(world, to, {
    kind: 'peer_stock_request',
    title,
    body: [request.reference, reason].filter(Boolean).join(' · '),
    peer_stock_request_id: request.id,
  });
}

/** Asks a colleague for goods; nothing is reserved or moved by it. */
export function requestGoods(world: World, captain: Captain, id: Id, { provider_id, items, note }: Wanted) {
  if (!isPeerWorkOn(world)) throw serviceOff('طلب البضاعة متوقف حالياً.');
  // The id comes from the caller, so sending the same request twice is refused here instead of
  // creating a second one.
  if (world.stockRequests.get(id)) throw refuse('هذا الطلب مسجل من قبل. راجع سجله الحالي.');
  if (!partnersOf(world, captain, 'stock').some((partner) => partner.id === provider_id))
    throw refuse('هذا الكابتن لا يزوّد محافظتك.');
  if (items.some(({ product_id }) => !world.products.get(product_id)))
    throw refuse('أحد المنتجات لم يعد في الكتالوج.');
  // The reference follows the number of stored requests: the first is OV-SR-601, and with three
  // stored the next is OV-SR-604. It stays unique only as long as rows aren't removed. An empty
  // note is stored as null.
  const request = world.stockRequests.insert({
    id,
    reference: `OV-SR-${601 + world.stockRequests.all().length}`,
    status: 'requested',
    requester_id: captain.id,
    provider_id,
    items: [...quantities(items)].map(([product_id, qty]) => ({ product_id, qty })),
    created_at: world.clock.instant(),
    revision: 1,
    note: note || null,
    transfer_id: null,
  });
  tell(world, request, provider_id, 'طلب بضاعة من زميل');
  return request;
}

/** The goods leave on a transfer of their own, which the requester still has to accept. */
function fulfill(world: World, request: Request, provider: Captain): Id {
  // The provider is the sender and the amount is 0, since only goods change hands. The transfer
  // gets a fresh id, and its note carries the reference of the request.
  const { id } = sendTransfer(world, provider, randomUUID(), {
    kind: 'stock',
    receiver_id: request.requester_id,
    amount: 0,
    items: request.items,
    note: `طلب البضاعة ${request.reference}`,
  });
  return id;
}

const answers = {
  fulfill: { status: 'fulfilled', title: 'جُهّز طلب بضاعتك' },
  reject: { status: 'rejected', title: 'رُفض طلب بضاعتك' },
  cancel: { status: 'cancelled', title: 'أُلغي طلب بضاعة كان بانتظارك' },
} as const;

export function answerRequest(
  world: World,
  captain: Captain,
  request: Request,
  action: PeerStockRequestAction,
  note: string,
): Request {
  if (!requestActions(request, captain.id).includes(action))
    throw refuse('هذا الإجراء غير متاح في حالة الطلب الحالية.');
  const { status, title } = answers[action];
  // The notice goes to the side that didn't act: a cancel tells the provider, the other two tell
  // the requester.
  const other = action === 'cancel' ? request.provider_id : request.requester_id;
  tell(world, request, other, title, note);
  // The transfer is sent while these values are being built, so if sendTransfer throws, the
  // request row keeps its status and revision. A rejected or cancelled request has no transfer.
  return world.stockRequests.update(request.id, {
    status,
    revision: request.revision + 1,
    transfer_id: action === 'fulfill' ? fulfill(world, request, captain) : null,
  });
}
