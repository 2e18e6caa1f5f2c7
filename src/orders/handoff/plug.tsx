import type { Plug } from '@/contract/plug';
import { findOfferedHandoff } from '@/domain/traces';
import { random } from '@/platform/random';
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
          onSend={(candidate, note) =>
            host.run(
              // It is sent again only once the day lacks it: the colleague may have refused it, so that is a new offer.
              () => host.api.offerHandoff(random.uuid(), order.id, candidate.id, note),
              `أُرسل الطلب إلى ${candidate.name} بانتظار قبوله`,
              { find: findOfferedHandoff(order.id, candidate.name) },
            )
          }
        />
      ),
    },
  },
};
