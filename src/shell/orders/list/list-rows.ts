/*
 * Turns orders into the flat rows that the list draws. `areaGroups` gathers the orders and sorts
 * the areas, `groupedRows` lays each group out as a header with its orders behind it, and
 * `toggleArea` works out the new text of folded areas from a pressed header. That text holds bare
 * area keys between commas, while the key of a row has a prefix in front.
 */
import { orderBy, parseIdList } from '@/domain/lenses/manual-order';
import { type AreaGroup, groupByArea } from '@/domain/orders/area-groups';
import type { CaptainOperations } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';

/** Stands above the orders of one delivery area. */
export interface AreaHeader {
  header: true;
  key: string;
  area: string;
  province: string | null;
  showProvince: boolean;
  /**
   * Counts the whole group, as `pieces` does, so a folded area still tells what it holds.
   */
  count: number;
  pieces: number;
  open: boolean;
}

export type ListRow = AreaHeader | Order;

/**
 * Keeps the headers apart from the order ids, since both are keys in the same list.
 */
const PREFIX = 'area-';
const MOST_AREAS = 200;

/**
 * Goes by the presence of the field alone, so an order must never get a field called `header`.
 */
export const isAreaHeader = (row: ListRow): row is AreaHeader => 'header' in row;

export const rowKey = (row: ListRow) => (isAreaHeader(row) ? row.key : row.id);

/** The orders by area, in the captain's own order of the areas. */
export const areaGroups = (
  orders: readonly Order[],
  operations: Pick<CaptainOperations, 'areas' | 'provinces'> | undefined,
  areaOrder: string,
): readonly AreaGroup[] =>
  orderBy(
    groupByArea(orders, operations?.areas, operations?.provinces),
    ({ key }) => key,
    parseIdList(areaOrder, MOST_AREAS),
  );

/**
 * Splitting an empty text gives one empty key; the filter takes it out, so that nothing counts as
 * folded.
 */
const keysOf = (collapsedAreas: string) => collapsedAreas.split(',').filter(Boolean);

export function groupedRows(groups: readonly AreaGroup[], collapsedAreas: string): ListRow[] {
  // A stored key without a group today has no effect here, and `toggleArea` keeps it for the day
  // the area returns.
  const collapsed = new Set(keysOf(collapsedAreas));
  return groups.flatMap(({ key, area, province, showProvince, orders, pieces }): ListRow[] => {
    const open = !collapsed.has(key);
    const header: AreaHeader = {
      header: true,
      key: PREFIX + key,
      area,
      province,
      showProvince,
      count: orders.length,
      pieces,
      open,
    };
    return open ? [header, ...orders] : [header];
  });
}

/** The collapsed areas after a press on an area's row. */
export function toggleArea(collapsedAreas: string, { key, open }: AreaHeader): string {
  // Takes `area-midan` back to `midan`. With `none` stored, an open midan gives `none,midan`, and
  // a folded one gives `none` again. Taking the key out first keeps it from standing there twice.
  const area = key.slice(PREFIX.length);
  const others = keysOf(collapsedAreas).filter((collapsed) => collapsed !== area);
  return (open ? [...others, area] : others).join(',');
}
