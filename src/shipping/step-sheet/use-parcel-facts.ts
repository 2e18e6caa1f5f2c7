import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany, ShippingReceipt } from '@/domain/records/shipping';

export interface Carrier {
  company: ShippingCompany | null;
  state: 'loading' | 'ready' | 'error';
  retry: () => void;
}

/** The carrier that the host knows, else the one that the server names. */
export function useCarrier(order: Order, known: ShippingCompany | undefined): Carrier {
  const { answer, error, isAsking, again } = useAnswer(known ? null : 'carriers', api.shippingCompanies);
  const found = answer?.find(({ id }) => id === order.shipping_company_id);
  const unknown = isAsking ? 'loading' : error ? 'error' : 'ready';
  return { company: known ?? found ?? null, state: known ? 'ready' : unknown, retry: () => void again() };
}

const withCaptain = ['awaiting_confirmation', 'awaiting_handoff'];

/** The stored photos of a parcel's notice. `stored` counts those that this sheet has added. */
export function useReceipts(order: Order, stored: number, readonly: boolean): ShippingReceipt[] {
  const { id, shipping_stage: stage, receipt_update_pending: isOutdated } = order;
  const mayHaveSome = stored > 0 || (!!stage && !withCaptain.includes(stage));
  const question = mayHaveSome && !readonly ? `${id} ${isOutdated === true} ${stored}` : null;
  return useAnswer(question, () => api.shippingReceiptList(id)).answer ?? [];
}
