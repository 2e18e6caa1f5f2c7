/*
 * Checks when the copy button shows its confirmation and when that goes away, on fake timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { copyText } from '@/platform/clipboard';
import { CopyButton } from './copy-button';

jest.useFakeTimers();

/**
 * Async, so that the copy awaited in the press handler has settled before the test goes on.
 */
const copy = () => act(async () => fireEvent.press(screen.getByRole('button')));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a copy is confirmed for a moment, which a second one does not lengthen', async () => {
  render(<CopyButton value="0944" label="رقم الهاتف" />);
  await copy();
  expect(copyText).toHaveBeenCalledWith('0944');
  pass(1000);
  await copy();
  expect(screen.getByText('تم النسخ')).toBeTruthy();
  // Now 1600 ms have passed since the first copy but only 600 since the second, so a second copy
  // that started the time anew would still show the words.
  pass(600);
  expect(screen.queryByText('تم النسخ')).toBeNull();
  expect(screen.getByLabelText('نسخ رقم الهاتف')).toBeTruthy();
});

test('a copy that the phone refuses confirms nothing', async () => {
  jest.mocked(copyText).mockResolvedValueOnce(false);
  render(<CopyButton value="0944" label="رقم الهاتف" />);
  await copy();
  expect(screen.queryByText('تم النسخ')).toBeNull();
});
