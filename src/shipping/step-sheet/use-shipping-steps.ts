/*
 * Ties together the sheet's place, its saving state, two photos and the draft. `choose` opens a
 * form, `submit` checks it and sends a final step to the last look first, and `record` runs the
 * save. Each render also holds this state against the order, which a refresh may have changed: a
 * step no longer allowed is dropped, outdated ticks are cleared, and a failed save that shows on
 * the order after all becomes a success.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { NetworkError } from '@/core/backend/errors';
import { sameValue } from '@/domain/draft-changes';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany } from '@/domain/records/shipping';
import { isShipping } from '@/domain/shipping/stages';
import { normalizeWaybill, stepIssue } from '@/domain/shipping/step-form';
import { type ShippingOp, shippingOpRules, shippingOps } from '@/domain/shipping/steps';
import { hasComeToShow } from '@/domain/traces';
import { useBack } from '@/platform/back';
import type { CapturedReceipt } from '@/shipping/photo/captured-receipt';
import { useNoticePhoto } from '@/shipping/photo/use-notice-photo';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { agreementOf } from './head/parcel-view';
import {
  draftForOtherStep,
  emptyDraft,
  type ShippingStepFields,
  type StepDraft,
  stepFields,
} from './step-fields';
import { opTitles } from './step-texts';
import { useStepRoad } from './use-step-road';
import { type StepSuccess, useStepSave } from './use-step-save';

/**
 * Must reject when the step was not recorded, since any resolved value counts as saved.
 */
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
  // Kept apart from `notice`, so an amended photo does not become the receipt of a handover.
  const amended = useNoticePhoto();
  const [draft, setDraft] = useState(emptyDraft);
  useSheetContents([road.op, draft]);
  const [isUploading, setUploading] = useState(false);
  const [saved, setSaved] = useState({ waybill: '', photos: 0 });
  /** The chosen step as it went out first, unless the server has refused it since. */
  const [sent, setSent] = useState<{ order: Order; draft: StepDraft } | null>(null);

  const { step, op } = road;
  const { phase } = saving;
  const isLocked = phase === 'saving' || isUploading;
  const allowed = isShipping(order) ? shippingOps(order) : [];
  // 'error' falls back to 'idle' by itself after a while; in both, no save is running and none has
  // just succeeded.
  const isWaiting = phase === 'idle' || phase === 'error';

  const doneWith = (done: ShippingOp): StepSuccess => {
    const isHandover = done === 'handoff';
    return {
      label: `${opTitles[done]}: تم`,
      offer: isHandover,
      receipt: (isHandover && notice.value?.receipt) || null,
    };
  };

  // The captain was told that it failed, or took too long: the order tells that it is there. What was typed since is not.
  const isThere =
    op && sent && isWaiting && hasComeToShow(op, sent.order, order) && sameValue(sent.draft, draft);
  // Reads the newest `op` and draft state when it runs, while the effect below depends on
  // `isThere` alone and so reports once each time that turns true.
  const tellThere = useEffectEvent(() => op && saving.succeed(doneWith(op)));
  useEffect(() => {
    if (isThere) tellThere();
  }, [isThere]);

  // A refresh may have moved the parcel on.
  if (op && !isThere && !allowed.includes(op) && isWaiting) road.forgetOp();

  // A tick vouches for what the customer heard, not for what a refresh has put in its place.
  const agreement = agreementOf(order);
  const [heard, setHeard] = useState(agreement);
  const isSameInfo = agreement.info === heard.info;
  const isSameAmount = agreement.amount === heard.amount;
  // Setting state during render makes React render again at once, and the new `heard` ends the
  // loop. If only the amount has changed, `infoOk` keeps its value and `amountOk` becomes false.
  if (!isSameInfo || !isSameAmount) {
    setHeard(agreement);
    setDraft(({ infoOk, amountOk, ...now }) => ({
      ...now,
      infoOk: infoOk && isSameInfo,
      amountOk: amountOk && isSameAmount,
    }));
  }

  const change = (changes: Partial<StepDraft>) => setDraft((now) => ({ ...now, ...changes }));

  const choose = (next: ShippingOp) => {
    if (next === 'reassign') return onReassign?.();
    // Choosing the same step again keeps what was typed.
    if (next !== op) setDraft(draftForOtherStep);
    setSent(null);
    saving.restart();
    // The step must be set before the move: on arrival, `go` refuses a form that has no step.
    road.takeOp(next);
    road.go('form');
  };

  const back = () => {
    if (isLocked) return;
    saving.clear();
    road.go(step === 'confirm' ? 'form' : 'choose');
  };
  // While locked, the handler stays in place and does nothing.
  useBack('sheet', step !== 'choose' && phase !== 'success' ? back : null);

  const record = (recorded: ShippingOp) => {
    const receipt = notice.value?.receipt.id ?? null;
    // A retry keeps the first attempt's order, as the comparison needs the order from before
    // anything was sent.
    setSent(sent ?? { order, draft });
    return saving.save(
      () =>
        onRun(recorded, stepFields(recorded, draft, receipt, company)).catch((failure: unknown) => {
          // After a network error the server may still have recorded the step, so `sent` stays.
          // Another failure is a refusal and puts back the earlier value: null on a first attempt.
          if (!(failure instanceof NetworkError)) setSent(sent);
          throw failure;
        }),
      () => {
        if (recorded === 'handoff')
          setSaved(({ photos }) => ({ waybill: normalizeWaybill(draft.waybill), photos: photos + 1 }));
        return doneWith(recorded);
      },
    );
  };

  const submit = () => {
    if (!op || readonly || phase === 'saving') return;
    // The photo is kept outside the draft, so its id is added for the check.
    const issue = stepIssue(op, { ...draft, receiptId: notice.value?.receipt.id ?? null });
    if (issue) return saving.fail(issue.message, issue);
    // Only the form turns to the last look; the press made there falls through to `record`.
    if (shippingOpRules[op].final && step === 'form') return road.go('confirm');
    void record(op);
  };

  const amend = (value: CapturedReceipt | null) => {
    amended.onChange(value);
    // Null is handed to the photo above but adds no photo and reports no success.
    if (!value) return;
    setSaved((now) => ({ ...now, photos: now.photos + 1 }));
    saving.succeed(
      { label: 'تم تحديث الإشعار', offer: true, receipt: value.receipt },
      'تم تحديث إشعار الشحن',
    );
    // The success is already shown, so a failure here is swallowed rather than left as an
    // unhandled rejection.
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
    setUploading: (isBusy: boolean) => {
      if (isBusy) saving.clearIssue();
      setUploading(isBusy);
    },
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
