/*
 * Checks how the captain moves between screens and sheets: the back button, the remembered
 * origins, the guards that hold a move, and the opening of an order by its id. Each test drives a
 * test host through its actions and then reads the scene, the sheet or the toast. The server's
 * answers are mocked, so that a change of captain or sheet can be placed exactly between question
 * and answer.
 */
import type { HostState } from '@/contract/host-state';
import { testOrder } from '@/domain/order-fixture';
import type { ScreenKey } from '@/domain/screen-key';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { testHost } from '@/shell/host/host.fixture';

// Each row gives the screen to leave, the origin in the state and the expected target. The
// transfers between captains end at home although peerFrom says hub, because leaveScreen passes
// over that memory; the last two rows set no origin.
test.each<[ScreenKey, Partial<HostState>, ScreenKey]>([
  ['supply', { supplyFrom: 'stock-transfers' }, 'stock-transfers'],
  ['sale', { saleFrom: 'orders' }, 'orders'],
  ['preferences', { preferencesFrom: 'hub' }, 'hub'],
  ['invest-deposits', { depositsFrom: 'home' }, 'home'],
  ['shipping-accounts', { settlementFrom: 'hub' }, 'hub'],
  ['peer-transfers', { peerFrom: 'hub' }, 'home'],
  ['stock-invoices', {}, 'stock'],
  ['ledger', {}, 'account'],
])('back from %s', (screen, state, target) => {
  const { host } = testHost({}, screen);
  host.set(state);
  expect(host.leaveScreen()).toBe(true);
  expect(host.scene().screen).toBe(target);
});

// One press closes one layer, the confirmation before the sheet beneath it. With nothing left to
// close, both answers are false on home, and the press passes on.
test('back closes what is open first and leaves home to the system', () => {
  const { host, openSheet, confirm } = testHost({}, 'home');
  openSheet({ kind: 'basket' });
  confirm({ title: '', message: '', work: async () => undefined });
  expect(host.closeOverlay()).toBe(true);
  expect(host.get()).toMatchObject({ confirmation: null, sheet: { kind: 'basket' } });
  expect(host.closeOverlay()).toBe(true);
  expect(host.get().sheet).toBeNull();
  expect(host.closeOverlay()).toBe(false);
  expect(host.leaveScreen()).toBe(false);
});

test('the sale button pressed again leads back', () => {
  const { host, navigate } = testHost({}, 'stock');
  navigate('sale');
  navigate('sale');
  expect(host.scene().screen).toBe('stock');
});

// Coming back from the look aside must not count as a new opening. If preferences, opened from
// hub, took updates as its origin, back would lead to updates instead of hub.
test.each<[ScreenKey, Partial<HostState>, ScreenKey]>([
  ['preferences', { preferencesFrom: 'hub' }, 'updates'],
  ['sale', { saleFrom: 'orders' }, 'updates'],
  ['invest-deposits', { depositsFrom: 'home' }, 'supply'],
  ['preferences', { preferencesFrom: 'hub' }, 'peer-transfers'],
])('a look aside from %s, opened with %j, to %s changes nothing of the way back', (screen, origin, aside) => {
  const { host, navigate } = testHost({}, screen);
  host.set(origin);
  navigate(aside);
  navigate(screen);
  expect(host.scene().screen).toBe(screen);
  expect(host.get()).toMatchObject(origin);
});

test('unsaved preferences hold the captain until the screen lets go', () => {
  const { host, navigate, remember } = testHost({}, 'preferences');
  let leave: (() => void) | undefined;
  // Returning true holds the move. The guard keeps the callback, and calling it later completes
  // the same navigation to orders.
  remember({
    leaveGuard: (move) => {
      leave = move;
      return true;
    },
  });
  navigate('orders');
  expect(host.scene().screen).toBe('preferences');
  leave?.();
  expect(host.scene().screen).toBe('orders');
});

