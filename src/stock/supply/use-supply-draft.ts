import { useState } from 'react';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { random } from '@/platform/random';
import { initialPicks, requestItems, type SupplyPicks } from '@/stock/supply-documents/supply-picks';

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
    toggle({ product_id, suggested }: SupplyRow) {
      const { [product_id]: quantity, ...others } = picks;
      choose(quantity === undefined ? { ...picks, [product_id]: Math.max(1, suggested) } : others);
    },
    setQuantity: (product: Id, quantity: number) => choose({ ...picks, [product]: quantity }),
    write(text: string) {
      setNote(text);
      setRequest(random.uuid());
    },
    /** Fails with what `error` tells. */
    async send() {
      setError('');
      try {
        const sent = await api.supplyRequest(request, items, note);
        setRequest(random.uuid());
        return sent;
      } catch (failure) {
        setError(messageOf(failure, 'تعذّر تسجيل الطلب. حاول مجدداً.'));
        throw failure;
      }
    },
  };
}
