import type { ActTools } from '../act-tools';

/** What customers and the administration do to deposits, withdrawals and rewards. */
export const walletActs = (_tools: ActTools) => ({});
