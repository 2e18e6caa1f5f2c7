import type { ActTools } from '../act-tools';

/** What carriers and the administration do to parcels. */
export const shippingActs = (_tools: ActTools) => ({});
