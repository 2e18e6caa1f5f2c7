import { useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import type { Id } from '@/domain/records/vocabulary';
import { invoicePayload, type StockInvoiceDraft } from '@/domain/stock/stock-invoice';
import { hasSameGoods } from '@/domain/traces';
import { sentText } from '@/stock/invoices/invoice-texts';
import {
  type InvoiceDrafts,
  type Resumed,
  resume,
  settle,
  toKeep,
  unsure,
} from '@/stock/invoices/kept-draft';
import { notCompleted } from '@/stock/invoices/not-completed';

export interface Saving {
  warehouse: Id;
  readonly: boolean;
  drafts: InvoiceDrafts;
  /** The administration's list may hold an invoice more. */
  recorded: () => void;
  /** `reference` is empty when the draft was only kept. */
  saved: (reference: string, submitted: boolean) => void;
  /** Tells a captain who has left the screen by then what became of an invoice. */
  tellLate: (text: string, isFailure: boolean) => void;
  setBusyState: (isBusy: boolean) => void;
}

/** Keeps the draft or sends it; `goOn` takes what the composer holds from then on. */
export function useSaving(
  draft: StockInvoiceDraft,
  goOn: (next: Resumed) => void,
  { warehouse, readonly, drafts, recorded, saved, tellLate, setBusyState }: Saving,
) {
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState('');
  /** Known before the next drawing: two presses in one moment count as one. */
  const isRunning = useRef(false);
  const begin = useNewestOnly();

  const setBusy = (isBusy: boolean) => {
    isRunning.current = isBusy;
    setSaving(isBusy);
    setBusyState(isBusy);
  };

  async function keep() {
    await drafts.save(draft);
    saved('', false);
  }

  /**
   * The same goods go out again under their id. Other goods wait until it is known whether the first ones arrived, since
   * the server would keep only one of the two.
   */
  async function send() {
    const payload = invoicePayload(draft, warehouse);
    if (draft.sent && !hasSameGoods(draft.sent, payload.p_items)) {
      await drafts.save(draft); // the look can fail, and the captain leave
      const next = await resume(draft);
      if (next.arrived) {
        recorded();
        await drafts.save(toKeep(next));
        return goOn(next);
      }
    }
    const sent = { ...draft, sent: payload.p_items };
    await drafts.save(sent);
    try {
      await api.submitStockInvoice(payload);
    } catch (failure) {
      // It may have been refused because an earlier attempt arrived, so the next one looks first.
      goOn({ draft: failure instanceof NetworkError ? sent : { ...sent, sent: [] } });
      throw failure;
    } finally {
      // Also where nothing but the answer was lost.
      recorded();
    }
    await settle(drafts, sent, null).catch(() => undefined);
    saved(payload.p_reference, true);
    return payload.p_reference;
  }

  function save(submits: boolean) {
    if (isRunning.current || (submits && readonly)) return;
    const isShown = begin();
    setBusy(true);
    setError('');
    (submits ? send() : keep())
      .then((reference) => reference && !isShown() && tellLate(sentText(reference), false))
      .catch((failure: unknown) => {
        const text = messageOf(failure, notCompleted);
        setError(text);
        if (!isShown()) tellLate(failure instanceof NetworkError ? unsure : text, true);
      })
      .finally(() => setBusy(false));
  }

  return { save, isSaving, error };
}
