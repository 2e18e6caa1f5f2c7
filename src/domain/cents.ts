/** Money that must balance is compared and summed in whole cents. */
export function cents(amount: unknown): number {
  // Adding 0 turns the −0 that rounding can give into 0.
  return Math.round(Number(amount) * 100) + 0;
}

export const twoDecimals = (amount: number): number => cents(amount) / 100;
