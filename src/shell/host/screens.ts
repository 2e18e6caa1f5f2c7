import { type ScreenKey, screenKeys } from '@/domain/screen-key';

export const pathOf = (screen: ScreenKey): `/${string}` => (screen === 'home' ? '/' : `/${screen}`);

/** Every path that leads somewhere: each screen's own, and two that only others write. */
const routes: ReadonlyMap<string, ScreenKey> = new Map([
  ...screenKeys.map((key) => [pathOf(key), key] as const),
  ['/captain', 'home'],
  ['/more', 'account'],
]);

/** The screen of a path; an unknown path shows home. */
export const screenOfPath = (path: string): ScreenKey => routes.get(path) ?? 'home';

/** What diagnostics call a path: letters, digits and underscores only, and nothing of an unknown one. */
export const routeName = (path: string): string =>
  routes.has(path) ? `screen_${path.slice(1).replaceAll('-', '_') || 'index'}` : 'screen__not_found';

/** How deep a screen lies: deeper ones slide in forwards, higher ones backwards. */
export const screenDepth: Readonly<Record<ScreenKey, 0 | 1 | 2 | 3>> = {
  home: 0,
  orders: 0,
  stock: 0,
  account: 0,
  withdrawals: 0,
  'stock-transfers': 0,
  'stock-invoices': 0,
  profits: 0,
  sale: 0,
  hub: 1,
  ledger: 1,
  'finance-log': 1,
  statement: 1,
  round: 1,
  'peer-transfers': 1,
  'shipping-accounts': 1,
  supply: 1,
  settings: 2,
  preferences: 2,
  'club-rewards': 2,
  'invest-deposits': 2,
  updates: 3,
  diagnostics: 3,
};

export interface ScreenChange {
  screen: ScreenKey;
  kind: 'forward' | 'back' | 'fade';
}

export function changeOf(from: ScreenKey, to: ScreenKey): ScreenChange {
  const deeper = screenDepth[to] - screenDepth[from];
  if (deeper === 0) return { screen: to, kind: 'fade' };
  return { screen: to, kind: deeper > 0 ? 'forward' : 'back' };
}
