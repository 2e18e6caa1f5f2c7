import type { DepositField } from '@/domain/deposits/deposit';
import { type DepositTabKey, depositCounts } from '@/domain/deposits/deposit-page';
import type { DepositRefusal } from '@/domain/deposits/deposit-refusal';
import type { DepositReceipt, InvestDeposit, InvestDepositPage } from '@/domain/records/wallet';
import type { CustodyGain } from '@/wallet/custody-button/custody-move';

export type DepositPages = Partial<Record<DepositTabKey, InvestDepositPage | null>>;

/** What the newest answer says beside its rows. */
export interface DepositHead {
  custody: number;
  counts: InvestDepositPage['counts'];
}

/** What the captain is about to record, or has tried to. */
export type Attempt =
  | { action: 'confirm'; deposit: InvestDeposit; received: number; reason: string | null }
  | { action: 'decline'; deposit: InvestDeposit; reason: string };

export type DepositStep = 'review' | 'decline';

/** The deposit whose sheet is open, with everything typed and answered in it. */
export interface OpenDeposit {
  task: InvestDeposit;
  step: DepositStep;
  /** The received amount as typed. */
  amount: string;
  /** Why less was received than asked for. */
  reason: string;
  /** Why nothing was received. */
  why: string;
  refusal: DepositRefusal | null;
  /** Grows with every refusal, also a repeated one. */
  refusalKey: number;
  /** What changed under the captain. */
  changed: DepositField[];
  receipt: DepositReceipt | null;
  /** The receipt comes from a confirmation made just now. */
  isFresh: boolean;
  /** What the captain typed, when the server already holds another amount. */
  entered: number | null;
  /** The received amount of the last confirmation sent. */
  sent: number | null;
  declined: InvestDeposit | null;
}

export interface DeskState {
  tab: DepositTabKey;
  /** Null where the server has no such service, missing where nothing has been answered yet. */
  pages: DepositPages;
  head: DepositHead | null;
  failure: { message: string; isNetwork: boolean } | null;
  /** Epoch milliseconds of the last successful load. */
  loadedAt: number | null;
  isRefreshing: boolean;
  isPulled: boolean;
  isLoadingMore: boolean;

  sheet: OpenDeposit | null;
  /** An attempt or a look for its deposit runs. */
  isBusy: boolean;
  /** The opened row stays in its place while its sheet is open, whatever the lists say. */
  pinned: { row: InvestDeposit; index: number } | null;
  /** The custody from before a deposit, which the custody button shows until the amount reaches it. */
  heldCustody: number | null;
  gain: CustodyGain | null;
}

export const headOf = (page: InvestDepositPage | null | undefined): DepositHead | null => {
  const counts = depositCounts(page);
  return page && counts ? { custody: page.custody, counts } : null;
};

export const firstState = (book: InvestDepositPage | undefined): DeskState => ({
  tab: 'open',
  pages: book ? { open: book } : {},
  head: headOf(book),
  failure: null,
  loadedAt: null,
  isRefreshing: false,
  isPulled: false,
  isLoadingMore: false,
  sheet: null,
  isBusy: false,
  pinned: null,
  heldCustody: null,
  gain: null,
});

/** The rows of the chosen tab, with the one whose sheet is open back in its place. */
export function shownRows({ tab, pages, pinned }: DeskState): InvestDeposit[] {
  const rows = pages[tab]?.rows ?? [];
  if (tab !== 'open' || !pinned || rows.some(({ id }) => id === pinned.row.id)) return rows;
  return [...rows.slice(0, pinned.index), pinned.row, ...rows.slice(pinned.index)];
}
