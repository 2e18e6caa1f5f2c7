import type { ActTools } from '../act-tools';

/** What the other captain does. */
export const peerActs = (_tools: ActTools) => ({});
