type Parts = Readonly<Record<string, unknown>>;

const isParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

/** Whether two values from the backend say the same. */
function isSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isParts(one) || !isParts(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  const names = Object.keys(one);
  if (names.length !== Object.keys(other).length) return false;
  for (const name of names) if (!(name in other && isSame(one[name], other[name]))) return false;
  return true;
}

/** Records keep their place in a list by their id, whatever came before them. */
function byId(list: readonly unknown[]): ReadonlyMap<unknown, unknown> {
  return new Map(list.map((part) => [isParts(part) ? part.id : undefined, part]));
}

/**
 * `after`, with every part that is still as it was in `before` taken from there. What did not change is then the
 * same object to everything that draws it.
 */
export function withSameParts<Value>(before: unknown, after: Value): Value;
export function withSameParts(before: unknown, after: unknown): unknown {
  if (isSame(before, after)) return before;
  if (!isParts(before) || !isParts(after)) return after;
  if (!Array.isArray(after)) {
    return Object.fromEntries(
      Object.entries(after).map(([name, part]) => [name, withSameParts(before[name], part)]),
    );
  }
  if (!Array.isArray(before)) return after;
  const earlier = byId(before);
  return after.map((part) => withSameParts(isParts(part) ? earlier.get(part.id) : undefined, part));
}
