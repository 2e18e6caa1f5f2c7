/*
 * Feeds the list of incoming offers from the host's snapshot and turns an answer into a server
 * call. Both answers go through run with their own success text and finder: an acceptance is
 * looked for by order number, a refusal by the handoff's id.
 */
import type { Host } from '@/contract/host';
import type { IncomingHandoff } from '@/domain/records/order';
import { findAcceptedHandoff, findRefusedHandoff } from '@/domain/traces';
import { IncomingHandoffs } from './incoming-handoffs';

/** The captain's answer to a colleague's offer. */
function decide({ run, api, set, takenOrders }: Host, { id, order_no }: IncomingHandoff, accept: boolean) {
  // Runs before the request, so the number is already in takenOrders when the reply comes. A new
  // Set is built and the old one is left unchanged.
  if (accept) set({ takenOrders: new Set([...takenOrders, order_no]) });
  const done = accept ? `قبلت الطلب #${order_no}؛ صار في طلباتك` : 'رفضت الإسناد';
  // A failure has shown in its toast.
  run<unknown>(() => api.decideHandoff(id, accept), done, {
    find: accept ? findAcceptedHandoff(order_no) : findRefusedHandoff(id),
  }).catch(() => undefined);
}

export const OfferedOrders = ({ host }: { host: Host }) => (
  <IncomingHandoffs
    items={host.snapshot.workbench?.incoming ?? []}
    currency={host.snapshot.settings.currency ?? ''}
    busy={host.busy || host.readonly}
    onDecide={(item, accept) => decide(host, item, accept)}
  />
);
