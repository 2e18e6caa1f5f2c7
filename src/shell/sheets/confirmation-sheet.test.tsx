import { render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { testOrder } from '@/domain/order-fixture';
import { drawnHost } from '@/shell/frame/drawn-host.fixture';
import { ConfirmationSheet } from './confirmation-sheet';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('without a connection a delivery that was not sent is not called on its way', () => {
  const confirmation = {
    title: 'تأكيد التسليم',
    message: '',
    delivery: testOrder(),
    work: async () => undefined,
  };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ConfirmationSheet host={drawnHost({ confirmation, readonly: true })} />
    </SafeAreaProvider>,
  );
  expect(screen.getByRole('alert')).toHaveTextContent('التأكيد يحتاج اتصالاً بالإنترنت.');
  expect(screen.getByRole('button', { name: 'تأكيد التسليم بالضغط المطوّل' })).toBeDisabled();
  expect(screen.queryByText('جارٍ تسجيل التسليم…')).toBeNull();
  expect(screen.getByRole('button', { name: 'إلغاء' })).toBeEnabled();
});
