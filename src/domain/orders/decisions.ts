import type { Choices } from '@/domain/choices';
import type { DecisionReason } from '@/domain/records/followup';

/** Why the captain asks the administration to decide on an order. */
export const decisionReasons: Choices<DecisionReason> = [
  ['price', 'المبلغ أو السعر'],
  ['address', 'العنوان أو الموقع'],
  ['products', 'المنتجات أو الكمية'],
  ['refused', 'الزبون يرفض الاستلام'],
  ['damaged', 'تلف أو نقص في البضاعة'],
  ['other', 'أمر آخر'],
];
