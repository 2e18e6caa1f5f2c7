/*
 * Builds the choice cards for how an order can be paid. A carried order gets two methods with
 * their own titles and glow, any other order gets three. Each method and its detail text become
 * one card, which marks the current method and may be barred with a reason. methodTitles picks the
 * matching set of names, and the method sheet uses it as well.
 */
import { paymentLabels } from '@/domain/orders/order-payment';
import type { PaymentMethod } from '@/domain/records/order';
import { shippingMethodGlow, shippingMethodTitles } from '@/domain/shipping/payment-method';
import type { ChoiceOption } from '@/kit/choice/choice-card';
import { Icon } from '@/ui/icons/icon';
import { NO_ACCOUNT } from './account-box';

type Details = readonly (readonly [PaymentMethod, string])[];

const byCaptain: Details = [
  ['cash', 'يدفع الزبون نقداً عند التسليم.'],
  ['shamcash_cod', 'يحوّل الزبون لحسابك عند التسليم.'],
  ['shamcash_prepaid', 'يحوّل الزبون قبل التوصيل، ثم تؤكد الدفع.'],
];

const byCarrier: Details = [
  ['cash', 'يدفع الزبون الإجمالي لشركة الشحن عند الاستلام من فرعها.'],
  ['shamcash_prepaid', 'يحوّل الزبون لرمز شام كاش الإدارة قبل الشحن، وتؤكده الإدارة.'],
];

export const methodTitles = (isCarried: boolean) => (isCarried ? shippingMethodTitles : paymentLabels);

export interface MethodOption extends ChoiceOption {
  key: PaymentMethod;
}

interface Situation {
  isCarried: boolean;
  current: PaymentMethod;
  /** It is known that the captain has no account to transfer to. */
  lacksAccount: boolean;
}

export function methodOptions({ isCarried, current, lacksAccount }: Situation): MethodOption[] {
  const titles = methodTitles(isCarried);
  return (isCarried ? byCarrier : byCaptain).map(([method, detail]) => {
    const isCurrent = method === current;
    // The prepaid card is barred when the captain has no account to receive the transfer. The
    // current method is exempt: with lacksAccount true, a cash order shows shamcash_prepaid
    // disabled, while an order already on shamcash_prepaid keeps it enabled.
    const isBarred = !isCarried && method === 'shamcash_prepaid' && lacksAccount && !isCurrent;
    return {
      key: method,
      title: titles[method],
      detail: isCurrent ? `الطريقة الحالية · ${detail}` : detail,
      icon: <Icon name={method === 'shamcash_prepaid' ? 'hourglass' : 'wallet'} size={18} />,
      glow: isCarried ? shippingMethodGlow[method] : undefined,
      ...(isBarred && { disabled: true, reason: NO_ACCOUNT }),
      testID: `method-${method}`,
    };
  });
}
