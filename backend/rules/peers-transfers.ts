/*
 * Cash and goods pass between two captains in steps, and each step stays on the transfer as an
 * event. sendTransfer stores a pending row, changeTransfer takes one step for the sender or the
 * receiver if transferActions allows it, and settleTransfer lets the administration end the
 * matter. All three finish in record, which raises the revision, writes the event and notifies.
 * Custody and stock change only in move, on acceptance and on reversal. Checks and move run before
 * record, so a refusal there leaves the transfer's status and history as they were.
 */
import type {
  PeerTransfer,
  PeerTransferAction,
  PeerTransferDetails,
  PeerTransferEvent,
  PeerTransferKind,
} from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { refuse, serviceOff } from '../world/refusal';
import type { CaptainRow, PeerTransferRow } from '../world/rows';
import type { World } from '../world/world';
import { book } from './ledger';
import { notify } from './notices';
import { cashOf, currencyOf, goodsOf, isPeerWorkOn, partnersOf, pictureOf } from './peers';
import { moveStock, quantities } from './stock';

/**
 * Rows are read-only here, so a change has to go through the update of its table.
 */
type Captain = Readonly<CaptainRow>;
type Transfer = Readonly<PeerTransferRow>;

/** What a captain wants to send: an amount, or goods. */
export interface Sending {
  kind: PeerTransferKind;
  receiver_id: Id;
  amount: number;
  items: { product_id: Id; qty: number }[];
  note: string;
}

/** What a side may do with a transfer, with what it has to say. */
export type Deed =
  | { action: 'handover' | 'accept' }
  | { action: 'reject' | 'cancel'; note: string }
  | { action: 'dispute'; note: string; found: NonNullable<PeerTransferEvent['payload']> }
  | { action: 'correct'; sending: Sending };

/** How the administration ends what the captains could not settle. */
export type Settlement = 'admin_return' | 'admin_accept' | 'reverse';

/**
 * Titles of the notices. The keys of this record are also the type of record's action, so a new
 * deed or settlement does not compile until it has a title.
 */
const news: Record<Deed['action'] | Settlement | 'send', string> = {
  send: 'تحويل بانتظارك',
  correct: 'صُحّح تحويل بانتظارك',
  handover: 'سجّل زميلك تسليم التحويل',
  accept: 'استُلم تحويلك',
  dispute: 'أُبلغ عن اختلاف في تحويلك',
  reject: 'رُفض تحويلك',
  cancel: 'أُلغي تحويل كان بانتظارك',
  admin_return: 'أثبتت الإدارة إرجاع تحويل',
  admin_accept: 'طابقت الإدارة تحويلاً',
  reverse: 'عكست الإدارة تحويلاً',
};

/** What each side may do. Once the sender says that it was handed over, nobody can back out alone. */
export function transferActions(transfer: Transfer, captainId: Id): PeerTransferAction[] {
  // Whoever is not the sender counts as the receiver, so the caller must already know that the
  // captain is one of the two sides; transferOf makes sure of that.
  const sends = transfer.sender_id === captainId;
  if (transfer.status === 'pending') {
    // After the handover the sender can only wait, and the receiver loses the plain rejection:
    // they accept or report a difference.
    if (transfer.handed_over) return sends ? [] : ['accept', 'dispute'];
    return sends ? ['handover', 'cancel'] : ['accept', 'dispute', 'reject'];
  }
  // A dispute goes back to the sender only if the handover was never recorded. With it recorded
  // neither side has a step left, and settleTransfer must end it. Finished transfers also give an
  // empty list.
  return transfer.status === 'disputed' && sends && !transfer.handed_over ? ['correct'] : [];
}

export const piecesOf = (items: readonly { qty: number }[]): number =>
  items.reduce((total, item) => total + item.qty, 0);

export const nameOf = (world: World, captainId: Id): string => world.captains.get(captainId)?.name ?? '';

/**
 * The same transfer looks different to each side: is_sender and actions depend on captainId. Items
 * are stored with one entry per product, so 3 of one product and 2 of another give 5 units and an
 * item_count of 2.
 */
