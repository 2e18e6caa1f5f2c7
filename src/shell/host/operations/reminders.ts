import { isDue } from '@/domain/followups/followups';
import type { Followup } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

const reminderText = ({ kind }: Followup, { order_no }: Order) =>
  kind === 'call' ? `حان الاتصال بالطلب #${order_no}` : `الطلب المؤجل #${order_no} يحتاج إجراءك`;

/** Calls and postponements whose time has come. */
export function createReminders(core: HostCore, { show }: Changes) {
  const announced = new Set<string>();

  /** Tells each version of a follow-up once; of several at a time the last one stays to be read. */
  function announceDue(now: number) {
    const { snapshot } = core.captain();
    for (const followup of snapshot?.operations?.followups ?? []) {
      const key = `${followup.id}:${followup.version}`;
      if (announced.has(key) || !isDue(followup, now)) continue;
      announced.add(key);
      const order = snapshot?.orders.find(({ id }) => id === followup.order_id);
      if (order) show(reminderText(followup, order));
    }
  }

  return { announceDue };
}
