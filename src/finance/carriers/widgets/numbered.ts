import { isolated } from '@/domain/isolated';

/** The number of an order or a payment, in one piece inside Arabic text. */
export const numbered = (no: number): string => isolated(`#${no}`);
