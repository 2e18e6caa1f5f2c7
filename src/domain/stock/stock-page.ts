/*
 * Turns stock lines into rows with an available quantity and a state, then filters, sorts, counts
 * and cuts them into one page. localStockPage does this in a fixed order: category, search and
 * barcode first, then the state filter and the sort, then the slice. The counts are taken before
 * the state filter, so they show what each state would give. narrowRows applies the same
 * predicates to rows that exist already and returns just rows. Nothing is kept between calls.
 */
import { arabicOrder } from '@/domain/collation';
import { isRecord, numberOr } from '@/domain/received-values';
import type {
  StockFilters,
  StockGroup,
  StockLine,
  StockPage,
  StockRow,
  StockState,
} from '@/domain/records/stock';
import { normalizeBarcode } from './barcode';

export const STOCK_PAGE = 50;

const NO_CATEGORY = 'none';

const stateOrder: Record<StockState, number> = { out: 0, low: 1, ok: 2 };

/**
 * The test for out comes first, so with a low of 0 nothing is ever low. With a low of 3, an
 * available 3 is low and 4 is ok.
 */
export function stockState(available: number, low: number): StockState {
  if (available <= 0) return 'out';
  return available <= low ? 'low' : 'ok';
}

export function rowFromStock(line: StockLine, low: number): StockRow {
  const reserved = Math.max(0, numberOr(line.reserved, 0));
  const onHand = Math.max(0, numberOr(line.qty, 0));
  // Reserving more than is held counts as none available: 2 held and 5 reserved give 0, not -3.
  const available = Math.max(0, onHand - reserved);
  const name = line.products?.name ?? '';
  return {
    product_id: line.product_id || name,
    name,
    barcode: line.barcode ?? null,
    category_id: line.category ?? null,
    category: line.category ?? null,
    on_hand: onHand,
    reserved,
    available,
    state: stockState(available, low),
    image: line.image ?? null,
  };
}

/** The search and barcode filters. */
function matches(row: StockRow, filters: StockFilters): boolean {
  const code = normalizeBarcode(filters.barcode);
  if (code && row.barcode !== code) return false;

  const search = (filters.search ?? '').trim().toLowerCase();
  if (!search || row.name.toLowerCase().includes(search)) return true;
  const searchedCode = normalizeBarcode(search);
  // includes('') is true for any text, so without the check for an empty code a search that
  // normalizes to nothing would match each row with a barcode.
  return searchedCode !== '' && !!row.barcode?.toLowerCase().includes(searchedCode);
}

/**
 * 'reserved' is not a stock state but cuts across them: a low row with a reserved piece counts
 * under both, so the counts needn't add up to all.
 */
function inState(row: StockRow, state: StockFilters['state']): boolean {
  if (!state || state === 'all') return true;
  return state === 'reserved' ? row.reserved > 0 : row.state === state;
}

const inCategory = (category: string | null, wanted: string): boolean =>
  wanted === NO_CATEGORY ? !category : category === wanted;

/** By name; what has no category comes last. */
const byCategory = (a: string | null, b: string | null): number =>
  Number(!a) - Number(!b) || arabicOrder(a ?? '', b ?? '');

function groupByCategory(rows: StockRow[]): StockGroup[] {
  const groups = new Map<string, StockGroup>();
  for (const { category, state } of rows) {
    // Null and an empty text share one group, whose id and name come from the row met first.
    const key = category ?? '';
    const group = groups.get(key) ?? { id: category, name: category, total: 0, attention: 0 };
    group.total += 1;
    if (state !== 'ok') group.attention += 1;
    groups.set(key, group);
  }
  return [...groups.values()].sort((a, b) => byCategory(a.name, b.name));
}

function barcodeMatch(rows: StockRow[], barcode: string | null | undefined): Pick<StockPage, 'match'> {
  const code = normalizeBarcode(barcode);
  // Without a code the page has no match property at all; null means that a code was given and no
  // row has it.
  if (!code) return {};
  const row = rows.find((candidate) => candidate.barcode === code);
  return { match: row ? { id: row.product_id, name: row.name } : null };
}

/** One page of the stock list, built on the device in the form of the server's page. */
export function localStockPage(
  lines: StockLine[],
  low: number,
  filters: StockFilters = {},
  offset = 0,
  pageSize = STOCK_PAGE,
): StockPage {
  const all = lines.map((line) => rowFromStock(line, low));
  const { category, grouped } = filters;
  // A category that has left the warehouse must not leave the captain with an empty list.
  const knownCategory =
    category && (category === NO_CATEGORY || all.some((row) => row.category === category)) ? category : null;

  const counted = all.filter(
    (row) => matches(row, filters) && (!knownCategory || inCategory(row.category, knownCategory)),
  );
  // filter gives a new array, so the sort doesn't reorder counted. A 0 from one comparison passes
  // on to the next: category when grouped, then state, then name.
  const shown = counted
    .filter((row) => inState(row, filters.state))
    .sort(
      (a, b) =>
        (grouped ? byCategory(a.category, b.category) : 0) ||
        stateOrder[a.state] - stateOrder[b.state] ||
        arabicOrder(a.name, b.name),
    );
  const count = (state: StockFilters['state']) => counted.filter((row) => inState(row, state)).length;

  return {
    schema: 1,
    page_size: pageSize,
    offset,
    low,
    total: shown.length,
    counts: { all: counted.length, low: count('low'), out: count('out'), reserved: count('reserved') },
    categories: groupByCategory(all).map(({ id, name, total }) => ({ id, name, total })),
    groups: grouped ? groupByCategory(shown) : null,
    ...barcodeMatch(all, filters.barcode),
    rows: shown.slice(offset, offset + pageSize),
  };
}

/** Narrows rows that are already loaded while the server's page for a new filter is on its way. */
export function narrowRows(rows: StockRow[], filters: StockFilters): StockRow[] {
  const { category, state, grouped } = filters;
  const kept = rows.filter(
    (row) =>
      matches(row, filters) && (!category || inCategory(row.category_id, category)) && inState(row, state),
  );
  // The sort is stable, so within a category the rows keep the order they came in. It works on the
  // array that filter made and leaves the argument as it was.
  return grouped ? kept.sort((a, b) => byCategory(a.category, b.category)) : kept;
}

/**
 * The check is shallow: the fields inside rows, categories and counts are not looked at.
 */
export const validStockPage = (value: unknown): value is StockPage =>
  isRecord(value) &&
  value.schema === 1 &&
  Array.isArray(value.rows) &&
  Array.isArray(value.categories) &&
  value.counts != null &&
  typeof value.total === 'number';

/** The filter value of a category chip. An empty id would mean no filter at all. */
export const categoryKey = (entry: { id?: string | null }): string => entry.id || NO_CATEGORY;
