import { NetworkError } from '@/core/backend/errors';
import { depositWaiting } from '@/domain/deposits/deposit';
import type { DepositTabKey } from '@/domain/deposits/deposit-page';
import type { InvestDeposit, InvestDepositPage } from '@/domain/records/wallet';
import { clock } from '@/platform/clock';
import type { DeskCore } from './desk-core';
import { type DepositHead, headOf } from './desk-state';

/** A page, null where the server has no such service, undefined after a failure. */
type ListAnswer = InvestDepositPage | null | undefined;

/** The further rows join those that are held; a deposit made meanwhile may have shifted them, so one comes once. */
function joined(held: InvestDepositPage, next: InvestDepositPage): InvestDepositPage {
  const known = new Set(held.rows.map(({ id }) => id));
  return { ...next, offset: 0, rows: [...held.rows, ...next.rows.filter(({ id }) => !known.has(id))] };
}

const keyOf = ({ custody, counts }: DepositHead) => `${counts.open}/${counts.done}/${custody}`;

/** The two lists of deposits, as the server pages them and as the captain's own work moves them. */
export function createDeskLists(core: DeskCore) {
  const { get, set } = core;
  const turns = { open: 0, done: 0 };
  const first = get().head;
  let reported = first && keyOf(first);

  function setHead(head: DepositHead) {
    set({ head });
    const key = keyOf(head);
    if (key === reported) return;
    reported = key;
    core.around().onChanged();
  }

  function take(tab: DepositTabKey, offset: number, answer: InvestDepositPage | null) {
    const { pages } = get();
    const held = pages[tab];
    const page = answer && held && offset > 0 ? joined(held, answer) : answer;
    set({ pages: { ...pages, [tab]: page }, failure: null, loadedAt: clock.now() });
    // What still waits was not recorded.
    for (const row of answer?.rows ?? []) if (depositWaiting(row)) core.around().unanswered.delete(row.id);
    const head = headOf(answer);
    if (head) setHead(head);
  }

  /** The answer comes back also when a newer load has overtaken it: only that one shows. */
  async function load(tab: DepositTabKey, offset = 0): Promise<ListAnswer> {
    turns[tab] += 1;
    const turn = turns[tab];
    const isNewest = () => core.isOpen() && turns[tab] === turn;
    try {
      const answer = await core.api.investDeposits(tab, offset);
      if (isNewest()) take(tab, offset, answer);
      return answer;
    } catch (failure) {
      const message = failure instanceof Error ? failure.message : '';
      if (isNewest()) set({ failure: { message, isNetwork: failure instanceof NetworkError } });
      return undefined;
    }
  }

  const loadBoth = () => Promise.all([load('open'), load('done')]);

  async function refresh() {
    const { tab, pages } = get();
    set({ isRefreshing: true });
    // While the service is missing, no tab leads to the other list.
    await (pages.open === null || pages.done === null ? loadBoth() : load(tab));
    if (core.isOpen()) set({ isRefreshing: false });
  }

  async function pull() {
    set({ isPulled: true });
    await refresh();
    if (core.isOpen()) set({ isPulled: false });
  }

  function changeTab(tab: DepositTabKey) {
    if (tab === get().tab) return;
    set({ tab });
    void load(tab);
  }

  async function showMore() {
    const { tab, pages } = get();
    set({ isLoadingMore: true });
    await load(tab, pages[tab]?.rows.length ?? 0);
    if (core.isOpen()) set({ isLoadingMore: false });
  }

  /** Moves a deposit to the finished ones before the server's own lists have come. */
  function moveToDone(row: InvestDeposit) {
    const { open, done } = get().pages;
    const pages = { ...get().pages };
    if (open?.rows.some(({ id }) => id === row.id)) {
      const rows = open.rows.filter(({ id }) => id !== row.id);
      pages.open = { ...open, rows, total: Math.max(0, open.total - 1) };
    }
    if (done && !done.rows.some(({ id }) => id === row.id)) {
      pages.done = { ...done, rows: [row, ...done.rows], total: done.total + 1 };
    }
    set({ pages });
  }

  /** One deposit fewer waits. Without a custody the captain's cash stays as it is. */
  function countDone(custody?: number) {
    const { head } = get();
    if (!head) return;
    const { open, done } = head.counts;
    setHead({
      custody: custody ?? head.custody,
      counts: { open: Math.max(0, open - 1), done: done + 1 },
    });
  }

  return { load, loadBoth, refresh, pull, changeTab, showMore, moveToDone, countDone };
}

export type DeskLists = ReturnType<typeof createDeskLists>;
