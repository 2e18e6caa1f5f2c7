/*
 * Applies the query of a table read to rows held in memory. Rows are filtered first, then sorted,
 * cut to the requested window and finally reduced to the wanted columns. Filtering and sorting
 * therefore work on whole rows and may use a column that is not selected.
 */
import { isRecord } from '@/domain/received-values';
import { Refusal } from '../../world/refusal';

export type Row = Record<string, unknown>;

/** A column, or a related row with the columns wanted of it. */
interface Column {
  name: string;
  inner?: Column[];
}

/** Reads a list of columns such as `id,order_items(qty,products(name))`. */
function columns(text: string): Column[] {
  const root: Column[] = [];
  const open: Column[][] = [root];
  // `open` is a stack of the lists being filled. For `id,order_items(qty)`, `id` and `order_items`
  // go into the root, the bracket opens a list on `order_items`, `qty` lands there, and the
  // closing bracket returns to the root. Commas match nothing and are skipped.
  for (const [token] of text.matchAll(/[\w*]+|[()]/g)) {
    const current = open.at(-1) ?? root;
    const last = current.at(-1);
    if (token === ')') open.pop();
    else if (token !== '(') current.push({ name: token });
    else if (last) {
      last.inner = [];
      open.push(last.inner);
    }
  }
  return root;
}

function pick(value: unknown, wanted: readonly Column[], related: readonly string[]): unknown {
  // A list of related rows is reduced row by row, with the same columns for each.
  if (Array.isArray(value)) return value.map((one) => pick(one, wanted, related));
  if (!isRecord(value)) return null;
  const row: Row = {};
  for (const { name, inner } of wanted) {
    // `*` copies the row's own columns but leaves out related ones, which must be named. A named
    // column that is absent becomes null.
    if (name !== '*') row[name] = inner ? pick(value[name], inner, []) : (value[name] ?? null);
    else for (const key of Object.keys(value)) if (!related.includes(key)) row[key] = value[key];
  }
  return row;
}

const reserved = ['select', 'order', 'limit', 'offset'];

function matches(row: object, query: URLSearchParams): boolean {
  return [...query].every(([name, condition]) => {
    if (reserved.includes(name)) return true;
    if (!condition.startsWith('eq.'))
      throw new Refusal(400, 'PGRST100', `filter not supported here: ${name}=${condition}`);
    // Values are compared as text: `eq.5` matches the number 5, and `eq.true` matches the boolean.
    return String(Reflect.get(row, name)) === condition.slice('eq.'.length);
  });
}

function inOrder(rows: readonly object[], order: string | null): readonly object[] {
  const [column, direction] = (order ?? '').split('.');
  if (!column) return rows;
  const sign = direction === 'desc' ? -1 : 1;
  // `toSorted` returns a new array, so the caller's rows keep their order; equal values keep
  // theirs as well.
  return rows.toSorted((a, b) => {
    const [left, right] = [Reflect.get(a, column), Reflect.get(b, column)];
    return left === right ? 0 : left < right ? -sign : sign;
  });
}

/** Answers a table read: equality filters, one order column, a limit, and related rows by name. */
export function select(
  rows: readonly object[],
  query: URLSearchParams,
  related: readonly string[] = [],
): Row[] {
  const found = inOrder(
    rows.filter((row) => matches(row, query)),
    query.get('order'),
  );
  // With `offset=10&limit=5` the slice runs from 10 up to 15. Without a limit it reaches the end.
  const start = Number(query.get('offset') ?? 0);
  const wanted = columns(query.get('select') ?? '*');
  return found
    .slice(start, start + Number(query.get('limit') ?? found.length))
    .map((row) => pick(row, wanted, related))
    .filter(isRecord);
}
