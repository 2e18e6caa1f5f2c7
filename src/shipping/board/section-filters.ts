/*
 * Works out which filters a board section offers, and applies the chosen ones to its orders. A
 * table gives some sections chips with a test each, while areas and companies are counted from the
 * orders themselves. Options and filtering use the same chip tests and the same context, so a
 * chip's count agrees with what it lets through. Before filtering, a choice is reduced to what
 * still applies to the section. The last function groups orders under area labels.
 */
import { arabicOrder } from '@/domain/collation';
import { damascusDay } from '@/domain/damascus';
import { groupByArea } from '@/domain/orders/area-groups';
import type { Area, Province } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import type { DueMap, ShippingSectionKey } from '@/domain/shipping/board';
import type { ReassignMatches } from '@/domain/shipping/reassign';
import { timeValue } from '@/domain/time-value';

/** What the captain chose in one section; what is absent filters nothing. */
export interface SectionFilter {
  /** One of the section's chips. */
  chip?: string;
  area?: Id;
  company?: Id;
}

/**
 * The key is what a choice stores; the count is the number of orders it matches on its own,
 * whatever else is chosen.
 */
export interface FilterOption {
  key: string;
  label: string;
  count: number;
}

/**
 * Each list is either empty or has at least two entries.
 */
export interface SectionFilterOptions {
  chips: FilterOption[];
  areas: FilterOption[];
  companies: FilterOption[];
}

/**
 * Everything the chip tests and labels need besides the order, passed in so that the functions
 * here read no clock or store.
 */
export interface SectionFilterContext {
  due: DueMap;
  /** The orders whose customers were reminded today. */
  reminded: ReadonlySet<Id>;
  matches: ReassignMatches;
  areas: readonly Area[];
  provinces: readonly Province[];
  /** Epoch milliseconds. */
  now: number;
  /** Names by id. */
  companies: Readonly<Record<Id, string>>;
}

export interface SectionAreaGroup {
  /** The area's id, or "none" without a known area. */
  key: string;
  label: string;
  orders: Order[];
}

/**
 * The key has to be unique within its section, since a stored choice finds its chip by it.
 */
interface SectionChip {
  key: string;
  label: string;
  passes: (order: Order, context: SectionFilterContext) => boolean;
}

const WEEK = 7 * 24 * 60 * 60 * 1000;
/**
 * Has to equal the key that groupByArea gives to orders without a known area, or their label would
 * be built the wrong way.
 */
const NO_AREA = 'none';
const UNKNOWN_AREA = 'منطقة غير محددة';

/**
 * The first time that is set wins, and an empty string is passed over like null.
 */
const deliveryTime = (order: Order) => order.delivered_at || order.status_at || order.created_at;

/** Another order could take this one's parcel, or give it one. */
export const hasMatch = (matches: ReassignMatches, id: Id): boolean => (matches[id] ?? []).length > 0;

/**
 * Sections missing here offer no chips. The chips of a section may overlap: a parcel delivered
 * this morning counts under both today and the last 7 days.
 */
const sectionChips: Partial<Record<ShippingSectionKey, readonly SectionChip[]>> = {
  confirm: [
    { key: 'fresh', label: 'لم يُتصل بعد', passes: (order) => !order.shipping_contact },
    { key: 'no_answer', label: 'لم يرد', passes: (order) => order.shipping_contact === 'no_answer' },
    { key: 'closed', label: 'مغلق', passes: (order) => order.shipping_contact === 'closed' },
    { key: 'other', label: 'ملاحظة', passes: (order) => order.shipping_contact === 'other' },
  ],
  ready: [
    { key: 'match', label: 'لها شحنة مطابقة', passes: ({ id }, { matches }) => hasMatch(matches, id) },
    { key: 'no_match', label: 'دون مطابقة', passes: ({ id }, { matches }) => !hasMatch(matches, id) },
  ],
  at_company: [
    {
      key: 'handed',
      label: 'سُلّمت للشركة',
      passes: (order) => order.shipping_stage === 'handed_to_carrier',
    },
    { key: 'transit', label: 'في الطريق', passes: (order) => order.shipping_stage === 'in_transit' },
    { key: 'notice', label: 'إشعار يحتاج تحديثاً', passes: (order) => order.receipt_update_pending === true },
  ],
  pickup_due: [
    { key: 'todo', label: 'لم يُذكَّر اليوم', passes: ({ id }, { reminded }) => !reminded.has(id) },
    { key: 'done', label: 'ذُكّر اليوم', passes: ({ id }, { reminded }) => reminded.has(id) },
  ],
  return_due: [
    { key: 'back', label: 'قيد الرجوع', passes: (order) => order.shipping_stage === 'return_started' },
    {
      key: 'still',
      label: 'ما زالت عند الشركة',
      // The exact opposite of the chip before it, so each order of the section falls under one of
      // the two.
      passes: (order) => order.shipping_stage !== 'return_started',
    },
  ],
  delivered: [
    {
      key: 'today',
      label: 'اليوم',
      // Compares calendar days, not hours. Delivered at 23:00 Damascus time, a parcel no longer
      // passes at 01:00, though the week chip still takes it.
      passes: (order, { now }) => damascusDay(deliveryTime(order)) === damascusDay(now),
    },
    {
      key: 'week',
      label: 'آخر 7 أيام',
      // A sliding span measured back from now; at exactly seven days the order drops out.
      passes: (order, { now }) => now - timeValue(deliveryTime(order)) < WEEK,
    },
  ],
};

