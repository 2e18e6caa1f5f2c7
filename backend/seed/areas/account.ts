/*
 * Builds the captain's past as a list of moments, each a time and a function that plays the real
 * rules against the world when its turn comes. Old orders and parcels are placed and delivered,
 * carriers pay for some parcels, and weekly payments and closed rounds follow. Later moments find
 * earlier records through order numbers and the ids derived from them, so the numbering and the
 * times must stay in step. The returned list is not in time order; the time of each moment is in
 * its `at`.
 */
import { damascusDay } from '@/domain/damascus';
import { closeRound, previewRound } from '../../rules/account/rounds';
import { book, custody } from '../../rules/ledger';
import { cancel, deliver, startDelivery } from '../../rules/orders/orders';
import { contactCustomer, deliverParcel, handToCarrier } from '../../rules/orders/parcels';
import { placeOrder } from '../../rules/orders/placing';
import { flagParcel } from '../../rules/settlement/flags';
import { recordPayment, voidPayment } from '../../rules/settlement/payments';
import { moveStock } from '../../rules/stock';
import type { Acts } from '../../steering/acts';
import type { OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';
import { captains, warehouses } from '../people';
import { carriers } from '../places';
import { productId } from '../products';
import { stableId } from '../stable-id';
import { customer, damascus, shipped } from '../stories/story';

/** What the captain had on their custody when the present ledger began. */
const CARRIED_OVER = 350_000;

/**
 * Eleven first names and four family names share no factor, so the pairs repeat only after 44
 * orders. Index 44 gets the pair of index 0 again.
 */
const names = ['رهف', 'سمر', 'نوال', 'أريج', 'هناء', 'لبنى', 'ربى', 'عزة', 'ميار', 'تهاني', 'جمانة'];
const families = ['الحلاق', 'شربجي', 'المصري', 'عرابي'];
const areas = ['المزة', 'كفرسوسة', 'المالكي', 'المهاجرين', 'دمّر'];
const goods = ['B7', 'H3', 'S2', 'K4', 'P5', 'C2', 'T6', 'H6', 'S6', 'P6', 'B6'];
/**
 * Repeating an entry gives it weight: three orders in four are paid in cash.
 */
const payments = ['cash', 'cash', 'shamcash_cod', 'cash'] as const;

/** A choice that goes round a list, so that every run tells the same past. */
const pick = <Item>(list: readonly [Item, ...Item[]] | readonly Item[], index: number): Item => {
  // With an empty list the remainder is NaN and the lookup gives undefined, so the check below
  // catches that case too.
  const item = list[index % list.length];
  if (item === undefined) throw new Error('There is nothing to choose from.');
  return item;
};

/**
 * The next index after these, 44, is order 985, cancelled today; the parcels begin at index 45.
 * Changing this count shifts the numbers that the carrier payments and the notice about 985 name.
 */
const ORDERS = 44;
const PER_DAY = 4;

/**
 * Adds one unit of the product and orders that same one. The details are spread last, so a
 * parcel's destination replaces the Damascus address set before it.
 */
function placeOne(world: World, index: number, details: Partial<OrderRow> = {}) {
  const product = world.products.get(productId(pick(goods, index)));
  if (!product) throw new Error('The product is missing.');
  // The other stories count on what lies in the warehouse.
  moveStock(world, warehouses.mazzeh, product.id, { kind: 'adjust', qty: 1, note: 'جرد' });
  // Index 0 is order 941 and index 43 is order 984. The id comes from the same number, which lets
  // other moments refer to the order without holding its row.
  const no = 941 + index;
  return placeOrder(
    world,
    {
      id: stableId(`order ${no}`),
      order_no: no,
      captain_id: captains.me,
      ...customer(`${pick(names, index)} ${pick(families, index)}`, `09007002${10 + index}`),
      ...damascus(pick(areas, index), 'الشارع العام'),
      ...details,
    },
    [{ product, qty: 1 }],
  );
}

/** The orders of two earlier weeks: long delivered, and paid for to the administration. */
function earlierOrders(world: World, { daysAgo }: Calendar): Moment[] {
  // Four orders a day from 19 days ago: index 0 to 3 fall on day 19, and index 43 on day 19 - 10 =
  // 9, with 10 + 2.4 * 3 = 17.2 as its second argument.
  return Array.from({ length: ORDERS }, (_, index) => ({
    at: daysAgo(19 - Math.floor(index / PER_DAY), 10 + 2.4 * (index % PER_DAY)),
    happens() {
      const order = placeOne(world, index, { payment_method: pick(payments, index) });
      deliver(world, startDelivery(world, order, null), null);
    },
  }));
}

/**
 * The parcels alternate between the two, so 986 and 988 go with the first carrier and 987 with the
 * second. The payments below rely on this.
 */
const destinations = [
  shipped('حلب', 'الفرقان', carriers.shahba, 'شارع النيل'),
  shipped('اللاذقية', 'الزراعة', carriers.sahel, 'شارع الجمهورية'),
];

const PARCELS = 8;

/** Parcels that the carriers delivered, each of them to one place. */
function earlierParcels(world: World, { daysAgo }: Calendar): Moment[] {
  // One parcel a day, from 17 days ago to 10 days ago, so all are delivered before the carriers
  // pay on day 9.
  return Array.from({ length: PARCELS }, (_, index) => ({
    at: daysAgo(17 - index, 9.5),
    happens() {
      // Index 0 becomes order 986. Each step takes the row that the step before returned:
      // confirmed with the customer, handed to the carrier, then delivered.
      const placed = placeOne(world, ORDERS + 1 + index, pick(destinations, index));
      const confirmed = contactCustomer(world, placed, 'confirmed', null);
      deliverParcel(world, handToCarrier(world, confirmed, `OV-${7100 + index}`, null), null);
    },
  }));
}

/** What the carriers paid, once by mistake, and a parcel that one of them can't find. */
function carrierDays(world: World, { daysAgo }: Calendar): Moment[] {
  const { me } = captains;
  // The day received is read from the world's clock when the payment is made, so it agrees with
  // the moment that calls this.
  const pay = (company: string, orders: readonly number[], received: number, note: string | null) =>
    recordPayment(world, me, {
      company,
      receivedOn: damascusDay(world.clock.now()),
      received,
      items: orders.map((no) => ({ order_id: stableId(`order ${no}`) })),
      note,
    });
  return [
    {
      at: daysAgo(9, 12),
      happens: () => void pay(carriers.shahba, [986, 988], 150_000, 'حوالة عبر المكتب'),
    },
    {
      at: daysAgo(9, 13),
      happens() {
        // The payment is read back by its id, since voiding works on the stored row.
        const { id } = pay(carriers.sahel, [987], 90_000, null);
        const payment = world.carrierPayments.get(id);
        if (payment) voidPayment(world, payment, 'سُجّلت على شركة أخرى');
      },
    },
    {
      at: daysAgo(2, 12),
      happens() {
        // Order 1047 lies outside the numbers 941 to 993 placed here, so it is looked up when the
        // moment happens and left alone if absent.
        const parcel = world.orders.find(({ order_no }) => order_no === 1047);
        if (parcel) flagParcel(world, parcel, 'lost', 'لا تجده الشركة في فرع اللاذقية');
      },
    },
  ];
}

/** The account's history: its ledger, rounds, and payments of carriers. */
export function accountDay(world: World, act: Acts, days: Calendar): Moment[] {
  const { me } = captains;
  const { daysAgo, today } = days;
  const carryOver = { source: 'backfill', backfilled: true } as const;
  // Custody is read when the payment happens, not when the list is built. With 500,000 in custody
  // the amount is 150,000, which leaves the carried-over part out of the payment.
  const payUp = (note: string) => () => act.book_payment({ amount: custody(world, me) - CARRIED_OVER, note });
  // The preview supplies the last ledger entry it covers, and the round is closed up to that same
  // entry.
  const close = () => {
    const captain = world.captains.get(me);
    if (captain) closeRound(world, captain, previewRound(world, captain).last_seq);
  };

  return [
    {
      at: daysAgo(21, 9),
      happens() {
        // Both entries share the party and deposit number, so the reversal points at the same
        // deposit and the two add up to zero.
        const deposit = { party: 'رغداء نحاس', deposit_no: 388, ...carryOver };
        book(world, me, { kind: 'invest_deposit', amount: 100_000, why: 'إيداع محفظة #388', ...deposit });
        book(world, me, {
          kind: 'invest_deposit_reversal',
          amount: -100_000,
          why: 'تصحيح الإيداع #388',
          ...deposit,
        });
        book(world, me, {
          kind: 'peer_in',
          amount: 40_000,
          why: 'تحويل OV-TR-488',
          party: 'لمى الحسن',
          peer_reference: 'OV-TR-488',
          ...carryOver,
        });
      },
    },
    ...earlierOrders(world, days),
    ...earlierParcels(world, days),
    ...carrierDays(world, days),
    { at: daysAgo(14, 20), happens: payUp('تسديد أسبوعي') },
    { at: daysAgo(8, 20), happens: payUp('تسديد أسبوعي') },
    {
      at: daysAgo(8, 21),
      // The round must be closed before there is one to acknowledge. The round closed a day ago
      // has no such step here and stays unacknowledged by this history.
      happens() {
        close();
        act.acknowledge_round({});
      },
    },
    { at: daysAgo(1, 21), happens: close },
    {
      at: today(0.26),
      happens() {
        const order = placeOne(world, ORDERS);
        cancel(world, startDelivery(world, order, null), 'لم تفتح الباب');
      },
    },
  ];
}