export const transferView = (world: World, transfer: Transfer, captainId: Id): PeerTransfer => ({
  id: transfer.id,
  reference: transfer.reference,
  kind: transfer.kind,
  status: transfer.status,
  is_sender: transfer.sender_id === captainId,
  sender_name: nameOf(world, transfer.sender_id),
  receiver_name: nameOf(world, transfer.receiver_id),
  receiver_id: transfer.receiver_id,
  amount: transfer.amount,
  currency: currencyOf(world) ?? '',
  units: piecesOf(transfer.items),
  item_count: transfer.items.length,
  created_at: transfer.created_at,
  handed_over: transfer.handed_over,
  actions: transferActions(transfer, captainId),
});

const warehouseOf = (world: World, captainId: Id): string | null =>
  world.warehouses.get(world.captains.get(captainId)?.warehouse_id ?? '')?.name ?? null;

export function transferDetails(
  world: World,
  transfer: Transfer,
  captainId: Id,
  origin: string,
): PeerTransferDetails {
  // The balances come from this captain's own ledger row for the transfer. They stay null until
  // cash has moved, and for goods as well, because move books cash alone.
  const effect = world.ledger.find(
    (row) => row.peer_transfer_id === transfer.id && row.captain_id === captainId,
  );
  return {
    ...transferView(world, transfer, captainId),
    revision: transfer.revision,
    source_name: warehouseOf(world, transfer.sender_id),
    destination_name: warehouseOf(world, transfer.receiver_id),
    items: transfer.items.map(({ product_id, qty }) => {
      // A product that no longer exists keeps its line and quantity, with an empty name and no
      // picture, so the pieces still add up.
      const product = world.products.get(product_id);
      return {
        product_id,
        name: product?.name ?? '',
        image: product ? pictureOf(product, origin) : null,
        qty,
      };
    }),
    note: transfer.note,
    updated_at: transfer.updated_at,
    own_balance_before: effect?.before ?? null,
    own_balance_after: effect?.after ?? null,
    events: transfer.events,
  };
}

/** A transfer of the captain's, whichever side they are on. */
export function transferOf(world: World, captain: Captain, id: Id): Transfer {
  // An unknown id and a transfer between two other captains get the same refusal, so the answer
  // does not reveal that the transfer exists.
  const transfer = world.peerTransfers.get(id);
  if (!transfer || ![transfer.sender_id, transfer.receiver_id].includes(captain.id))
    throw refuse('هذه العملية غير موجودة في حسابك.');
  return transfer;
}

function checkCash(world: World, sender: Captain, amount: number, own?: Transfer) {
  // The id of a transfer under correction is left out of both the held cash and today's total.
  // With a balance of 1000 and 300 held elsewhere, 700 passes and 701 is refused.
  const { cash, max_amount, daily_remaining } = cashOf(world, sender.id, own?.id);
  if (amount > cash.available) throw refuse('المبلغ يتجاوز المتاح من عهدتك بعد الحجوزات.');
  // Null means that no limit is set, which is not the same as a limit of 0; hence the explicit
  // comparison.
  if (max_amount !== null && amount > max_amount) throw refuse('المبلغ يتجاوز الحد الأعلى للعملية الواحدة.');
  if (daily_remaining !== null && amount > daily_remaining)
    throw refuse('المبلغ يتجاوز المتبقي من حد التحويل اليومي.');
}

/** The captain's warehouse must have every piece; a product named twice counts once, with both numbers. */
export function checkGoods(world: World, sender: Captain, items: Sending['items'], own?: Transfer) {
  const goods = new Map(goodsOf(world, sender, own).map((product) => [product.id, product]));
  // Checking line by line would let two lines pass that are too much together: 3 and 4 of a
  // product with 6 available make 7, which is refused.
  for (const [id, qty] of quantities(items)) {
    const product = goods.get(id);
    // A product that the warehouse does not list has 0 available, so even one piece is refused.
    if (qty > (product?.available ?? 0))
      throw refuse(`المتاح لا يكفي من ${product?.name ?? 'منتج غير موجود في مستودعك'}.`);
  }
}

function check(world: World, sender: Captain, sending: Sending, own?: Transfer) {
  if (sending.kind === 'cash') checkCash(world, sender, sending.amount, own);
  else checkGoods(world, sender, sending.items, own);
}

