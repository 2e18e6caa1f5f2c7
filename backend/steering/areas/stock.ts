import { amount, listOf, optional, record, text, whole } from '../../procedures/parameters';
import { approveInvoice, rejectInvoice } from '../../rules/stock-invoices';
import { dispatchTransfer, settleTransfer } from '../../rules/warehouse-transfers';
import { type ActTools, found } from '../act-tools';

/** What the warehouse and the administration do to stock. */
export const stockActs = ({ world, act, me }: ActTools) => {
  const invoiceOf = (reference: string) =>
    found(
      world.invoices.find((one) => one.reference === reference),
      `invoice ${reference}`,
    );

  return {
    /** The goods of an invoice enter the stock. */
    approve_invoice: act({ reference: text() }, ({ reference }) =>
      approveInvoice(world, invoiceOf(reference)),
    ),
    reject_invoice: act({ reference: text(), why: text(500, 1) }, ({ reference, why }) =>
      rejectInvoice(world, invoiceOf(reference), why),
    ),
    /** The main warehouse sends goods to the captain's; they arrive in so many hours. */
    dispatch_transfer: act(
      { items: listOf(record({ code: text(), qty: whole(1) }), 1), hours: optional(amount()) },
      ({ items, hours = 20 }) => {
        const lines = items.map(({ code, qty }) => {
          const product = found(
            world.products.find((one) => one.code === code),
            `product ${code}`,
          );
          return { product_id: product.id, qty };
        });
        const expected_at = world.clock.instant(hours * 3_600_000);
        dispatchTransfer(world, found(me().warehouse_id ?? undefined, 'warehouse'), {
          items: lines,
          expected_at,
        });
      },
    ),
    /** What arrived otherwise than it was sent is settled. */
    settle_transfer: act({ transfer: whole(1), note: text(500, 1) }, ({ transfer: number, note }) => {
      const transfer = world.warehouseTransfers.find((one) => Number(one.transfer_no) === number);
      settleTransfer(world, found(transfer, `transfer ${number}`), note);
    }),
  };
};
