/*
 * Plugs the handover of a parcel into the host as the sheet named `reassign`. A confirmed pair
 * goes through `host.run`, which gets the API call, the success message, and options whose `find`
 * is built from the same two ids and whose `next` is the sheet's own callback.
 */
import type { Plug } from '@/contract/plug';
import { findReassignment } from '@/domain/traces';
import { settledByAnswer } from '@/shipping/settled-by-answer';
import { ShippingReassign } from './shipping-reassign';

export const reassignSheets: Plug['sheets'] = {
  reassign: {
    title: () => 'استبدال المستلم',
    key: ({ order }) => order.id,
    Sheet: ({ host, request, order }) => (
      <ShippingReassign
        order={order}
        currency={host.currency}
        onClose={() => host.closeSheet(request)}
        onConfirm={(source, target, note, next) =>
          host.run(
            () => host.api.shippingReassign(source, target, note),
            'تم تحويل الشحنة إلى الطلب الجديد',
            { ...settledByAnswer, find: findReassignment(source, target), next },
          )
        }
      />
    ),
  },
};
