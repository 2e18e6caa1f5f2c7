import type { ScreenKey } from './screen-key';

/** What a back control says, by the screen that it leads to. */
export const backLabels: Partial<Record<ScreenKey, string>> = {
  home: 'رجوع إلى اليوم',
  orders: 'رجوع إلى الطلبات',
  settings: 'رجوع إلى الإعدادات',
  hub: 'رجوع إلى متجرك',
  account: 'رجوع إلى حسابي',
};

export const backLabel = (target: ScreenKey, otherwise = 'رجوع'): string => backLabels[target] ?? otherwise;
