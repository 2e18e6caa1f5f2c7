/** Keys with their labels, in the order in which they are offered. */
export type Choices<Key extends string> = readonly (readonly [Key, string])[];

/** The label of a received key, or undefined for one that is not among the choices. */
export const labelOf = (choices: Choices<string>, key: string | null | undefined): string | undefined =>
  choices.find(([known]) => known === key)?.[1];
