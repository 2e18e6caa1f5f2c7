import { useState } from 'react';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany } from '@/domain/records/shipping';
import { isShipping } from '@/domain/shipping/stages';
import { normalizeWaybill, stepIssue } from '@/domain/shipping/step-form';
import { type ShippingOp, shippingOpRules, shippingOps } from '@/domain/shipping/steps';
import { useBack } from '@/platform/back';
import type { CapturedReceipt } from '@/shipping/photo/captured-receipt';
import { useNoticePhoto } from '@/shipping/photo/use-notice-photo';
import {
  draftForOtherStep,
  emptyDraft,
  type ShippingStepFields,
  type StepDraft,
  stepFields,
} from './step-fields';
import { opTitles } from './step-texts';
import { useStepRoad } from './use-step-road';
import { useStepSave } from './use-step-save';

export type RunStep = (op: ShippingOp, fields: ShippingStepFields) => Promise<unknown>;

interface ShippingStepsOptions {
  order: Order;
  company: ShippingCompany | null;
  readonly: boolean;
  onRun: RunStep;
  onReassign?: () => void;
  onReceiptUpdated?: () => Promise<unknown>;
}

/** What the captain does in the sheet: choosing a step, filling it in, a last look, and saving it. */
export function useShippingSteps(options: ShippingStepsOptions) {
  const { order, company, readonly, onRun, onReassign, onReceiptUpdated } = options;
  const road = useStepRoad();
  const saving = useStepSave();
  const notice = useNoticePhoto();
  const amended = useNoticePhoto();
  const [draft, setDraft] = useState(emptyDraft);
  const [isUploading, setUploading] = useState(false);
  const [saved, setSaved] = useState({ waybill: '', photos: 0 });

  const { step, op } = road;
  const { phase } = saving;
  const isLocked = phase === 'saving' || isUploading;
  const allowed = isShipping(order) ? shippingOps(order) : [];
  // A refresh may have moved the parcel on: also after a save whose answer was lost.
  if (op && !allowed.includes(op) && (phase === 'idle' || phase === 'error')) road.forgetOp();

  const change = (changes: Partial<StepDraft>) => setDraft((now) => ({ ...now, ...changes }));

  const choose = (next: ShippingOp) => {
    if (next === 'reassign') return onReassign?.();
    if (next !== op) setDraft(draftForOtherStep);
    saving.restart();
    road.takeOp(next);
    road.go('form');
  };

  const back = () => {
    if (isLocked) return;
    saving.clear();
    road.go(step === 'confirm' ? 'form' : 'choose');
  };
  useBack('sheet', step !== 'choose' && phase !== 'success' ? back : null);

  const record = (recorded: ShippingOp) => {
    const photo = notice.value?.receipt ?? null;
    const isHandover = recorded === 'handoff';
    return saving.save(
      () => onRun(recorded, stepFields(recorded, draft, photo?.id ?? null, company)),
      () => {
        if (isHandover)
          setSaved(({ photos }) => ({ waybill: normalizeWaybill(draft.waybill), photos: photos + 1 }));
        return { label: `${opTitles[recorded]}: تم`, offer: isHandover, receipt: isHandover ? photo : null };
      },
    );
  };

  const submit = () => {
    if (!op || readonly || phase === 'saving') return;
    const issue = stepIssue(op, { ...draft, receiptId: notice.value?.receipt.id ?? null });
    if (issue) return saving.fail(issue.message, issue);
    if (shippingOpRules[op].final && step === 'form') return road.go('confirm');
    void record(op);
  };

  const amend = (value: CapturedReceipt | null) => {
    amended.onChange(value);
    if (!value) return;
    setSaved((now) => ({ ...now, photos: now.photos + 1 }));
    saving.succeed(
      { label: 'تم تحديث الإشعار', offer: true, receipt: value.receipt },
      'تم تحديث إشعار الشحن',
    );
    onReceiptUpdated?.().catch(() => undefined);
  };

  return {
    road,
    saving,
    notice,
    amended,
    draft,
    saved,
    allowed,
    isUploading,
    isLocked,
    setUploading,
    change,
    choose,
    back,
    submit,
    amend,
    changePhoto: (value: CapturedReceipt | null) => {
      saving.clearIssue();
      notice.onChange(value);
    },
    openUpdate: () => {
      saving.clearIssue();
      road.go('update');
    },
  };
}
