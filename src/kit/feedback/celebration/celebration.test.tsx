/*
 * Tests the dialog from outside, through the order of its callbacks and what is on screen, and the
 * layout function by its numbers. `open` renders a dialog that logs its callbacks into `events`,
 * and `set` renders it again with other props. Fake timers let `wait` stop in the middle of a
 * fade.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Modal, View } from 'react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { Celebration } from './celebration';
import { celebrationLayout } from './celebration-layout';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

type Props = Partial<ComponentProps<typeof Celebration>>;

/**
 * Props given to `set` are laid over the defaults here, not over those of the previous call:
 * whatever isn't repeated falls back to its default.
 */
function open(reduceMotion: boolean, first: Props) {
  const events: string[] = [];
  const dialog = (props: Props) => (
    <OlvessaUIProvider reduceMotion={reduceMotion}>
      <Celebration
        visible
        eyebrow="مكافأة"
        title="وصلتِ إلى الهدف!"
        art={<View />}
        primary={{ label: 'استلام', busyLabel: 'جارٍ الاستلام…', onPress: () => events.push('press') }}
        onClose={() => events.push('close')}
        onShown={() => events.push('shown')}
        onHidden={() => events.push('hidden')}
        {...props}
      />
    </OlvessaUIProvider>
  );
  const { rerender } = render(dialog(first));
  return { events, set: (props: Props) => rerender(dialog(props)) };
}

test.each([false, true])(
  'a dialog shown again on its way out stays (reduced motion: %s)',
  async (reduced) => {
    const { events, set } = open(reduced, { visible: false });
    expect(screen.queryByText('وصلتِ إلى الهدف!')).toBeNull();
    set({ visible: true });
    await wait(600);
    set({ visible: false });
    await wait(100);
    set({ visible: true });
    await wait(1000);
    // The second `shown` belongs to the return. No `hidden` lies between them, because the exit
    // was interrupted after 100 ms and never completed.
    expect(events).toEqual(['shown', 'shown']);
    expect(screen.getByText('وصلتِ إلى الهدف!')).toBeOnTheScreen();

    // The exit takes 200 ms, so the title is still there after 150 ms and gone after 350 ms.
    set({ visible: false });
    await wait(150);
    expect(screen.getByText('وصلتِ إلى الهدف!')).toBeOnTheScreen();
    await wait(200);
    expect(events).toEqual(['shown', 'shown', 'hidden']);
    expect(screen.queryByText('وصلتِ إلى الهدف!')).toBeNull();
  },
);

test('a dialog whose action runs cannot be closed by hand, only by its owner', async () => {
  const { events, set } = open(false, {});
  const back = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  const busy = { label: 'استلام', busyLabel: 'جارٍ الاستلام…', busy: true, onPress: () => undefined };
  set({ primary: busy });
  back();
  fireEvent.press(screen.getByRole('button', { name: 'إغلاق' }));
  expect(screen.getByRole('button', { name: 'جارٍ الاستلام…' })).toBeDisabled();
  expect(events).toEqual(['shown']);

  // Leaving out `primary` brings back the idle action, so the back request now reaches `onClose`.
  set({ problem: 'تعذّر الاستلام' });
  expect(screen.getByRole('alert')).toBeOnTheScreen();
  back();
  expect(events).toEqual(['shown', 'close']);
  // The owner's `visible: false` takes effect even though the action is busy again.
  set({ primary: busy, visible: false });
  await wait(400);
  expect(events).toEqual(['shown', 'close', 'hidden']);
});

// In the first case the card is min(640, 768) = 640 wide, the picture round(0.42 × 640) = 269 wide
// and min(352, 300) = 300 high.
test.each([
  [800, 400, { isWide: true, cardWidth: 640, heroWidth: 269, heroHeight: 300 }],
  [360, 640, { isWide: false, cardWidth: 328, heroWidth: 328, heroHeight: 172, titleSize: 24 }],
  [390, 844, { isWide: false, cardWidth: 358, heroHeight: 212, titleSize: 27 }],
])('on %d by %d the dialog is laid out to fit', (width, height, layout) =>
  expect(celebrationLayout({ width, height, density: 'comfortable' })).toMatchObject(layout),
);
