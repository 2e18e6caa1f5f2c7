import type { ActTools } from '../act-tools';

/** What the warehouse and the administration do to stock. */
export const stockActs = (_tools: ActTools) => ({});
