import { ledgerRef } from '@/domain/account/ledger';
import { money } from '@/domain/money';
import type { CustodyRow, StatementKind } from '@/domain/records/custody';
import type { Numeric } from '@/domain/records/vocabulary';

/** What the documents are called; the choices on the screen have names of their own. */
const titles: Record<StatementKind, string> = {
  all: 'كشف حساب شامل',
  pickups: 'كشف طلبات القبض',
  payments: 'كشف التسديدات للإدارة',
  wages: 'كشف الأجور',
};

export const documentTitle = (kind: StatementKind): string => titles[kind] ?? '';

/** What a movement refers to; one that refers to nothing goes by its own number. */
export const movementReference = (row: CustodyRow): string =>
  ledgerRef(row) || (row.seq ? `حركة #${row.seq}` : '');

/** Without a currency; a missing amount leaves its place empty. */
export const amountText = (amount: Numeric | null | undefined): string =>
  amount == null || amount === '' ? '' : money(amount, '');
