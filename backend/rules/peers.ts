/*
 * Works out whom a captain may send to and how much cash or how many pieces they can still
 * promise. Nothing stores a reservation of cash: cashOf adds up the captain's unfinished transfers
 * each time, and goodsOf takes reserved pieces off the stock count. Both can leave out a transfer
 * that is being corrected. peerContext joins these answers with partners, favorites and settings
 * for preparing a transfer; the same figures serve the checks when it is sent. Only markFavorite
 * writes anything.
 */
import { damascusDay } from '@/domain/damascus';
import type {
  PeerCaptain,
  PeerContext,
  PeerProduct,
  PeerTransferKind,
  PeerTransferStatus,
} from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import type { CaptainRow, PeerTransferRow, Product } from '../world/rows';
import type { World } from '../world/world';
import { custody, sum } from './ledger';
import { colleagues } from './orders/handoffs';
import { quantities, reservedIn } from './stock';

type Captain = Readonly<CaptainRow>;
type Transfer = Readonly<PeerTransferRow>;

/**
 * A disputed transfer has not moved yet, so it holds its cash just as a pending one does.
 */
const unfinished: readonly PeerTransferStatus[] = ['pending', 'disputed'];
export const isUnfinished = ({ status }: Pick<Transfer, 'status'>): boolean => unfinished.includes(status);

/**
 * An empty value counts as not set, so callers have only null to handle.
 */
const setting = (world: World, key: string): string | null => world.settings.get(key)?.value || null;
const limit = (world: World, key: string): number | null => {
  const value = setting(world, key);
  // Null stays null and means no limit. A stored "0" is a real limit that lets nothing through.
  return value === null ? null : Number(value);
};

export const currencyOf = (world: World): string | null => setting(world, 'currency');
/**
 * Work between captains is on unless the setting says "off"; a missing setting leaves it on.
 */
export const isPeerWorkOn = (world: World): boolean => setting(world, 'peer_transfers') !== 'off';

/** Whom a captain may deal with: goods only move between warehouses. */
export const partnersOf = (world: World, captain: Captain, kind: PeerTransferKind): Captain[] =>
  colleagues(world, captain).filter(
    ({ warehouse_id }) => kind === 'cash' || (warehouse_id !== null && warehouse_id !== captain.warehouse_id),
  );

/**
 * Without an exception nothing is left out, since no transfer has an undefined id.
 */
const outgoingCash = (world: World, captainId: Id, except?: Id): Transfer[] =>
  world.peerTransfers.where((one) => one.sender_id === captainId && one.kind === 'cash' && one.id !== except);

const amounts = (transfers: readonly Transfer[]): number => sum(transfers.map(({ amount }) => amount));

/** Cash on offer to colleagues: still on the captain's custody, but not free to spend. */
export const heldCash = (world: World, captainId: Id, except?: Id): number =>
  amounts(outgoingCash(world, captainId, except).filter(isUnfinished));

/** What a captain may still send. A transfer that is being corrected does not stand in its own way. */
export function cashOf(world: World, captainId: Id, except?: Id) {
  const balance = custody(world, captainId);
  const held = heldCash(world, captainId, except);
  // The daily limit follows the calendar day in Damascus, by the day on which a transfer was
  // created and not the day it was accepted.
  const today = damascusDay(world.clock.now());
  // Rejected, cancelled and reversed transfers do not count, so ending one that way gives its part
  // of the daily limit back.
  const sentToday = outgoingCash(world, captainId, except).filter(
    (one) => damascusDay(one.created_at) === today && (isUnfinished(one) || one.status === 'accepted'),
  );
  const daily_limit = limit(world, 'peer_daily_limit');
  // What remains of the day never drops below 0: with a limit of 1000 lowered after 1200 was sent,
  // the answer is 0. The available cash has no such floor and is negative when more is held than
  // the balance.
  return {
    cash: { balance, held, available: sum([balance, -held]) },
    max_amount: limit(world, 'peer_max_amount'),
    daily_limit,
    daily_remaining: daily_limit === null ? null : Math.max(0, sum([daily_limit, -amounts(sentToday)])),
  };
}

