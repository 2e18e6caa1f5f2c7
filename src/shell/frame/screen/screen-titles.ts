/*
 * Finds a screen's title in the tab catalogue first, then in the table here, and gives an empty
 * string if neither has it.
 */
import type { ScreenKey } from '@/domain/screen-key';
import { tabCatalog, tabIds } from '@/domain/tab-bar';

/** Titles of the screens that no feature draws yet. */
const others: Partial<Record<ScreenKey, string>> = {
  sale: 'بيع خاص',
  preferences: 'تفضيلات الكابتن',
  ledger: 'كشف الحساب',
  'finance-log': 'حركات العهدة',
  statement: 'كشف الحساب',
  round: 'إقفال الجولة',
  supply: 'طلب من مسؤول التوريد',
  'peer-transfers': 'عمليات بين الكباتن',
  'club-rewards': 'مكافآت النادي',
  'invest-deposits': 'إيداعات المحفظة',
  'shipping-accounts': 'حسابات شركات الشحن',
};

export function screenTitle(screen: ScreenKey): string {
  // Searching the ids narrows the screen to a tab id, which tabCatalog can be indexed with.
  const tab = tabIds.find((id) => id === screen);
  return tab ? tabCatalog[tab].label : (others[screen] ?? '');
}
