/*
 * Checks how a stored bar layout is repaired, drawn and rearranged, and which button lights up for
 * a screen. Layouts are plain arrays in slot order, so position matters in the comparisons. Many
 * cases share defaultTabs, which must therefore not be changed in place.
 */
import {
  activeTab,
  barTabs,
  defaultTabs,
  hiddenDestinations,
  moveTab,
  parseTabs,
  placeTab,
  type TabLayout,
} from './tab-bar';

// Profits are dropped before the cut to four. Without them the long layout keeps home as its
// fourth, and account replaces it; with them stock-transfers is fourth and gives way. Shorter
// layouts get account at the end, then defaults until four slots are filled.
test.each<[unknown, boolean, string]>([
  ['', true, 'home,orders,stock,account'],
  [7, true, 'home,orders,stock,account'],
  [' stock, orders ,orders,x', false, 'stock,orders,account,home'],
  [
    'withdrawals,profits,stock-invoices,stock-transfers,home',
    false,
    'withdrawals,stock-invoices,stock-transfers,account',
  ],
  [
    'withdrawals,profits,stock-invoices,stock-transfers,home',
    true,
    'withdrawals,profits,stock-invoices,account',
  ],
  [[7, 'profits', 'constructor'], true, 'profits,account,home,orders'],
  [['profits'], false, 'home,orders,stock,account'],
])('a stored layout of %j with private profits %s becomes %s', (stored, privateProfit, layout) => {
  expect(parseTabs(stored, privateProfit).join()).toBe(layout);
});

test('the private-sale button stands in the middle of the bar', () => {
  const ids = (plus: boolean) => barTabs(defaultTabs, plus).map(([id]) => id);
  expect(ids(true)).toEqual(['home', 'orders', 'sale', 'stock', 'account']);
  expect(ids(false)).toEqual(defaultTabs);
});

test('a screen without a button of its own lights the nearest one', () => {
  const invoices: TabLayout = ['home', 'stock-invoices', 'withdrawals', 'account'];
  expect(activeTab('sale', defaultTabs)).toBe('sale');
  expect(activeTab('withdrawals', defaultTabs)).toBe('orders');
  expect(activeTab('withdrawals', ['home', 'stock', 'profits', 'account'])).toBe('account');
  expect(activeTab('stock-transfers', defaultTabs)).toBe('stock');
  expect(activeTab('stock-transfers', invoices)).toBe('stock-invoices');
  expect(activeTab('stock', invoices)).toBe('account');
  expect(activeTab('settings', defaultTabs)).toBe('account');
});

test('slots are swapped, and the account never leaves the bar', () => {
  expect(moveTab(defaultTabs, 1, 1)).toEqual(['home', 'stock', 'orders', 'account']);
  // toBe asks for the very same array: a move that can't be made returns its argument, not a copy.
  expect(moveTab(defaultTabs, 0, -1)).toBe(defaultTabs);
  expect(moveTab(defaultTabs, 3, 1)).toBe(defaultTabs);
  expect(placeTab(defaultTabs, 3, 'profits')).toBe(defaultTabs);
  expect(placeTab(defaultTabs, 0, 'profits')).toEqual(['profits', 'orders', 'stock', 'account']);
  expect(placeTab(defaultTabs, 0, 'stock')).toEqual(['stock', 'orders', 'home', 'account']);
  // The account may move, since the destination it displaces takes its old slot: orders goes from
  // slot 1 to slot 3.
  expect(placeTab(defaultTabs, 1, 'account')).toEqual(['home', 'account', 'stock', 'orders']);
});

test('what is left off the bar can be put on it, profits only when they are private', () => {
  const hidden = ['withdrawals', 'stock-transfers', 'stock-invoices'];
  expect(hiddenDestinations(defaultTabs, false)).toEqual(hidden);
  expect(hiddenDestinations(defaultTabs, true)).toEqual([...hidden, 'profits']);
  // The account isn't offered even when the layout lacks it.
  expect(hiddenDestinations(['home', 'orders', 'stock', 'profits'], true)).not.toContain('account');
});
