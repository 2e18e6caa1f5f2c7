import { when } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { CustodyEntry } from '@/domain/records/custody';
import { signOf } from '@/finance/widgets/signed-money';

/** What the captain quotes when they ask about a movement. */
export const entryNumber = ({ reference, seq }: Pick<CustodyEntry, 'reference' | 'seq'>): string =>
  reference || `#${seq}`;

/** The receipt as a message. It always says the amounts: the captain shares it to show them. */
export function receiptText(entry: CustodyEntry, currency: string): string {
  const m = maskedAmount(false, currency);
  const amount = Number(entry.amount);
  return [
    `Olvessa · ${entryNumber(entry)}`,
    `${entry.title}: \u200e${signOf(amount)}${m(Math.abs(amount))}`,
    when(entry.at),
    `قبل ${m(entry.before)} · بعد ${m(entry.after)}`,
    entry.why,
  ].join('\n');
}
