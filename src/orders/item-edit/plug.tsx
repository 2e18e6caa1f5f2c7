import type { Plug } from '@/contract/plug';
import { EditItemsForm } from './edit-items-form';

export const plug: Plug = {
  sheets: {
    edit: {
      key: ({ order }) => order.id,
      // The lines under edit belong to the order as it was when the sheet opened.
      Sheet: ({ host, request }) => {
        const { order } = request;
        return (
          <EditItemsForm
            order={order}
            title={`تعديل منتجات الطلب #${order.order_no}`}
            currency={host.snapshot.settings.currency ?? ''}
            readonly={host.readonly}
            onClose={() => host.closeSheet(request)}
            onSave={(items, note) => host.saveEdit(order, items, note)}
          />
        );
      },
    },
  },
};
