import type { Procedures } from '../procedure';

export const carriers: Procedures = {};
