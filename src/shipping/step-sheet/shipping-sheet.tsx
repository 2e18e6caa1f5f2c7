/*
 * Puts the whole sheet together for one order and decides what is visible from two parts of
 * useShippingSteps: the road, with the current step and op, and the saving, with its phase, issue
 * and success. A step runs from 'choose' through 'form', and 'confirm' where there is a review, to
 * success; 'update' is a side path for amending the notice photo. The body stacks head, banner and
 * content, and the footer carries the button that submits. The draft lives in the hook, so the
 * component derives its values afresh on each render.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany, ShippingDueRow } from '@/domain/records/shipping';
import { shippingOpRules } from '@/domain/shipping/steps';
import { ScreenTransition } from '@/kit/content/screen-transition';
import { latestReceipt, needsReceiptUpdate } from '@/shipping/photo/notice-files';
import { ShippingReceiptCapture } from '@/shipping/photo/shipping-receipt-capture';
import { Settled } from '@/ui/controls/settled';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { Sheet } from '@/ui/sheet/sheet';
import { ChooseStep } from './choices/choose-step';
import { FooterButton } from './footer-button';
import { CompactHead } from './head/compact-head';
import { OrderHead } from './head/order-head';
import { parcelView } from './head/parcel-view';
import { ReadonlyBanner } from './readonly-banner';
import { StepDone } from './step-done';
import { bearerOf } from './step-fields';
import { StepFooter } from './step-footer';
import { StepForm } from './step-form';
import { StepHeader } from './step-header';
import { StepReview } from './step-review';
import { opTitles } from './step-texts';
import { UpdateBanner } from './update-banner';
import { UpdateStep } from './update-step';
import { useCarrier, useReceipts } from './use-parcel-facts';
import { useSheetScroll } from './use-sheet-scroll';
import { type RunStep, useShippingSteps } from './use-shipping-steps';

interface ShippingSheetProps {
  order: Order;
  currency?: string;
  readonly?: boolean;
  /** Records a step; the message of its failure is shown. */
  onRun: RunStep;
  /** Without it the content stands by itself, in no sheet. */
  onClose?: () => void;
  /**
   * Reassigning is offered only with this callback and reassignAvailable together.
   */
  onReassign?: () => void;
  onChangeMethod?: () => void;
  /** Another order could exchange its parcel with this one. */
  reassignAvailable?: boolean;
  due?: ShippingDueRow | null;
  pickupTemplate?: string;
  company?: ShippingCompany;
  phoneCountry?: string;
  /** The amended notice was stored. */
  onReceiptUpdated?: () => Promise<unknown>;
}

