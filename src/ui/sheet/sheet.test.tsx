/*
 * Presses the buttons of a rendered `Sheet` and lets fake time run to see when `onClose` is
 * called. No outlet is mounted, so the portal draws the sheet in place.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Sheet } from './sheet';

jest.useFakeTimers();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 30, right: 0, bottom: 20, left: 0 },
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * One second outlasts the closing run of at most 160 ms, after which `onClose` is due.
 */
const settle = () => act(() => jest.advanceTimersByTime(1000));

test('a busy sheet stays open, and one that holds its close is closed by its owner alone', () => {
  const onClose = jest.fn();
  const closeRef = createRef<() => void>();
  const sheet = (isBusy: boolean) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <Sheet
        title="تعديل"
        onClose={onClose}
        holdClose={() => true}
        closeRef={closeRef}
        closeDisabled={isBusy}
      >
        <Text>محتوى</Text>
      </Sheet>
    </SafeAreaProvider>
  );
  render(sheet(true));
  press('إغلاق');
  // This way never asks `holdClose`, so `closeDisabled` alone keeps the sheet open here.
  closeRef.current?.();
  settle();

  screen.rerender(sheet(false));
  // The backdrop is enabled now, and it is the true from `holdClose` that stops the press.
  press('إغلاق النافذة');
  settle();
  expect(onClose).not.toHaveBeenCalled();

  act(() => closeRef.current?.());
  settle();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a closing sheet neither closes what took its place nor anything once it is gone', () => {
  const closes = { first: jest.fn(), second: jest.fn() };
  const sheet = (of: keyof typeof closes) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <Sheet title={of} onClose={closes[of]}>
        <Text>محتوى</Text>
      </Sheet>
    </SafeAreaProvider>
  );
  render(sheet('first'));
  press('إغلاق');
  // The same `Sheet` instance gets a new `onClose` during the closing run; the run still calls the
  // one it was given when it began.
  screen.rerender(sheet('second'));
  settle();
  expect(closes.first).toHaveBeenCalledTimes(1);

  press('إغلاق');
  // The end of the run finds the sheet unmounted and returns before it calls `onClose`.
  screen.unmount();
  settle();
  expect(closes.second).not.toHaveBeenCalled();
});
