import type { Preferences } from '@/domain/preferences';
import type { ScreenKey } from '@/domain/screen-key';
import { activeTab, barTabs, parseTabs } from '@/domain/tab-bar';

/** The bottom bar as the captain arranged it, and the button that is lit. */
export function tabBarOf({ navTabs, navPlus, privateProfit }: Preferences, screen: ScreenKey) {
  const tabs = parseTabs(navTabs, privateProfit);
  const bar = barTabs(tabs, navPlus);
  const activeTabId = activeTab(screen, tabs);
  const place = bar.findIndex(([id]) => id === activeTabId);
  // The bar begins at the right; the indicator's slots are counted from the left.
  return { tabs, bar, activeTabId, barIndex: Math.max(0, bar.length - 1 - place) };
}
