/*
 * Gives a captain their payment account, confirms payments, and quotes or changes an order's
 * payment method. The two calls that change something go through onceEach with p_request as key,
 * while the quote is a plain procedure.
 */
import { ownOrder } from '../../rules/orders/orders';
import { changeMethod, confirmPayment, quoteMethod } from '../../rules/orders/payments';
import { id, note, oneOf } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';

/**
 * Shared by quote and change, so both accept the same methods and a quoted one can be sent on
 * unchanged.
 */
const method = oneOf('cash', 'shamcash_cod', 'shamcash_prepaid');

export const payments: Procedures = {
  captain_payment_account: procedure({}, ({ captain }) => captain.payment_account),

  captain_confirm_payment: onceEach(
    'p_request',
    { p_order: id, p_request: id },
    ({ world, captain }, { p_order }) => confirmPayment(world, ownOrder(world, captain, p_order)),
  ),

  captain_payment_method_quote: procedure(
    { p_order: id, p_method: method },
    ({ world, captain }, { p_order, p_method }) =>
      quoteMethod(world, ownOrder(world, captain, p_order), p_method),
  ),

  captain_change_payment_method: onceEach(
    'p_request',
    { p_order: id, p_method: method, p_note: note, p_request: id },
    ({ world, captain }, { p_order, p_method, p_note }) =>
      changeMethod(world, ownOrder(world, captain, p_order), p_method, p_note),
  ),
};
