import type { phone as native } from './phone';

/** Stands for a phone of today, so that releases made for one are offered. */
export const phone: typeof native = { brand: null, model: 'Browser', release: null, apiLevel: 35 };
