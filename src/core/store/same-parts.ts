type Parts = Record<string | number, unknown>;

const isParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

const idOf = (part: unknown): unknown => (isParts(part) ? part.id : undefined);

/** Finds the earlier state of a part: records keep their place in a list by their id, whatever came before them. */
function earlierParts(before: Parts, after: Parts): (name: string) => unknown {
  if (!Array.isArray(before) || !Array.isArray(after)) return (name) => before[name];
  let byId: ReadonlyMap<unknown, unknown> | undefined;
  return (index) => {
    const id = idOf(after[Number(index)]);
    const there = before[Number(index)];
    if (id === undefined || idOf(there) === id) return there;
    byId ??= new Map(before.map((part) => [idOf(part), part]));
    return byId.get(id);
  };
}

/**
 * `after`, whose parts become those of `before` wherever both say the same. What did not change is then the same
 * object to everything that draws it.
 */
export function withSameParts<Value>(before: unknown, after: Value): Value;
export function withSameParts(before: unknown, after: unknown): unknown {
  if (!isParts(before) || !isParts(after) || Array.isArray(before) !== Array.isArray(after)) return after;
  const names = Object.keys(after);
  const earlier = earlierParts(before, after);
  let isSame = names.length === Object.keys(before).length;
  for (const name of names) {
    const part = after[name];
    const shared = withSameParts(earlier(name), part);
    if (shared !== part) after[name] = shared;
    isSame &&= name in before && Object.is(shared, before[name]);
  }
  return isSame ? before : after;
}
