/*
 * Works out what the home screen says about the captain's day. dayOf drops private orders, groups
 * the rest by status, keeps the deliveries of the current Damascus day and adds the stock alerts;
 * the small functions after it turn counts into text, a percentage or a flag. The time is passed
 * in, not read here, so a caller can fix it. The snapshot is left unchanged.
 */
import type { FollowupCounts } from '@/contract/host-lists';
import { damascusDay } from '@/domain/damascus';
import { isPrivate } from '@/domain/orders/order-rights';
import { followupStatuses } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { StockLine } from '@/domain/records/stock';
import { timeValue } from '@/domain/time-value';

export interface StockAlert {
  id: string;
  name: string;
  /**
   * Quantity less what is reserved, and never below 0.
   */
  available: number;
}

/** The captain's day, as the home screen tells it. */
export interface Day {
  /** What to work on, the next order first. */
  queue: Order[];
  assigned: number;
  inDelivery: number;
  /**
   * These orders are in the queue but not in the total.
   */
  followup: number;
  delivered: number;
  /** Delivered today, in delivery and assigned. */
  total: number;
  wages: number;
  out: StockAlert[];
  low: StockAlert[];
}

/**
 * Applies when settings.low_stock is falsy. The bound is inclusive: with 3, a product with 3 left
 * is low and one with 4 is not.
 */
const LOW_STOCK = 3;

/**
 * If a time cannot be read, the difference is NaN; the fallback makes it 0, so sort gets a usable
 * number.
 */
const oldestFirst = (one: Order, other: Order) =>
  timeValue(one.created_at) - timeValue(other.created_at) || 0;

function alertsOf(stock: readonly StockLine[], threshold: number) {
  const alerts = stock.flatMap(({ product_id, products, qty, reserved }) => {
    // More reserved than in stock gives 0: a quantity of 5 with 7 reserved counts as out, not as
    // -2. Math.max passes NaN through, so an unreadable amount reaches the next check and its line
    // is left out instead of being reported as sold out.
    const available = Math.max(0, Number(qty) - Number(reserved ?? 0));
    return Number.isNaN(available) ? [] : [{ id: product_id, name: products?.name ?? '', available }];
  });
  return {
    out: alerts.filter(({ available }) => available === 0),
    low: alerts.filter(({ available }) => available > 0 && available <= threshold),
  };
}

export function dayOf(
  { orders, stock, settings }: Pick<CaptainSnapshot, 'orders' | 'stock' | 'settings'>,
  now: number,
): Day {
  const working = orders.filter((order) => !isPrivate(order));
  // filter returns a new array, so sorting it does not reorder the snapshot's own orders.
  const having = (...statuses: readonly Order['status'][]) =>
    working.filter(({ status }) => statuses.includes(status)).sort(oldestFirst);
  const inDelivery = having('in_delivery');
  const assigned = having('assigned');
  const followup = having(...followupStatuses);

  const today = damascusDay(now);
  // A delivery with a missing or unreadable time is left out. The NaN check stands before
  // damascusDay so that it is not asked for the day of such a time.
  const delivered = having('delivered').filter(
    ({ delivered_at: at }) => at && !Number.isNaN(timeValue(at)) && damascusDay(at) === today,
  );
  // The groups are joined in a fixed sequence and each is already sorted by age, so an older new
  // order still comes after a younger one in delivery. Fees pass through Number because they can
  // be text: "12.5" has to add up, not be appended.
  return {
    queue: [...inDelivery, ...assigned, ...followup],
    assigned: assigned.length,
    inDelivery: inDelivery.length,
    followup: followup.length,
    delivered: delivered.length,
    total: delivered.length + inDelivery.length + assigned.length,
    wages: delivered.reduce((sum, order) => sum + Number(order.delivery_fee ?? 0), 0),
    ...alertsOf(stock, settings.low_stock ? Number(settings.low_stock) : LOW_STOCK),
  };
}

export function daySummary({ total, delivered }: Pick<Day, 'total' | 'delivered'>): string {
  // Has to come first: with 0 of 0 the next check would hold as well and call an empty day
  // finished.
  if (total === 0) return 'لا طلبات اليوم بعد';
  if (delivered >= total) return 'أنهيت كل طلبات اليوم';
  const left = total - delivered;
  return `بقي ${left} ${left === 1 ? 'طلب' : 'طلبات'} لليوم`;
}

/**
 * Takes what is left, not what is done: 1 left of 4 gives 75. A total of 0 is caught first,
 * because 0 / 0 would give NaN.
 */
export const preparedPercent = (remaining: number, total: number): number =>
  total === 0 ? 0 : Math.round((1 - remaining / total) * 100);

/** Orders that wait for a call, a delivery or a decision today. */
export const hasFollowups = (counts?: FollowupCounts): counts is FollowupCounts =>
  counts !== undefined && counts.due + counts.today + counts.late > 0;

/**
 * Follow-ups counted just for today do not make it urgent.
 */
export const isUrgent = ({ due, late }: FollowupCounts): boolean => due > 0 || late > 0;
