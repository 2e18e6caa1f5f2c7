import type { InvestDepositPage } from '@/domain/records/wallet';
import { createDeskCore, type DepositApi, type Surroundings } from './desk-core';
import { createDeskFlow } from './desk-flow';
import { createDeskLists } from './desk-lists';

/** Where wallet deposits are listed, received and declined, without the screen that draws it. */
export function createDepositDesk(api: DepositApi, book: InvestDepositPage | undefined, first: Surroundings) {
  const core = createDeskCore(api, book, first);
  const lists = createDeskLists(core);
  const flow = createDeskFlow(core, lists);
  let known = book;
  return {
    get: core.get,
    subscribe: core.subscribe,
    surround: core.surround,
    ...lists,
    ...flow,
    /** The screen shows: what it gives is called when it goes. */
    start() {
      core.setOpen(true);
      void lists.load('open');
      return () => {
        core.setOpen(false);
        core.around().onBusy(false);
      };
    },
    /** The day has been refreshed: other deposits may wait by now. */
    follow(latest: InvestDepositPage | undefined) {
      if (latest === known) return;
      known = latest;
      void lists.load('open');
    },
  };
}

export type DepositDesk = ReturnType<typeof createDepositDesk>;