test('a payment on its way keeps the captain on its screen', () => {
  const deposits = testHost({}, 'invest-deposits');
  deposits.remember({ depositPending: true });
  deposits.navigate('home');
  expect(deposits.host.scene().screen).toBe('invest-deposits');
  expect(deposits.host.get().toast?.text).toBe('انتظر لحظة: يُسجَّل الإيداع الآن وسيظهر وصله هنا.');
  // The pending deposit stops navigate, but back still leads to account.
  deposits.host.leaveScreen();
  expect(deposits.host.scene().screen).toBe('account');

  const settlement = testHost({}, 'shipping-accounts');
  settlement.remember({ settlementPending: true });
  // A pending settlement uses up the back press: leaveScreen answers true without moving, so the
  // press does not pass on either.
  settlement.host.leaveScreen();
  expect(settlement.host.scene().screen).toBe('shipping-accounts');
});

describe('opening an order by its id', () => {
  const unavailable = { text: 'هذا الطلب غير متاح لحسابك الحالي أو غير محفوظ على الجهاز', error: true };

  test('finds it here, else on the server, else says so', async () => {
    const { host, api, publish, openOrder } = testHost();
    await openOrder('order-1');
    expect(api.order).not.toHaveBeenCalled();
    expect(host.get().sheet).toMatchObject({ kind: 'details', order: { id: 'order-1' } });

    api.order.mockResolvedValueOnce(testOrder({ id: 'older' }));
    await openOrder('older');
    expect(host.get().sheet).toMatchObject({ kind: 'details', order: { id: 'older' } });

    publish({ readonly: true });
    await openOrder('unknown');
    // Still the one call made for older: while the store is readonly, the server is not asked
    // about an unknown order.
    expect(api.order).toHaveBeenCalledTimes(1);
    expect(host.get().toast).toEqual(unavailable);
  });

  test('waits for the day that is on its way, but not for ever', async () => {
    jest.useFakeTimers();
    const { host, api, publish, openOrder } = testHost({ readonly: true });
    const orders = [testOrder({ id: 'new' })];
    const day = async () => publish({ readonly: false, snapshot: testSnapshot({ orders }) });
    // The refresh brings the order into the snapshot, so it is found there and the server need not
    // be asked for it.
    publish({ refresh: () => day().then(() => true) });
    await openOrder('new');
    expect(host.get().sheet).toMatchObject({ kind: 'details', order: { id: 'new' } });
    expect(api.order).not.toHaveBeenCalled();

    // This refresh never settles, so only the time limit can end the wait. The call is not
    // awaited, because the fake clock has to be moved on first.
    publish({ readonly: true, refresh: () => new Promise(() => {}) });
    void openOrder('newer');
    await jest.advanceTimersByTimeAsync(10_000);
    expect(host.get().toast).toMatchObject({ text: 'تعذّر الاتصال بالخادم', error: true });
    jest.useRealTimers();
  });

  test('drops the answer when another captain has signed in', async () => {
    const { host, api, publish, openOrder } = testHost();
    // The owner changes while the question is out. The order was asked for by the captain before,
    // so it must not open for omar.
    api.order.mockImplementationOnce(async () => {
      publish({ snapshot: testSnapshot({ owner: 'omar' }) });
      return testOrder({ id: 'older' });
    });
    await openOrder('older');
    expect(host.get().sheet).toBeNull();
  });

  test('leaves a sheet alone that was opened while the server was asked', async () => {
    const { host, api, openSheet, openOrder } = testHost();
    openSheet({ kind: 'notifications' });
    // A plan request passes through openSheet unchanged, which lets toBe below prove that this
    // very sheet is still open. The notifications sheet was there before the question; this one
    // came after it and may hold something typed.
    const note = { kind: 'plan', order: testOrder(), start: false } as const;
    api.order.mockImplementationOnce(async () => {
      openSheet(note);
      return testOrder({ id: 'older' });
    });
    await openOrder('older');
    expect(host.get().sheet).toBe(note);
  });
});
