import { isolated } from '@/domain/isolated';
import type { CustodyRow } from '@/domain/records/custody';

/** What a movement refers to, for a line of a list; or empty text. */
export function refOf(
  row: Pick<CustodyRow, 'peer_reference' | 'order_no' | 'request_no' | 'deposit_no'>,
): string {
  if (row.peer_reference) return isolated(row.peer_reference);
  if (row.order_no) return `طلب #${row.order_no}`;
  if (row.request_no) return `قبض #${row.request_no}`;
  return row.deposit_no ? `إيداع #${row.deposit_no}` : '';
}
