import type { ScreenKey } from './screen-key';

const labels: Partial<Record<ScreenKey, string>> = {
  home: 'رجوع إلى اليوم',
  orders: 'رجوع إلى الطلبات',
  settings: 'رجوع إلى الإعدادات',
  hub: 'رجوع إلى متجرك',
  account: 'رجوع إلى حسابي',
};

/** What a back control says about the screen that it leads to. */
export const backLabel = (target: ScreenKey, otherwise = 'رجوع'): string => labels[target] ?? otherwise;
