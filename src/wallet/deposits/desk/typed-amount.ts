import { amountText } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';

/** An amount as it stands in the field once the captain has left it. */
export const typedAmount = (amount: Numeric): string => money(amountText(amount), '');
