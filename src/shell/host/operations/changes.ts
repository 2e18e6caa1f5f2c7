import type { HostActions, RunOptions } from '@/contract/host';
import type { HostState } from '@/contract/host-state';
import type { SheetRequest } from '@/contract/requests';
import { messageOf } from '@/core/message-of';
import type { SnapshotPatch } from '@/core/store/captain-store';
import { isShipping } from '@/domain/shipping/stages';
import type { HostCore } from '@/shell/host/host-core';
import { contentsCheck } from '@/ui/sheet/sheet-contents';
import { operationsPatch } from './patches';

const nothing = async () => undefined;
const nowhere = () => undefined;

const orderOf = (request: HostState['sheet']) => (request && 'order' in request ? request.order : undefined);

/** Toasts, the open sheet, and changes on the server. */
export function createChanges(core: HostCore) {
  const show: HostActions['show'] = (text, error = false) => core.set({ toast: { text, error } });

  // The status of a parcel changes only by its steps.
  const openSheet: HostActions['openSheet'] = (request) => {
    const isParcel = request.kind === 'status' && isShipping(request.order);
    core.set({ sheet: isParcel ? { kind: 'shipping', order: request.order } : request });
  };

  /** What a renewed sheet was opened with: one that is on its way out closes by that. */
  const opened = new WeakMap<SheetRequest, SheetRequest>();
  const openedWith = (request: SheetRequest) => opened.get(request) ?? request;

  const closeSheet: HostActions['closeSheet'] = (request) => {
    const { sheet } = core.get();
    if (!request || (sheet && openedWith(sheet) === openedWith(request))) core.set({ sheet: null });
  };

  /** A sheet that stays open after a change compares with the order as the change has left it. */
  function renewed(sheet: SheetRequest): SheetRequest {
    if (!('order' in sheet)) return sheet;
    const order = core.captain().snapshot?.orders.find(({ id }) => id === sheet.order.id) ?? sheet.order;
    const next = { ...sheet, order };
    opened.set(next, openedWith(sheet));
    return next;
  }

  /**
   * For work that begins now: closes the sheet that it is sent from, unless something else was typed there since, and
   * tells of the answer, over whatever else stands there by then.
   */
  function answerTeller({ close = true, sheet = core.get().sheet, order = orderOf(sheet) } = {}) {
    const isAsSent = contentsCheck();
    return (text: string, error = false) => {
      const isDone = isAsSent();
      if (close && sheet && core.get().sheet === sheet) core.set({ sheet: isDone ? null : renewed(sheet) });
      const { sheet: open } = core.get();
      const isOverSheets = open !== null && (close || !isDone || open !== sheet);
      core.set({ toast: { text, error, isOverSheets, order } });
    };
  }

  /** Whether an answer may open its sheet: one that the captain has opened since `before` may hold something typed. */
  const hasRoom = (before: HostState['sheet'] = null) => {
    const { sheet } = core.get();
    return sheet === null || sheet === before;
  };

  /**
   * For work that begins now: what follows its failure, unless its captain has left by then. It can name an order, and
   * the next captain on this phone has no part in it.
   */
  function whileTheyStay(follow: (failure: unknown) => void) {
    const owner = core.captain().snapshot?.owner;
    return (failure: unknown) => {
      if (core.captain().snapshot?.owner === owner) follow(failure);
    };
  }

  const failureTeller = (order = orderOf(core.get().sheet)) =>
    whileTheyStay((failure) => core.set({ toast: { text: messageOf(failure), error: true, order } }));

  /**
   * What follows a success that comes to light only after its failure was told. The captain may be in another sheet by
   * then, and has to learn of it there.
   */
  const late =
    <Result>(finish: (result: Result) => void) =>
    (result: Result) => {
      finish(result);
      const { toast } = core.get();
      if (toast) core.set({ toast: { ...toast, isOverSheets: true } });
    };

  /** Loads what the server knows by now. A failure shows in the store's own state. */
  async function refreshStore() {
    await core.captain().refreshAfterChange().catch(nothing);
  }

  async function run<Result>(
    work: () => Promise<Result>,
    success: string,
    { close = true, patch, find = nowhere, next, order }: RunOptions<Result> = {},
  ): Promise<Result> {
    const { confirmation } = core.get();
    const tell = answerTeller({ close, order });
    const tellFailure = failureTeller(order);
    const finish = (result: Result) => {
      // It stays open after a failure.
      if (core.get().confirmation === confirmation) core.set({ confirmation: null });
      tell(success);
      // What opens now would cover a question that the captain has come to meanwhile.
      if (!core.get().confirmation) next?.(result);
    };
    try {
      const result = await core.captain().mutate(work, patch, { find, late: late(finish) });
      finish(result);
      return result;
    } catch (failure) {
      tellFailure(failure);
      throw failure;
    }
  }

  /** Shows what the server already knows; when the store refuses, it loads the truth instead. */
  const patchSnapshot = (patch: SnapshotPatch) => core.captain().mutate(nothing, patch).catch(refreshStore);

  const patchOps: HostActions['patchOps'] = async (owner, update) => {
    if (core.captain().snapshot?.owner === owner) await patchSnapshot(operationsPatch(update));
  };

  /** One manual refresh at a time; `then` comes with its end. */
  async function refreshData(then: Partial<HostState> = {}) {
    if (core.get().refreshing) return core.set(then);
    core.set({ refreshing: true });
    const { readonly, refresh, refreshAnew } = core.captain();
    // What the captain sees then says that there is no connection: a refresh that goes on may hang on it.
    await (readonly ? refreshAnew() : refresh()).catch(nothing);
    // The new records are drawn first: everything at once would hold up the finger.
    await new Promise((drawn) => setTimeout(drawn));
    core.set({ ...then, refreshing: false });
  }

  /** After a pull every new order joins the list. */
  const pull = () => refreshData({ seenOrders: null });

  return {
    show,
    whileTheyStay,
    failureTeller,
    late,
    openSheet,
    closeSheet,
    answerTeller,
    hasRoom,
    run,
    patchSnapshot,
    patchOps,
    refreshStore,
    refreshData,
    pull,
  };
}

export type Changes = ReturnType<typeof createChanges>;
