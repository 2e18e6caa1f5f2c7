import type { Api } from '@/core/api/create-api';
import { createKeptRequest } from '@/core/requests/kept-request';
import { ascii } from '@/domain/digits';
import type { PeerTransferAction, PeerTransferDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { peerActualAmount } from '@/peers/rules/amounts';
import { isQuantity } from '@/peers/rules/drafts';
import { isUncertain, peerErrorText } from '@/peers/rules/failures';

/** The steps that have a form; a correction is made in the composer. */
export type StepAction = Exclude<PeerTransferAction, 'correct'>;

/** What the captain entered for a step. */
export interface StepForm {
  reason: string;
  amount: string;
  /** By product, as typed; what was not touched counts as expected. */
  counts: Record<Id, string>;
}

export const emptyForm: StepForm = { reason: '', amount: '', counts: {} };

function countsOf({ items }: PeerTransferDetails, { counts }: StepForm) {
  const typed = items.map(({ product_id, qty }) => ({
    product_id,
    count: ascii(counts[product_id] ?? String(qty)).trim(),
  }));
  if (!typed.every(({ count }) => /^\d+$/.test(count)))
    throw new Error('أدخل العدد الفعلي لكل منتج، أو صفراً عند عدم استلامه.');
  const found = typed.map(({ product_id, count }) => ({ product_id, qty: Number(count) }));
  if (!found.every(({ qty }) => isQuantity(qty))) throw new Error('أدخل كميات فعلية صحيحة.');
  return found;
}

/** What is sent with a step; throws what the captain has to mend. */
export function stepPayload(action: StepAction, transfer: PeerTransferDetails, form: StepForm): object {
  if (action === 'accept' || action === 'handover') return {};
  const note = form.reason.trim();
  if (note === '') throw new Error('اختر سبباً أو اكتب توضيحاً قبل التأكيد.');
  if (action === 'reject') return { note, not_received: true };
  if (action === 'cancel') return { note };
  if (transfer.kind === 'stock') return { note, items: countsOf(transfer, form) };
  return form.amount.trim() === '' ? { note } : { note, actual_amount: peerActualAmount(form.amount) };
}

export interface Step {
  request: Id;
  revision: number;
  action: StepAction;
  payload: object;
}

/** The same step with the same content goes out under the same request and revision, until it is chosen anew. */
export function createKeptStep() {
  const kept = createKeptRequest();
  let last = { request: '', revision: 0 };
  return {
    forget: kept.settle,
    of(action: StepAction, payload: object, revision: number): Step {
      const request = kept.idFor(action, payload);
      if (request !== last.request) last = { request, revision };
      return { ...last, action, payload };
    },
  };
}

export interface StepResult {
  /** The transfer where it has changed, whoever changed it. */
  fresh: PeerTransferDetails | null;
  /** Whether the change may be the captain's own. */
  isOwn: boolean;
  message: string;
}

/** Takes one step on the server. Whatever becomes of it, the transfer is read again, for the answer may be lost. */
export async function takeStep(
  api: Pick<Api, 'peerAction' | 'peerDetails'>,
  shown: PeerTransferDetails,
  { request, revision, action, payload }: Step,
): Promise<StepResult> {
  try {
    await api.peerAction(shown.id, request, revision, action, payload);
    return { fresh: await api.peerDetails(shown.id), isOwn: true, message: '' };
  } catch (failure) {
    const isOwn = isUncertain(failure);
    const fresh = await api.peerDetails(shown.id).catch(() => null);
    const isChanged = fresh && (isOwn ? fresh.revision > shown.revision : fresh.revision !== shown.revision);
    return { fresh: isChanged ? fresh : null, isOwn, message: peerErrorText(failure) };
  }
}
