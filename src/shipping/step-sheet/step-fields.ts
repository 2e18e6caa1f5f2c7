import type { LossBearer, ShippingCompany } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import {
  defaultBearer,
  normalizeWaybill,
  parseLoss,
  type ShippingStepForm,
} from '@/domain/shipping/step-form';
import type { ShippingOp } from '@/domain/shipping/steps';

/** One step as it is recorded. */
export interface ShippingStepFields {
  /** Of a handover only, like the photo. */
  waybill?: string;
  receiptId?: Id | null;
  note?: string;
  bearer?: LossBearer;
  loss?: number;
  infoOk?: boolean;
  amountOk?: boolean;
}

/** What the captain typed and ticked in the sheet, for whichever step. */
export interface StepDraft extends Omit<ShippingStepForm, 'receiptId'> {
  /** Null while the carrier's own rule applies. */
  bearer: LossBearer | null;
}

export const emptyDraft: StepDraft = {
  waybill: '',
  note: '',
  loss: '0',
  infoOk: false,
  amountOk: false,
  bearer: null,
};

/** The fields of another step: what belongs to the parcel stays, what was said about one step goes. */
export const draftForOtherStep = (draft: StepDraft): StepDraft => ({
  ...draft,
  note: '',
  infoOk: false,
  amountOk: false,
});

export const bearerOf = (draft: StepDraft, company: ShippingCompany | null | undefined): LossBearer =>
  draft.bearer ?? defaultBearer(company);

export const stepFields = (
  op: ShippingOp,
  draft: StepDraft,
  receiptId: Id | null,
  company: ShippingCompany | null | undefined,
): ShippingStepFields => ({
  ...(op === 'handoff' && { waybill: normalizeWaybill(draft.waybill), receiptId }),
  note: draft.note.trim(),
  bearer: bearerOf(draft, company),
  loss: parseLoss(draft.loss) ?? 0,
  infoOk: draft.infoOk,
  amountOk: draft.amountOk,
});
