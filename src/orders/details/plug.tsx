/*
 * Registers the order details as a sheet and ties its callbacks to the host. Changes that need
 * input open a further sheet, whereas withdrawing a handoff or an edit is sent straight through
 * host.run. Errors from the page itself go to host.show.
 */
import type { Plug } from '@/contract/plug';
import { findWithdrawnEdit, findWithdrawnHandoff } from '@/domain/traces';
import { OrderDetails } from './order-details';

/** The toast has told of the failure. */
const ignore = () => undefined;

/**
 * The withdrawals pass close: false so that the details stay open, and a find function made from
 * the withdrawn id and the order's id. Their promises are caught because nothing awaits them, and
 * a rejection would otherwise go unhandled.
 */
export const plug: Plug = {
  sheets: {
    details: {
      title: () => 'تفاصيل الطلب',
      // The id stays the same while the order's other data change.
      key: ({ order }) => order.id,
      // The page draws request.order, but the sheets it opens receive the order passed beside it;
      // the two need not be the same object. The hold is looked up at the moment of the press, not
      // when the page is drawn.
      Sheet: ({ host, request, order }) => (
        <OrderDetails
          order={request.order}
          snapshot={host.snapshot}
          readonly={host.readonly}
          onStatus={() => host.openSheet({ kind: 'status', order })}
          onEdit={() => host.openSheet({ kind: 'edit', order })}
          onHandoff={() => host.openSheet({ kind: 'handoff', order })}
          onPrice={(priceMode) => host.openSheet({ kind: 'price', order, priceMode })}
          onHold={() => host.openSheet({ kind: 'hold', order, hold: host.holdMap.get(order.id) })}
          onPayment={
            host.readonly
              ? undefined
              : (action) =>
                  host.openSheet({ kind: action === 'confirm' ? 'payment' : 'payment-method', order })
          }
          onWithdrawHandoff={(handoff) =>
            void host
              .run(() => host.api.withdrawHandoff(handoff), 'سُحب عرض الإسناد', {
                close: false,
                find: findWithdrawnHandoff(handoff, order.id),
              })
              .catch(ignore)
          }
          onWithdrawEdit={(edit) =>
            void host
              .run(() => host.api.withdrawEdit(edit), 'سُحب طلب التسعير', {
                close: false,
                find: findWithdrawnEdit(edit, order.id),
              })
              .catch(ignore)
          }
          onError={(text) => host.show(text, true)}
        />
      ),
    },
  },
};
