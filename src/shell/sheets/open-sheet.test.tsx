import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { testOrder } from '@/domain/order-fixture';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { drawnHost } from '@/shell/frame/drawn-host.fixture';
import { plugged } from '@/shell/plugs';
import { OpenSheet } from './open-sheet';

jest.useFakeTimers();

// Set before any render, since OpenSheet looks its sheets up by kind. The outcome entry is always
// pointless, which forces the second case.
plugged.sheets = {
  details: {
    title: () => 'تفاصيل الطلب',
    Sheet: ({ order }) => <Text>{order.customer_name}</Text>,
  },
  outcome: { isPointless: () => true, Sheet: () => null },
};

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const opened = testOrder({ customer_name: 'الاسم القديم' });
const closeSheet = jest.fn();
// The mock is shared, so calls from one test must not count in the next.
beforeEach(() => closeSheet.mockClear());

test('a sheet shows its order as it is now and closes only its own request', async () => {
  const sheet = { kind: 'details', order: opened } as const;
  // Same order with a new name: showing the old one would mean the request's copy was drawn.
  const snapshot = testSnapshot({ orders: [{ ...opened, customer_name: 'الاسم الجديد' }] });
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <OpenSheet host={drawnHost({ sheet, snapshot, closeSheet })} />
    </SafeAreaProvider>,
  );
  expect(screen.getByText('الاسم الجديد')).toBeOnTheScreen();

  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.press(screen.getByRole('button', { name: 'إغلاق' }));
  // Fake time doesn't move by itself, so what closing schedules within 200 ms runs here.
  act(() => jest.advanceTimersByTime(200));
  expect(closeSheet).toHaveBeenCalledWith(sheet);
});

test('a request that a refresh left without anything to show ends', () => {
  const sheet = { kind: 'outcome', order: opened } as const;
  render(<OpenSheet host={drawnHost({ sheet, closeSheet })} />);
  // Nothing is pressed, so the call has to come from rendering alone.
  expect(closeSheet).toHaveBeenCalledWith(sheet);
});