/**
 * Stored items hold each product once, which the item count in transferView relies on.
 */
const merged = (items: Sending['items']): Sending['items'] =>
  [...quantities(items)].map(([product_id, qty]) => ({ product_id, qty }));

type Told = Pick<PeerTransferEvent, 'note' | 'payload'>;

/** Writes a step down and tells whoever did not take it. */
function record(
  world: World,
  transfer: Transfer,
  action: keyof typeof news,
  actor: Captain | null,
  changes: Partial<PeerTransferRow>,
  told: Told = {},
): Transfer {
  // The event and the row get the same new revision, so the last event always matches the state of
  // the row.
  const revision = transfer.revision + 1;
  const date = world.clock.instant();
  const event = { revision, action, actor: actor?.name ?? 'الإدارة', date, ...told };
  // With no actor, which stands for the administration, neither side equals it and both are
  // notified.
  for (const side of [transfer.sender_id, transfer.receiver_id])
    if (side !== actor?.id)
      notify(world, side, {
        kind: 'peer_transfer',
        title: news[action],
        body: transfer.reference,
        peer_transfer_id: transfer.id,
      });
  // The changes come first so that they cannot replace the revision, the time or the history.
  // Events are copied into a new array, with the new one at the end.
  return world.peerTransfers.update(transfer.id, {
    ...changes,
    revision,
    updated_at: date,
    events: [...transfer.events, event],
  });
}

/** Reserves the cash or the goods; nothing moves before the receiver accepts. */
export function sendTransfer(world: World, sender: Captain, id: Id, sending: Sending): Transfer {
  // Every refusal comes before the insert, so a refused sending leaves nothing behind and holds
  // nothing.
  if (!isPeerWorkOn(world)) throw serviceOff('العمليات بين الكباتن متوقفة حالياً.');
  // The id comes from the caller. Sending again under the same id is refused, so a repeated
  // request cannot hold the amount twice.
  if (world.peerTransfers.get(id)) throw refuse('هذه العملية مسجلة من قبل. راجع سجلها الحالي.');
  if (!partnersOf(world, sender, sending.kind).some((partner) => partner.id === sending.receiver_id))
    throw refuse('هذا الكابتن لا يستقبل عمليات من محافظتك.');
  // The row does not exist yet, so no transfer has to be left out of the reservations as in a
  // correction.
  check(world, sender, sending);
  const at = world.clock.instant();
  // The row starts at revision 0 without events, and record then makes the sending revision 1. The
  // reference counts the rows already there: with two of them the next is OV-TR-503. That stays
  // unique as long as rows are not deleted.
  const transfer = world.peerTransfers.insert({
    id,
    reference: `OV-TR-${501 + world.peerTransfers.all().length}`,
    kind: sending.kind,
    status: 'pending',
    sender_id: sender.id,
    receiver_id: sending.receiver_id,
    amount: sending.amount,
    items: merged(sending.items),
    created_at: at,
    updated_at: at,
    handed_over: false,
    revision: 0,
    note: sending.note || null,
    events: [],
  });
  return record(world, transfer, 'send', sender, {});
}

function correct(world: World, transfer: Transfer, sender: Captain, sending: Sending): Transfer {
  // The receiver has already been told of this transfer and may have disputed it, so only its
  // contents can change.
  if (sending.kind !== transfer.kind || sending.receiver_id !== transfer.receiver_id)
    throw refuse('نوع العملية ومستلمها ثابتان في التصحيح.');
  // Passing the transfer itself frees its own reservation. With a balance of 500 and a disputed
  // 400, a correction to 450 passes; counted against itself, only 100 would be available.
  check(world, sender, sending, transfer);
  // Back in pending, the receiver can answer again and the sender can hand over or cancel. The new
  // note goes into the event, while the note of the original sending stays on the row.
  const changes = { status: 'pending', amount: sending.amount, items: merged(sending.items) } as const;
  return record(world, transfer, 'correct', sender, changes, { note: sending.note });
}

