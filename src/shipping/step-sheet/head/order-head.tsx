/*
 * Lays out the full head of the shipping sheet, from the heading and the amounts down to the
 * carrier, the waybill and sharing. It computes no amounts or texts of the parcel itself: they
 * arrive ready in the ParcelView props, while the carrier and the receipt are looked up by the
 * caller. Several blocks depend on their data, so an order without a stage, for example, gets
 * neither the stage line nor the journey.
 */
import { View } from 'react-native';
import { canChangePayment } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import type { ShippingDueRow, ShippingReceipt } from '@/domain/records/shipping';
import { defaultPickupReminderTemplate } from '@/domain/shipping/notices';
import { ShippingJourney } from '@/shipping/journey/shipping-journey';
import { PickupReminder } from '@/shipping/sharing/pickup-reminder';
import { ShareActions } from '@/shipping/sharing/share-actions';
import type { ShareContext } from '@/shipping/sharing/share-context';
import { AmountRows } from '@/shipping/step-sheet/amount-rows';
import type { Carrier } from '@/shipping/step-sheet/use-parcel-facts';
import { PillButton } from '@/shipping/widgets/pill-button';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AmountBlock } from './amount-block';
import { CompanyLine } from './company-line';
import type { ParcelView } from './parcel-view';
import { StageLine } from './stage-line';
import { WaybillLine } from './waybill-line';

/**
 * Extends ParcelView so that the sheet can spread the result of parcelView straight into the
 * props.
 */
interface OrderHeadProps extends ParcelView {
  order: Order;
  currency: string;
  readonly: boolean;
  /**
   * Goes to the stage line for any state; only the state 'pickup' also brings up the reminder,
   * which takes its days from here.
   */
  due: ShippingDueRow | null;
  carrier: Carrier;
  /**
   * Null leaves out the share actions.
   */
  receipt: ShippingReceipt | null;
  shareContext: ShareContext;
  pickupTemplate?: string;
  /**
   * The button needs more than this callback: the sheet must not be read-only and canChangePayment
   * must accept the order.
   */
  onChangeMethod?: () => void;
}

/** Everything about the parcel, over the steps to choose from. */
export function OrderHead(props: OrderHeadProps) {
  const { order, currency, readonly, due, carrier, receipt, shareContext, onChangeMethod } = props;
  // The pickup template is read from props further down with ||, so an empty one falls back to the
  // default just like a missing one.
  const { heading, glyph, amounts, amountText } = props;
  const { s } = useTheme();
  const { shipping_stage: stage, waybill_no: waybill } = order;
  return (
    <View testID="shipping-head" style={{ gap: 12 }}>
      <View style={s.row}>
        <ShippingGlyph key={glyph} name={glyph} size={28} />
        <Text role="heading" style={{ flex: 1, fontSize: 18, fontWeight: '700' }}>
          {heading}
        </Text>
      </View>
      <AmountBlock amounts={amounts} amountText={amountText} />
      <AmountRows amounts={amounts} currency={currency} />
      {onChangeMethod && !readonly && canChangePayment(order) && (
        <PillButton kind="outline" icon="swap" label="تغيير طريقة الدفع" onPress={onChangeMethod} />
      )}
      {stage && (
        <>
          <StageLine stage={stage} due={due} />
          <ShippingJourney stage={stage} />
        </>
      )}
      <CompanyLine {...carrier} />
      {waybill && <WaybillLine waybill={waybill} trackingUrl={carrier.company?.tracking_url} />}
      {receipt && <ShareActions context={shareContext} receipt={receipt} readonly={readonly} />}
      {due?.state === 'pickup' && (
        <PickupReminder
          context={shareContext}
          template={props.pickupTemplate || defaultPickupReminderTemplate}
          days={due.days}
          readonly={readonly}
        />
      )}
    </View>
  );
}
