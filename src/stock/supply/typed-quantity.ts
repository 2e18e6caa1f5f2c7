import { ascii } from '@/domain/digits';

const MOST = 100_000;
const LONGEST = 6;

/** What is asked for is never less than a piece. Only the digits of an Arabic keyboard count beside plain ones. */
export const typedQuantity = (text: string): number =>
  Number(ascii(text.replace(/[^0-9\u0660-\u0669]/g, '')).slice(0, LONGEST)) || 1;

export const oneMore = (quantity: number): number => Math.min(MOST, quantity + 1);
export const oneLess = (quantity: number): number => Math.max(1, quantity - 1);