/** One option for each key that occurs, the most frequent first. */
function counted(
  keys: readonly (Id | null | undefined)[],
  labelOf: (key: Id) => string | undefined,
  unknown: string,
): FilterOption[] {
  const counts = new Map<Id, number>();
  // Orders without a key are skipped, so the counts may add up to less than the orders: a, b, a
  // and null give a 2 and b 1.
  for (const key of keys) if (key) counts.set(key, (counts.get(key) ?? 0) + 1);
  // Equal counts are put in Arabic order by label, so ties don't hang on the order of the parcels.
  // A key whose name is missing or empty keeps its option under the fallback label.
  return [...counts]
    .map(([key, count]) => ({ key, label: labelOf(key) || unknown, count }))
    .sort((a, b) => b.count - a.count || arabicOrder(a.label, b.label));
}

/** A single option would change nothing. */
const choices = (options: FilterOption[]) => (options.length > 1 ? options : []);

/**
 * Pass the section's orders before filtering; with filtered ones the other choices would vanish as
 * soon as one is made.
 */
export function sectionFilterOptions(
  section: ShippingSectionKey,
  orders: readonly Order[],
  context: SectionFilterContext,
): SectionFilterOptions {
  const areaNames = new Map(context.areas.map((area) => [area.id, area.name]));
  const chips = (sectionChips[section] ?? []).map(({ key, label, passes }) => ({
    key,
    label,
    count: orders.filter((order) => passes(order, context)).length,
  }));
  // Chips without orders go first, then a list with one entry left is emptied. If all 4 ready
  // orders have a match, "no match" falls away at 0 and the remaining chip is dropped too.
  return {
    chips: choices(chips.filter(({ count }) => count > 0)),
    areas: choices(
      counted(
        orders.map((order) => order.area_id),
        (id) => areaNames.get(id),
        UNKNOWN_AREA,
      ),
    ),
    companies: choices(
      counted(
        orders.map((order) => order.shipping_company_id),
        (id) => context.companies[id],
        'شركة',
      ),
    ),
  };
}

/** What is left of a filter: an area or a company that has left the section filters nothing any more. */
export function filterInForce(
  section: ShippingSectionKey,
  orders: readonly Order[],
  { chip, area, company }: SectionFilter,
): SectionFilter {
  // The chip is looked up among the section's definitions, area and company among its orders. A
  // key that isn't found becomes undefined, which filters nothing.
  return {
    chip: sectionChips[section]?.find(({ key }) => key === chip)?.key,
    area: orders.some((order) => order.area_id === area) ? area : undefined,
    company: orders.some((order) => order.shipping_company_id === company) ? company : undefined,
  };
}

export function applySectionFilter(
  section: ShippingSectionKey,
  orders: readonly Order[],
  filter: SectionFilter,
  context: SectionFilterContext,
): Order[] {
  // Goes through filterInForce so that an area whose last order has left doesn't empty the list.
  const { chip, area, company } = filterInForce(section, orders, filter);
  // What remains is combined: an order must pass the chip, the area and the company, and an absent
  // one lets it through.
  const passes = sectionChips[section]?.find(({ key }) => key === chip)?.passes;
  return orders.filter(
    (order) =>
      (!passes || passes(order, context)) &&
      (!area || order.area_id === area) &&
      (!company || order.shipping_company_id === company),
  );
}

/**
 * A known area reads "province · area", and without a province just the area. Orders without a
 * known area go by their province, or by the general label if that is missing too.
 */
export const sectionAreaGroups = (
  orders: readonly Order[],
  { areas, provinces }: SectionFilterContext,
): SectionAreaGroup[] =>
  groupByArea(orders, areas, provinces).map(({ key, area, province, orders: held }) => ({
    key,
    label: key === NO_AREA ? province || UNKNOWN_AREA : [province, area].filter(Boolean).join(' · '),
    orders: held,
  }));
