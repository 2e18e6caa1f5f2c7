/*
 * Collects orders into one group per delivery area, with a running piece count for each. Orders
 * are matched to areas by id, and those without a match share one group that sorts last. The
 * groups are built in one pass, then sorted by province and area name, and only then checked for
 * repeated names, because a repeat shows only once every group exists.
 */
import { arabicOrder } from '@/domain/collation';
import type { Area, Province } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { piecesOf } from './order-items';

/** The orders of one delivery area. */
export interface AreaGroup<Item = Order> {
  /** The area's id, or "none" without a known area. */
  key: string;
  area: string;
  province: string | null;
  /** Another group has the same area name. */
  showProvince: boolean;
  orders: Item[];
  pieces: number;
}

type PlacedOrder = Partial<Pick<Order, 'area_id' | 'province_id' | 'governorate' | 'order_items'>>;

const NO_AREA = 'none';

/**
 * Each comparison decides only when the earlier ones give 0. The first yields 1 or -1 when just
 * one side is the "none" group, which keeps that group last whatever its province.
 */
const byPlace = (a: AreaGroup<unknown>, b: AreaGroup<unknown>): number =>
  Number(a.key === NO_AREA) - Number(b.key === NO_AREA) ||
  arabicOrder(a.province ?? '', b.province ?? '') ||
  arabicOrder(a.area, b.area);

export function groupByArea<Item extends PlacedOrder>(
  orders: readonly Item[],
  areas: readonly Area[] = [],
  provinces: readonly Province[] = [],
): AreaGroup<Item>[] {
  const areaById = new Map(areas.map((area) => [area.id, area]));
  const provinceNames = new Map(provinces.map((province) => [province.id, province.name]));
  const groups = new Map<string, AreaGroup<Item>>();

  for (const order of orders) {
    const area = areaById.get(order.area_id ?? '');
    const key = area?.id ?? NO_AREA;
    // Labels come from the order that opens the group; later orders add only themselves and their
    // pieces. The province falls back from the area to the order's province id, then its
    // governorate, then null. An empty name or province also falls through, because || is used.
    const group = groups.get(key) ?? {
      key,
      area: area?.name || 'منطقة غير محددة',
      province: area?.province || provinceNames.get(order.province_id ?? '') || order.governorate || null,
      showProvince: false,
      orders: [],
      pieces: 0,
    };
    group.orders.push(order);
    group.pieces += piecesOf(order);
    groups.set(key, group);
  }

  const sorted = [...groups.values()].sort(byPlace);
  const names = new Map<string, number>();
  // Two groups named alike in different provinces give a count of 2, so both get showProvince.
  for (const { area } of sorted) names.set(area, (names.get(area) ?? 0) + 1);
  for (const group of sorted) group.showProvince = (names.get(group.area) ?? 0) > 1;
  return sorted;
}
