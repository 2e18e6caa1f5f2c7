/** Milliseconds. */
export const placeTiming = {
  /** From a pick to the sheet's exit, and the length of the pick's own animation. */
  plant: 480,
  close: 220,
  /** A field's new value. */
  land: 220,
  /** The area lands this much after its province. */
  landStagger: 60,
};
