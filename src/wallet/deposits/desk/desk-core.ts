import { createStore } from 'zustand/vanilla';
import type { Api } from '@/core/api/create-api';
import type { Id } from '@/domain/records/vocabulary';
import type { InvestDepositPage } from '@/domain/records/wallet';
import { type Attempt, type DeskState, firstState } from './desk-state';

/** The screen around the desk as it was last drawn. It still takes notices after it has gone. */
export interface Surroundings {
  currency: string;
  readonly: boolean;
  haptics: boolean;
  /**
   * Attempts without an answer, by deposit, until the server tells what became of them. The captain's next visit finds
   * them as well.
   */
  unanswered: Map<Id, Attempt>;
  /** Custody or counts differ from what the host knows. */
  onChanged: () => void;
  onBusy: (isBusy: boolean) => void;
  /** Tells the captain what became of a deposit after the screen has closed. */
  onNotice: (text: string, error?: boolean) => void;
}

export type DepositApi = Pick<Api, 'investDeposits' | 'confirmInvestDeposit' | 'declineInvestDeposit'>;

export interface DeskCore {
  api: DepositApi;
  get: () => DeskState;
  set: (change: Partial<DeskState>) => void;
  subscribe: (listener: () => void) => () => void;
  around: () => Surroundings;
  surround: (next: Surroundings) => void;
  /** Whether the screen is still there: asked after every wait. */
  isOpen: () => boolean;
  setOpen: (isOpen: boolean) => void;
}

export function createDeskCore(
  api: DepositApi,
  book: InvestDepositPage | undefined,
  first: Surroundings,
): DeskCore {
  const store = createStore(() => firstState(book));
  let surroundings = first;
  let isOpen = false;
  return {
    api,
    get: store.getState,
    set: store.setState,
    subscribe: store.subscribe,
    around: () => surroundings,
    surround(next) {
      surroundings = next;
    },
    isOpen: () => isOpen,
    setOpen(next) {
      isOpen = next;
    },
  };
}
