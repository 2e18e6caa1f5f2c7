import type { Plug } from '@/contract/plug';
import type { Order } from '@/domain/records/order';
import { PlanSheet } from './plan-sheet';

const RECENT = 5;

/** What the captain noted on the orders that are on their way. */
const recentNotes = (orders: Order[]) => {
  const notes = orders.flatMap(({ status, captain_note: note }) =>
    status === 'in_delivery' && note?.trim() ? [note.trim()] : [],
  );
  return [...new Set(notes)].slice(0, RECENT);
};

export const plug: Plug = {
  sheets: {
    plan: {
      key: ({ order, start }) => `${order.id} ${start}`,
      Sheet: ({ host, request, order: current }) => {
        // A sheet that outlasts its start, for what was typed meanwhile, does not start the delivery again.
        const start = request.start && request.order.status !== 'in_delivery';
        // The plan before a start belongs to the order that the captain is starting.
        const order = start ? request.order : current;
        return (
          <PlanSheet
            order={order}
            start={start}
            area={host.areaMap.get(current.area_id ?? '')?.name ?? null}
            recent={recentNotes(host.snapshot.orders)}
            onClose={() => host.closeSheet(request)}
            onSave={(note, eta) => (start ? host.startWithPlan : host.savePlan)(order, note, eta)}
            onSkip={
              start
                ? () => {
                    host.closeSheet(request);
                    host.changeStatus(order, 'in_delivery', '', true);
                  }
                : undefined
            }
          />
        );
      },
    },
  },
};
