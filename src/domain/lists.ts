/** The items that are neither known nor repeated and that `accept` takes, in their order. */
export function pendingNew<Item extends { id: string }>(
  known: ReadonlySet<string>,
  items: readonly Item[],
  accept: (item: Item) => boolean,
): Item[] {
  const taken = new Set<string>();
  return items.filter((item) => {
    if (known.has(item.id) || taken.has(item.id) || !accept(item)) return false;
    taken.add(item.id);
    return true;
  });
}

/** What to show once `item` has left the list: the next element, else the one before. */
export function successor<Item>(list: readonly Item[], item: Item): Item | null {
  const index = list.indexOf(item);
  if (index < 0) return null;
  return list[index + 1] ?? list[index - 1] ?? null;
}
