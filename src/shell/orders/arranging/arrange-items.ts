/*
 * Turns the ids of an arranging draft into rows with a title and a badge or subtitle. The draft's
 * open tab picks both the list of ids and the function that builds its rows. Orders and areas are
 * looked up in the lists now on show, while the draft alone decides their sequence.
 */
import type { Host } from '@/contract/host';
import type { ArrangeDraft, ArrangeTab } from '@/contract/host-state';
import { labelOf } from '@/domain/choices';
import { planBadge } from '@/domain/lenses/plan-badge';
import { money } from '@/domain/money';
import { groupByArea } from '@/domain/orders/area-groups';
import type { Order } from '@/domain/records/order';
import type { ArrangeItem } from '@/orders/arranging/arrange-item';
import { statusChips } from '@/shell/host/status-chips';

type Lists = Pick<Host, 'shownOrders' | 'operations' | 'areaMap' | 'chipCounts' | 'currency' | 'now'>;

/** The ids that still stand for something, as the rows to arrange. */
const itemsFor = <Record>(
  ids: readonly string[],
  records: ReadonlyMap<string, Record>,
  show: (record: Record) => Omit<ArrangeItem, 'id'>,
): ArrangeItem[] =>
  ids.flatMap((id) => {
    // An id without a record yields an empty array, which flatMap removes: a, b, c with b gone
    // gives the rows a and c.
    const record = records.get(id);
    return record === undefined ? [] : { id, ...show(record) };
  });

/**
 * The text of a plan, if the order has one at this time, takes the badge from the price. Without
 * an area name the subtitle is only the number, such as #52.
 */
function orderItem(order: Order, { areaMap, currency, now }: Lists): Omit<ArrangeItem, 'id'> {
  const area = areaMap.get(order.area_id ?? '')?.name;
  return {
    title: order.customer_name,
    subtitle: `#${order.order_no}${area ? ` · ${area}` : ''}`,
    badge: planBadge(order, now)?.text ?? money(order.total, currency),
  };
}

const itemsOf: Record<ArrangeTab, (ids: readonly string[], lists: Lists) => ArrangeItem[]> = {
  orders: (ids, lists) =>
    itemsFor(ids, new Map(lists.shownOrders.map((order) => [order.id, order])), (order) =>
      orderItem(order, lists),
    ),
  areas: (ids, { shownOrders, operations }) => {
    // The group keys have to be the same ids that the draft holds for its areas, or no row would
    // be found.
    const groups = groupByArea(shownOrders, operations?.areas, operations?.provinces);
    return itemsFor(ids, new Map(groups.map((group) => [group.key, group])), ({ area, orders, pieces }) => ({
      title: area,
      subtitle: `${orders.length} طلب · ${pieces} قطعة`,
    }));
  },
  states: (ids, { chipCounts }) => {
    // No id is dropped here, unlike in the other two lists: a missing count shows as 0 and a
    // missing label as the id itself.
    const counts = new Map<string, number>(Object.entries(chipCounts));
    return ids.map((id) => ({
      id,
      title: labelOf(statusChips, id) ?? id,
      badge: String(counts.get(id) ?? 0),
    }));
  },
};

/** The rows of the list that is being arranged. */
export const arrangeItems = (draft: ArrangeDraft, lists: Lists): ArrangeItem[] =>
  itemsOf[draft.tab](draft[draft.tab], lists);
