/*
 * Reads the parameters of two sales calls and hands them, with the world and the captain, to the
 * sales rules; a submission goes through onceEach on p_request, and a summary spans 1 to 366 days.
 */
import { salesSummary, sellPrivately } from '../../rules/sales';
import { amount, id, listOf, note, record, whole } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';

export const sales: Procedures = {
  captain_sale_submit: onceEach(
    'p_request',
    {
      p_request: id,
      p_items: listOf(record({ product_id: id, qty: whole(1), profit: amount() }), 1),
      p_note: note,
    },
    ({ world, captain }, { p_items, p_note }) => sellPrivately(world, captain, p_items, p_note),
  ),

  captain_sales_summary: procedure({ p_days: whole(1, 366) }, ({ world, captain }, { p_days }) =>
    salesSummary(world, captain, p_days),
  ),
};
