/*
 * Renders the card without an overview, first as loading and then as failed. After the failure the
 * loading label must be gone, and a dash must stand where the amount would be.
 */
import { render, screen } from '@testing-library/react-native';
import { maskedAmount } from '@/domain/money';
import { CustodyCard } from './custody-card';

test('a balance that could not be loaded is not said to be loading', () => {
  const props = { hidden: false, currency: 'ل.س', m: maskedAmount(false, 'ل.س'), onFormed: jest.fn() };
  const loading = 'جارٍ التحميل';
  const { rerender } = render(<CustodyCard {...props} isLoading hasFailed={false} />);
  expect(screen.getByLabelText(loading)).toBeVisible();
  rerender(<CustodyCard {...props} isLoading={false} hasFailed />);
  expect(screen.queryByLabelText(loading)).toBeNull();
  expect(screen.getByText('—')).toBeVisible();
});
