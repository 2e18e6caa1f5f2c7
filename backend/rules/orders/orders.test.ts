/*
 * Tests the life of an order against stock and custody: what a delivery books, how long pieces
 * stay promised, and what happens when stock runs short. Each test builds its own world with one
 * product stocked as needed, and reads the results through the ledger and stock functions instead
 * of the rows behind them.
 */
import type { OrderSource } from '@/domain/records/order';
import { captains, warehouses } from '../../seed/people';
import { addStock, productId } from '../../seed/products';
import { addBusiness } from '../../seed/working-day';
import type { OrderRow } from '../../world/rows';
import { createWorld, type World } from '../../world/world';
import { captainBalance, custody } from '../ledger';
import { availableIn, holdsIn, onHand } from '../stock';
import { cancel, deliver, reportVisit, restore, startDelivery } from './orders';
import { placeOrder } from './placing';

const soap = productId('S1');

/**
 * The products start with no stock, so a test has exactly what it puts in with stockUp.
 */
const emptyWorld = () =>
  createWorld((world) => {
    addBusiness(world);
    addStock(world, 0);
  });

function stockUp(world: World, qty: number) {
  // Sets the quantity and doesn't add to it, so a later call can also lower the stock.
  world.stock.update(`${warehouses.mazzeh} ${soap}`, { qty });
}

function order(world: World, qty: number, details: Partial<OrderRow> = {}, profit = 0): Readonly<OrderRow> {
  const product = world.products.get(soap);
  if (!product) throw new Error('The soap is missing.');
  // Moves the clock on first, so that orders placed one after another fall at different instants.
  world.clock.moveBy(1000);
  return placeOrder(
    world,
    {
      captain_id: captains.me,
      customer_name: 'رنا',
      customer_phone: '0900',
      delivery_fee: 15_000.25,
      ...details,
    },
    [{ product, qty, profit }],
  );
}

const pieces = (world: World) => ({
  onHand: onHand(world, warehouses.mazzeh, soap),
  available: availableIn(world, warehouses.mazzeh).get(soap),
});

// A piece of soap costs 60,000.
test.each<[string, OrderSource | null, number, number]>([
  ['an ordinary order puts the price of its goods on the custody', null, 0, 120_000],
  ["a marketer's order does so with her profit", 'marketer_app', 0.1, 120_000.2],
  ["a private sale without the captain's own profit", 'captain_sale', 5_000, 120_000],
  ['a wallet-paid order takes the delivery fee off it', 'personal_wallet', 0, -15_000.25],
])('%s', (_, order_source, profit, owed) => {
  // Two pieces make 120,000. A marketer's profit of 0.1 a piece adds 0.2, while the captain's own
  // 5,000 a piece is left out. The wallet-paid order books only its fee of 15,000.25, as a
  // negative amount.
  const world = emptyWorld();
  stockUp(world, 5);
  const placed = order(world, 2, { order_source }, profit);
  deliver(world, startDelivery(world, placed, null), null);

  const balance = captainBalance(world, captains.me);
  expect(balance.balance).toBe(owed);
  // The totals must lead to the same figure as the balance: for the wallet-paid order that is 0 -
  // 15,000.25.
  expect(Number(balance.delivered_total) - Number(balance.wallet_fees_total)).toBe(owed);
  // The 2 pieces have left the warehouse and their promise has ended with them, so both numbers
  // are 3.
  expect(pieces(world)).toEqual({ onHand: 3, available: 3 });
  expect(world.movements.all()).toMatchObject([
    { kind: 'sale', qty: -2, qty_before: 5, qty_after: 3, order_no: placed.order_no },
  ]);
});

test('pieces are promised from the start of a delivery until it ends', () => {
  const world = emptyWorld();
  stockUp(world, 5);
  let placed = order(world, 2);
  expect(pieces(world)).toEqual({ onHand: 5, available: 5 });
  placed = startDelivery(world, placed, null);
  // Starting again changes the note without promising another 2 pieces, as the next line shows.
  expect(startDelivery(world, placed, 'بعد العصر').captain_note).toBe('بعد العصر');
  expect(pieces(world)).toEqual({ onHand: 5, available: 3 });
  // A failed visit leaves the order open, so its pieces stay promised.
  placed = reportVisit(world, placed, 'no_answer', null);
  expect(pieces(world)).toEqual({ onHand: 5, available: 3 });
  placed = cancel(world, placed, 'لا تريد');
  expect(pieces(world)).toEqual({ onHand: 5, available: 5 });
  // A restored order holds nothing: it has to be started again, which checks the stock anew.
  expect(restore(world, placed, null)).toMatchObject({
    status: 'assigned',
    captain_note: null,
    fulfillment_warehouse_id: null,
  });
});

test('an order waits for stock that earlier orders have taken, and leaves no trace when refused', () => {
  const world = emptyWorld();
  stockUp(world, 3);
  const [first, second] = [order(world, 2), order(world, 2)];
  // The first order takes 2 of the 3 pieces. One is left for the second, which needs 2 and is
  // therefore 1 short.
  expect(holdsIn(world, warehouses.mazzeh)).toEqual(
    new Map([[second.id, [expect.objectContaining({ state: 'short', needed: 2, short: 1 })]]]),
  );
  expect(() => startDelivery(world, second, null)).toThrow('نقص المخزون');

  // The books are only closed when everything has worked out.
  const started = startDelivery(world, first, null);
  // Takes stock away from under a started order. Its pieces count as held, so the cover check is
  // skipped and the delivery fails only when the stock is moved.
  stockUp(world, 1);
  // The attempt has to leave the custody and the order as they were before it.
  expect(() => world.journal.attempt(() => deliver(world, started, null))).toThrow('المخزون لا يكفي');
  expect(custody(world, captains.me)).toBe(0);
  expect(world.orders.get(first.id)).toEqual(started);

  // Four pieces cover both orders of 2, so none is held back any longer.
  stockUp(world, 4);
  expect(holdsIn(world, warehouses.mazzeh).size).toBe(0);
});
