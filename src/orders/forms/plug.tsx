import type { Plug } from '@/contract/plug';
import { findNew } from '@/domain/traces';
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
      key: ({ order, priceMode }) => `${order.id} ${priceMode}`,
      Sheet: ({ host, request: { order, priceMode } }) => (
        <PriceForm
          order={order}
          mode={priceMode}
          currency={host.currency}
          busy={host.busy || host.readonly}
          onSave={({ total, reason, prices }) =>
            host.run<unknown>(
              () =>
                priceMode === 'direct'
                  ? host.api.prices(order.id, prices, reason)
                  : host.api.requestPrice(order, total, reason),
              'تم حفظ الطلب',
              priceMode === 'direct'
                ? {}
                : {
                    find: findNew(
                      ({ prices }) => prices,
                      ({ order_id }) => order_id === order.id,
                    ),
                  },
            )
          }
        />
      ),
    },
  },
};
