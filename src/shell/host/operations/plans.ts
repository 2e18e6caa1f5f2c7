/*
 * Saves a captain's note and arrival time, either while starting a delivery or alone. Starting
 * takes up to two calls in a fixed order: the status with the note, then the plan if there is an
 * arrival time. Once the first has succeeded, a failure of the second is told as a partial success
 * instead of failing the whole start. Other failures pass through tellingOutside, which rethrows
 * them to the sheet.
 */
import type { HostActions } from '@/contract/host';
import type { SheetRequest } from '@/contract/requests';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { findPlan, findStatus } from '@/domain/traces';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { orderPatch } from './patches';
import { whileChanging } from './while-changing';

/** The captain's own note and arrival time for an order. */
export function createPlans(
  core: HostCore,
  { answerTeller, failureTeller, whileTheyStay, late, openSheet, hasRoom }: Changes,
) {
  /** The sheet that the work was sent from shows its failure, unless it was closed meanwhile. */
  async function tellingOutside(work: () => Promise<void>) {
    const { sheet } = core.get();
    const tellFailure = failureTeller();
    try {
      await work();
    } catch (failure) {
      // Telling here while the sheet is still open would show the failure twice. It is rethrown in
      // both cases, so the caller's promise still rejects.
      if (core.get().sheet !== sheet) tellFailure(failure);
      throw failure;
    }
  }

  const startWithPlan: HostActions['startWithPlan'] = (order, typed, eta) => {
    const start = async () => {
      // Replaced in askAgain; finish reads it when it runs, so a late success speaks through the
      // newer teller.
      let tell = answerTeller();
      const { mutate } = core.captain();
      // A note of blanks is saved as null, the same as no note.
      const note = typed.trim() || null;
      // The time stays null until its own call succeeds, so the order never shows an arrival time
      // that was not sent.
      const started = { status: 'in_delivery', captain_note: note, captain_eta: null } as const;
      // The order is shown as already started, with start false, so what remains to be saved is
      // the plan.
      const timeless: SheetRequest = { kind: 'plan', order: { ...order, ...started }, start: false };

      const finish = () =>
        tell(note || eta ? 'الطلب الآن قيد التوصيل، وحُفظت خطتك' : 'الطلب الآن قيد التوصيل');
      const askAgain = whileTheyStay((failure) => {
        tell(`بدأ التوصيل، لكن لم يُحفظ الوقت: ${messageOf(failure)}`, true);
        // It would cover a question that the captain has come to meanwhile.
        if (hasRoom() && !core.get().confirmation) openSheet(timeless);
        // The time may still prove saved after this, and finish then has to answer for the
        // reopened sheet, not the first one.
        tell = answerTeller({ sheet: timeless });
      });

      // A rejection here leaves start at once, so no arrival time is sent for a delivery that did
      // not begin.
      await mutate(
        () => core.api.status(order.id, 'in_delivery', note),
        orderPatch(order.id, () => started),
        {
          find: findStatus(order.id, 'in_delivery', note),
          // The time has not been sent yet.
          late: late(() => (eta ? askAgain(new NetworkError()) : finish())),
        },
      );
      // The first call has already carried the note, so without a time nothing is left to send.
      if (!eta) return finish();
      // The delivery has started even when its time could not be saved.
      await mutate(
        () => core.api.setPlan(order.id, note, eta),
        orderPatch(order.id, () => ({ captain_eta: eta })),
        { find: findPlan(order.id, note, eta), late: late(finish) },
      ).then(finish, askAgain);
    };
    return tellingOutside(() => whileChanging(core, order.id, start));
  };

  const savePlan: HostActions['savePlan'] = (order, typed, eta) =>
    tellingOutside(async () => {
      const tell = answerTeller();
      const note = typed.trim() || null;
      // Worded from the plan the server returns, not from what was typed: both fields empty means
      // the plan was cleared.
      const finish = (plan: Awaited<ReturnType<typeof core.api.setPlan>>) =>
        tell(plan.captain_note || plan.captain_eta ? 'حُفظت خطتك' : 'مُسحت خطتك');
      finish(
        await core.captain().mutate(
          () => core.api.setPlan(order.id, note, eta),
          orderPatch(order.id, () => ({ captain_note: note, captain_eta: eta })),
          { find: findPlan(order.id, note, eta), late: late(finish) },
        ),
      );
    });

  return { startWithPlan, savePlan };
}
