/*
 * Fills a world with its base records and then replays a captain's recent history in it. Stories
 * supply orders with their later steps, other functions supply further moments, and relive gets
 * them all as one list of times and actions. The order of calls matters: people and goods must be
 * there before an order is placed, and the closing changes work on the records that the replay has
 * left behind.
 */
import { notify } from '../rules/notices';
import { moveParcels } from '../rules/orders/parcels';
import { placeOrder } from '../rules/orders/placing';
import { createActs } from '../steering/acts';
import type { World } from '../world/world';
import { accountDay } from './areas/account';
import { noticesDay } from './areas/notices';
import { peersDay } from './areas/peers';
import { stockDay } from './areas/stock';
import { walletDay } from './areas/wallet';
import { cashAndGoods } from './cash-and-goods';
import { deskWork } from './desk-work';
import { calendar, type Moment, relive } from './history';
import { addPeople, addSettings, captains } from './people';
import { addPlaces } from './places';
import { addProducts, addStock, productId } from './products';
import { addShipping } from './shipping-setup';
import { stableId } from './stable-id';
import { colleagueStories } from './stories/colleagues';
import { deliveredOrders } from './stories/delivered';
import { ordersInHand } from './stories/in-hand';
import { parcels } from './stories/parcels';
import type { OrderStory } from './stories/story';

/** What every world begins with: people, places and goods, but no orders. */
export function addBusiness(world: World) {
  addSettings(world);
  addPlaces(world);
  addPeople(world);
  addProducts(world);
  addShipping(world);
  for (const [code, saved_profit] of [
    ['P1', 15_000],
    ['B3', 12_000],
    ['P7', null],
  ] as const) {
    // Falls back to 0 when no product has this code.
    const price = world.products.get(productId(code))?.admin_price ?? 0;
    world.marketerPrices.insert({
      marketer: 'نور الهاشمي',
      product_id: productId(code),
      price,
      saved_profit,
    });
  }
  world.releases.insert({
    packageName: 'com.tavrel.captain',
    versionName: '1.0.0',
    versionCode: 1,
    minSdk: 24,
    size: 48_000_000,
    sha256: '0'.repeat(64),
    notes: '',
    url: `https://downloads.tavrel.test/downloads/releases/1.0.0/${'0'.repeat(64)}/tavrel.apk`,
  });
}

/**
 * An unknown product code throws before the order is placed or its notice sent. The id is derived
 * from the order number, which is how later steps find the same order.
 */
function place(world: World, { no, details, products, profit }: OrderStory) {
  const ordered = products.map(([code, qty]) => {
    const product = world.products.get(productId(code));
    if (!product) throw new Error(`There is no product ${code}.`);
    return { product, qty, profit };
  });
  const order = placeOrder(
    world,
    { id: stableId(`order ${no}`), order_no: no, captain_id: captains.me, ...details },
    ordered,
  );
  notify(world, order.captain_id, {
    kind: 'order_assigned',
    title: 'طلب جديد بعهدتك',
    body: `الطلب #${no} · ${order.customer_name}`,
    order_id: order.id,
  });
}

/**
 * Turns a story into its placing and its later steps, each with a time of its own.
 */
const moments = (world: World, story: OrderStory): Moment[] => [
  { at: story.placed, happens: () => place(world, story) },
  ...story.steps.map(([at, step]) => ({
    at,
    happens: () => {
      // Looked up when the step runs, not when the list is built, because the order does not exist
      // until its placing has happened. Without the order the step does nothing.
      const order = world.orders.get(stableId(`order ${story.no}`));
      if (order) step(world, order);
    },
  })),
];

/** The captain has read what is older than today. */
function readOldNotices(world: World, today: number) {
  const reader = world.captains.get(captains.me)?.email ?? '';
  // The list of readers is replaced, not extended, so the captain's email is the only one left on
  // these notices.
  for (const notice of world.notices.where((one) => Date.parse(one.created_at) < today))
    world.notices.update(notice.id, { read_by: [reader] });
}

/** A captain's day under way: orders in every state, parcels, cash, goods, and colleagues at work. */
export function workingDay(world: World) {
  addBusiness(world);
  addStock(world);
  const days = calendar(world.clock.now());
  const act = createActs(world);
  // Each teller gets the same calendar, so the stories agree on what today is.
  const stories = [deliveredOrders, ordersInHand, parcels, colleagueStories].flatMap((tell) => tell(days));
  relive(world, [
    ...stories.flatMap((story) => moments(world, story)),
    ...deskWork(world, act, days),
    ...cashAndGoods(world, act, days),
    ...stockDay(world, act, days),
    ...peersDay(world, act, days),
    ...accountDay(world, act, days),
    ...walletDay(world, act, days),
    ...noticesDay(world, act, days),
  ]);
  moveParcels(world);
  readOldNotices(world, days.today(0));

  // The backend may write amounts as text; the application must not care.
  const order = world.orders.get(stableId('order 1028'));
  // A total of 185000 becomes the text 185000.00. Number comes first so that a value already held
  // as text is accepted too.
  if (order)
    world.orders.update(order.id, {
      total: Number(order.total).toFixed(2),
      items_total: Number(order.items_total).toFixed(2),
      delivery_fee: Number(order.delivery_fee).toFixed(2),
    });
}
