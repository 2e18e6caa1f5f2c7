/*
 * Decides what fills the orders page. An arrangement under way takes all of it; otherwise `mode`
 * chooses between the list for carriers and the captain's own, and the switcher above them is
 * there only while `shippingOn` is set.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { ModeStage } from '@/shipping/switcher/mode-stage';
import { ShippingSwitcher } from '@/shipping/switcher/shipping-switcher';
import { ArrangeScreen } from './arranging/arrange-screen';
import { OrderList } from './list/order-list';
import { ShippingList } from './shipping-list';

/** The captain's orders: to deliver, to hand to a carrier, or to put into an order of their own. */
export function OrdersScreen({ host }: { host: Host }) {
  const { arrange, mode } = host;
  // The draft is also the sign that arranging goes on. Returning here takes the lists off the
  // screen, and the clean-up of `useListScroll` then resets the scroll flags in the host.
  if (arrange) return <ArrangeScreen host={host} draft={arrange} />;
  return (
    <View style={{ flex: 1 }}>
      {host.shippingOn && (
        <View style={{ paddingHorizontal: 16, paddingTop: 4, paddingBottom: 8 }}>
          <ShippingSwitcher
            mode={mode}
            onChange={(next) => void host.chooseMode(next)}
            deliveryCount={host.deliveryCount}
            shippingCount={host.shippingCount}
            shippingUrgent={host.shippingUrgentCount}
          />
        </View>
      )}
      <ModeStage mode={mode}>
        {mode === 'shipping' ? <ShippingList host={host} /> : <OrderList host={host} />}
      </ModeStage>
    </View>
  );
}
