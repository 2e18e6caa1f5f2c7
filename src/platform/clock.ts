export const clock = {
  /** Epoch milliseconds by the phone's own clock, which the captain can set. */
  now: (): number => Date.now(),
  /** Milliseconds that only ever grow, whatever happens to the phone's clock. */
  monotonic: (): number => performance.now(),
};
