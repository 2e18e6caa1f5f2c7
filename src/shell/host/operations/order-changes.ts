/*
 * Turns what a payment, resume or edit sheet has done into the host's own state. A payment arrives
 * here already recorded, so paymentSaved works from its result and touches the toast, the snapshot
 * or the store. Resuming and editing still send their request, with a trace through which an
 * outcome can be recognised later. The order held in the snapshot is preferred to the one a sheet
 * was opened with, because it may have changed since.
 */
import type { HostActions } from '@/contract/host';
import type { Order, PaymentResult } from '@/domain/records/order';
import { findEdit, findEndedFollowup, hasSameGoods } from '@/domain/traces';
import { clock } from '@/platform/clock';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { operationsPatch, orderPatch } from './patches';

/** The order's payment as the server has just recorded it. */
function paymentOf(result: PaymentResult, now: number): Partial<Order> {
  // The server's time wins. A paid result without one takes the given clock time, and an unpaid
  // one gets null, which clears an earlier paid_at when merged.
  const isPaid = result.status === 'paid';
  const payment: Partial<Order> = {
    payment_method: result.method,
    payment_status: result.status,
    paid_at: result.paid_at ?? (isPaid ? new Date(now).toISOString() : null),
  };
  // A null fee leaves the field out, so merging keeps the fee the order already had. A fee of 0 is
  // not null and does replace it.
  const carrierFee = result.fulfillment === 'shipping' ? result.collection_fee : null;
  return carrierFee == null ? payment : { ...payment, collection_fee: carrierFee };
}

function paymentText({ status, changed }: PaymentResult, text?: string) {
  if (status === 'paid') return 'تم تأكيد الدفع؛ لا تحصيل عند الباب';
  // A missing flag counts as a change; it takes an explicit false to say that nothing changed.
  if (changed === false) return 'لم تتغير طريقة الدفع';
  return text || 'تغيّرت طريقة الدفع وأُبلغت الإدارة والمسوّقة';
}

/** What sheets change in an order besides its status. */
export function createOrderChanges(
  core: HostCore,
  { run, show, failureTeller, late, answerTeller, patchSnapshot, refreshStore }: Changes,
) {
  const paymentSaved: HostActions['paymentSaved'] = (request, result, text) => {
    const { snapshot } = core.captain();
    // The answer can come when somebody else has signed in.
    if (snapshot?.captain.id !== request.order.captain_id) return undefined;
    const held = snapshot?.orders.find(({ id }) => id === request.order.id) ?? request.order;
    const payment = paymentOf(result, clock.now());
    // Compared by identity: the same order opened again is another request and does not count as
    // still open.
    const isOpen = core.get().sheet === request;
    // The captain may have closed it meanwhile, and be in another.
    core.set({
      toast: { text: paymentText(result, text), error: false, isOverSheets: true, order: request.order },
    });

    const isForDelivery = request.kind === 'payment' && request.forDelivery === true;
    // This path hands the merged order back and ends before the snapshot is patched or the store
    // refreshed.
    if (isOpen && isForDelivery && result.status === 'paid') return { ...held, ...payment };
    if (result.fulfillment === 'shipping') void refreshStore();
    else void patchSnapshot(orderPatch(held.id, () => payment));
    return undefined;
  };

  const resume: HostActions['resume'] = async (order) => {
    // Without a postponement, find stays undefined and the filter below compares with undefined,
    // so the follow-ups remain as they were.
    const postponement = core.lists().followupMap[order.id]?.postpone;
    const find = postponement && findEndedFollowup(postponement.id);
    const patch = operationsPatch((operations) => ({
      ...operations,
      followups: operations.followups.filter(({ id }) => id !== postponement?.id),
    }));
    // A failure has shown in its toast.
    await run(() => core.api.resumeOrder(order.id), 'عاد الطلب إلى قائمة التوصيل', {
      close: false,
      patch,
      find,
      order,
    }).catch(() => undefined);
  };

  const saveEdit: HostActions['saveEdit'] = async (order, items, note) => {
    const tell = answerTeller();
    const held = core.captain().snapshot?.orders.find(({ id }) => id === order.id);
    // An edit sends the whole list: what somebody else has added meanwhile would be gone.
    if (held && !hasSameGoods(held.order_items, order.order_items))
      return show('تغيّرت بيانات الطلب. افتحه مجددًا وراجع المبلغ والحالة.', true);
    const tellFailure = failureTeller();
    // Shared by the direct answer and the late one, so both tell the same. Goods waiting for a
    // price are told first, whatever the changed flag says.
    const finish = (answer: Awaited<ReturnType<typeof core.api.editOrder>>) => {
      if (answer.request) tell('حُفظ التعديل؛ منتجات بانتظار تسعير المسوّقة');
      else tell(answer.changed ? 'حُفظ تعديل المنتجات' : 'لا تغييرات على المنتجات');
    };
    try {
      // The edit goes out without a snapshot patch, hence the undefined below; the trace is passed
      // as the third argument.
      const trace = { find: findEdit(order.id, items), late: late(finish) };
      finish(await core.captain().mutate(() => core.api.editOrder(order.id, items, note), undefined, trace));
    } catch (failure) {
      tellFailure(failure);
    }
  };

  return { paymentSaved, resume, saveEdit };
}
