import type { LensKey } from '@/domain/lenses/lenses';
import type { CartLine } from '@/domain/orders/sale-cart';
import type { LedgerKind, StatementKind } from '@/domain/records/custody';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import type { ScreenKey } from '@/domain/screen-key';
import type { ConfirmRequest, Rectangle, SheetRequest, ToastMessage } from './requests';

/** The chips of the orders screen: the statuses, and two lists that are no status. */
export type StatusChip =
  | 'assigned'
  | 'in_delivery'
  | 'followup'
  | 'postponed'
  | 'no_answer'
  | 'closed'
  | 'other'
  | 'delivered'
  | 'cancelled'
  | 'returned';

/** Where the custody movements open. */
export interface LedgerStart {
  from?: string;
  to?: string;
  kind?: LedgerKind;
}

/** What the hold-to-arrange button reports: it is held, it was only tapped, or nothing. */
export type ArrangeHintKind = 'hold' | 'tap' | '';

export type ArrangeTab = 'orders' | 'areas' | 'states';
export type ArrangeLists = Record<ArrangeTab, string[]>;

/** The captain's own order of the lists, while it is being made. */
export interface ArrangeDraft extends ArrangeLists {
  tab: ArrangeTab;
  /** The list that was on screen when arranging began. */
  lensKey: LensKey;
  initial: ArrangeLists;
}

/** A product's picture on its way to the cart; `key` makes each flight a new one. */
export interface CartFlight {
  from: Rectangle;
  to: Rectangle;
  image?: string | null;
  label: string;
  key: number;
}

export interface PushCheck {
  permission?: string | null;
  configured?: boolean;
  bound?: boolean;
  preview?: boolean;
  error?: string;
}

/** What lies over the screens. */
export interface OverlayState {
  sheet: SheetRequest | null;
  confirmation: ConfirmRequest | null;
  confirmBusy: boolean;
  confirmError: string;
  toast: ToastMessage | null;
  /** The release whose prompt the captain put away. */
  dismissedVersion: number;
  /** The account for which the fingerprint lock is on. */
  biometricOwner: Id | null;
  biometricLocked: boolean;
  /** The account for which it is known whether the lock covers the start. */
  lockCheckedFor: Id | null;
}

export interface OrdersListState {
  listTab: StatusChip;
  search: string;
  /** Orders drawn before the button that shows more. */
  listLimit: number;
  chipsExpanded: boolean;
  lensOpen: boolean;
  arrange: ArrangeDraft | null;
  arrangeReview: boolean;
  arrangeSaving: boolean;
  arrangeError: string;
  arrangeHint: { kind: ArrangeHintKind; at: number };
  /** Pauses the clock, so that rows stay still under the finger. */
  listScrolling: boolean;
  scrolledDown: boolean;
  /** The orders known when the list was first shown under `key`; later ones wait behind their button. */
  seenOrders: { key: string; known: ReadonlySet<Id> } | null;
  /** Numbers of the orders that the captain took on: they need not wait to be shown. */
  takenOrders: ReadonlySet<number>;
  flashId: Id | null;
  /** The order whose status change runs. */
  changingId: Id | null;
  basketError: string;
}

export interface SaleState {
  products: CatalogProduct[] | null;
  catalogError: string;
  cart: CartLine[];
  flight: CartFlight | null;
  /** The private order just made, and the place it flies from. */
  landing: { id: Id; from: Rectangle | null } | null;
  /** The last sale sent and its request id: the server records the same request only once. */
  saleRequest: { id: string; content: string } | null;
}

/** Where each screen was opened from, and with what. */
export interface OpenedState {
  saleFrom: ScreenKey;
  preferencesFrom: ScreenKey;
  updatesFrom: ScreenKey;
  peerFrom: ScreenKey;
  supplyFrom: ScreenKey;
  depositsFrom: ScreenKey;
  settlementFrom: ScreenKey;
  stockFilter: string;
  ledgerSection: string;
  ledgerStart: LedgerStart;
  statementStart: StatementKind;
  transferId: Id | null;
  peerKind: 'cash' | 'stock' | null;
  peerId: Id | null;
  peerRequestId: Id | null;
}

/** Everything of the host that outlives a screen. It is changed through `Host.set` and operations only. */
export interface HostState extends OverlayState, OrdersListState, SaleState, OpenedState {
  /** The clock of due times, in epoch milliseconds; it moves every half minute. */
  now: number;
  /** How many areas the captain's shipping settings hold. */
  shippingAreas: number;
  pushCheck: PushCheck | null;
  pushChecking: boolean;
  uiUpdateChecking: boolean;
  refreshing: boolean;
}