/** A parcel's way from the first call to the customer until the money or the goods are back. */
export function ShippingSheet({
  order,
  currency = '',
  readonly = false,
  onRun,
  onClose,
  onReassign,
  onChangeMethod,
  reassignAvailable = false,
  due = null,
  pickupTemplate,
  company,
  phoneCountry,
  onReceiptUpdated,
}: ShippingSheetProps) {
  // Resolved before everything else, because the steps, the bearer and the share context work with
  // carrier.company and not with the company prop.
  const carrier = useCarrier(order, company);
  const steps = useShippingSteps({
    order,
    company: carrier.company,
    readonly,
    onRun,
    onReassign,
    onReceiptUpdated,
  });
  const { road, saving, draft, saved, isLocked } = steps;
  const { step, op } = road;
  const { phase, success } = saving;
  // Photos stored from this sheet go in beside the order, so the choice of the latest one does not
  // rest on the order prop alone.
  const receipt = latestReceipt(useReceipts(order, saved.photos, readonly));
  const view = parcelView(order, currency);
  // A bearer picked in the draft wins; while it is null, the carrier's default is what the form
  // and the review receive.
  const bearer = bearerOf(draft, carrier.company);
  // A waybill saved just now replaces the one on the order, which may still be the order from
  // before the handover.
  const shareContext = {
    order: saved.waybill ? { ...order, waybill_no: saved.waybill } : order,
    company: carrier.company,
    country: phoneCountry,
  };

  // Success gets a name of its own here because the step can stay the same when a save succeeds,
  // and the scroll hook would then see no change of content.
  const { scroller, onLayout } = useSheetScroll({
    content: success ? 'success' : step,
    issue: saving.issue,
    isCameraOpen: steps.notice.isCameraOpen || steps.amended.isCameraOpen,
  });

  // Filled by Sheet through closeRef, so closing from inside takes the sheet's own way out.
  // Without a sheet it stays null and close does nothing.
  const sheetClose = useRef<() => void>(null);
  const close = () => sheetClose.current?.();
  // Lets the timer call the current close without listing it as a dependency, which would restart
  // the timer on each render.
  const closeNow = useEffectEvent(close);
  // A success that offers sharing stays open until the captain closes it; any other one closes
  // after a delay.
  const closesItself = success !== null && !success.offer;
  useEffect(() => {
    if (!closesItself) return;
    const timer = setTimeout(() => closeNow(), shippingMotion.closeAfterSuccess);
    // Stops the timer when the sheet unmounts or the success goes away, so it cannot close a sheet
    // that has moved on. The effect depends on the boolean, so a new success object of the same
    // kind does not restart the delay.
    return () => clearTimeout(timer);
  }, [closesItself]);

  const filling = () => {
    // Narrows op for the lookups below; without one there is nothing to fill in.
    if (!op) return null;
    const { glyph, tone } = shippingOpRules[op];
    const isReview = step === 'confirm';
    const title = isReview ? 'راجع قبل التأكيد' : opTitles[op];
    // Form and review get the same draft, bearer and amounts, so the review shows exactly what was
    // entered.
    const shared = { op, draft, bearer, view, currency };
    return (
      <View style={{ gap: 14 }}>
        <StepHeader title={title} glyph={glyph} tone={tone} disabled={isLocked} onBack={steps.back} />
        {isReview ? (
          <StepReview {...shared} />
        ) : (
          <StepForm
            {...shared}
            order={order}
            issue={saving.issue}
            shake={saving.fieldShake}
            locked={isLocked}
            onChange={steps.change}
            onMend={saving.clearIssue}
            isCameraOpen={steps.notice.isCameraOpen}
            photo={
              <ShippingReceiptCapture
                {...steps.notice}
                order={order}
                kind="handoff"
                onChange={steps.changePhoto}
                onBusy={steps.setUploading}
                readonly={readonly || phase === 'saving'}
                error={saving.issue?.field === 'receipt' ? saving.issue.message : ''}
              />
            }
          />
        )}
      </View>
    );
  };

  const content = () => {
    switch (step) {
      // The update banner is left out once an amended photo is present, even if the order still
      // asks for one. ChooseStep gets close instead of onClose, and only if there is a sheet to
      // close.
      case 'choose':
        return (
          <ChooseStep
            order={order}
            allowed={steps.allowed}
            canReassign={reassignAvailable && onReassign !== undefined}
            readonly={readonly}
            onChoose={steps.choose}
            onClose={onClose && close}
          >
            {needsReceiptUpdate(order) && !steps.amended.value && (
              <UpdateBanner readonly={readonly} onPress={steps.openUpdate} />
            )}
          </ChooseStep>
        );
      case 'update':
        return (
          <UpdateStep
            order={order}
            photo={steps.amended}
            readonly={readonly}
            locked={isLocked}
            onBack={steps.back}
            onBusy={steps.setUploading}
            onAmend={steps.amend}
          />
        );
      case 'form':
      // Both steps share one view; filling tells them apart by the step.
      case 'confirm':
        return filling();
    }
  };

  // The full head appears only while choosing; during a step and after success the compact one
  // takes its place. StepDone stands outside the view that fades with road.opacity, so a faded
  // road cannot hide it.
  const body = (
    <View testID="shipping-sheet" onLayout={onLayout} style={{ gap: 16 }}>
      {step === 'choose' && !success ? (
        <OrderHead
          {...view}
          order={order}
          currency={currency}
          readonly={readonly}
          due={due}
          carrier={carrier}
          receipt={receipt}
          shareContext={shareContext}
          pickupTemplate={pickupTemplate}
          onChangeMethod={onChangeMethod}
        />
      ) : (
        <CompactHead {...view} order={order} due={due} />
      )}
      {readonly && <ReadonlyBanner />}
      {success ? (
        <StepDone success={success} receipt={receipt} shareContext={shareContext} readonly={readonly} />
      ) : (
        <Animated.View style={{ opacity: road.opacity }}>
          <ScreenTransition kind={road.kind} transitionKey={step} fill={false}>
            {content()}
          </ScreenTransition>
        </Animated.View>
      )}
    </View>
  );

  const footer = () => {
    // Only a success with an offer needs a button, since the other kind closes by itself; without
    // a sheet there is nothing to close.
    if (success)
      return success.offer && onClose && <FooterButton quiet label="تم" phase="idle" onPress={close} />;
    // Choosing and updating act through their own controls and have no footer.
    if (!op || (step !== 'form' && step !== 'confirm')) return null;
    // The key remounts the footer between form and confirm, so no state inside it carries over to
    // the final button.
    return (
      <Settled key={step}>
        <StepFooter
          op={op}
          isFinal={step === 'confirm'}
          phase={phase}
          message={saving.message}
          readonly={readonly}
          isUploading={steps.isUploading}
          shake={saving.footerShake}
          onPress={steps.submit}
        />
      </Settled>
    );
  };

  // Body and footer are stacked directly here, which is also how the tests render them.
  if (!onClose)
    return (
      <View style={{ gap: 16 }}>
        {body}
        {footer()}
      </View>
    );
  // Closing is disabled under the same lock as the back button and the fields.
  return (
    <Sheet
      title={`شحن الطلب #${order.order_no}`}
      closeDisabled={isLocked}
      closeRef={sheetClose}
      scrollRef={scroller}
      onClose={onClose}
      footer={footer()}
    >
      {body}
    </Sheet>
  );
}
