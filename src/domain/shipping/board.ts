/*
 * Sorts shipping orders into the sections of a board and counts them. groupShippingOrders looks up
 * the due row of each order, has place find its section and sort values, sorts all placed orders
 * once and then deals them out to the sections. sectionOfOrder decides where an order stands for
 * both the board and orderMatchesSection, so the two agree when given the same due row. Placements
 * are remembered across calls by order object, so an order has to be replaced, not changed in
 * place, for the board to move it.
 */
import type { Tone } from '@/domain/looks';
import { numberOr } from '@/domain/received-values';
import type { Order } from '@/domain/records/order';
import type { ShippingDueRow, ShippingStage } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { timeValue } from '@/domain/time-value';
import { atCompanyStages, companyStages, isShipping } from './stages';

/**
 * A new key also needs an entry in shippingSections and in the counts of groupShippingOrders.
 * Without the first, its orders would be in the total but in no section.
 */
export type ShippingSectionKey =
  | 'confirm'
  | 'ready'
  | 'return_due'
  | 'pickup_due'
  | 'at_company'
  | 'arrived'
  | 'failed'
  | 'delivered'
  | 'returned'
  | 'reassigned';

export interface ShippingBoardSection {
  key: ShippingSectionKey;
  title: string;
  hint: string;
  /** What it holds, and what it says while it holds nothing. No screen goes by these yet. */
  stages: readonly ShippingStage[];
  empty: string;
  tone: Tone;
  /**
   * Set on the two overdue sections. Placement goes by the due row itself and does not read this
   * field.
   */
  due?: ShippingDueRow['state'];
}

/**
 * The same number stands in a section's count and in counts under its key. The total covers placed
 * orders only, so it can be smaller than the list that was passed in.
 */
export interface ShippingBoard {
  sections: (ShippingBoardSection & { orders: Order[]; count: number })[];
  counts: Record<ShippingSectionKey, number>;
  total: number;
}

/** The overdue parcels by order id. */
export type DueMap = Readonly<Record<Id, ShippingDueRow>>;

/** The sections of the board, from confirming with the customer to parcels that came back. */
export const shippingSections: readonly ShippingBoardSection[] = [
  {
    key: 'confirm',
    title: 'بانتظار التأكيد مع الزبون',
    hint: 'اتصل بالزبون وأكّد المعلومات والمبلغ قبل الشحن',
    stages: ['awaiting_confirmation'],
    empty: 'لا طلبات بانتظار التأكيد.',
    tone: 'warning',
  },
  {
    key: 'ready',
    title: 'جاهزة للتسليم للشركة',
    hint: 'سلّمها للشركة وصوّر إشعار الشحن',
    stages: ['awaiting_handoff'],
    empty: 'لا شحنات جاهزة للتسليم.',
    tone: 'info',
  },
  {
    key: 'return_due',
    title: 'حان موعد استردادها',
    hint: 'تابع الشركة حتى تعيد الشحنة إليك',
    stages: atCompanyStages,
    empty: 'لا شحنات حان موعد استردادها من الشركة.',
    tone: 'danger',
    due: 'return',
  },
  {
    key: 'pickup_due',
    title: 'جاهزة للاستلام',
    hint: 'ذكّر الزبون بالذهاب لاستلامها',
    stages: companyStages,
    empty: 'لا شحنات جاهزة لاستلام الزبون.',
    tone: 'warning',
    due: 'pickup',
  },
  {
    key: 'at_company',
    title: 'عند الشركة / في الطريق',
    hint: 'تابع حالتها حتى تصل',
    stages: ['handed_to_carrier', 'in_transit'],
    empty: 'لا شحنات عند الشركة.',
    tone: 'info',
  },
  {
    key: 'arrived',
    title: 'وصلت',
    hint: 'وصلت لفرع الشركة وتنتظر الزبون',
    stages: ['arrived'],
    empty: 'لا شحنات وصلت وتنتظر الزبون.',
    tone: 'info',
  },
  {
    key: 'failed',
    title: 'تعذّر تسليمها',
    hint: 'تواصل مع الزبون أو ابدأ الرجوع',
    stages: ['delivery_failed'],
    empty: 'لا محاولات فاشلة.',
    tone: 'warning',
  },
  {
    key: 'delivered',
    title: 'مُسلَّمة',
    hint: 'تنتظر تحويل المبلغ من الشركة',
    stages: ['delivered_by_carrier'],
    empty: 'لا شحنات مُسلَّمة بعد.',
    tone: 'success',
  },
  {
    key: 'returned',
    title: 'تم إرجاعها · الزبون لم يستلم',
    hint: 'الزبون لم يستلم وعادت الشحنة',
    stages: ['return_received'],
    empty: 'لا شحنات أُرجعت بعد.',
    tone: 'neutral',
  },
  {
    key: 'reassigned',
    title: 'حُوّلت لطلب آخر',
    hint: 'أُعطيت شحنتها لطلب آخر',
    stages: ['reassigned'],
    empty: 'لا شحنات محوّلة.',
    tone: 'neutral',
  },
];

