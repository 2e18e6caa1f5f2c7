/** With less room than this for its words, the amount goes below them, so that neither is cut. */
const LEAST = 88;

/** Words with their amount at the far end of a row. */
export const besideAmount = {
  row: { flexWrap: 'wrap', rowGap: 0 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: LEAST },
  amount: { marginRight: 'auto' },
} as const;
