export const PLUS_SEATS = [0, 35, 50];

/** Another seat than the current one; `random` gives a number from 0 up to but not including 1. */
export function nextSeat(current: number, random: () => number) {
  const others = PLUS_SEATS.filter((seat) => seat !== current);
  return others[Math.min(others.length - 1, Math.floor(random() * others.length))] ?? current;
}
