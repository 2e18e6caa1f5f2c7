/*
 * Decides what a captain may record on a shipment from two values, the parcel's shipping stage and
 * the order's status. shippingOps holds the rules; shippingActionLabel asks it first and words a
 * call to action only when some step is open, while noOpsReason words the opposite case and also
 * looks at the fulfillment type. The functions only read the order and change nothing in it. The
 * tables give each step its label, hint, glyph and tone, and being keyed by ShippingOp they need
 * an entry whenever a step is added.
 */
import type { Tone } from '@/domain/looks';
import type { Order, OrderStatus } from '@/domain/records/order';
import { isShipping } from './stages';

/** A step of a shipment that the captain records. */
export type ShippingOp =
  | 'contact_no_answer'
  | 'contact_closed'
  | 'contact_other'
  | 'confirm'
  | 'cancel_by_customer'
  | 'reopen'
  | 'handoff'
  | 'in_transit'
  | 'arrived'
  | 'delivery_failed'
  | 'deliver'
  | 'start_return'
  | 'receive_return'
  | 'reassign';

export type ShippingGlyphName = 'truck' | 'parcel' | 'check' | 'return' | 'fail';

export interface ShippingOpRule {
  /** Which fields the step asks for. No screen goes by it yet. */
  form: 'contact' | 'confirm' | 'cancel' | 'note' | 'waybill' | 'reason' | 'return' | 'reassign';
  /** The step ends the shipment and is confirmed twice. */
  final: boolean;
  hint: string;
  glyph: ShippingGlyphName;
  tone: Tone;
}

/** For screens to come: the step sheet has words of its own. */
export const shippingOpLabels: Record<ShippingOp, string> = {
  contact_no_answer: 'لم يرد الزبون',
  contact_closed: 'هاتف الزبون مغلق',
  contact_other: 'ملاحظة عن التواصل',
  confirm: 'أكّد الزبون المعلومات والمبلغ',
  cancel_by_customer: 'ألغى الزبون الطلب',
  reopen: 'إعادة التواصل مع الزبون',
  handoff: 'سلّمت الشحنة للشركة',
  in_transit: 'الشحنة في الطريق',
  arrived: 'الشحنة وصلت',
  delivery_failed: 'محاولة تسليم فاشلة',
  deliver: 'استلمها الزبون ودفع للشركة',
  start_return: 'بدأ رجوع الشحنة',
  receive_return: 'رجعت الشحنة إليّ',
  reassign: 'حوّل الشحنة إلى طلب آخر',
};

/**
 * The final steps are cancel_by_customer, deliver, receive_return and reassign; the others leave
 * the shipment open.
 */
export const shippingOpRules: Record<ShippingOp, ShippingOpRule> = {
  contact_no_answer: {
    form: 'contact',
    final: false,
    hint: 'اتصلت ولم يرد الزبون؛ يبقى الطلب بانتظار التأكيد',
    glyph: 'fail',
    tone: 'warning',
  },
  contact_closed: {
    form: 'contact',
    final: false,
    hint: 'هاتف الزبون مغلق؛ يبقى الطلب بانتظار التأكيد',
    glyph: 'fail',
    tone: 'warning',
  },
  contact_other: {
    form: 'contact',
    final: false,
    hint: 'اكتب ما جرى مع الزبون',
    glyph: 'parcel',
    tone: 'warning',
  },
  confirm: {
    form: 'confirm',
    final: false,
    hint: 'أكّد مع الزبون المعلومات والمبلغ معاً',
    glyph: 'check',
    tone: 'success',
  },
  cancel_by_customer: {
    form: 'cancel',
    final: true,
    hint: 'الزبون لا يريد الطلب؛ اكتب السبب',
    glyph: 'fail',
    tone: 'danger',
  },
  reopen: {
    form: 'note',
    final: false,
    hint: 'رجع الطلب إلى بانتظار التأكيد؛ اكتب السبب',
    glyph: 'parcel',
    tone: 'warning',
  },
  handoff: {
    form: 'waybill',
    final: false,
    hint: 'اكتب رقم البوليصة وصوّر إشعار الشحن',
    glyph: 'parcel',
    tone: 'info',
  },
  in_transit: {
    form: 'note',
    final: false,
    hint: 'الشحنة ما زالت عند الشركة في الطريق',
    glyph: 'truck',
    tone: 'info',
  },
  arrived: {
    form: 'note',
    final: false,
    hint: 'الشحنة وصلت إلى فرع الشركة عند الزبون',
    glyph: 'parcel',
    tone: 'info',
  },
  delivery_failed: {
    form: 'reason',
    final: false,
    hint: 'الشركة لم تسلّم الشحنة، اذكر السبب',
    glyph: 'fail',
    tone: 'warning',
  },
  deliver: {
    form: 'note',
    final: true,
    hint: 'الزبون استلم ودفع للشركة',
    glyph: 'check',
    tone: 'success',
  },
  start_return: {
    form: 'note',
    final: false,
    hint: 'الشركة بدأت إرجاع الشحنة',
    glyph: 'return',
    tone: 'warning',
  },
  receive_return: {
    form: 'return',
    final: true,
    hint: 'الشحنة وصلتك، حدّد من يتحمل الخسارة',
    glyph: 'return',
    tone: 'danger',
  },
  reassign: {
    form: 'reassign',
    final: true,
    hint: 'أعطِ الشحنة لطلب مؤكّد بالمنتجات نفسها بدل إرجاعها',
    glyph: 'return',
    tone: 'info',
  },
};

