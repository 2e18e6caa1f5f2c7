/*
 * Translates a step and its fields into one backend call. The contact steps share shippingContact
 * and differ in the outcome they pass, three movements share shippingProgress, and the others have
 * a method of their own. As the function is async, the errors thrown here reach the caller as
 * rejections, like a failed request.
 */
import { api } from '@/core/backend/client';
import type { Id } from '@/domain/records/vocabulary';
import { normalizeWaybill } from '@/domain/shipping/step-form';
import type { ShippingOp } from '@/domain/shipping/steps';
import type { ShippingStepFields } from './step-fields';

/**
 * Narrowed to the methods used, so a substitute client needs no more than these.
 */
type Client = Pick<
  typeof api,
  | 'shippingContact'
  | 'shippingHandoff'
  | 'shippingProgress'
  | 'shippingDeliver'
  | 'shippingStartReturn'
  | 'shippingReceiveReturn'
>;

/** Records one step of a shipment on the server. */
export async function shippingCall(
  order: Id,
  op: ShippingOp,
  fields: ShippingStepFields,
  client: Client = api,
): Promise<unknown> {
  const { note = '', waybill = '', receiptId } = fields;
  switch (op) {
    case 'contact_no_answer':
      return client.shippingContact(order, 'no_answer', note);
    case 'contact_closed':
      return client.shippingContact(order, 'closed', note);
    case 'contact_other':
      return client.shippingContact(order, 'other', note);
    case 'confirm':
      // Compared with true, so a missing tick is sent as false and not as undefined.
      return client.shippingContact(
        order,
        'confirmed',
        note,
        fields.infoOk === true,
        fields.amountOk === true,
      );
    case 'cancel_by_customer':
      return client.shippingContact(order, 'cancel', note);
    case 'reopen':
      return client.shippingContact(order, 'reopen', note);
    case 'handoff':
      // Stops before any request: a handover without a stored photo is never sent.
      if (!receiptId) throw new Error('صوّر إشعار الشحن وارفعه قبل تأكيد التسليم.');
      return client.shippingHandoff(order, normalizeWaybill(waybill), receiptId, note);
    case 'in_transit':
    case 'arrived':
    case 'delivery_failed':
      return client.shippingProgress(order, op, note);
    case 'deliver':
      return client.shippingDeliver(order, note);
    case 'start_return':
      return client.shippingStartReturn(order, note);
    case 'receive_return':
      // stepFields fills in both values, so the fallbacks matter for callers that leave them out;
      // a loss of 0 is kept as it is.
      return client.shippingReceiveReturn(order, fields.bearer || 'olvessa', fields.loss ?? 0, note);
    case 'reassign':
      throw new Error('التحويل لطلب آخر يتم من شاشة التحويل.');
  }
}
