/*
 * Connects the two payment sheets to their host under the kinds 'payment' and 'payment-method'.
 * Each entry turns the host, the request and the order into the props of its sheet, and both hand
 * their results to host.paymentSaved.
 */
import type { Plug } from '@/contract/plug';
import { PaymentConfirmSheet } from './payment-confirm-sheet';
import { PaymentMethodSheet } from './payment-method-sheet';

export const plug: Plug = {
  sheets: {
    payment: {
      key: ({ order }) => order.id,
      Sheet: ({ host, request, order }) => (
        <PaymentConfirmSheet
          order={order}
          currency={host.currency}
          forDelivery={request.forDelivery}
          onClose={() => host.closeSheet(request)}
          onDone={(result) => {
            // The order that paymentSaved returns is the one moved to 'delivered', so the payment
            // has to be stored first. A falsy return ends the flow here and leaves the status
            // alone.
            const paid = host.paymentSaved(request, result);
            if (paid) host.changeStatus(paid, 'delivered', request.note);
          }}
          onChangeMethod={() => host.openSheet({ kind: 'payment-method', order })}
        />
      ),
    },
    'payment-method': {
      key: ({ order }) => order.id,
      Sheet: ({ host, request, order }) => (
        <PaymentMethodSheet
          order={order}
          currency={host.currency}
          onClose={() => host.closeSheet(request)}
          onDone={(result, text) => void host.paymentSaved(request, result, text)}
        />
      ),
    },
  },
};
