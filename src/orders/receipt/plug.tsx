/*
 * Connects the receipt sheet to the host: it looks up the next order on each render and turns the
 * buttons into opening that order's details or closing the sheet.
 */
import type { Plug } from '@/contract/plug';
import { DeliveryReceipt } from './delivery-receipt';
import { nextOrder } from './next-order';

export const plug: Plug = {
  sheets: {
    receipt: {
      title: () => 'إيصال التسليم',
      key: ({ order }) => order.id,
      Sheet: ({ host, request }) => {
        const { order } = request;
        // Leaves out the delivered order by id, so a list that still has it as `in_delivery` does
        // not offer it again.
        const next = nextOrder(host.allOrders, order);
        return (
          <DeliveryReceipt
            order={order}
            currency={host.currency}
            captain={host.snapshot.captain.name}
            hasNext={next !== undefined}
            onNext={() =>
              next ? host.openSheet({ kind: 'details', order: next }) : host.closeSheet(request)
            }
            onClose={() => host.closeSheet(request)}
          />
        );
      },
    },
  },
};
