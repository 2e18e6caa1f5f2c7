import type { TransferReceipt } from '@/core/api/stock';
import { messageOf } from '@/core/message-of';
import type { WarehouseTransferItem } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { digits } from '@/domain/stock/stock-invoice';

export const receiptFields = [
  ['received', 'سليم'],
  ['damaged', 'تالف'],
  ['missing', 'ناقص'],
  ['excess', 'زائد'],
] as const;

export type ReceiptField = (typeof receiptFields)[number][0];

/** What was typed, by product and field. */
export type TypedCounts = Readonly<Record<Id, Readonly<Partial<Record<ReceiptField, string>>>>>;

type Item = Pick<WarehouseTransferItem, 'product_id' | 'name' | 'shipped' | 'remaining'>;

const MOST = 2_147_483_647;

function pieces(typed: string | undefined, name: string): number {
  const text = digits((typed ?? '').trim());
  if (text === '') return 0;
  const count = /^\d+$/.test(text) ? Number(text) : Number.NaN;
  if (!(count <= MOST)) throw new Error(`أدخل كمية صحيحة للمنتج ${name}`);
  return count;
}

/** What was typed so far, as a number: anything else counts as nothing until it is checked. */
export const countOf = (typed: string | undefined): number => Number(digits((typed ?? '').trim())) || 0;

/** Everything that was not counted otherwise has arrived sound. */
export const withTheRest = (items: readonly Item[], counts: TypedCounts): TypedCounts =>
  Object.fromEntries(
    items.map(({ product_id, remaining }) => {
      const typed = counts[product_id];
      const sound = remaining - countOf(typed?.damaged) - countOf(typed?.missing);
      return [product_id, { received: String(Math.max(0, sound)), ...typed }];
    }),
  );

export const sumOf = (counts: TypedCounts, field: ReceiptField): number =>
  Object.values(counts).reduce((sum, typed) => sum + countOf(typed[field]), 0);

/** What was counted by hand stays as it is; a field that was emptied again was not counted. */
export const withoutEmptied = (counts: TypedCounts): TypedCounts =>
  Object.fromEntries(
    Object.entries(counts).map(([id, { received, ...others }]) => [
      id,
      received?.trim() ? { received, ...others } : others,
    ]),
  );

/** Nothing of it is left on its way. */
export const isAccounted = ({ product_id, remaining }: Item, counts: TypedCounts): boolean => {
  const { received, damaged, missing } = counts[product_id] ?? {};
  return countOf(received) + countOf(damaged) + countOf(missing) === remaining;
};

/** What arrived, as the server takes it. Throws an error whose message the captain reads. */
export function receiptPayload(
  items: readonly Item[],
  counts: TypedCounts,
  typedNote: string,
): TransferReceipt {
  const note = typedNote.trim();
  const lines = items
    .filter((item) => item.shipped > 0)
    .map(({ product_id, name, remaining }) => {
      const typed = counts[product_id] ?? {};
      const received = pieces(typed.received, name);
      const damaged = pieces(typed.damaged, name);
      const missing = pieces(typed.missing, name);
      const excess = pieces(typed.excess, name);
      if (received + missing + damaged > remaining) throw new Error(`الكميات تتجاوز المتبقي للمنتج ${name}`);
      if (damaged + missing + excess > 0 && note === '') throw new Error('أدخل سبب فرق الاستلام.');
      return { product_id, received, damaged, missing, excess };
    })
    .filter((line) => line.received + line.damaged + line.missing + line.excess > 0);
  if (lines.length === 0) throw new Error('أدخل كمية واحدة على الأقل.');
  return { items: lines, note };
}

/** Why it can't go out as it was typed; empty when it can. */
export function refusalOf(...typed: Parameters<typeof receiptPayload>): string {
  try {
    receiptPayload(...typed);
    return '';
  } catch (refusal) {
    return messageOf(refusal);
  }
}
