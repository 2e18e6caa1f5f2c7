import type { Captain, CaptainBalance, CaptainPayment, Notification, ServerSettings } from './captain';
import type { CaptainOperations } from './followup';
import type { Order, PriceRequest, Workbench } from './order';
import type { StockHold, StockLine } from './stock';
import type { Id } from './vocabulary';
import type { InvestDepositPage, WithdrawalBook } from './wallet';

/** Everything the application shows about the signed-in captain, loaded in one refresh. */
export interface CaptainSnapshot {
  /** The signed-in user's id. */
  owner: Id;
  captain: Captain;
  orders: Order[];
  stock: StockLine[];
  payments: CaptainPayment[];
  balance: CaptainBalance | null;
  settings: ServerSettings;
  prices: PriceRequest[];
  notifications: Notification[];
  /** Absent when the server lacks the feature, like the other optional parts. */
  workbench?: Workbench;
  withdrawals?: WithdrawalBook;
  operations?: CaptainOperations;
  peerAttention: number;
  peerAvailable: boolean;
  holds?: StockHold[];
  investDeposits?: InvestDepositPage;
  /** Epoch milliseconds. */
  savedAt: number;
  /** Epoch milliseconds; 0 when the session has no expiry. */
  tokenUntil: number;
}
