import type { IconName } from './looks';
import type { ScreenKey } from './screen-key';

/** The destinations that the bottom bar can hold, in the order of the catalogue. */
export const tabIds = [
  'home',
  'orders',
  'stock',
  'account',
  'withdrawals',
  'stock-transfers',
  'stock-invoices',
  'profits',
] as const satisfies readonly ScreenKey[];

export type TabDestination = (typeof tabIds)[number];

/** The destinations in the slots of the bar, first slot first. */
export type TabLayout = readonly TabDestination[];

export interface TabCatalogEntry {
  label: string;
  icon: IconName;
  hint: string;
}

/** One drawn button of the bar. */
export type TabBarEntry = readonly [id: TabDestination | 'sale', label: string, icon: IconName];

export interface TabPreset {
  id: string;
  label: string;
  layout: TabLayout;
  hint: string;
}

export const tabCatalog: Record<TabDestination, TabCatalogEntry> = {
  home: { label: 'اليوم', icon: 'home', hint: 'الطلب التالي وما يحتاج تصرفك' },
  orders: { label: 'الطلبات', icon: 'box', hint: 'كل طلباتك وحالاتها' },
  stock: { label: 'المخزون', icon: 'store', hint: 'الجرد والموجود والمتاح' },
  account: { label: 'حسابي', icon: 'wallet', hint: 'الرصيد والكشوف والإعدادات' },
  withdrawals: { label: 'القبض', icon: 'cash', hint: 'طلبات القبض المسندة إليك' },
  'stock-transfers': { label: 'المناقلات', icon: 'truck', hint: 'الشحنات الواردة إلى مستودعك' },
  'stock-invoices': { label: 'الفواتير', icon: 'receipt', hint: 'فواتير المنتجات وحالتها' },
  profits: { label: 'أرباحي', icon: 'chart', hint: 'مبيعاتك وأرباحك الخاصة' },
};

export const SLOTS = 4;

export const defaultTabs: TabLayout = ['home', 'orders', 'stock', 'account'];

export const tabPresets: readonly TabPreset[] = [
  { id: 'delivery', label: 'التوصيل', layout: defaultTabs, hint: 'الافتراضي' },
  {
    id: 'cash',
    label: 'القبض',
    layout: ['home', 'orders', 'withdrawals', 'account'],
    hint: 'لمن يسلّم طلبات القبض كثيراً',
  },
  {
    id: 'warehouse',
    label: 'المستودع',
    layout: ['orders', 'stock', 'stock-transfers', 'account'],
    hint: 'للجرد والاستلام',
  },
  {
    id: 'seller',
    label: 'البائع',
    layout: ['home', 'orders', 'profits', 'account'],
    hint: 'مع أرباحي الخاصة',
  },
];

const saleButton: TabBarEntry = ['sale', 'بيع خاص', 'plus'];

function listedNames(value: unknown): string[] {
  if (typeof value === 'string') return value.split(',');
  return Array.isArray(value) ? value.filter((name) => typeof name === 'string') : [];
}

/** Reads a stored layout and repairs it: always four destinations, `account` among them. */
export function parseTabs(value: unknown, privateProfit: boolean): TabLayout {
  const known = listedNames(value)
    .map((name) => tabIds.find((id) => id === name.trim()))
    .filter((id) => id !== undefined)
    .filter((id) => id !== 'profits' || privateProfit);
  const tabs = [...new Set(known)].slice(0, SLOTS);
  if (tabs.length === 0) return [...defaultTabs];
  if (!tabs.includes('account')) tabs.splice(SLOTS - 1, 1, 'account');
  return [...new Set([...tabs, ...defaultTabs])].slice(0, SLOTS);
}

export const serializeTabs = (layout: TabLayout): string => layout.join(',');

/** The buttons of the bar; `plus` puts the private-sale button in the middle. */
export function barTabs(layout: TabLayout, plus: boolean): TabBarEntry[] {
  const entries = layout.map((id): TabBarEntry => [id, tabCatalog[id].label, tabCatalog[id].icon]);
  return plus ? [...entries.slice(0, 2), saleButton, ...entries.slice(2)] : entries;
}

/** The destinations that light up for a screen which is not on the bar itself, the nearest first. */
function standIns(screen: ScreenKey): TabDestination[] {
  switch (screen) {
    case 'withdrawals':
      return ['orders'];
    case 'stock-invoices':
      return ['stock', 'stock-transfers'];
    case 'stock-transfers':
      return ['stock', 'stock-invoices'];
    default:
      return [];
  }
}

/** The bar button that is lit while a screen shows. */
export function activeTab(screen: ScreenKey, layout: TabLayout): TabDestination | 'sale' {
  if (screen === 'sale') return 'sale';
  const own = layout.find((id) => id === screen);
  return own ?? standIns(screen).find((id) => layout.includes(id)) ?? 'account';
}

/** Where Back leads from a screen; null leaves it to the system. */
export function backTarget(screen: ScreenKey): ScreenKey | null {
  switch (screen) {
    case 'home':
      return null;
    case 'stock-invoices':
    case 'stock-transfers':
      return 'stock';
    case 'diagnostics':
      return 'settings';
    case 'settings':
    case 'club-rewards':
      return 'hub';
    case 'hub':
    case 'finance-log':
    case 'statement':
    case 'round':
    case 'profits':
    case 'ledger':
    case 'invest-deposits':
    case 'shipping-accounts':
      return 'account';
    default:
      return 'home';
  }
}

/** The screen to return to from one that can be opened in several places. */
export const openedFrom = (screen: ScreenKey): ScreenKey =>
  screen === 'home' || screen === 'hub' || screen === 'orders' ? screen : 'account';

/** Swaps a slot with the one `step` places further. */
export function moveTab(layout: TabLayout, index: number, step: number): TabLayout {
  const moved = layout[index];
  const neighbour = layout[index + step];
  if (!moved || !neighbour) return layout;
  const tabs = [...layout];
  tabs[index] = neighbour;
  tabs[index + step] = moved;
  return tabs;
}

/** Puts a destination into a slot. The account can change its place but never leaves the bar. */
export function placeTab(layout: TabLayout, slot: number, destination: TabDestination): TabLayout {
  const replaced = layout[slot];
  if (!replaced || (replaced === 'account' && destination !== 'account')) return layout;
  const tabs = layout.map((id) => (id === destination ? replaced : id));
  tabs[slot] = destination;
  return tabs;
}

/** The destinations that the captain could still put on the bar. */
export const hiddenDestinations = (layout: TabLayout, privateProfit: boolean): TabDestination[] =>
  tabIds.filter((id) => id !== 'account' && (id !== 'profits' || privateProfit) && !layout.includes(id));
