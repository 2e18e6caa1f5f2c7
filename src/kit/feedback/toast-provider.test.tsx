/*
 * Tests the toasts through the public hook, inside the real provider and cards. `toasts` mounts
 * them and wraps `show` and `dismiss` in `act`, and `pass` moves the fake clock, so countdowns and
 * exits run without waiting.
 */
import { act, fireEvent, renderHook, screen, userEvent } from '@testing-library/react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { useToast } from './toast-context';
import { ToastProvider } from './toast-provider';

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * The texts on screen from top to bottom, labels of actions included.
 */
const titles = () => screen.queryAllByText(/./).map((text) => text.props.children);

function toasts(reduceMotion = false) {
  const { result } = renderHook(useToast, {
    wrapper: ({ children }) => (
      <OlvessaUIProvider reduceMotion={reduceMotion}>
        <ToastProvider>{children}</ToastProvider>
      </OlvessaUIProvider>
    ),
  });
  return {
    show(item: Parameters<typeof result.current.show>[0]) {
      // Carries the id out of the `act` callback.
      let id = 0;
      act(() => {
        id = result.current.show(item);
      });
      return id;
    },
    dismiss: (id: number) => act(() => result.current.dismiss(id)),
  };
}

test('keeps the three newest, and dismisses by id', () => {
  const { show, dismiss } = toasts();
  expect(['a', 'b', 'c', 'd'].map((title) => show({ title }))).toEqual([1, 2, 3, 4]);
  expect(titles()).toEqual(['b', 'c', 'd']);
  dismiss(3);
  // The first toast was already pushed out by the fourth, so dismissing it changes nothing.
  dismiss(1);
  expect(titles()).toEqual(['b', 'd']);
});

test('each leaves when its own time is up, whatever comes and goes meanwhile', () => {
  const { show } = toasts();
  show({ title: 'short', durationMs: 2600 });
  pass(2000);
  show({ title: 'usual' });
  // Now at 2550 ms, 50 before the short one's time is up. The next step ends at 2850 and leaves
  // 250 ms for its exit, while the usual one is 850 ms old.
  pass(550);
  expect(titles()).toEqual(['short', 'usual']);
  pass(300);
  expect(titles()).toEqual(['usual']);
  pass(3000);
  expect(titles()).toEqual([]);
});

test('a problem with a way out waits for the press, which is answered once', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const retry = jest.fn();
  // Reduced motion, so the card is gone right after the press, with no exit to wait for.
  const { show } = toasts(true);
  show({ title: 'lost', meaning: 'problem', action: { label: 'retry', onPress: retry } });
  // The counterpart: without an action a problem times out like the others.
  show({ title: 'known', meaning: 'problem' });
  pass(60_000);
  expect(titles()).toEqual(['lost', 'retry']);
  await user.press(screen.getByText('retry'));
  expect(retry).toHaveBeenCalledTimes(1);
  expect(titles()).toEqual([]);
});

test('an action runs once, though its card can still be pressed while it leaves', () => {
  const undo = jest.fn();
  const { show } = toasts();
  show({ title: 'gone', action: { label: 'undo', onPress: undo } });
  fireEvent.press(screen.getByText('undo'));
  // Shorter than the exit, so the button is still there to be found and pressed.
  pass(100);
  fireEvent.press(screen.getByText('undo'));
  expect(undo).toHaveBeenCalledTimes(1);
});

test('shows nothing outside a provider', () => {
  // 0 comes from the context's default; ids from a provider start at 1.
  expect(renderHook(useToast).result.current.show({ title: 'a' })).toBe(0);
});
