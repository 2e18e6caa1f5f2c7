/*
 * Renders the lens layer alone and checks which list of orders it draws its examples from.
 */
import { render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { StatusChip } from '@/contract/host-state';
import { testOrder } from '@/domain/order-fixture';
import { drawnHost } from './drawn-host.fixture';
import { Layers } from './layers';

jest.useFakeTimers();

/**
 * Given in advance, because the provider otherwise waits for a native measurement before it
 * renders its children.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const parcel = testOrder({ customer_name: 'هبة الشامي', fulfillment_type: 'shipping' });

test.each<[StatusChip, boolean]>([
  ['postponed', true],
  ['assigned', false],
])('the sorting of "%s" is tried out on the orders of that list: parcels %s', (listTab, isListed) => {
  // The same parcel is in both lists, so only listTab can account for the different outcome of the
  // two cases.
  const lists = { listTab, activeOrders: [parcel], postponedOrders: [parcel], shippingOn: true };
  const host = drawnHost({ ...lists, lensOpen: true, screen: 'orders' });
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Layers host={host} names={['lens']} />
    </SafeAreaProvider>,
  );
  expect(screen.queryByText(parcel.customer_name) !== null).toBe(isListed);
});
