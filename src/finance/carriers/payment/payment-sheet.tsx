/*
 * Loads one payment by its id, shows it and lets it be voided with a reason. The footer's first
 * button opens the reason field, the second step sends it through voidOnce, and show or explain
 * takes the outcome. The voided record then replaces the loaded one in the sheet and is handed to
 * the parent. After a lost answer isUncertain stays set until a void succeeds, and closing passes
 * it on.
 */
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { alreadyVoided } from '@/domain/carriers/carrier-payment';
import type { AmountFormat } from '@/domain/money';
import type { CarrierPayment } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { SheetEnd } from '@/finance/carriers/widgets/sheet-end';
import { useBusy } from '@/finance/carriers/widgets/use-busy';
import { useBack } from '@/platform/back';
import { clock } from '@/platform/clock';
import { haptic } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { NoteField } from '@/ui/fields/note-field';
import { ListLoading } from '@/ui/loading/list-loading';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { PaymentFacts } from './payment-facts';

interface Props {
  id: Id;
  m: AmountFormat;
  readonly: boolean;
  onBusy: (busy: boolean) => void;
  /** Uncertain when the payment may have been voided without an answer. */
  onClose: (uncertain: boolean) => void;
  onVoided: (payment: CarrierPayment) => void;
}

/** Voids a payment; one that was voided before, as by a call whose answer was lost, counts as done. */
async function voidOnce(payment: CarrierPayment, reason: string): Promise<CarrierPayment> {
  try {
    // The await matters: without it a rejected call would leave the function without reaching the
    // catch.
    return await api.voidCarrierPayment(payment.id, reason);
  } catch (error) {
    // A lost answer is passed on, because it does not tell whether the payment was voided. Other
    // errors are passed on too, unless their message says that it was voided before.
    if (error instanceof NetworkError || !alreadyVoided(messageOf(error))) throw error;
    // The refusal brings no record, so the payment is asked for again. If that fails as well, the
    // one in hand has to do.
    const known = (await api.carrierPayment(payment.id).catch(() => null)) ?? payment;
    if (known.voided_at) return known;
    // The record still looks valid here although the server called it voided, so the mark is
    // filled in locally. The time and reason are those of this attempt and may differ from what
    // the server holds. Without voided_at the footer would offer voiding again.
    return { ...known, voided_at: new Date(clock.now()).toISOString(), void_reason: reason };
  }
}

/** A payment that the captain received from a carrier, and the way to take it back. */
export function PaymentSheet({ id, m, readonly, onBusy, onClose, onVoided }: Props) {
  const { colors, s } = useTheme();
  const loaded = useAnswer(id, () => api.carrierPayment(id));
  const [voided, setVoided] = useState<CarrierPayment>();
  const [isVoiding, setVoiding] = useState(false);
  // Stepping back from the form does not clear this, so a typed reason is still there when the
  // form is reopened.
  const [reason, setReason] = useState('');
  const [isWorking, hold] = useBusy(onBusy);
  const [isUncertain, setUncertain] = useState(false);
  const [failure, setFailure] = useState('');
  const scroller = useRef<ScrollView>(null);
  // The voided record goes first, since the loaded answer may still describe the payment as it
  // stood before.
  const payment = voided ?? loaded.answer;
  // The loading error counts only while there is no payment to show; after that the line belongs
  // to failed voids.
  const message = payment ? failure : loaded.error;
  // Back closes the reason form, but not during a call, when the form has to wait for its answer.
  useBack('screen', isVoiding && !isWorking ? () => setVoiding(false) : null);

  const show = (result: CarrierPayment) => {
    setUncertain(false);
    setVoided(result);
    setVoiding(false);
    onVoided(result);
    haptic('success');
  };
  const explain = (error: unknown) => {
    const isLost = error instanceof NetworkError;
    if (isLost) setUncertain(true);
    setFailure(isLost ? 'لم يصل الرد. اضغط «إلغاء الدفعة» مرة أخرى؛ لن تُلغى مرتين.' : messageOf(error));
  };

  // Takes the payment as an argument because the footer has already made sure that it exists and
  // is not voided. The button stays disabled for a reason of spaces alone, so the trimmed text is
  // not empty.
  function doVoid(standing: CarrierPayment) {
    setFailure('');
    hold(true);
    void voidOnce(standing, reason.trim())
      .then(show, explain)
      .finally(() => hold(false));
  }

  // There is no footer while loading, for a reader, or once the payment is voided, so a success
  // removes the buttons by itself.
  const footer =
    payment && !payment.voided_at && !readonly ? (
      isVoiding ? (
        <>
          <Button
            color={colors.dangerAction}
            label={isWorking ? 'جارٍ الإلغاء…' : 'إلغاء الدفعة'}
            disabled={isWorking || reason.trim() === ''}
            onPress={() => doVoid(payment)}
          />
          <Button outline label="تراجع" disabled={isWorking} onPress={() => setVoiding(false)} />
        </>
      ) : (
        <Button outline icon="undo" label="إلغاء دفعة سُجّلت بالخطأ" onPress={() => setVoiding(true)} />
      )
    ) : undefined;

  // The end of the sheet serves both the form and the message, so a loading error appears there
  // even when nothing is being voided.
  return (
    <BackSheet
      title={payment ? `دفعة #${payment.payment_no}` : 'دفعة'}
      closeDisabled={isWorking}
      scrollRef={scroller}
      onClose={() => onClose(isUncertain)}
      footer={footer && <Settled key={String(isVoiding)}>{footer}</Settled>}
    >
      {payment ? (
        <PaymentFacts payment={payment} m={m} />
      ) : (
        loaded.isAsking && <ListLoading label="جارٍ تحميل الدفعة" count={2} />
      )}
      {(isVoiding || message !== '') && (
        <SheetEnd scroller={scroller}>
          {isVoiding && (
            <>
              <Text style={{ fontWeight: '700' }}>سبب الإلغاء</Text>
              <NoteField
                label="سبب إلغاء الدفعة"
                placeholder="مثلاً: سُجّلت مرتين"
                maxLength={300}
                autoFocus
                value={reason}
                disabled={isWorking}
                onChange={setReason}
              />
              <Text style={s.muted}>تعود طلباتها غير مقبوضة، وتبقى الدفعة في السجل ملغاة.</Text>
            </>
          )}
          <AlertLine text={message} />
        </SheetEnd>
      )}
    </BackSheet>
  );
}
