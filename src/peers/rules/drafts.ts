import { isRecord, numberOr } from '@/domain/received-values';
import type { PeerProduct, PeerTransferDetails, PeerTransferKind } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';

/** Under these names the device keeps what a captain prepares. */
export const peerDraftName = 'peer-draft';
export const stockRequestDraftName = 'peer-stock-request-draft';

export const LONGEST_NOTE = 500;
export const MOST_PIECES = 2_147_483_647;

/** A transfer or a request for goods that is being prepared. It keeps its ids until it is sent or removed. */
export interface PeerDraft {
  /** Of the record that sending makes or changes. */
  id: Id;
  /** The server records what is sent under it once. */
  request: Id;
  kind: PeerTransferKind;
  receiverId: Id;
  /** As typed. */
  amount: string;
  /** By product; one that was taken out again may stay with 0. */
  quantities: Record<Id, number>;
  /** As typed. */
  note: string;
}

/** A send that was begun and whose outcome is not known: whatever follows has to be the same. */
export interface PeerPending {
  id: Id;
  request: Id;
  revision: number;
  action: 'send' | 'correct';
  payload: object;
}

export interface PeerDraftEnvelope {
  schema: 1;
  owner: Id;
  draft: PeerDraft;
  pending?: PeerPending;
  /** The earlier transfer that this one repeats. */
  repeat_source?: Id;
  /** The chosen products, which a new list from the server may not hold. */
  selected?: PeerProduct[];
}

export type StockRequestPending = Pick<PeerPending, 'id' | 'request' | 'payload'>;

export interface StockRequestDraftEnvelope {
  schema: 1;
  owner: Id;
  draft: PeerDraft;
  selected: RequestedProduct[];
  pending?: StockRequestPending;
}

export interface RequestedProduct {
  id: Id;
  name: string;
  image?: string | null;
}

export const emptyDraft = (kind: PeerTransferKind, id: Id, request: Id): PeerDraft => ({
  id,
  request,
  kind,
  receiverId: '',
  amount: '',
  quantities: {},
  note: '',
});

export const peerUnits = ({ quantities }: Pick<PeerDraft, 'quantities'>): number =>
  Object.values(quantities).reduce((total, qty) => total + qty, 0);

/** The products that the draft holds, in the order in which they were found. */
export const chosen = <Product extends { id: Id }>(
  products: readonly Product[],
  { quantities }: Pick<PeerDraft, 'quantities'>,
): Product[] => products.filter(({ id }) => (quantities[id] ?? 0) > 0);

const uuid = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;
const isText = (value: unknown): value is string => typeof value === 'string';
const isId = (value: unknown): value is Id => isText(value) && uuid.test(value);

export const isQuantity = (value: unknown): value is number =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= MOST_PIECES;

const isDraft = (value: unknown): value is PeerDraft =>
  isRecord(value) &&
  isId(value.id) &&
  isId(value.request) &&
  (value.kind === 'cash' || value.kind === 'stock') &&
  isText(value.receiverId) &&
  isText(value.amount) &&
  isText(value.note) &&
  value.note.length <= LONGEST_NOTE &&
  isRecord(value.quantities) &&
  Object.entries(value.quantities).every(([product, qty]) => isId(product) && isQuantity(qty));

/** What was sent for this draft; undefined where the record is about another one. */
const sentFor = (pending: unknown, { id, request }: PeerDraft): object | undefined =>
  isRecord(pending) && pending.id === id && pending.request === request && isRecord(pending.payload)
    ? pending.payload
    : undefined;

const isPending = (value: unknown, draft: PeerDraft): value is PeerPending =>
  isRecord(value) &&
  sentFor(value, draft) !== undefined &&
  Number.isInteger(value.revision) &&
  Number(value.revision) >= 0 &&
  (value.action === 'send' || value.action === 'correct');

function isEnvelope(value: unknown, owner: Id): value is PeerDraftEnvelope {
  if (!isRecord(value) || value.schema !== 1 || value.owner !== owner || !isDraft(value.draft)) return false;
  const { pending, repeat_source: source } = value;
  return (pending === undefined || isPending(pending, value.draft)) && (!source || isId(source));
}

/** What the device kept, unless something about it is wrong: half a transfer is worse than none. */
export const restorePeerDraft = (kept: unknown, owner: Id): PeerDraftEnvelope | null =>
  isEnvelope(kept, owner) ? kept : null;

function named(kept: unknown): (Record<string, unknown> & { id: Id; name: string })[] {
  if (!Array.isArray(kept)) return [];
  return kept.flatMap((product: unknown) =>
    isRecord(product) && isText(product.id) && isText(product.name)
      ? [{ ...product, id: product.id, name: product.name }]
      : [],
  );
}

const picture = (image: unknown) => (isText(image) ? image : null);

/** The products of a kept transfer, until the server tells what there is of them now. */
export const keptGoods = (kept: unknown): PeerProduct[] =>
  named(kept).map(({ id, name, image, on_hand, reserved, available }) => ({
    id,
    name,
    image: picture(image),
    on_hand: numberOr(on_hand, 0),
    reserved: numberOr(reserved, 0),
    available: numberOr(available, 0),
  }));

/** A kept request; a begun send that does not belong to it is dropped, the rest of it stays. */
export function restoreStockRequestDraft(kept: unknown, owner: Id): StockRequestDraftEnvelope | null {
  if (!isRecord(kept)) return null;
  const { schema, draft, selected, pending } = kept;
  const restored = restorePeerDraft({ schema, owner: kept.owner, draft }, owner);
  if (restored?.draft.kind !== 'stock') return null;
  const { id, request } = restored.draft;
  const payload = sentFor(pending, restored.draft);
  return {
    schema: 1,
    owner,
    draft: restored.draft,
    selected: named(selected).map((product) => ({
      id: product.id,
      name: product.name,
      image: picture(product.image),
    })),
    ...(payload && { pending: { id, request, payload } }),
  };
}

/** A new draft with what an earlier transfer of goods held. */
export function peerRepeatDraft(
  { id: earlier, kind, is_sender, receiver_id, items }: PeerTransferDetails,
  id: Id,
  request: Id,
): PeerDraft {
  if (kind !== 'stock' || !is_sender) throw new Error('تتاح إعادة المناقلة للمرسل من سجل مناقلاته.');
  if (id === earlier || id === request) throw new Error('تحتاج إعادة المناقلة مراجع جديدة.');
  return {
    ...emptyDraft('stock', id, request),
    receiverId: receiver_id,
    quantities: Object.fromEntries(items.map(({ product_id, qty }) => [product_id, qty])),
  };
}
