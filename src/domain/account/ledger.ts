/*
 * Supplies the filter choices, icon and reference text for ledger movements. Icon and reference
 * both work by precedence with a fallback, so a kind without an entry or a row without numbers
 * still gives a usable result.
 */
import type { Choices } from '@/domain/choices';
import type { IconName } from '@/domain/looks';
import type { CustodyRow, LedgerKind } from '@/domain/records/custody';

/** The kinds of movement that the ledger can be filtered by. */
export const ledgerKinds: Choices<LedgerKind> = [
  ['collection', 'تحصيل'],
  ['pickup_payout', 'صرف قبض'],
  ['admin_payment', 'تسديد للإدارة'],
  ['wallet_delivery_fee', 'أجور طلبات الرصيد'],
  ['adjustment', 'تسوية وعكس'],
  ['peer_in', 'تحويل كابتن وارد'],
  ['peer_out', 'تحويل كابتن صادر'],
];

/**
 * Adds the deposit filter in a new list, leaving the shared ledgerKinds untouched.
 */
export const ledgerKindChoices = (deposits: boolean): Choices<LedgerKind> =>
  deposits ? [...ledgerKinds, ['invest_deposit', 'إيداعات المحفظة']] : ledgerKinds;

const icons = new Map<string, IconName>([
  ['pickup_payout', 'cash'],
  ['admin_payment', 'wallet'],
  ['invest_deposit', 'wallet'],
  ['collection', 'checkc'],
  ['wallet_delivery_fee', 'truck'],
]);

/**
 * The prefix is tested first, so peer kinds need no entry in the map; adjustment has none and
 * shows 'undo'.
 */
export const ledgerIcon = (kind: CustodyRow['kind']): IconName =>
  kind.startsWith('peer_') ? 'cash' : (icons.get(kind) ?? 'undo');

/** What the movement refers to, or empty text. */
export function ledgerRef(
  row: Pick<CustodyRow, 'peer_reference' | 'order_no' | 'request_no' | 'deposit_no'>,
): string {
  // The first filled field wins, so a row with order 1 and request 2 reads as order #1. Null and 0
  // fall through.
  if (row.peer_reference) return row.peer_reference;
  if (row.order_no) return `طلب #${row.order_no}`;
  if (row.request_no) return `قبض #${row.request_no}`;
  return row.deposit_no ? `إيداع #${row.deposit_no}` : '';
}
