/*
 * Pairs each kind of statement with its Arabic label, in the order listed.
 */
import type { Choices } from '@/domain/choices';
import type { StatementKind } from '@/domain/records/custody';

export const statementKinds: Choices<StatementKind> = [
  ['all', 'كشف شامل'],
  ['pickups', 'كشف القبض'],
  ['payments', 'كشف التسديدات'],
  ['wages', 'كشف الأجور'],
];
