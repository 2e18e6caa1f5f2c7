import type { Procedures } from '../procedure';

export const account: Procedures = {};
