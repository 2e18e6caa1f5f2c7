import type { ShippingStage } from '@/domain/records/shipping';
import type { ShippingOp } from '@/domain/shipping/steps';

export const opTitles: Record<ShippingOp, string> = {
  contact_no_answer: 'لم يرد',
  contact_closed: 'مغلق',
  contact_other: 'ملاحظة أخرى',
  confirm: 'أكّد الزبون',
  cancel_by_customer: 'ألغى الزبون',
  reopen: 'إعادة التواصل مع الزبون',
  handoff: 'تم التسليم للشركة',
  in_transit: 'في الطريق',
  arrived: 'تم الوصول',
  delivery_failed: 'تعذّر التسليم',
  deliver: 'تم التسليم',
  start_return: 'بدء الإرجاع',
  receive_return: 'تم إرجاعه، الزبون لم يستلم',
  reassign: 'تحويل الشحنة لطلب آخر',
};

/** The button under a step's fields. Steps that cannot be undone go on to a last look. */
export const opFooterLabels: Record<ShippingOp, string> = {
  contact_no_answer: 'سجّل: لم يرد',
  contact_closed: 'سجّل: مغلق',
  contact_other: 'سجّل الملاحظة',
  confirm: 'أكّد الزبون',
  cancel_by_customer: 'متابعة',
  reopen: 'إعادة فتح التواصل',
  handoff: 'تأكيد التسليم للشركة',
  in_transit: 'حفظ: في الطريق',
  arrived: 'حفظ: تم الوصول',
  delivery_failed: 'سجّل المحاولة الفاشلة',
  deliver: 'متابعة',
  start_return: 'حفظ: بدء الإرجاع',
  receive_return: 'متابعة',
  reassign: 'متابعة',
};

/** The quick reasons of a customer who no longer wants the order. */
export const cancelReasons = ['غيّر رأيه', 'لا يريد الطلب', 'السعر', 'طلب بالخطأ'] as const;

/** What a stage moves on to without the captain. */
export const automaticMoves: Partial<Record<ShippingStage, string>> = {
  handed_to_carrier: 'تصير «في الطريق» تلقائياً بعد 24 ساعة من التسليم للشركة، ويمكنك تسجيلها قبل ذلك.',
  in_transit:
    'تصير «تم الوصول» تلقائياً بعد أيام الاستلام المحددة لهذه المنطقة في إعدادات الشحن، ويمكنك تسجيلها قبل ذلك.',
};
