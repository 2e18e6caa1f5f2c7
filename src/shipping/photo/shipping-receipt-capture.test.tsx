/*
 * Takes the capture form through an upload that gets no answer, the giving up, and a retry that
 * succeeds. Timers are faked, so the 45 seconds cost no real time. The recorded calls show at the
 * end that both attempts carried the same request.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { testOrder } from '@/domain/order-fixture';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { ShippingReceiptCapture } from './shipping-receipt-capture';
import { useNoticePhoto } from './use-notice-photo';

jest.useFakeTimers();
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
/**
 * The async form inside act lets promises settled by a timer reach the screen before the next
 * expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const file = { uri: 'file:///notice.jpg', name: 'notice.jpg', mimeType: 'image/jpeg', size: 9 };
const receipt: ShippingReceipt = {
  id: 'stored',
  bucket: 'notices',
  path: 'a.jpg',
  mime_type: 'image/jpeg',
  created_at: '2025-03-02T08:00:00Z',
};

const onBusy = jest.fn();
/**
 * Stays pending, so only the time limit can end the first attempt.
 */
const upload = jest.fn((..._sent: unknown[]) => new Promise<ShippingReceipt>(() => undefined));

/**
 * Starts with a picture already taken, which spares the test the camera. The picture goes once a
 * value is stored.
 */
function Form() {
  const photo = useNoticePhoto();
  return (
    <ShippingReceiptCapture
      {...photo}
      taken={photo.value ? null : { file, request: 'same' }}
      order={testOrder({ id: 'o' })}
      kind="handoff"
      onBusy={onBusy}
      upload={upload}
    />
  );
}

test('a stalled upload is given up and sent again under its request', async () => {
  render(<Form />);
  await user.press(screen.getByRole('button', { name: 'استخدم هذه الصورة' }));
  await pass(9_000);
  expect(screen.getByText(/لا تغلق النافذة/)).toBeOnTheScreen();
  expect(onBusy).toHaveBeenLastCalledWith(true);
  // With the 9,000 before, this makes 45,000: the moment of giving up.
  await pass(36_000);
  expect(screen.getByText(/الاتصال بطيء ولم يكتمل الرفع/)).toBeOnTheScreen();
  expect(onBusy).toHaveBeenLastCalledWith(false);

  upload.mockResolvedValue(receipt);
  await user.press(screen.getByRole('button', { name: 'أعد المحاولة' }));
  // Outlasts the 480 for which the success shows.
  await pass(500);
  expect(screen.getByLabelText('تم رفع إشعار الشحن')).toBeOnTheScreen();
  expect(upload.mock.calls).toEqual([
    ['o', file, 'handoff', 'same'],
    ['o', file, 'handoff', 'same'],
  ]);
});
