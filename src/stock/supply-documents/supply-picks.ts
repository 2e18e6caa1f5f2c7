import type { SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';

/** The quantities that the captain asks for, by product. */
export type SupplyPicks = Record<Id, number>;

export type SupplyFilter = 'all' | 'urgent' | SupplyRow['state'];

export function filterRows<Row extends Pick<SupplyRow, 'state' | 'urgent'>>(
  rows: readonly Row[],
  filter: SupplyFilter,
): readonly Row[] {
  if (filter === 'all') return rows;
  return rows.filter((row) => (filter === 'urgent' ? row.urgent : row.state === filter));
}

/** What customers wait for and what has run out is asked for unless the captain decides otherwise. */
export const initialPicks = (
  rows: readonly Pick<SupplyRow, 'product_id' | 'state' | 'urgent' | 'suggested'>[],
): SupplyPicks =>
  Object.fromEntries(
    rows
      .filter((row) => row.urgent || row.state === 'out')
      .map((row) => [row.product_id, Math.max(1, row.suggested)]),
  );

/** Picks a product in the quantity suggested, or leaves it out again. */
export function toggled(
  picks: SupplyPicks,
  { product_id, suggested }: Pick<SupplyRow, 'product_id' | 'suggested'>,
): SupplyPicks {
  const { [product_id]: quantity, ...others } = picks;
  return quantity === undefined ? { ...picks, [product_id]: Math.max(1, suggested) } : others;
}

export const requestItems = (picks: SupplyPicks): { product_id: Id; qty: number }[] =>
  Object.entries(picks)
    .filter(([, qty]) => Number.isInteger(qty) && qty > 0)
    .map(([product_id, qty]) => ({ product_id, qty }));
