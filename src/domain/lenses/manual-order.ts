import { type LensKey, lensKeys } from './lenses';

/** The captain's own order of the lists: order ids, the first on top. */
export type ManualOrderMap = Partial<Record<LensKey, readonly string[]>>;

const LONGEST_MANUAL_ORDER = 80;

const idPattern = /^[A-Za-z0-9_-]{1,40}$/;

export const validIds = (text: string): string[] => text.split(',').filter((id) => idPattern.test(id));

export const parseIdList = (text: unknown, max = 200): string[] =>
  typeof text === 'string' ? [...new Set(validIds(text))].slice(0, max) : [];

export function parseManual(text: unknown): ManualOrderMap {
  const orders: ManualOrderMap = {};
  if (typeof text !== 'string') return orders;
  for (const piece of text.split(';')) {
    const [list, ids] = piece.split('=');
    const key = lensKeys.find((known) => known === list);
    if (key) orders[key] = parseIdList(ids, LONGEST_MANUAL_ORDER);
  }
  return orders;
}

export const serializeManual = (orders: ManualOrderMap): string =>
  lensKeys
    .filter((key) => orders[key]?.length)
    .map((key) => `${key}=${orders[key]?.slice(0, LONGEST_MANUAL_ORDER).join(',')}`)
    .join(';');

/** The place of an id in a saved list; ids that are not in it share the place after the last. */
export function placeIn(ids: readonly string[]): (id: string) => number {
  const places = new Map([...new Set(ids)].map((id, place) => [id, place]));
  return (id) => places.get(id) ?? ids.length;
}

/** Items in the order of a saved id list, the unlisted ones after them as they were. */
export function orderBy<Item>(
  items: readonly Item[],
  key: (item: Item) => string,
  ids: readonly string[],
): readonly Item[] {
  if (ids.length === 0) return items;
  const place = placeIn(ids);
  return [...items].sort((a, b) => place(key(a)) - place(key(b)));
}

/** Moves an item to its new position in the list. */
export function moveItem<Item>(list: readonly Item[], from: number, to: number): readonly Item[] {
  if (from === to || from < 0 || from >= list.length) return list;
  const items = [...list];
  const moved = items.splice(from, 1);
  items.splice(Math.max(to, 0), 0, ...moved);
  return items;
}
