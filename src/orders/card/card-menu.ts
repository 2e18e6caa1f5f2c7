/*
 * Builds the menu of an order card from rows that each carry their own condition. Separate
 * builders cover the parcel, the customer, the follow-up and changes to the order; the last
 * function joins them with two rows of its own, drops the rows whose condition is falsy and hands
 * on the rest without it. The order of the rows in the code is their order in the menu.
 */
import type { IconName } from '@/domain/looks';
import { canChangePayment, officerConfirms } from '@/domain/orders/order-payment';
import { canEditItems, canHandOff } from '@/domain/orders/order-rights';
import { isOpen } from '@/domain/orders/order-status';
import { isShipping } from '@/domain/shipping/stages';
import { shippingOps } from '@/domain/shipping/steps';
import type { MenuAction } from '@/ui/menu/menu-action';
import type { CardFacts } from './card-facts';
import type { OrderCardProps } from './card-inputs';
import { copyValue, openLink } from './outside';

/**
 * The condition may be any value, and only its truth counts: an empty waybill number or a missing
 * callback hides the row.
 */
type Row = [shown: unknown, label: string, icon: IconName, onPress: () => unknown];

function parcelRows(card: OrderCardProps, { step, tracking }: CardFacts): Row[] {
  const { order, onRemind, onReassign, onError } = card;
  const carried = isShipping(order);
  // Guards the rows that act on the parcel. Tracking and copying the waybill number do not use it,
  // so they stay while actions are disabled.
  const free = carried && !card.actionsDisabled;
  const reminder = card.shippingReminded ? 'ذكّر الزبون مجدداً' : 'ذكّر الزبون بالاستلام';
  // Ends up as the phone number, so the reminder needs both a parcel waiting for pickup and a
  // number.
  const awaited = card.shippingDue?.state === 'pickup' && order.customer_phone;
  const { waybill_no } = order;
  // Rows are built before they are filtered, so they must cope with missing values: without a step
  // the label is empty and the handler does nothing.
  return [
    [
      free && step,
      step?.label ?? '',
      step?.next === 'assigned' ? 'undo' : 'truck',
      () => step && card.onAction(order, step.next),
    ],
    [free && onRemind && awaited, reminder, 'wa', () => onRemind?.(order)],
    [
      free && onReassign && shippingOps(order).includes('reassign'),
      'استبدال المستلم',
      'swap',
      () => onReassign?.(order),
    ],
    [tracking, 'تتبّع الشحنة', 'pin', () => tracking && openLink(tracking, onError)],
    [
      carried && waybill_no,
      'نسخ رقم البوليصة',
      'copy',
      () => waybill_no && copyValue(waybill_no, 'رقم البوليصة', onError),
    ],
  ];
}

/**
 * A contact without a link drops out. The link is written on press, not when the menu is built.
 * These rows do not depend on whether actions are disabled.
 */
function customerRows({ order, onError }: OrderCardProps, { contacts, copy }: CardFacts): Row[] {
  const { customer_phone } = order;
  return [
    ...contacts.map(
      ({ label, icon, link }): Row => [link, label, icon, () => link && openLink(link(), onError)],
    ),
    [customer_phone, 'نسخ الرقم', 'copy', () => copyValue(customer_phone, 'الرقم', onError)],
    [copy.address, 'نسخ العنوان', 'copy', copy.copyAddress],
  ];
}

function followupRows({ order, ops, onOps, actionsDisabled }: OrderCardProps): Row[] {
  if (!onOps || !isOpen(order) || actionsDisabled) return [];
  // Only these two statuses offer the call reminder and the message; postponing and asking for a
  // decision need just an open order.
  const unreached = order.status === 'no_answer' || order.status === 'closed';
  const call = ops?.call ? 'تعديل موعد الاتصال' : 'ذكّرني أتصل';
  const postpone = ops?.postpone ? 'تعديل التأجيل' : 'أجّل لوقت متفق عليه';
  // Resuming needs a postponement, and the history of changes needs a revision.
  return [
    [unreached, call, 'hourglass', () => onOps('call', order)],
    [unreached, 'رسالة واتساب للزبون', 'wa', () => onOps('whatsapp', order)],
    [true, postpone, 'hourglass', () => onOps('postpone', order)],
    [ops?.postpone, 'استئناف الطلب الآن', 'truck', () => onOps('resume', order)],
    [true, 'بحاجة قرار من الإدارة', 'msg', () => onOps('decision', order)],
    [ops?.revision, 'سجل تعديلات الطلب', 'edit', () => onOps('revision', order)],
  ];
}

function changeRows(card: OrderCardProps): Row[] {
  const { order, onPlan, onHandoff, onEdit, onPayment } = card;
  // This also hides the status row, whose callback is always there.
  if (card.actionsDisabled) return [];
  // A note or a time alone is enough for the wording to change from adding to editing.
  const plan = order.captain_note || order.captain_eta ? 'تعديل ملاحظتي ووقتي' : 'ملاحظتي ووقتي';
  return [
    [onPlan && order.status === 'in_delivery', plan, 'hourglass', () => onPlan?.(order)],
    [isOpen(order), 'الحالة أو ملاحظة', 'note', () => card.onStatus(order)],
    [onHandoff && canHandOff(order), 'إسناد لكابتن آخر', 'swap', () => onHandoff?.(order)],
    [onEdit && canEditItems(order), 'تعديل المنتجات', 'edit', () => onEdit?.(order)],
    [onPayment && officerConfirms(order), 'تأكيد الدفع', 'checkc', () => onPayment?.('confirm', order)],
    [onPayment && canChangePayment(order), 'تغيير طريقة الدفع', 'wallet', () => onPayment?.('method', order)],
  ];
}

/** Everything that can be done with an order from its card. */
export function cardMenu(card: OrderCardProps, facts: CardFacts): MenuAction[] {
  const { order, hold, onHold } = card;
  const rows: Row[] = [
    ...parcelRows(card, facts),
    ...customerRows(card, facts),
    [true, 'تفاصيل الطلب', 'eye', () => card.onDetail(order)],
    [hold && onHold, 'إجراء توفر المخزون', 'box', () => onHold?.(order)],
    ...followupRows(card),
    ...changeRows(card),
  ];
  // The filter has to come first, as the mapping discards the condition. A handler's result is
  // dropped, so a promise is not awaited.
  return rows
    .filter(([shown]) => Boolean(shown))
    .map(([, label, icon, onPress]) => ({ label, icon, onPress: () => void onPress() }));
}
