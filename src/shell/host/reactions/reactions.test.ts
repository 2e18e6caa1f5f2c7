/*
 * Mounts the host's hooks one by one with renderHook and checks what they do to the host as time
 * passes or its state changes. The timers are fake, so pass moves the time and lets waiting
 * promises finish. Where a hook takes its input as arguments, rerender hands it the new values;
 * the others follow the host themselves.
 */
import { act, renderHook } from '@testing-library/react-native';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { type ForegroundState, foreground } from '@/platform/foreground';
import { testHost } from '@/shell/host/host.fixture';
import { useClock } from './use-clock';
import { usePushBinding } from './use-push-binding';
import { useSaleCatalog } from './use-sale-catalog';
import { useSeenOrders } from './use-seen-orders';
import { useToastTimer } from './use-toast-timer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * pass(0) moves no time but lets answers that are already due arrive.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('the clock stands still while the list is scrolled, which draws nothing, and starts anew afterwards', async () => {
  const { host } = testHost();
  const start = host.get().now;
  const passed = () => host.get().now - start;
  renderHook(() => useClock(host));
  // One second short of the tick of 30 seconds, so the clock has not moved yet.
  await pass(29_000);
  const drawn = host.drawn();
  host.set({ listScrolling: true });
  await pass(60_000);
  expect(passed()).toBe(0);
  expect(host.drawn()).toBe(drawn);
  host.set({ listScrolling: false });
  // The interval starts from zero after the scrolling, so a full 30 seconds are needed. The tick
  // then reads the real clock and catches up: 29 + 60 + 30 = 119 seconds.
  await pass(30_000);
  expect(passed()).toBe(119_000);
});

test('a captain without notifications gets them at the next return to the application, and then no more', async () => {
  const { host } = testHost();
  // The first attempt, made on mounting, fails; later calls reach the host's own enable.
  const enable = jest.spyOn(host.push, 'enable').mockRejectedValueOnce(new Error('busy'));
  let turn = (_: ForegroundState) => {};
  jest.spyOn(foreground, 'onChange').mockImplementation((listener) => {
    turn = listener;
    return () => undefined;
  });
  renderHook(() => usePushBinding(host, 'salma', true));
  for (const [state, attempts] of [
    ['background', 1],
    ['active', 2],
    ['active', 2],
  ] as const) {
    // Lets the attempt before settle, as its outcome decides whether the next return tries again.
    await pass(0);
    turn(state);
    expect(enable).toHaveBeenCalledTimes(attempts);
  }
  expect(enable).toHaveBeenCalledWith(false);
});

test('a newer toast gets its own time', async () => {
  const { host, show } = testHost();
  show('الأول');
  const { rerender } = renderHook(() => useToastTimer(host, host.get().toast, false));
  await pass(3000);
  show('الثاني');
  rerender({});
  // 6000 ms after the first toast, 3000 after the second: a timer kept from the first would have
  // cleared it by now.
  await pass(3000);
  expect(host.get().toast?.text).toBe('الثاني');
  await pass(600);
  expect(host.get().toast).toBeNull();
});

test('the news of an earlier sheet outlasts a question that hides it', async () => {
  const { host } = testHost();
  host.set({ toast: { text: 'حُفظت خطتك', error: false, isOverSheets: true } });
  const { rerender } = renderHook((isAsking: boolean) => useToastTimer(host, host.get().toast, isAsking), {
    initialProps: true,
  });
  // Far longer than a toast lasts, yet the time does not run while the question is open.
  // Afterwards it gets its full 3600 ms.
  await pass(10_000);
  expect(host.get().toast?.text).toBe('حُفظت خطتك');
  rerender(false);
  await pass(3600);
  expect(host.get().toast).toBeNull();
});

test('products that arrive after the sale screen was left are dropped', async () => {
  const { host, api } = testHost();
  const tea = { id: 'tea', name: 'شاي', admin_price: 10, available: 2 };
  api.catalog
    .mockResolvedValueOnce([tea])
    .mockRejectedValueOnce(new Error('مغلق'))
    .mockResolvedValueOnce([tea]);
  const { rerender } = renderHook((captain: string | null) => useSaleCatalog(host, captain), {
    initialProps: 'salma',
  });
  // The captain becomes null before the first answer has arrived, so that answer must not reach
  // the state.
  rerender(null);
  await pass(0);
  expect(host.get().products).toBeNull();

  rerender('salma');
  await pass(0);
  expect(host.get().catalogError).toBe('مغلق');
});

test('a list remembers what it showed first', () => {
  const { host, publish } = testHost();
  renderHook(() => useSeenOrders(host));
  const key = host.lists().listKey;
  // The key is unchanged, so the empty day does not replace the remembered order. Another tab
  // changes the key, and the set is taken anew from the orders of that moment.
  publish({ snapshot: testSnapshot({ orders: [] }) });
  expect(host.get().seenOrders).toEqual({ key, known: new Set(['order-1']) });
  host.set({ listTab: 'closed' });
  expect(host.get().seenOrders).toEqual({ key: host.lists().listKey, known: new Set() });
});
