/*
 * Takes an order to another status in up to three stages. changeStatus first asks detourOf whether
 * something else must happen; if so, it opens a sheet or shows a refusal and sends nothing. Then
 * questionOf may put a confirmation in between, which holds the work until the captain agrees. The
 * work marks the order as changing, sends the request through run together with a patch for the
 * held order, and offers a following sheet. If the server answers that the revision is outdated,
 * showChanges takes over.
 */
import type { HostActions } from '@/contract/host';
import type { ConfirmRequest, SheetRequest } from '@/contract/requests';
import { ConflictError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { awaitingPayment } from '@/domain/orders/order-payment';
import { orderActionAllowed } from '@/domain/orders/order-status';
import { messageFor } from '@/domain/orders/whatsapp-templates';
import type { Order, OrderStatus } from '@/domain/records/order';
import type { Id, Instant } from '@/domain/records/vocabulary';
import { isShipping } from '@/domain/shipping/stages';
import { findStatus } from '@/domain/traces';
import { clock } from '@/platform/clock';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { orderPatch } from './patches';
import { whileChanging } from './while-changing';

/** What has to happen before a status change; nothing when it may run. */
type Detour = { sheet: SheetRequest } | { refusal: string } | null;

/**
 * Expects a trimmed note, since a lone space would pass as a reason for a cancellation. The first
 * check that applies wins: a prepaid parcel set to 'delivered' goes to the shipping sheet and
 * never reaches the payment check.
 */
export function detourOf(order: Order, status: OrderStatus, note: string, asksPlan: boolean): Detour {
  const isStart = status === 'in_delivery';
  const isDelivery = status === 'delivered';

  if (isShipping(order) && (isStart || isDelivery)) return { sheet: { kind: 'shipping', order } };
  if (status === 'cancelled' && !note) return { sheet: { kind: 'status', order, initial: 'cancelled' } };
  if (!orderActionAllowed(order, status)) {
    return {
      refusal:
        status === 'assigned'
          ? 'إعادة فتح هذا الطلب تحتاج مراجعة الإدارة.'
          : 'ابدأ التوصيل أولًا لتحديد مصدر المنتجات.',
    };
  }
  // The note goes into the request so that the delivery can go on with it once the payment is
  // saved.
  if (isDelivery && awaitingPayment(order))
    return { sheet: { kind: 'payment', order, forDelivery: true, note } };
  if (isStart && order.status !== 'in_delivery' && asksPlan) {
    // A note typed on the way here stands in the plan's field.
    return { sheet: { kind: 'plan', order: note ? { ...order, captain_note: note } : order, start: true } };
  }
  return null;
}

/** The question before the change; most changes need none. */
function questionOf(order: Order, status: OrderStatus, note: string): Omit<ConfirmRequest, 'work'> | null {
  // A status without a case here is sent at once, with no chance to step back.
  switch (status) {
    case 'delivered':
      return { title: 'تأكيد التسليم', message: '', label: 'نعم، تم التسليم', delivery: order };
    case 'cancelled':
      return {
        title: 'إلغاء الطلب',
        message: `هل تريد إلغاء هذا الطلب؟ السبب: «${note}»`,
        label: 'نعم، إلغاء',
        danger: true,
      };
    case 'assigned':
      return {
        title: 'استرجاع الطلب',
        message: 'استرجاع هذا الطلب ليعود «جديدًا»؟',
        label: 'نعم، استرجاع',
      };
    default:
      return null;
  }
}

const successTexts: Partial<Record<OrderStatus, string>> = {
  delivered: 'تم التسليم',
  in_delivery: 'الطلب الآن قيد التوصيل',
};

/** The captain's note as the server leaves it after the change. */
function noteAfter(order: Order, status: OrderStatus, note: string) {
  // Going back to 'assigned' drops even a note typed just now. Otherwise a typed note wins. With
  // none, an old note 'x' survives 'delivered' and 'cancelled' but becomes null on 'no_answer'.
  if (status === 'assigned') return null;
  const keepsOldNote = status === 'cancelled' || status === 'delivered';
  return note || (keepsOldNote ? order.captain_note : null);
}

/** What to do next with an order whose status has just changed. */
function nextSheet(order: Order, status: OrderStatus, deliveredAt: Instant): SheetRequest | null {
  const changed = { ...order, status };
  if (status === 'delivered') {
    return { kind: 'receipt', order: { ...changed, delivered_at: deliveredAt } };
  }
  return messageFor(status) ? { kind: 'whatsapp', order: changed } : null;
}

/**
 * Other conflicts do not count: they stay ordinary failures and leave the question open.
 */
const isOutdated = (failure: unknown) =>
  failure instanceof ConflictError && failure.detail.code === 'revision_changed';

/** Every change of an order's status that the captain asks for, wherever it is asked. */
export function createStatusRoad(
  core: HostCore,
  { run, show, openSheet, hasRoom, refreshStore }: Changes,
  { confirm }: Pick<HostActions, 'confirm'>,
) {
  function send(order: Order, status: OrderStatus, note: string) {
    if (status !== 'delivered') return core.api.status(order.id, status, note);
    // A snapshot without operations gives no ground for comparing revisions, so null is sent.
    const knowsRevisions = core.captain().snapshot?.operations !== undefined;
    return core.api.deliver(order.id, knowsRevisions ? order.content_revision : null, note);
  }

  /** The captain confirmed an order that has changed since: the changes come first. */
  async function showChanges(order: Order, failure: unknown, owner?: Id) {
    // Read before the refresh, so that hasRoom can tell whether another sheet was opened while it
    // ran.
    const { sheet } = core.get();
    core.set({ confirmation: null, toast: null });
    await refreshStore();
    // Another captain, or none, may be there after the wait; the order is no concern of theirs.
    if (core.captain().snapshot?.owner !== owner) return;
    if (hasRoom(sheet)) openSheet({ kind: 'revision', order, conflict: true });
    else show(messageOf(failure), true);
  }

  const change = (order: Order, status: OrderStatus, note: string) =>
    whileChanging(core, order.id, async () => {
      // The patch works on the held order, so the old note it keeps is the current one, not the
      // one on the order passed in.
      const patch = orderPatch(order.id, (held) => ({ status, captain_note: noteAfter(held, status, note) }));
      const next = () => {
        // A day that tells of the delivery also tells when it was. An earlier one may have been undone.
        const told = core.captain().snapshot?.orders.find(({ id }) => id === order.id)?.delivered_at;
        // An order delivered on 1 March, undone and delivered again may still hold the March time.
        // It then equals order.delivered_at, and the clock is used; a different time is taken as
        // the new one.
        const isNew = told && told !== order.delivered_at;
        const sheet = nextSheet(order, status, isNew ? told : new Date(clock.now()).toISOString());
        if (sheet && hasRoom()) openSheet(sheet);
      };
      // Taken before the request, as the snapshot may belong to somebody else when it fails.
      const owner = core.captain().snapshot?.owner;
      try {
        await run(() => send(order, status, note), successTexts[status] ?? 'تم حفظ الحالة', {
          patch,
          find: findStatus(order.id, status, note),
          next,
          order,
        });
      } catch (failure) {
        // Thrown on so that an open confirmation can show the failure and be tried again.
        if (!isOutdated(failure)) throw failure;
        await showChanges(order, failure, owner);
      }
    });

  const changeStatus: HostActions['changeStatus'] = (order, status, typed = '', skipPlan = false) => {
    const { busy, prefs } = core.captain();
    // A call during another change is dropped silently, not queued.
    if (busy || core.get().changingId) return;
    const note = typed.trim();

    const detour = detourOf(order, status, note, prefs.askPlan && !skipPlan);
    if (detour && 'sheet' in detour) return openSheet(detour.sheet);
    if (detour) return show(detour.refusal, true);

    // Built now but run later: the confirmation holds this order and note, however long the
    // captain takes.
    const work = () => change(order, status, note);
    const question = questionOf(order, status, note);
    if (question) return confirm({ ...question, work });
    // Its toast has told the captain.
    work().catch(() => undefined);
  };

  return { changeStatus };
}
