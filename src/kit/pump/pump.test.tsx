/*
 * Renders the counter and the meter and follows them through time with fake timers. What is spoken
 * is checked right after a change, while the drawn slots are counted before and after their
 * animation.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { PumpCounter } from './pump-counter';
import { PumpMeter } from './pump-meter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Advancing inside act lets React apply the state that finished animations set before the next
 * check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a counter widens and shrinks with its figure, and says it at once', async () => {
  const counter = (value: number) => <PumpCounter value={value} color="black" />;
  const { rerender } = render(counter(1234));
  // Counts drums by the start of their strip of figures. Hidden elements are included because the
  // row is hidden from screen readers.
  const drums = () => screen.queryAllByText(/^0 1 2/, { includeHiddenElements: true }).length;
  const commas = () => screen.queryAllByText(',', { includeHiddenElements: true }).length;
  rerender(counter(999));
  expect(screen.getByLabelText('999 ل.س')).toBeOnTheScreen();
  // The thousands digit and the comma are still shrinking, so four drums and a comma stand there
  // although 999 is already spoken.
  expect([drums(), commas()]).toEqual([4, 1]);
  await wait(250);
  expect([drums(), commas()]).toEqual([3, 0]);

  // A figure that is hidden while it shrinks must not come back with what had left it.
  rerender(counter(1234));
  await wait(300);
  rerender(counter(999));
  rerender(<PumpCounter value={999} color="black" hidden />);
  await wait(300);
  // Showing the figure mounts its slots anew. The two that were leaving are still in state, so
  // they shrink once more and must then be gone.
  rerender(counter(999));
  await wait(250);
  expect([drums(), commas()]).toEqual([3, 0]);

  // The amount changes together with hiding, and neither the spoken text nor a drum gives it away.
  rerender(<PumpCounter value={1000} color="black" currency="" hidden />);
  expect(screen.getByLabelText('المبلغ مخفي')).toBeOnTheScreen();
  expect(drums()).toBe(0);
});

test('a meter warns once when the request goes over, but not while it is hidden', async () => {
  const onHaptic = jest.fn();
  const meter = (props: Partial<ComponentProps<typeof PumpMeter>>) => (
    <OlvessaUIProvider>
      <PumpMeter available={1000} onHaptic={onHaptic} {...props} />
    </OlvessaUIProvider>
  );
  const { rerender } = render(meter({ requested: 250 }));
  expect(screen.getByLabelText('المتاح للقبض 750 ليرة سورية')).toBeOnTheScreen();
  expect(screen.getByText('من أصل 1,000 ل.س', { includeHiddenElements: true })).toBeOnTheScreen();

  // Both requests are over 1000, so there is one crossing and one haptic; the spoken excess
  // follows the second, 1200 − 1000 = 200.
  rerender(meter({ requested: 1150.5 }));
  rerender(meter({ requested: 1200 }));
  await wait(400);
  expect(screen.getByLabelText('المبلغ المطلوب أكثر من المتاح بـ 200 ليرة سورية')).toBeOnTheScreen();
  expect(onHaptic.mock.calls).toEqual([['warning']]);

  rerender(meter({ requested: 1200, hidden: true }));
  expect(screen.getByLabelText('المتاح للقبض مخفي')).toBeOnTheScreen();
  // Still over and still hidden: a higher request must not bring a second haptic.
  rerender(meter({ requested: 1300, hidden: true }));
  await wait(400);
  expect(onHaptic).toHaveBeenCalledTimes(1);
});
