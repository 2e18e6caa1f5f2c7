/*
 * Gives the Arabic label for each status a supply request can have.
 */
import type { SupplyRequestStatus } from '@/domain/records/stock';

export const requestStatus: Record<SupplyRequestStatus, string> = {
  open: 'أُرسل للإدارة',
  seen: 'اطّلعت عليه الإدارة',
  fulfilled: 'جُهّز',
  cancelled: 'أُلغي',
};