/** Cash goes from one custody to the other, goods from one warehouse to the other; −1 takes it all back. */
function move(world: World, transfer: Transfer, direction: 1 | -1) {
  const sender = world.captains.get(transfer.sender_id);
  const receiver = world.captains.get(transfer.receiver_id);
  // Both sides must be found before the first booking, or one custody could change without the
  // other.
  if (!sender || !receiver) throw refuse('أحد طرفي العملية لم يعد يعمل.');

  if (transfer.kind === 'cash') {
    const reference = { peer_reference: transfer.reference, peer_transfer_id: transfer.id };
    const isBack = direction < 0;
    const why = `${isBack ? 'عكس تحويل' : 'تحويل'} ${transfer.reference}`;
    // The sign does the reversing. For 100 sent, direction 1 books −100 for the sender and +100
    // for the receiver; direction −1 books +100 and −100, both as adjustments.
    const amount = transfer.amount * direction;
    const out = { kind: isBack ? 'adjustment' : 'peer_out', amount: -amount, party: receiver.name } as const;
    const into = { kind: isBack ? 'adjustment' : 'peer_in', amount, party: sender.name } as const;
    book(world, sender.id, { ...out, why, ...reference });
    book(world, receiver.id, { ...into, why, ...reference });
  }
  // Goods reverse by swapping the two ends, so the quantity keeps its sign: 3 pieces are −3 at the
  // giving warehouse and +3 at the taking one in either direction.
  const [from, to] = direction > 0 ? [sender, receiver] : [receiver, sender];
  for (const { product_id, qty } of transfer.items) {
    const peer_no = transfer.reference;
    const out = { kind: 'transfer_out', qty: -qty, peer_no, peer_name: to.name } as const;
    const into = { kind: 'transfer_in', qty, peer_no, peer_name: from.name } as const;
    if (from.warehouse_id) moveStock(world, from.warehouse_id, product_id, out);
    if (to.warehouse_id) moveStock(world, to.warehouse_id, product_id, into);
  }
}

/** One step of one side; a step that is not theirs, or no longer, is refused. */
export function changeTransfer(world: World, captain: Captain, transfer: Transfer, deed: Deed): Transfer {
  // This one test covers both whose turn it is and whether the status still allows the step. A
  // second acceptance finds no actions and cannot move anything twice.
  if (!transferActions(transfer, captain.id).includes(deed.action))
    throw refuse('هذا الإجراء غير متاح في حالة العملية الحالية.');
  switch (deed.action) {
    case 'handover':
      return record(world, transfer, 'handover', captain, { handed_over: true });
    case 'accept':
      // The move comes first: if it is refused, the transfer is still pending and not marked as
      // accepted.
      move(world, transfer, 1);
      return record(world, transfer, 'accept', captain, { status: 'accepted' });
    case 'dispute': {
      // What the receiver found travels in the event. The amount and items on the row stay as sent
      // until the sender corrects them.
      const told = { note: deed.note, payload: deed.found };
      return record(world, transfer, 'dispute', captain, { status: 'disputed' }, told);
    }
    case 'reject':
      return record(world, transfer, 'reject', captain, { status: 'rejected' }, { note: deed.note });
    case 'cancel':
      // Nothing was moved, so there is nothing to book back. Leaving the unfinished statuses is
      // enough to release held cash.
      return record(world, transfer, 'cancel', captain, { status: 'cancelled' }, { note: deed.note });
    case 'correct':
      return correct(world, transfer, captain, deed.sending);
  }
}

/**
 * For each settlement, the status it requires, the one it leads to and the direction for move. A
 * disputed transfer has moved nothing yet, so returning it needs no move, while a reversal undoes
 * an acceptance.
 */
const settled = {
  admin_return: { from: 'disputed', to: 'cancelled', moves: null },
  admin_accept: { from: 'disputed', to: 'accepted', moves: 1 },
  reverse: { from: 'accepted', to: 'reversed', moves: -1 },
} as const;

export function settleTransfer(world: World, transfer: Transfer, settlement: Settlement, note: string) {
  const { from, to, moves } = settled[settlement];
  // Each settlement leaves the status it starts from, so repeating it is refused and cannot move
  // the value again.
  if (transfer.status !== from) throw refuse('لا يمكن حسم العملية في حالتها الحالية.');
  if (moves) move(world, transfer, moves);
  return record(world, transfer, settlement, null, { status: to }, { note });
}
