import type { maskedAmount } from '@/domain/money';

/** How a screen writes its amounts: all of them, or none while the captain hides them. */
export type AmountFormat = ReturnType<typeof maskedAmount>;
