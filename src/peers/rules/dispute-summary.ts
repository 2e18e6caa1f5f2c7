/*
 * Turns a dispute event into one line of text, either from the amount or from the counted goods in
 * its payload.
 */
import type { PeerItem, PeerTransferEvent } from '@/domain/records/peer';
import type { Numeric } from '@/domain/records/vocabulary';

/** What the receiver found, on one line; empty for events that are no dispute. */
export function disputeSummary(
  { action, payload }: Pick<PeerTransferEvent, 'action' | 'payload'>,
  items: readonly Pick<PeerItem, 'product_id' | 'name'>[],
  format: (amount: Numeric) => string,
): string {
  if (action !== 'dispute' || !payload) return '';
  const { actual_amount, items: found } = payload;
  // An amount goes before any goods. Zero passes this test, so a receiver who got nothing is still
  // told of; only a missing or empty amount leads on to the goods.
  if (actual_amount != null && actual_amount !== '') return `المبلغ المستلم فعلياً: ${format(actual_amount)}`;
  if (!found?.length) return '';
  // An id that is not among the given items gets a general word for a product, so its count is
  // still told.
  const nameOf = (id: string) => items.find(({ product_id }) => product_id === id)?.name ?? 'منتج';
  const counts = found.map(({ product_id, qty }) => `${nameOf(product_id)} × ${qty}`);
  return `الكميات المستلمة فعلياً: ${counts.join('، ')}`;
}
