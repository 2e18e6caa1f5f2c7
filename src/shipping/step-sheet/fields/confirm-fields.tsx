/*
 * Lays out the order's details for reading aloud, and below them two boxes for the customer's
 * agreement. Both flags come in as props: a press on a CheckRow buzzes and hands the opposite flag
 * to onInfo or onAmount, and the new state returns with the parent's next render. The boxes and
 * the error share one animated view, so a shake moves them together while the details above stay
 * put.
 */
import { Animated, View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { ShippingAmounts } from '@/domain/shipping/amounts';
import { AmountRows } from '@/shipping/step-sheet/amount-rows';
import { fullAddress } from '@/shipping/step-sheet/head/parcel-view';
import { Line } from '@/shipping/step-sheet/line';
import { buzz } from '@/shipping/widgets/buzz';
import { FieldError } from '@/ui/fields/field-error';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';
import { CheckRow } from './check-row';

interface ConfirmFieldsProps {
  order: Order;
  /**
   * `prepaid` in here picks the wording of the second box: consent to paying in advance, or to
   * paying the company together with its collection fee.
   */
  amounts: ShippingAmounts;
  currency: string;
  /**
   * Already formatted. The same string is shown as the total and quoted in the second box, so both
   * name the same sum.
   */
  amountText: string;
  infoOk: boolean;
  amountOk: boolean;
  error: string;
  /** Sideways offset. */
  shake: Animated.Value;
  locked: boolean;
  onInfo: (on: boolean) => void;
  onAmount: (on: boolean) => void;
}

/** What the captain reads to the customer, and what the customer agrees to. */
export function ConfirmFields(props: ConfirmFieldsProps) {
  const { order, amounts, currency, amountText, infoOk, amountOk, error, shake, locked } = props;
  const { colors, s } = useTheme();
  // An empty address drops its line, just as an empty phone number does.
  const address = fullAddress(order);
  // Builds a press handler instead of acting at once: `toggle(props.onInfo, true)` gives a
  // function that calls onInfo(false) when pressed.
  const toggle = (tell: (on: boolean) => void, on: boolean) => () => {
    buzz('select');
    tell(!on);
  };
  return (
    <View style={{ gap: 12 }}>
      <View style={{ gap: 6, padding: 14, borderRadius: 18, backgroundColor: colors.soft }}>
        <Line label="الزبون" value={order.customer_name} />
        {order.customer_phone !== '' && <Line ltr label="الهاتف" value={order.customer_phone} />}
        {address !== '' && <Line label="العنوان" value={address} />}
        <View style={[s.row, { justifyContent: 'space-between' }]}>
          <Text style={[s.muted, { flexShrink: 0 }]}>الإجمالي</Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={{
              fontSize: fitFont(amountText, 22),
              fontWeight: '700',
              textAlign: 'left',
              fontVariant: ['tabular-nums'],
            }}
          >
            {amountText}
          </Text>
        </View>
        <AmountRows amounts={amounts} currency={currency} />
      </View>
      <Animated.View style={{ gap: 10, transform: [{ translateX: shake }] }}>
        <CheckRow
          on={infoOk}
          label="المعلومات صحيحة"
          detail="الاسم والهاتف والعنوان كما قالها الزبون"
          disabled={locked}
          onToggle={toggle(props.onInfo, infoOk)}
        />
        <CheckRow
          on={amountOk}
          label="المبلغ مؤكد"
          detail={
            amounts.prepaid
              ? `الزبون وافق على ${amountText} ويدفعه بشام كاش مسبقاً`
              : `الزبون وافق على دفع ${amountText} للشركة مع رسوم التحصيل`
          }
          disabled={locked}
          onToggle={toggle(props.onAmount, amountOk)}
        />
        <FieldError message={error} />
      </Animated.View>
    </View>
  );
}
