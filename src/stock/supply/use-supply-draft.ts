/*
 * Holds the picks, the note and the last error of a request in the making. While nothing is
 * chosen, the picks are worked out from the rows at each render and follow a new report. The first
 * toggle, quantity or send stores them, and from then on the rows no longer change them.
 */
import { useState } from 'react';
import { messageOf } from '@/core/message-of';
import type { SupplyRequest, SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { initialPicks, requestItems, type SupplyPicks, toggled } from '@/stock/supply-documents/supply-picks';
import type { SupplyWish } from './send-supply';

export type SupplyDraft = ReturnType<typeof useSupplyDraft>;

/** What the captain asks for. */
export function useSupplyDraft(rows: readonly SupplyRow[]) {
  const [chosen, setChosen] = useState<SupplyPicks | null>(null);
  const [note, setNote] = useState('');
  const [error, setError] = useState('');
  const picks = chosen ?? initialPicks(rows);
  const items = requestItems(picks);

  return {
    picks,
    note,
    items,
    error,
    toggle: (row: SupplyRow) => setChosen(toggled(picks, row)),
    setQuantity: (product: Id, quantity: number) => setChosen({ ...picks, [product]: quantity }),
    write: setNote,
    /** Fails with what `error` tells. */
    send(record: (wish: SupplyWish) => Promise<SupplyRequest>) {
      setError('');
      // A newer report suggests other picks.
      setChosen(picks);
      // Sends the items and note of the render that `send` came from.
      return record({ items, note }).catch((failure: unknown) => {
        const text = messageOf(failure, 'تعذّر تسجيل الطلب. حاول مجدداً.');
        setError(text);
        // The new error carries the very text on show, so a caller can tell it elsewhere; the
        // first failure stays in `cause`.
        throw new Error(text, { cause: failure });
      });
    },
  };
}
