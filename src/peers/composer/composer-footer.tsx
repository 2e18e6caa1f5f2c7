/*
 * Renders the buttons at the foot of the composer, in one of two forms that the composer picks
 * between. One stands while a send runs or its outcome is open, the other leads through steps 0 to
 * 2 and sends from the last. Neither holds state: both read the composition and hand every press
 * to a callback.
 */
import type { PeerTransferKind } from '@/domain/records/peer';
import { peerUnits } from '@/peers/rules/drafts';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import type { Composition } from './composition';

interface SendingFooterProps {
  state: Composition;
  readonly: boolean;
  onVerify: () => void;
  onReview: () => void;
  onRepeat: () => void;
}

/** While a send runs, and until its outcome is known. */
export function SendingFooter({ state, readonly, onVerify, onReview, onRepeat }: SendingFooterProps) {
  const { isRunning, pending, current } = state;
  // Running comes first, so no button can be pressed while an answer is awaited.
  if (isRunning)
    return (
      <PeerWaiting
        label={pending?.action === 'correct' ? 'نحفظ التصحيح' : 'نسجّل العملية ونحجزها'}
        detail="ستظهر النتيجة بعد رد الخادم"
      />
    );
  // `current` is filled after a refused verification, when the server holds a transfer under the
  // same id. From then on reviewing takes the place of repeating.
  return (
    <>
      <Button label="التحقق واستئناف الإرسال نفسه" disabled={readonly} onPress={onVerify} />
      {current ? (
        <Button outline label="فتح السجل الحالي لإعادة المراجعة" disabled={readonly} onPress={onReview} />
      ) : (
        <Button outline label="إعادة الإرسال بالمرجع نفسه" disabled={readonly} onPress={onRepeat} />
      )}
    </>
  );
}

interface StepFooterProps {
  step: number;
  state: Composition;
  isCorrection: boolean;
  readonly: boolean;
  /** There is nothing to go on with yet. */
  isBlocked: boolean;
  onNext: () => void;
  onSend: () => void;
  onBack: () => void;
}

/**
 * Cash ignores the units; a stock draft of 3 units reads "مراجعة السلة · 3 قطعة".
 */
const reviewLabel = (kind: PeerTransferKind, units: number) =>
  kind === 'cash' ? 'مراجعة التحويل' : `مراجعة السلة · ${units} قطعة`;

export function StepFooter({
  step,
  state: { draft },
  isCorrection,
  readonly,
  isBlocked,
  onNext,
  onSend,
  onBack,
}: StepFooterProps) {
  // The forward label is worked out on step 2 as well, where the send button replaces it.
  const { kind } = draft;
  const next = step === 0 ? 'متابعة إلى التفاصيل' : reviewLabel(kind, peerUnits(draft));
  return (
    <Settled key={step}>
      {step === 2 ? (
        <Button
          icon={kind === 'cash' ? 'wallet' : 'box'}
          label={isCorrection ? 'حفظ التصحيح وإعادة المراجعة' : 'إرسال وحجز حتى تأكيد المستلم'}
          disabled={readonly}
          onPress={onSend}
        />
      ) : (
        <Button forward label={next} disabled={readonly || isBlocked} onPress={onNext} />
      )}
      {step > 0 && (
        <Button
          outline
          label={isCorrection && step === 1 ? 'رجوع لتفاصيل العملية' : 'رجوع للتعديل'}
          onPress={onBack}
        />
      )}
    </Settled>
  );
}
