import type { HostActions } from '@/contract/host';
import { messageOf } from '@/core/message-of';
import type { Order } from '@/domain/records/order';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** What the captain read before confirming. Payment is not part of it: a payment just made may not have arrived yet. */
const confirmed = (order: Order) => [
  order.status,
  Number(order.total),
  order.fulfillment_warehouse_id ?? null,
  order.customer_name,
  order.customer_address ?? null,
];

const looksTheSame = (one: Order, other: Order) => {
  const values = confirmed(other);
  return confirmed(one).every((value, index) => value === values[index]);
};

/** The question before a change that is hard to take back. */
export function createConfirmation(core: HostCore, { show }: Changes) {
  // What ends late must not put another question under the finger that answers the open one.
  const confirm: HostActions['confirm'] = (confirmation) => {
    if (!core.get().confirmation) core.set({ confirmation, confirmError: '' });
  };

  const closeConfirmation: HostActions['closeConfirmation'] = () => {
    if (!core.get().confirmBusy) core.set({ confirmation: null, confirmError: '' });
  };

  const isCurrent = (order: Order) => {
    const held = core.captain().snapshot?.orders.find(({ id }) => id === order.id);
    return held !== undefined && looksTheSame(held, order);
  };

  const completeConfirmation: HostActions['completeConfirmation'] = async () => {
    const { confirmation, confirmBusy } = core.get();
    if (!confirmation || confirmBusy || core.captain().busy) return;
    if (confirmation.delivery && !isCurrent(confirmation.delivery)) {
      closeConfirmation();
      show('تغيّرت بيانات الطلب. افتحه مجددًا وراجع المبلغ والحالة.', true);
      return;
    }

    const isOpen = () => core.get().confirmation === confirmation;
    core.set({ confirmBusy: true, confirmError: '' });
    try {
      await confirmation.work();
      if (isOpen()) core.set({ confirmation: null });
    } catch (failure) {
      if (isOpen()) core.set({ confirmError: messageOf(failure) });
    } finally {
      core.set({ confirmBusy: false });
    }
  };

  return { confirm, closeConfirmation, completeConfirmation };
}
