import type { ActTools } from '../act-tools';

/** What the administration does to accounts of captains and carriers. */
export const carrierActs = (_tools: ActTools) => ({});
