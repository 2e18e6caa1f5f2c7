import { ascii } from '@/domain/digits';
import type { LossBearer, ShippingCompany } from '@/domain/records/shipping';
import type { ShippingOp } from './steps';

/** The fields of a step as the captain typed them. */
export interface ShippingStepForm {
  waybill: string;
  note: string;
  loss: string;
  /** The customer confirmed the details. */
  infoOk: boolean;
  /** The customer confirmed the amount. */
  amountOk: boolean;
  /** The uploaded photo of the carrier's notice. */
  receiptId: string | null;
}

export interface StepIssue {
  field: 'waybill' | 'receipt' | 'reason' | 'loss' | 'note' | 'confirm';
  message: string;
}

/** Folds Arabic-Indic and Persian digits, and turns Arabic separators into full stops. */
export const latinDigits = (text: string): string => ascii(text).replace(/[٫٬،]/g, '.');

export const normalizeWaybill = (text: string): string => latinDigits(text).trim().toUpperCase();

export function waybillOk(text: string): boolean {
  const { length } = normalizeWaybill(text);
  return length >= 3 && length <= 60;
}

/** The amount lost with a returned parcel; nothing typed is 0, null is unreadable. */
export function parseLoss(text: string): number | null {
  const typed = latinDigits(text).replace(/\s/g, '');
  if (!typed) return 0;
  return /^\d{1,10}(\.\d{1,2})?$/.test(typed) ? Number(typed) : null;
}

export const defaultBearer = (company: ShippingCompany | null | undefined): LossBearer =>
  company?.return_loss_bearer || 'olvessa';

const written = (form: ShippingStepForm): boolean => form.note.trim() !== '';

type StepCheck = StepIssue & { passes: (form: ShippingStepForm) => boolean };

const stepChecks: Partial<Record<ShippingOp, readonly StepCheck[]>> = {
  handoff: [
    {
      field: 'waybill',
      message: 'اكتب رقم البوليصة (3 خانات على الأقل).',
      passes: (form) => waybillOk(form.waybill),
    },
    {
      field: 'receipt',
      message: 'صوّر إشعار الشحن وارفعه قبل تأكيد التسليم.',
      passes: (form) => !!form.receiptId,
    },
  ],
  delivery_failed: [{ field: 'reason', message: 'اكتب سبب فشل المحاولة.', passes: written }],
  receive_return: [
    { field: 'loss', message: 'مبلغ الخسارة غير صالح.', passes: (form) => parseLoss(form.loss) !== null },
  ],
  contact_other: [{ field: 'note', message: 'اكتب الملاحظة.', passes: written }],
  cancel_by_customer: [{ field: 'note', message: 'اكتب سبب إلغاء الزبون.', passes: written }],
  reopen: [{ field: 'note', message: 'اكتب سبب إعادة التواصل مع الزبون.', passes: written }],
  confirm: [
    {
      field: 'confirm',
      message: 'أكّد مع الزبون المعلومات والمبلغ معاً.',
      passes: (form) => form.infoOk && form.amountOk,
    },
  ],
};

/** The first thing that keeps a step from being recorded. */
export function stepIssue(op: ShippingOp, form: ShippingStepForm): StepIssue | null {
  const failed = stepChecks[op]?.find((check) => !check.passes(form));
  return failed ? { field: failed.field, message: failed.message } : null;
}
