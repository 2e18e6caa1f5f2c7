import { useState } from 'react';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { random } from '@/platform/random';
import { initialPicks, requestItems, type SupplyPicks, toggled } from '@/stock/supply-documents/supply-picks';

export type SupplyDraft = ReturnType<typeof useSupplyDraft>;

/** What the captain asks for. Every change makes it another request; a repeated send stays the same one. */
export function useSupplyDraft(rows: readonly SupplyRow[]) {
  const [chosen, setChosen] = useState<SupplyPicks | null>(null);
  const [note, setNote] = useState('');
  const [request, setRequest] = useState(random.uuid);
  const [error, setError] = useState('');
  const picks = chosen ?? initialPicks(rows);
  const items = requestItems(picks);

  const choose = (next: SupplyPicks) => {
    setChosen(next);
    setRequest(random.uuid());
  };

  return {
    picks,
    note,
    items,
    error,
    toggle: (row: SupplyRow) => choose(toggled(picks, row)),
    setQuantity: (product: Id, quantity: number) => choose({ ...picks, [product]: quantity }),
    write(text: string) {
      setNote(text);
      setRequest(random.uuid());
    },
    /** Fails with what `error` tells. */
    send() {
      setError('');
      return api.supplyRequest(request, items, note).then(
        (sent) => {
          setRequest(random.uuid());
          return sent;
        },
        (failure: unknown) => {
          const text = messageOf(failure, 'تعذّر تسجيل الطلب. حاول مجدداً.');
          setError(text);
          throw new Error(text, { cause: failure });
        },
      );
    },
  };
}
