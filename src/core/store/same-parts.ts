import { createPause } from '@/platform/pause';

type Parts = Record<string | number, unknown>;

const isParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

const idOf = (part: unknown): unknown => (isParts(part) ? part.id : undefined);

/** Finds the earlier state of a record: it keeps its place in a list by its id, whatever came before it. */
function earlierRecords(before: unknown[], after: unknown[]): (index: number) => unknown {
  let byId: ReadonlyMap<unknown, unknown> | undefined;
  return (index) => {
    const id = idOf(after[index]);
    const there = before[index];
    if (id === undefined || idOf(there) === id) return there;
    byId ??= new Map(before.map((part) => [idOf(part), part]));
    return byId.get(id);
  };
}

function earlierParts(before: Parts, after: Parts): (name: string) => unknown {
  if (!Array.isArray(before) || !Array.isArray(after)) return (name) => before[name];
  const earlier = earlierRecords(before, after);
  return (index) => earlier(Number(index));
}

/**
 * `after`, whose parts become those of `before` wherever both say the same. What did not change is then the same
 * object to everything that draws it.
 */
export function withSameParts<Value>(before: unknown, after: Value): Value;
export function withSameParts(before: unknown, after: unknown): unknown {
  if (before === after) return after;
  if (!isParts(before) || !isParts(after) || Array.isArray(before) !== Array.isArray(after)) return after;
  const names = Object.keys(after);
  const earlier = earlierParts(before, after);
  let isSame = names.length === Object.keys(before).length;
  for (const name of names) {
    const part = after[name];
    // Most parts are plain values: a day holds tens of thousands of them.
    const shared = isParts(part) ? withSameParts(earlier(name), part) : part;
    if (shared !== part) after[name] = shared;
    isSame &&= Object.is(shared, before[name]) && (shared !== undefined || name in before);
  }
  return isSame ? before : after;
}

const PIECE = 50;

/** `withSameParts` for a whole day. All of its records at once would hold up the screen, so they go in pieces. */
export async function withSameRecords<Day extends object>(before: Day | null, after: Day): Promise<Day> {
  const pause = createPause('now');
  const held = new Map<string, unknown>(Object.entries(before ?? {}));
  for (const [name, records] of Object.entries(after)) {
    const known = held.get(name);
    if (!Array.isArray(records) || !Array.isArray(known)) continue;
    const earlier = earlierRecords(known, records);
    for (const index of records.keys()) {
      if (index % PIECE === PIECE - 1) await pause();
      records[index] = withSameParts(earlier(index), records[index]);
    }
  }
  return withSameParts(before, after);
}
