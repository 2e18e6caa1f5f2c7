import type { Plug } from '@/contract/plug';
import { findNew } from '@/domain/traces';
import { HandoffForm } from './handoff-form';

export const plug: Plug = {
  sheets: {
    handoff: {
      title: () => 'إسناد الطلب لكابتن آخر',
      key: ({ order }) => order.id,
      Sheet: ({ host, request: { order } }) => (
        <HandoffForm
          order={order}
          readonly={host.readonly}
          onSend={(request, candidate, note) =>
            host.run(
              () => host.api.offerHandoff(request, order.id, candidate.id, note),
              `أُرسل الطلب إلى ${candidate.name} بانتظار قبوله`,
              {
                find: findNew(
                  ({ workbench }) => workbench?.outgoing,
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
