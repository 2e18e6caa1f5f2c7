/** A rise of the captain's custody; every new record plays once. */
export interface CustodyGain {
  id: number;
  amount: number;
  /** The amount has just flown to the button, so it stands there at full size at once. */
  landed: boolean;
}

/** A fall of the captain's custody; every new record plays once. */
export interface CustodyDrop {
  id: number;
  amount: number;
}
