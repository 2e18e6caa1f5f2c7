/*
 * Drives the preview bar through one whole visit: fetch, progress, hold, confirmation and restart.
 * The platform modules are mocked, while the controller and previewOperations are the real ones,
 * so the shared operation count in the test also steers the button.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { config } from '@/core/config';
import { previewOperations } from '@/core/preview/preview-operations';
import { confirmAlert } from '@/platform/alert';
import { scriptUpdates } from '@/platform/script-updates';
import { PreviewTools } from './preview-tools';

jest.mock('@/platform/alert', () => ({ confirmAlert: jest.fn(async () => true) }));
jest.mock('@/platform/script-updates', () => ({
  scriptUpdates: {
    isEnabled: () => true,
    check: jest.fn(async () => ({ isAvailable: true, isRollBack: false })),
    fetch: jest.fn(),
    reload: jest.fn(async () => undefined),
  },
  // With updateId null the bar shows its fallback revision text. The progress of 0.426 is rounded
  // from 42.6 to the 43 that the status must end with.
  useScriptUpdates: () => ({ updateId: null, isPending: false, progress: 0.426 }),
}));

jest.useFakeTimers();

const status = () => screen.getByTestId('captain-preview-status');
const button = () => screen.getByTestId('captain-preview-action');

test('a preview is fetched, and restarts the application only when nothing is under way', async () => {
  Object.assign(config, { quickPreview: true });
  // The promise executor replaces this at once when the mock is set up, so the test decides when
  // the download ends.
  let finishDownload = () => {};
  jest.mocked(scriptUpdates.fetch).mockReturnValue(
    new Promise((resolve) => {
      finishDownload = () => resolve({ isNew: true, isRollBack: false });
    }),
  );
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  render(<PreviewTools />);
  expect(screen.getByText('تأسيسية · captain-preview')).toBeOnTheScreen();
  await user.press(button());
  expect(status()).toHaveTextContent(/ · 43٪$/);
  await act(async () => finishDownload());

  act(() => previewOperations.change(1));
  expect(button()).toBeDisabled();
  expect(status()).toHaveTextContent('انتظر اكتمال العملية الحالية قبل تطبيق المعاينة');
  // The count is shared module state: the same amount has to be taken off again before the button
  // is released.
  act(() => previewOperations.change(-1));
  await user.press(button());
  expect(confirmAlert).toHaveBeenCalled();
  expect(scriptUpdates.reload).toHaveBeenCalled();
});