/** The section of a parcel that is not overdue; null for a stage that the board does not show. */
export function sectionOfStage(stage: ShippingStage | null | undefined): ShippingSectionKey | null {
  switch (stage) {
    case 'awaiting_confirmation':
      return 'confirm';
    case 'awaiting_handoff':
      return 'ready';
    case 'handed_to_carrier':
    case 'in_transit':
      return 'at_company';
    case 'arrived':
      return 'arrived';
    case 'delivery_failed':
      return 'failed';
    case 'delivered_by_carrier':
      return 'delivered';
    // A parcel on its way back is in return_due even without a due row, so that section holds more
    // than the overdue returns.
    case 'return_started':
      return 'return_due';
    case 'return_received':
      return 'returned';
    case 'reassigned':
      return 'reassigned';
    default:
      return null;
  }
}

export function sectionOfOrder(
  order: Pick<Order, 'shipping_stage'>,
  due?: ShippingDueRow | null,
): ShippingSectionKey | null {
  const stage = order.shipping_stage;
  // The due row counts only while the stage is one of companyStages. A leftover pickup row
  // therefore cannot pull a delivered parcel back among those waiting for pickup.
  if (!stage || !due || !companyStages.includes(stage)) return sectionOfStage(stage);
  // An arrived parcel with a return row goes to return_due, with a pickup row to pickup_due, and
  // with no row it stays in arrived.
  return due.state === 'return' ? 'return_due' : 'pickup_due';
}

/**
 * Applies the same two checks as placeAnew, so a parcel matches at most one key, and an order
 * without a section matches none.
 */
export const orderMatchesSection = (
  order: Pick<Order, 'fulfillment_type' | 'shipping_stage'>,
  key: ShippingSectionKey,
  due?: ShippingDueRow | null,
): boolean => isShipping(order) && sectionOfOrder(order, due) === key;

/** When the order came to its stage; 0, so the oldest, when that is unknown. */
function stageTime(order: Order): number {
  // An empty status_at falls through to the creation time, as null does.
  const reached = order.status_at || order.created_at;
  switch (order.shipping_stage) {
    case 'awaiting_confirmation':
      return timeValue(order.created_at) || 0;
    case 'awaiting_handoff':
      // The wait for the hand-over starts when the customer confirmed. A later change of status_at
      // does not send the parcel to the back of the queue.
      return timeValue(order.shipping_confirmed_at || reached) || 0;
    default:
      return timeValue(reached) || 0;
  }
}

/**
 * These sections hold finished parcels and show the latest on top. The others, apart from the two
 * due sections, start with the parcel that has waited longest.
 */
const newestFirst: readonly ShippingSectionKey[] = ['delivered', 'returned', 'reassigned'];
const longestDueFirst: readonly ShippingSectionKey[] = ['return_due', 'pickup_due'];

