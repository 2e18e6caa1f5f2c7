/*
 * Plugs the stock hold panel into the host as the `hold` sheet. HoldSheet finds the hold to show
 * and turns the panel's callbacks into host actions: closing the sheet, navigating, asking the
 * server, showing a message and refreshing.
 */
import { View } from 'react-native';
import type { Plug, SheetProps } from '@/contract/plug';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { StockHoldPanel } from './stock-hold-panel';

function HoldSheet({ host, request, order }: SheetProps<'hold'>) {
  const close = () => host.closeSheet(request);
  // The host's current map comes first; the hold carried by the request serves only when the map
  // has none for this order.
  const hold = host.holdMap.get(order.id) ?? request.hold;
  if (!hold) return <NoLongerWaiting onClose={close} />;
  return (
    <StockHoldPanel
      hold={hold}
      readonly={host.readonly}
      confirm={() => host.api.confirmStock(order.id)}
      onSupply={host.openSupply}
      onTransfer={(transferId) => {
        // The sheet is closed first, and the transfer id is set before navigating to the
        // transfers.
        close();
        host.set({ transferId });
        host.navigate('stock-transfers');
      }}
      onInvoice={() => {
        close();
        host.navigate('stock-invoices');
      }}
      onCleared={() => {
        close();
        host.show(`اكتمل مخزون الطلب #${order.order_no}`);
        // The order is shown as it was until the next refresh succeeds.
        host.store.refreshAfterChange().catch(() => undefined);
      }}
    />
  );
}

const NoLongerWaiting = ({ onClose }: { onClose: () => void }) => (
  <View style={{ gap: 16 }}>
    <Text style={{ textAlign: 'center' }}>لم يعد الطلب ينتظر مخزوناً</Text>
    <Button label="إغلاق" outline onPress={onClose} />
  </View>
);

/**
 * The key is the order's id.
 */
export const plug: Plug = {
  sheets: { hold: { title: () => 'توفر المخزون', key: ({ order }) => order.id, Sheet: HoldSheet } },
};