/** The quick reasons of a failed delivery attempt. */
export const failureReasons = ['لا رد', 'العنوان غير صحيح', 'رفض الاستلام', 'طلب التأجيل'] as const;

/**
 * Just the two fields that the rules read, so a caller can pass a small object instead of a whole
 * order.
 */
type StagedOrder = Pick<Order, 'shipping_stage' | 'status'>;

/** Statuses of an order that has not left the captain yet. */
const beforeHandoff: readonly OrderStatus[] = ['assigned', 'no_answer', 'closed', 'other'];

/** The steps that the captain may record now, in the order shown. */
export function shippingOps({ shipping_stage: stage, status }: StagedOrder): ShippingOp[] {
  // The stage picks the group of steps and the status then allows or empties it. An in_transit
  // parcel whose order is already delivered gets an empty list, because the carrier steps need
  // in_delivery.
  switch (stage) {
    case 'awaiting_confirmation':
      if (!beforeHandoff.includes(status)) return [];
      return ['confirm', 'contact_no_answer', 'contact_closed', 'contact_other', 'cancel_by_customer'];
    case 'awaiting_handoff':
      if (!beforeHandoff.includes(status)) return [];
      // Before the handoff only an assigned order can give its parcel to another order; with
      // no_answer, closed or other the list is the same without reassign.
      if (status === 'assigned') return ['handoff', 'reopen', 'reassign', 'cancel_by_customer'];
      return ['handoff', 'reopen', 'cancel_by_customer'];
    // These four stages share one list, so steps may repeat or be skipped: a parcel in_transit can
    // be marked in_transit again, or delivered without arrived ever being recorded.
    case 'handed_to_carrier':
    case 'in_transit':
    case 'arrived':
    case 'delivery_failed':
      if (status !== 'in_delivery') return [];
      return [
        'deliver',
        'in_transit',
        'arrived',
        'delivery_failed',
        'start_return',
        'receive_return',
        'reassign',
      ];
    // Once the return has begun, the delivery steps are gone and the parcel can only be received
    // back or reassigned.
    case 'return_started':
      return status === 'in_delivery' ? ['receive_return', 'reassign'] : [];
    // A missing stage, a finished one and a stage that this switch does not know all end up with
    // no steps.
    default:
      return [];
  }
}

/** The call to action for the order's next step; null when there is none. */
export function shippingActionLabel(order: StagedOrder): string | null {
  // Asking shippingOps first keeps the label and the list in agreement: a cancelled order at
  // awaiting_handoff has a matching case below, yet gets null here.
  if (shippingOps(order).length === 0) return null;
  switch (order.shipping_stage) {
    case 'awaiting_confirmation':
      return 'تواصل وأكّد مع الزبون';
    case 'awaiting_handoff':
      return 'سلّم الشحنة للشركة';
    case 'handed_to_carrier':
      return 'سجّل خروجها للطريق';
    case 'in_transit':
      return 'سجّل وصول الشحنة';
    case 'arrived':
      return 'سجّل استلام الزبون';
    case 'delivery_failed':
      return 'تابع المحاولة الفاشلة';
    case 'return_started':
      return 'استلم الشحنة الراجعة';
    default:
      return null;
  }
}

/** Why no step may be recorded now. */
export function noOpsReason(order: StagedOrder & Pick<Order, 'fulfillment_type'>): string {
  // The stage is tested along with the type, so a shipping order without a stage gets the same
  // answer as an order for the door.
  if (!order.shipping_stage || !isShipping(order)) return 'هذا الطلب ليس طلب شحن.';
  // Call this only when shippingOps is empty. It does not check that itself, and would give a
  // reason even for a parcel that has open steps.
  switch (order.shipping_stage) {
    case 'delivered_by_carrier':
    case 'return_received':
      return 'الشحنة وصلت مرحلتها الأخيرة ولا خطوات بعدها.';
    case 'reassigned':
      return 'حُوّلت شحنة هذا الطلب إلى طلب آخر ولا خطوات بعدها.';
    case 'awaiting_confirmation':
    case 'awaiting_handoff':
      // Cancelled is told apart because the captain has to restore the order first; another status
      // that blocks these stages, such as in_delivery, gets the general text.
      return order.status === 'cancelled'
        ? 'الطلب ملغى؛ أعده من حالة الطلب أولاً.'
        : 'حالة الطلب الآن لا تسمح بتأكيد الشحنة أو تسليمها للشركة.';
    // The carrier stages and return_started end here, since their steps are closed only by a
    // status other than in_delivery.
    default:
      return 'الطلب ليس قيد التوصيل الآن، فلا تُسجَّل خطوات الشحن عليه.';
  }
}
