/*
 * Registers the status and price sheets and connects their forms to the host, which carries out
 * the change. Both forms are disabled while the host is busy or read-only.
 */
import type { Plug } from '@/contract/plug';
import { findPriceRequest, findPrices } from '@/domain/traces';
import { PriceForm } from './price-form';
import { StatusForm } from './status-form';

export const plug: Plug = {
  sheets: {
    status: {
      title: () => 'تغيير حالة الطلب',
      key: ({ order }) => order.id,
      Sheet: ({ host, request: { order, initial } }) => (
        <StatusForm
          order={order}
          initial={initial}
          busy={host.busy || host.readonly}
          onSave={(status, note) => host.changeStatus(order, status, note)}
        />
      ),
    },
    price: {
      title: ({ priceMode }) => (priceMode === 'direct' ? 'تعديل أسعار المنتجات' : 'طلب تعديل الإجمالي'),
      // The mode is part of the key because one order can be opened in both: order 7 gives "7
      // direct" and "7 request", not one shared key.
      key: ({ order, priceMode }) => `${order.id} ${priceMode}`,
      // The mode picks both the call and the trace passed as find. The two must stay paired:
      // changed prices go with findPrices, a requested total with findPriceRequest.
      Sheet: ({ host, request: { priceMode }, order }) => {
        const isDirect = priceMode === 'direct';
        return (
          <PriceForm
            order={order}
            mode={priceMode}
            currency={host.currency}
            busy={host.busy || host.readonly}
            onSave={({ total, reason, prices }) =>
              host.run<unknown>(
                () =>
                  isDirect
                    ? host.api.prices(order.id, prices, reason)
                    : host.api.requestPrice(order, total, reason),
                'تم حفظ الطلب',
                { find: isDirect ? findPrices(order.id, prices) : findPriceRequest(order.id, total) },
              )
            }
          />
        );
      },
    },
  },
};
