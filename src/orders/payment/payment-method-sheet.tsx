/*
 * Lets the captain move an order to another payment method and add a reason. Picking a card sets
 * the method; for a carried order useMethodChange then asks what that does to the fee and the
 * total, and saving waits for the answer. If the answer holds a fee or a reconfirm value, a review
 * step replaces the cards with MethodConfirm before the save button appears. Saving runs through
 * useAttempt, makes the chosen method the current one and reports to onDone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import type { Order, PaymentResult } from '@/domain/records/order';
import { isShipping } from '@/domain/shipping/stages';
import { findPayment } from '@/domain/traces';
import { ChoiceCards } from '@/kit/choice/choice-cards';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { OrderLine } from '@/orders/widgets/order-line';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { NoteField } from '@/ui/fields/note-field';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { Icon } from '@/ui/icons/icon';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ChangeSummary } from './change-summary';
import { MethodConfirm } from './method-confirm';
import { methodOptions, methodTitles } from './method-options';
import { useMethodChange } from './use-method-change';
import { usePaymentAccount } from './use-payment-account';

interface PaymentMethodSheetProps {
  order: Order;
  currency: string;
  onClose: () => void;
  /** `text` says what changed, for a carried order. */
  onDone: (result: PaymentResult, text?: string) => void;
}

/** Changes how an order is paid; where that costs somebody money, after a last look. */
export function PaymentMethodSheet({ order, currency, onClose, onDone }: PaymentMethodSheetProps) {
  const isCarried = isShipping(order);
  // The order may show the new method before the sheet has closed.
  const [current, setCurrent] = useState(order.payment_method ?? 'cash');
  const account = usePaymentAccount();
  const { alert, setAlert, send } = useAttempt(onClose);
  // Starts on the current method, so isNew is false and saving stays disabled until another card
  // is picked.
  const [method, setMethod] = useState(current);
  const [note, setNote] = useState('');
  useSheetContents([method, note]);
  const [isReviewing, setReviewing] = useState(false);

  const isNew = method !== current;
  // The method is passed only for a carried order with a new choice. Undefined makes the hook ask
  // nothing and report no loading, so going back to the current card drops the change at once,
  // even while a quote is under way. setAlert is a dependency of the hook's effect and must keep
  // its identity between renders, or each render would ask again.
  const { change, isLoading } = useMethodChange({
    order: order.id,
    method: isCarried && isNew ? method : undefined,
    currency,
    onError: setAlert,
  });
  // A change with both fields null can be saved directly; either one being set asks for the review
  // first. An order that is not carried has no change at all, so it never takes the extra step.
  const needsReview = change !== undefined && (change.fee !== null || change.reconfirm !== null);
  // The account is undefined until it is known, so the test is for null alone: the prepaid card
  // stays open while the answer is on its way.
  const options = methodOptions({ isCarried, current, lacksAccount: account === null });

  // The cards report a plain string, so the key is looked up among the options to get a
  // PaymentMethod, and an unknown key changes nothing. The alert is cleared because it may speak
  // of the quote for the former choice.
  const choose = (key: string) => {
    const option = options.find((one) => one.key === key);
    if (!option) return;
    setAlert('');
    setReviewing(false);
    setMethod(option.key);
  };
  // The lookup reads a missing payment_method as cash, just as the current method does above.
  // Without that, a saved change to cash would not be recognised on an order that stores no
  // method.
  const save = () =>
    send(
      [method, note],
      (request) => api.changePaymentMethod(order.id, method, note, request),
      findPayment(order.id, ({ payment_method }) => (payment_method ?? 'cash') === method),
      (result) => {
        // From the next render on, isNew is false and the quote is dropped. The change read in the
        // next line is still the one from the render that made this callback, so its done text
        // reaches the owner.
        setCurrent(method);
        onDone(result, change?.done);
      },
    );

  // The key changes with the step, so React mounts the footer anew instead of reusing the state of
  // the buttons from the step before.
  const footer = (
    <Settled key={String(isReviewing)}>
      <AlertLine text={alert} />
      {needsReview && !isReviewing ? (
        <Button
          testID="payment-method-review"
          label="مراجعة التغيير"
          icon="checkc"
          onPress={() => setReviewing(true)}
        />
      ) : (
        <StateButton
          testID="payment-method-save"
          label={isReviewing && change ? change.confirm : 'حفظ طريقة الدفع'}
          doneLabel="حُفظت الطريقة"
          icon="checkc"
          disabled={!isNew || isLoading}
          onPress={save}
        />
      )}
      {isReviewing && (
        <Button outline testID="payment-method-back" label="رجوع" onPress={() => setReviewing(false)} />
      )}
    </Settled>
  );

  // Taken from the same set as the card titles, so the names in the review match the ones the
  // captain picked from.
  const titles = methodTitles(isCarried);
  return (
    <Sheet
      title={isReviewing ? 'تأكيد تغيير طريقة الدفع' : 'تغيير طريقة الدفع'}
      onClose={onClose}
      footer={footer}
    >
      <View testID="payment-method-sheet" style={{ gap: 14 }}>
        <OrderLine order={order} />
        {isReviewing && change ? (
          <MethodConfirm change={change} current={titles[current]} chosen={titles[method]} />
        ) : (
          <>
            <ChoiceCards
              testID="payment-methods"
              label="طريقة الدفع"
              options={options}
              value={method}
              onChange={choose}
            />
            {isLoading && <ChangeLoading />}
            {change && <ChangeSummary key={method} change={change} />}
            <NoteField
              testID="payment-method-note"
              label="سبب التغيير"
              placeholder="سبب التغيير (يظهر للإدارة والمسوّقة)"
              maxLength={500}
              height={70}
              value={note}
              onChange={setNote}
            />
            <WhoHears isCarried={isCarried} />
          </>
        )}
      </View>
    </Sheet>
  );
}

const ChangeLoading = () => (
  <View
    accessible
    aria-busy
    aria-label="جارٍ حساب أثر التغيير"
    testID="method-change-loading"
    style={{ gap: 8, alignItems: 'flex-end' }}
  >
    <SkeletonBlock width="60%" height={16} />
    <SkeletonBlock height={44} />
  </View>
);

/**
 * The words about the collection fee and the new total are added for a carried order only, the one
 * kind for which a quote is fetched.
 */
function WhoHears({ isCarried }: { isCarried: boolean }) {
  const { colors, s } = useTheme();
  const more = isCarried ? ' مع مبلغ رسوم التحصيل والإجمالي الجديد' : '';
  return (
    <View style={[s.row, { alignItems: 'flex-start' }]}>
      <Icon name="bell" size={18} color={colors.muted} />
      <Text style={[s.muted, { flex: 1 }]}>{`يصل التغيير للإدارة والمسوّقة${more}، ويظهر في سجل الطلب.`}</Text>
    </View>
  );
}
