export interface DrumSlot {
  /** Its kind and its distance from the right end, by which it is found again in the next figure. */
  key: string;
  char: string;
  /** Missing for a separator. */
  digit?: number;
  /** How many digits stand to its right. */
  place: number;
  state: 'stay' | 'enter' | 'leave';
}

const distance = ({ key }: DrumSlot) => Number(key.slice(1));

/** From left to right; where two share a place, the leaving one comes first. */
const inOrder = (slots: DrumSlot[]) =>
  slots.sort(
    (a, b) => distance(b) - distance(a) || Number(b.state === 'leave') - Number(a.state === 'leave'),
  );

function slotsOf(figure: string): DrumSlot[] {
  let place = 0;
  return [...figure]
    .reverse()
    .map((char, index): DrumSlot => {
      const isDigit = char >= '0' && char <= '9';
      return isDigit
        ? { key: `d${index}`, char, digit: Number(char), place: place++, state: 'stay' }
        : { key: `s${index}`, char, place, state: 'stay' };
    })
    .reverse();
}

const without = (slots: readonly DrumSlot[], others: readonly DrumSlot[]) => {
  const keys = new Set(others.map(({ key }) => key));
  return slots.filter(({ key }) => !keys.has(key));
};

/** The characters of a figure, with those that it gains and loses against the previous one. */
export function drumSlots(previous: string, next: string): DrumSlot[] {
  const after = slotsOf(next);
  if (!previous) return after;
  const before = slotsOf(previous);
  const entering = new Set(without(after, before));
  const leaving = without(before, after).map((slot): DrumSlot => ({ ...slot, state: 'leave' }));
  return inOrder([
    ...leaving,
    ...after.map((slot): DrumSlot => (entering.has(slot) ? { ...slot, state: 'enter' } : slot)),
  ]);
}

/** Keeps what is still shrinking away from an earlier change, unless its place is taken again. */
export function carryLeaving(shown: readonly DrumSlot[], next: DrumSlot[]): DrumSlot[] {
  const leaving = without(
    shown.filter(({ state }) => state === 'leave'),
    next,
  );
  return leaving.length > 0 ? inOrder([...leaving, ...next]) : next;
}
