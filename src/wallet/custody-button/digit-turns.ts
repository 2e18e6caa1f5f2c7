/** The digits that the wheels show: whole amounts, halves go up. */
export const shownDigits = (value: number): string => String(Math.round(Math.abs(value)));

const turnsAt = (place: number) => Math.max(0, 2 - Math.floor(place / 2));

/** How often each wheel goes round on the way to the next value, counted from the units. */
export function extraTurns(before: number, after: number): number[] {
  const [from, to] = [shownDigits(before), shownDigits(after)];
  return Array.from({ length: to.length }, (_, place) => (from === to ? 0 : turnsAt(place)));
}
