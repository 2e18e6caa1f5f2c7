/*
 * Checks what a delivery confirmation says when the connection is gone, before and after it was
 * sent. Both tests draw the same readonly host and differ only in confirmBusy, which marks the
 * work as running.
 */
import { render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { testOrder } from '@/domain/order-fixture';
import { drawnHost } from '@/shell/frame/drawn-host.fixture';
import { ConfirmationSheet } from './confirmation-sheet';

jest.useFakeTimers();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

function openWithoutConnection(confirmBusy: boolean) {
  const confirmation = {
    title: 'تأكيد التسليم',
    message: '',
    delivery: testOrder(),
    // Never called here: the running state comes from confirmBusy, not from a press.
    work: async () => undefined,
  };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ConfirmationSheet host={drawnHost({ confirmation, confirmBusy, readonly: true })} />
    </SafeAreaProvider>,
  );
}

test('without a connection a delivery that was not sent is not called on its way', () => {
  openWithoutConnection(false);
  expect(screen.getByRole('alert')).toHaveTextContent('التأكيد يحتاج اتصالاً بالإنترنت.');
  expect(screen.getByRole('button', { name: 'تأكيد التسليم بالضغط المطوّل' })).toBeDisabled();
  // Disabled for want of a connection must not read as being in progress. Cancelling needs no
  // connection, so it stays enabled.
  expect(screen.queryByText('جارٍ تسجيل التسليم…')).toBeNull();
  expect(screen.getByRole('button', { name: 'إلغاء' })).toBeEnabled();
});

test('a delivery that was sent before the connection went is not asked for one', () => {
  openWithoutConnection(true);
  expect(screen.getByText('جارٍ تسجيل التسليم…')).toBeOnTheScreen();
  // The request is already under way, so the demand for a connection would mislead.
  expect(screen.queryByRole('alert')).toBeNull();
});
