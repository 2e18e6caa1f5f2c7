import type { HostActions } from '@/contract/host';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { findStatus } from '@/domain/traces';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { orderPatch } from './patches';
import { whileChanging } from './while-changing';

/** The captain's own note and arrival time for an order. */
export function createPlans(core: HostCore, { show, openSheet, closeSheet, hasRoom }: Changes) {
  const startWithPlan: HostActions['startWithPlan'] = (order, typed, eta) =>
    whileChanging(core, order.id, async () => {
      const { sheet } = core.get();
      const note = typed.trim() || null;
      const saved: { eta: string | null; failure?: unknown } = { eta };

      const finish = () => {
        if (saved.failure) {
          const started = { ...order, status: 'in_delivery', captain_note: note, captain_eta: null } as const;
          if (hasRoom(sheet)) openSheet({ kind: 'plan', order: started, start: false });
          show(`بدأ التوصيل، لكن لم يُحفظ الوقت: ${messageOf(saved.failure)}`, true);
          return;
        }
        if (sheet) closeSheet(sheet);
        show(note || eta ? 'الطلب الآن قيد التوصيل، وحُفظت خطتك' : 'الطلب الآن قيد التوصيل');
      };
      const started = {
        find: findStatus(order.id, 'in_delivery'),
        late() {
          if (eta) saved.failure = new NetworkError();
          finish();
        },
      };

      // The delivery has started even when its plan could not be saved.
      const savePlanToo = () =>
        core.api.setPlan(order.id, note, eta).catch((failure: unknown) => {
          saved.eta = null;
          saved.failure = failure;
        });

      const { mutate, settle } = core.captain();
      await mutate(
        async () => {
          await settle(() => core.api.status(order.id, 'in_delivery', note), started);
          if (eta) await savePlanToo();
        },
        orderPatch(order.id, () => ({
          status: 'in_delivery',
          captain_note: note,
          captain_eta: saved.eta,
        })),
      );
      finish();
    });

  const savePlan: HostActions['savePlan'] = async (order, typed, eta) => {
    const { sheet } = core.get();
    const note = typed.trim() || null;
    const answer = await core.captain().mutate(
      () => core.api.setPlan(order.id, note, eta),
      orderPatch(order.id, () => ({ captain_note: note, captain_eta: eta })),
    );
    if (sheet) closeSheet(sheet);
    show(answer.captain_note || answer.captain_eta ? 'حُفظت خطتك' : 'مُسحت خطتك');
  };

  return { startWithPlan, savePlan };
}
