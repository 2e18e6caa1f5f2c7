/*
 * Writes a supply request as plain text, one line for each product, with nothing escaped.
 */
import type { SupplyRequest, SupplyRequestItem } from '@/domain/records/stock';

function itemLine({ urgent, name, qty, pending_orders, short }: SupplyRequestItem): string {
  // Without waiting orders the bracket is dropped, and the shortage with it.
  const waiting = pending_orders ? ` (${pending_orders} طلب ينتظر، ينقص ${short})` : '';
  return `${urgent ? 'عاجل · ' : '- '}${name ?? ''}: ${qty} قطعة${waiting}`;
}

/** The supply request as a message. */
export function supplyText({ request_no, captain_name, warehouse_name, note, items }: SupplyRequest): string {
  // Sorting is stable, so products of equal urgency keep the order of the request.
  const urgentFirst = [...items].sort((a, b) => Number(b.urgent) - Number(a.urgent));
  return [
    `Olvessa · طلب توريد #${request_no}`,
    `${captain_name ?? ''} · ${warehouse_name ?? ''}`,
    '',
    ...urgentFirst.map(itemLine),
    ...(note ? ['', `ملاحظة: ${note}`] : []),
  ].join('\n');
}