interface Placed {
  order: Order;
  key: ShippingSectionKey;
  /** How long the parcel is overdue; it decides the order of the two due sections only. */
  days: number;
  /**
   * Ascending in every section: the stage time, negated in the newestFirst sections so that one
   * comparison serves both directions.
   */
  time: number;
}

/**
 * Returns a list of one or none, so that flatMap in groupShippingOrders drops the orders that have
 * no section.
 */
function placeAnew(order: Order, due: ShippingDueRow | undefined): Placed[] {
  const key = isShipping(order) ? sectionOfOrder(order, due) : null;
  if (!key) return [];
  // Stays 0 outside the due sections, where a due row may still exist. Otherwise a delivered
  // parcel with a leftover row of 9 days would jump ahead of newer ones.
  const days = longestDueFirst.includes(key) ? numberOr(due?.days, 0) : 0;
  // Negating puts the larger, later time first. An unknown time of 0 then sorts last here, but
  // first in the other sections.
  const time = newestFirst.includes(key) ? -stageTime(order) : stageTime(order);
  return [{ order, key, days, time }];
}

/**
 * Keyed weakly by the order object, so an entry does not keep an order alive after a refresh has
 * replaced it.
 */
const places = new WeakMap<Order, { due: ShippingDueRow | undefined; placed: Placed[] }>();

/** A refresh changes few orders, and the place of the others is known. */
function place(order: Order, due: ShippingDueRow | undefined): Placed[] {
  const known = places.get(order);
  // Compares the due row by identity. A new row object with equal contents only costs a new
  // placement, but a row changed in place would keep the old one.
  if (known && known.due === due) return known.placed;
  const placed = placeAnew(order, due);
  places.set(order, { due, placed });
  return placed;
}

/**
 * Longest overdue first, then the smaller time, then the lower order number. With 9 and 4 days the
 * first term is 4 - 9 = -5, which puts the 9 days ahead.
 */
const comparePlaced = (a: Placed, b: Placed): number =>
  b.days - a.days || a.time - b.time || a.order.order_no - b.order.order_no;

/** The board with every order in at most one section. */
export function groupShippingOrders(orders: readonly Order[], dueMap: DueMap = {}): ShippingBoard {
  // An order id can equal an inherited property name such as "constructor", and a plain lookup
  // would then return a function instead of a due row.
  const dueOf = (id: Id) => (Object.hasOwn(dueMap, id) ? dueMap[id] : undefined);
  // One sort over all sections is enough: the filter below keeps the relative order, and
  // comparisons between different sections have no effect on the result.
  const placed = orders.flatMap((order) => place(order, dueOf(order.id))).sort(comparePlaced);
  const counts = {
    confirm: 0,
    ready: 0,
    return_due: 0,
    pickup_due: 0,
    at_company: 0,
    arrived: 0,
    failed: 0,
    delivered: 0,
    returned: 0,
    reassigned: 0,
  };
  // Runs through shippingSections, so the result has the fixed order of the board and includes
  // empty sections. The callback also fills counts, which has to happen before the return.
  const sections = shippingSections.map((section) => {
    const held = placed.filter(({ key }) => key === section.key).map(({ order }) => order);
    counts[section.key] = held.length;
    return { ...section, orders: held, count: held.length };
  });
  return { sections, counts, total: placed.length };
}

/**
 * When two rows name the same order the later one wins. Null or undefined rows give an empty map.
 */
export const dueMapOf = (rows: readonly ShippingDueRow[] | null | undefined): DueMap =>
  Object.fromEntries((rows ?? []).map((row) => [row.order_id, row]));

/** The badge of an overdue parcel's card. */
export function dueBadge(
  due: ShippingDueRow | null | undefined,
  stage?: ShippingStage | null,
): { label: string; tone: Tone } | null {
  // Return is tested first, so it wins over a pickup row, and the stage return_started is enough
  // without a row.
  if (due?.state === 'return' || stage === 'return_started') {
    return { label: 'حان موعد استردادها', tone: 'danger' };
  }
  return due?.state === 'pickup' ? { label: 'حان وقت الاستلام', tone: 'warning' } : null;
}
