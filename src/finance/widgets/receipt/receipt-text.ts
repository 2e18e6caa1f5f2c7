import { when } from '@/domain/damascus';
import { money } from '@/domain/money';
import type { CustodyEntry } from '@/domain/records/custody';

/** What the captain quotes when they ask about a movement. */
export const entryNumber = ({ reference, seq }: Pick<CustodyEntry, 'reference' | 'seq'>): string =>
  reference || `#${seq}`;

/** The receipt as a message. It always says the amounts: the captain shares it to show them. */
export function receiptText(entry: CustodyEntry, currency: string): string {
  const amount = Number(entry.amount);
  return [
    `Olvessa · ${entryNumber(entry)}`,
    `${entry.title}: ${amount > 0 ? '+' : '−'}${money(Math.abs(amount), currency)}`,
    when(entry.at),
    `قبل ${money(entry.before, currency)} · بعد ${money(entry.after, currency)}`,
    entry.why,
  ].join('\n');
}