/** Pieces that the captain may promise, by product; those of a transfer that is being corrected count as free. */
export function goodsOf(world: World, { warehouse_id }: Captain, except?: Transfer): PeerProduct[] {
  if (!warehouse_id) return [];
  const reserved = reservedIn(world, warehouse_id);
  const own = quantities(except?.items ?? []);
  return world.stock
    .where((count) => count.warehouse_id === warehouse_id)
    .flatMap(({ product_id, qty }) => {
      const product = world.products.get(product_id);
      // The pieces of the corrected transfer are among the reserved ones and are taken out again.
      // With 10 on hand and 6 reserved, 4 of them its own, 2 count as taken and 8 are available.
      const taken = (reserved.get(product_id) ?? 0) - (own.get(product_id) ?? 0);
      return product
        ? [
            {
              id: product_id,
              name: product.name,
              image: product.image,
              on_hand: qty,
              reserved: taken,
              available: Math.max(0, qty - taken),
            },
          ]
        : [];
    });
}

/**
 * A blank search matches every name, because every string contains the empty one.
 */
const includes = (name: string, search: string) => name.toLowerCase().includes(search.trim().toLowerCase());

export const named = <Row extends { name: string }>(rows: readonly Row[], search: string): Row[] =>
  rows.filter(({ name }) => includes(name, search));

export const shownProducts = 50;

/** A picture's address for whoever asked the backend under this origin. */
export const pictureOf = ({ image }: Pick<Product, 'image'>, origin: string): string | null =>
  image && origin + image;

export function captainChoices(world: World, captain: Captain, partners: readonly Captain[]): PeerCaptain[] {
  const favorites = favoritesOf(world, captain.id);
  return partners.map(({ id, name, warehouse_id }) => ({
    id,
    name,
    warehouse_name: (warehouse_id && world.warehouses.get(warehouse_id)?.name) || null,
    favorite: favorites.includes(id),
  }));
}

export const favoritesOf = (world: World, captainId: Id): Id[] =>
  world.peerFavorites.where((one) => one.captain_id === captainId).map((one) => one.favorite_id);

export function markFavorite(world: World, captain: Captain, favorite_id: Id, isFavorite: boolean) {
  const row = { captain_id: captain.id, favorite_id };
  // Both ids form the key, so a pair has one row at most, and marking it twice inserts nothing
  // new.
  const key = `${row.captain_id} ${row.favorite_id}`;
  if (!isFavorite) world.peerFavorites.remove(key);
  else if (!world.peerFavorites.get(key)) world.peerFavorites.insert(row);
}

interface Asked {
  kind: PeerTransferKind;
  search?: string;
  /** An earlier transfer that is to be sent again: its receiver and its products are always in the answer. */
  repeated?: Transfer;
}

/** Everything that the captain needs to prepare a transfer. */
export function peerContext(
  world: World,
  captain: Captain,
  origin: string,
  { kind, search = '', repeated }: Asked,
): PeerContext {
  const again = new Set(repeated?.items.map(({ product_id }) => product_id));
  const goods = kind === 'stock' ? goodsOf(world, captain) : [];
  // Empty products are hidden unless they are being sent again. Those come first, so the cut
  // further down cannot drop them: it keeps 50 products, or 60 if 60 are repeated. The total is
  // counted before the cut.
  const products = named(
    goods.filter(({ id, on_hand }) => on_hand > 0 || again.has(id)),
    search,
  ).sort((a, b) => Number(again.has(b.id)) - Number(again.has(a.id)));
  const partners = named(partnersOf(world, captain, kind), search);
  const receiver = repeated && world.captains.get(repeated.receiver_id);
  // The earlier receiver is added even if the search or the partner rules left them out. Showing
  // them grants nothing, as sendTransfer checks the partners again.
  if (receiver && !partners.some(({ id }) => id === receiver.id)) partners.push(receiver);
  return {
    enabled: isPeerWorkOn(world),
    warning: setting(world, 'peer_warning'),
    me: { id: captain.id },
    captains: captainChoices(world, captain, partners),
    products: products
      .slice(0, Math.max(shownProducts, again.size))
      .map((product) => ({ ...product, image: pictureOf({ image: product.image ?? null }, origin) })),
    products_total: products.length,
    ...cashOf(world, captain.id),
    currency: currencyOf(world),
    currency_mismatch: false,
  };
}
