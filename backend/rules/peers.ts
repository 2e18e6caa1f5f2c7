import type {
  PeerStockRequest,
  PeerTransfer,
  PeerTransferAction,
  PeerTransferStatus,
} from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { refuse } from '../world/refusal';
import type { PeerTransferRow, StockRequestRow } from '../world/rows';
import type { World } from '../world/world';
import { book, sum } from './ledger';
import { moveStock } from './stock';

type Transfer = Readonly<PeerTransferRow>;

const unfinished: readonly PeerTransferStatus[] = ['pending', 'disputed'];
export const isUnfinished = (transfer: Transfer): boolean => unfinished.includes(transfer.status);

/** What each side may do. Once the sender says that it was handed over, nobody can back out alone. */
export function transferActions(transfer: Transfer, captainId: Id): PeerTransferAction[] {
  const sends = transfer.sender_id === captainId;
  if (transfer.status === 'pending') {
    if (transfer.handed_over) return sends ? [] : ['accept', 'dispute'];
    return sends ? ['handover', 'cancel'] : ['accept', 'dispute', 'reject'];
  }
  return transfer.status === 'disputed' && sends && !transfer.handed_over ? ['correct'] : [];
}

const pieces = (items: readonly { qty: number }[]): number =>
  items.reduce((total, item) => total + item.qty, 0);

const nameOf = (world: World, captainId: Id): string => world.captains.get(captainId)?.name ?? '';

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
  currency: world.settings.get('currency')?.value ?? '',
  units: pieces(transfer.items),
  item_count: transfer.items.length,
  created_at: transfer.created_at,
  handed_over: transfer.handed_over,
  actions: transferActions(transfer, captainId),
});

export const stockRequestView = (
  world: World,
  request: Readonly<StockRequestRow>,
  captainId: Id,
): PeerStockRequest => ({
  id: request.id,
  reference: request.reference,
  status: request.status,
  me_role: request.provider_id === captainId ? 'provider' : 'requester',
  requester_name: nameOf(world, request.requester_id),
  provider_name: nameOf(world, request.provider_id),
  created_at: request.created_at,
  units: pieces(request.items),
  item_count: request.items.length,
});

/** Cash on offer to colleagues: still on the captain's custody, but not free to spend. */
export const heldCash = (world: World, captainId: Id): number =>
  sum(
    world.peerTransfers
      .where((one) => one.sender_id === captainId && one.kind === 'cash' && isUnfinished(one))
      .map((one) => one.amount),
  );

/** Cash or goods change hands once the receiver accepts them. */
export function acceptTransfer(world: World, transfer: Transfer): Transfer {
  const sender = world.captains.get(transfer.sender_id);
  const receiver = world.captains.get(transfer.receiver_id);
  if (!sender || !receiver) throw refuse('أحد طرفي التحويل لم يعد يعمل.');

  const reference = { peer_reference: transfer.reference, peer_transfer_id: transfer.id };
  if (transfer.kind === 'cash') {
    const why = `تحويل ${transfer.reference}`;
    const given = { kind: 'peer_out', amount: -transfer.amount, party: receiver.name } as const;
    const taken = { kind: 'peer_in', amount: transfer.amount, party: sender.name } as const;
    book(world, sender.id, { ...given, why, ...reference });
    book(world, receiver.id, { ...taken, why, ...reference });
  }
  for (const { product_id, qty } of transfer.items) {
    const peer_no = transfer.reference;
    if (sender.warehouse_id)
      moveStock(world, sender.warehouse_id, product_id, {
        kind: 'transfer_out',
        qty: -qty,
        peer_no,
        peer_name: receiver.name,
      });
    if (receiver.warehouse_id)
      moveStock(world, receiver.warehouse_id, product_id, {
        kind: 'transfer_in',
        qty,
        peer_no,
        peer_name: sender.name,
      });
  }
  const revision = transfer.revision + 1;
  const at = world.clock.instant();
  return world.peerTransfers.update(transfer.id, {
    status: 'accepted',
    revision,
    updated_at: at,
    events: [...transfer.events, { revision, action: 'accept', actor: receiver.name, date: at }],
  });
}
