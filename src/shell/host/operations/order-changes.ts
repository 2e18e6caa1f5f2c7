import type { HostActions } from '@/contract/host';
import { messageOf } from '@/core/message-of';
import type { Order, PaymentResult } from '@/domain/records/order';
import { clock } from '@/platform/clock';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { operationsPatch, orderPatch } from './patches';

/** The order's payment as the server has just recorded it. */
function paymentOf(result: PaymentResult, now: number): Partial<Order> {
  const isPaid = result.status === 'paid';
  const payment: Partial<Order> = {
    payment_method: result.method,
    payment_status: result.status,
    paid_at: result.paid_at ?? (isPaid ? new Date(now).toISOString() : null),
  };
  const carrierFee = result.fulfillment === 'shipping' ? result.collection_fee : null;
  return carrierFee == null ? payment : { ...payment, collection_fee: carrierFee };
}

function paymentText({ status, changed }: PaymentResult, text?: string) {
  if (status === 'paid') return 'تم تأكيد الدفع؛ لا تحصيل عند الباب';
  if (changed === false) return 'لم تتغير طريقة الدفع';
  return text || 'تغيّرت طريقة الدفع وأُبلغت الإدارة والمسوّقة';
}

/** What sheets change in an order besides its status. */
export function createOrderChanges(
  core: HostCore,
  { run, show, closeSheet, patchSnapshot, refreshStore }: Changes,
) {
  const paymentSaved: HostActions['paymentSaved'] = (order, result, forDelivery = false, text) => {
    const payment = paymentOf(result, clock.now());
    const { sheet } = core.get();
    if (sheet?.kind === 'payment' || sheet?.kind === 'payment-method') closeSheet(sheet);
    show(paymentText(result, text));

    if (forDelivery && result.status === 'paid') return { ...order, ...payment };
    if (result.fulfillment === 'shipping') void refreshStore();
    else void patchSnapshot(orderPatch(order.id, () => payment));
    return undefined;
  };

  const resume: HostActions['resume'] = async (order) => {
    const postponement = core.lists().followupMap[order.id]?.postpone;
    const patch = operationsPatch((operations) => ({
      ...operations,
      followups: operations.followups.filter(({ id }) => id !== postponement?.id),
    }));
    // A failure has shown in its toast.
    await run(() => core.api.resumeOrder(order.id), 'عاد الطلب إلى قائمة التوصيل', {
      close: false,
      patch,
    }).catch(() => undefined);
  };

  const saveEdit: HostActions['saveEdit'] = async (order, items, note) => {
    const { sheet } = core.get();
    try {
      const answer = await core.captain().mutate(() => core.api.editOrder(order.id, items, note));
      if (sheet) closeSheet(sheet);
      if (answer.request) show('حُفظ التعديل؛ منتجات بانتظار تسعير المسوّقة');
      else show(answer.changed ? 'حُفظ تعديل المنتجات' : 'لا تغييرات على المنتجات');
    } catch (failure) {
      show(messageOf(failure), true);
    }
  };

  return { paymentSaved, resume, saveEdit };
}
