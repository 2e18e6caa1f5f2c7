/*
 * Shows the forms and confirmations an order passes through on delivery: confirming, changing
 * status or price, checking or switching the payment, and the receipt. They share one sample
 * order, except the payment check, which uses a late one. Variants are made by spreading changes
 * over a copy, so the shared samples are never altered.
 */
import { normalizePreferences } from '@/domain/preferences';
import { methodChange } from '@/domain/shipping/payment-method';
import { DeliveryConfirm } from '@/orders/delivery/delivery-confirm';
import { PriceForm } from '@/orders/forms/price-form';
import { StatusForm } from '@/orders/forms/status-form';
import { MethodConfirm } from '@/orders/payment/method-confirm';
import { PaymentConfirmSheet } from '@/orders/payment/payment-confirm-sheet';
import { PaymentMethodSheet } from '@/orders/payment/payment-method-sheet';
import { DeliveryReceipt } from '@/orders/receipt/delivery-receipt';
import type { Exhibit } from '../exhibit';
import { late, onTheWay } from '../sample-orders';

const ignore = () => undefined;
const { order } = onTheWay;
const currency = 'ل.س';

/**
 * Builds the confirmation from a hold preference, optional order changes and a pending flag. The
 * preference arrives as text and goes through the same normalizing step as other preferences, so
 * the form receives a full set.
 */
const delivery = (deliveryHold: string, changes: Partial<typeof order> = {}, pending = false) => (
  <DeliveryConfirm
    order={{ ...order, ...changes }}
    currency={currency}
    prefs={normalizePreferences({ deliveryHold })}
    pending={pending}
    readonly={false}
    error=""
    onCancel={ignore}
    onConfirm={ignore}
  />
);

/**
 * Method and status belong together: this pair describes an order already paid in advance. The
 * const assertion keeps the literal types that the order fields expect.
 */
const prepaid = { payment_method: 'shamcash_prepaid', payment_status: 'paid' } as const;

export const exhibits: Exhibit[] = [
  {
    name: 'delivery-confirm',
    // Compares a hold of "2", a swipe on a prepaid order, and a hold of "3" while the confirmation
    // is pending.
    draw: () => (
      <>
        {delivery('2')}
        {delivery('swipe', prepaid)}
        {delivery('3', {}, true)}
      </>
    ),
  },
  {
    name: 'status-form',
    draw: () => <StatusForm order={order} busy={false} onSave={ignore} />,
  },
  {
    name: 'price-form',
    // The same form in request and direct mode. Saving is async and resolves to 0 without storing
    // anything.
    draw: () => (
      <>
        <PriceForm order={order} mode="request" busy={false} currency={currency} onSave={async () => 0} />
        <PriceForm order={order} mode="direct" busy={false} currency={currency} onSave={async () => 0} />
      </>
    ),
  },
  {
    name: 'payment-confirm',
    // Overrides the payment to prepaid but still pending, the situation in which it has to be
    // confirmed before delivery.
    draw: () => (
      <PaymentConfirmSheet
        forDelivery
        order={{ ...late.order, payment_method: 'shamcash_prepaid', payment_status: 'pending' }}
        currency={currency}
        onClose={ignore}
        onDone={ignore}
        onChangeMethod={ignore}
      />
    ),
  },
  {
    name: 'payment-method',
    draw: () => <PaymentMethodSheet order={order} currency={currency} onClose={ignore} onDone={ignore} />,
  },
  {
    name: 'method-confirm',
    // The figures agree with one another: collection goes from 0 to 5,000 and the total from
    // 85,000 to 90,000, so both rise by 5,000. Changing one pair alone would describe an
    // inconsistent switch. The names of the two methods are passed separately, as text.
    draw: () => (
      <MethodConfirm
        change={methodChange(
          {
            collection_before: 0,
            collection_after: 5000,
            total_before: 85_000,
            total_after: 90_000,
            reconfirm: true,
          },
          currency,
        )}
        current="شام كاش مسبقاً"
        chosen="نقداً لشركة الشحن"
      />
    ),
  },
  {
    name: 'receipt',
    // The receipt needs a delivered order, so the status is overridden on a copy. With hasNext
    // set, the way to the next order is shown as well.
    draw: () => (
      <DeliveryReceipt
        order={{ ...order, status: 'delivered' }}
        currency={currency}
        captain="سامر الخطيب"
        hasNext
        onNext={ignore}
        onClose={ignore}
      />
    ),
  },
];
