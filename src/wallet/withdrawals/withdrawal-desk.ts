import { createStore } from 'zustand/vanilla';
import type { Api } from '@/core/api/create-api';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import type { PickupState } from '@/domain/account/withdrawals';
import { numberOr } from '@/domain/received-values';
import type { Id } from '@/domain/records/vocabulary';
import type { Withdrawal, WithdrawalBook, WithdrawalPage } from '@/domain/records/wallet';
import { clock } from '@/platform/clock';
import type { CustodyDrop } from '@/wallet/custody-button/custody-move';
import { localPage, withPaid } from './pages';

export interface WithdrawalDeskState {
  chip: PickupState;
  book: WithdrawalBook | undefined;
  /** Null where the server has no such page, missing until it has answered. */
  page: WithdrawalPage | null | undefined;
  isLoading: boolean;
  error: string;
  /** The request whose card makes way for its receipt. */
  leaving: Id | null;
  /** The custody from before a payout, until its amount has reached the button. */
  heldCustody: number | null;
  drop: CustodyDrop | null;
  receipt: Withdrawal | null;
}

export interface Payout {
  /** Pays out on the server; nothing comes back where there is nothing to show. */
  pay: () => Promise<Withdrawal | null | undefined>;
  /** Has the amount fly to the custody button; false where it cannot. */
  fly: () => Promise<boolean>;
  motion: boolean;
}

/** How long the custody is seen to fall before the receipt covers it. */
const AFTER_FLIGHT = 1300;
const WITHOUT_FLIGHT = 900;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** What the screen lists: the server's page, or what the day's own records tell. */
export const shownPage = ({ page, book, chip }: WithdrawalDeskState): WithdrawalPage | null =>
  page ?? (book ? localPage(book, chip) : null);

export const custodyOf = (state: WithdrawalDeskState): number =>
  numberOr(shownPage(state)?.custody ?? state.book?.custody, 0);

/** Where marketers' withdrawals are listed and paid out, without the screen that draws it. */
export function createWithdrawalDesk(api: Pick<Api, 'pickups'>, first: WithdrawalBook | undefined) {
  const {
    getState: get,
    setState: set,
    subscribe,
  } = createStore<WithdrawalDeskState>(() => ({
    chip: 'all',
    book: first,
    page: undefined,
    isLoading: false,
    error: '',
    leaving: null,
    heldCustody: null,
    drop: null,
    receipt: null,
  }));
  let isReadonly = true;
  let turns = 0;
  let isPaying = false;
  /** The refresh after a payout comes before the amount flies, and must not take card and custody away. */
  let awaiting: { book: WithdrawalBook | undefined } | null = null;

  /** Always for the state chosen by now; only the newest answer shows. */
  async function load() {
    turns += 1;
    const turn = turns;
    set({ isLoading: true, error: '' });
    try {
      const page = await api.pickups(get().chip);
      if (turn === turns) set({ page: page ?? null, isLoading: false });
    } catch (failure) {
      if (turn === turns) set({ error: messageOf(failure), isLoading: false });
    }
  }

  function choose(chip: PickupState) {
    if (chip === get().chip) return;
    set({ chip });
    if (!isReadonly) void load();
  }

  /** The day has been refreshed, or can be changed again. */
  function follow(book: WithdrawalBook | undefined, readonly: boolean) {
    const before = get();
    // A page that failed is asked for with every refresh, also when the day is the same as before.
    const isDue = book !== before.book || isReadonly !== readonly || before.error !== '';
    isReadonly = readonly;
    if (!isDue) return;
    if (isPaying) {
      awaiting = { book };
      return;
    }
    set({ book });
    if (!readonly) void load();
  }

  async function show(reply: Withdrawal, { fly, motion }: Payout, { id, amount }: Withdrawal) {
    const { heldCustody } = get();
    const after = numberOr(reply.custody_after, (heldCustody ?? 0) - Number(amount));
    set({ leaving: id });
    const hasFlown = await fly();
    set({ heldCustody: after, drop: { id: clock.now(), amount: Number(amount) } });
    if (motion) await pause(hasFlown ? AFTER_FLIGHT : WITHOUT_FLIGHT);
    const { page, chip } = get();
    set({ receipt: reply, page: page && withPaid(page, chip, reply, after) });
  }

  /** The receipt of a payout that was not known to have succeeded; during another one the list tells of it. */
  function showPaid(receipt: Withdrawal) {
    if (isPaying) return;
    set({ receipt });
    void load();
  }

  /** A request can be refused because it was paid out before, by an attempt whose answer was lost. */
  async function findPaid({ id }: Withdrawal) {
    const page = await api.pickups('delivered').catch(() => undefined);
    const receipt = page?.rows.find((paid) => paid.id === id);
    if (receipt) showPaid(receipt);
  }

  /** Pays a request out; a failure goes back to its card. */
  async function deliver(withdrawal: Withdrawal, payout: Payout) {
    isPaying = true;
    set({ heldCustody: custodyOf(get()) });
    let reply: Withdrawal | null | undefined;
    try {
      reply = await payout.pay();
      if (reply) await show(reply, payout, withdrawal);
    } catch (failure) {
      if (!(failure instanceof NetworkError)) void findPaid(withdrawal);
      throw failure;
    } finally {
      isPaying = false;
      set({ ...awaiting, leaving: null, heldCustody: null });
      if (reply || awaiting) void load();
      awaiting = null;
    }
  }

  return {
    get,
    subscribe,
    load,
    choose,
    follow,
    deliver,
    showPaid,
    dropReceipt: () => set({ receipt: null }),
  };
}
