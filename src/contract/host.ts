import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Api } from '@/core/api/create-api';
import type { RefreshBinding } from '@/core/refresh-binding';
import type { CaptainStore, SnapshotPatch } from '@/core/store/captain-store';
import type { UpdateState } from '@/core/updates/update-state';
import type { Lens } from '@/domain/lenses/lenses';
import type { Preferences } from '@/domain/preferences';
import type { CaptainOperations } from '@/domain/records/followup';
import type { Order, OrderStatus, PaymentResult } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { ScreenKey } from '@/domain/screen-key';
import type { DueMap } from '@/domain/shipping/board';
import type { Finding } from '@/domain/traces';
import type { HostLists } from './host-lists';
import type { HostNotes, HostRefs } from './host-notes';
import type { HostState } from './host-state';
import type { ConfirmRequest, Rectangle, SheetRequest } from './requests';
import type { ShippingCompanies, ShippingDueState } from './shipping-due';

export interface RunOptions<Result> {
  /** Closes the sheet that was open when the work began, unless something else stands in it by then; yes unless given. */
  close?: boolean;
  /** The change as it will look, shown before the next refresh. */
  patch?: SnapshotPatch;
  /** Looks for the change in the refreshed day when its answer was lost. */
  find?: Finding<Result>;
  /** What follows the success, which can come to light after a failure was told. */
  next?: (result: Result) => void;
  /** What it is about: the order of the open sheet unless given. */
  order?: Order;
}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

interface CommonActions {
  set: (change: Partial<HostState>) => void;
  remember: (notes: Partial<HostNotes>) => void;
  /** The rectangle of a view in the window; null when it has none. */
  measure: (view: RefObject<View | null>) => Promise<Rectangle | null>;
  show: (text: string, error?: boolean) => void;
  openSheet: (request: SheetRequest) => void;
  /** Closes the open sheet; with a request, only while that one is open. */
  closeSheet: (request?: SheetRequest) => void;
  /**
   * A change on the server: one toast for its success or its failure. The failure is passed on too: catch it where
   * nobody waits.
   */
  run: <Result>(
    work: () => Promise<Result>,
    success: string,
    options?: RunOptions<Result>,
  ) => Promise<Result>;
  /**
   * Shows a change of the follow-ups that the server already knows. `owner` is the captain who made it: nobody else's
   * are touched, should the answer come after they have left.
   */
  patchOps: (owner: Id, update: (operations: CaptainOperations) => CaptainOperations) => Promise<void>;
}

interface NavigationActions {
  /** Moves unless a pending payment or unsaved changes hold the captain back. */
  navigate: (screen: ScreenKey) => void;
  /** Moves at once. */
  go: (screen: ScreenKey) => void;
  openPeer: (kind?: 'cash' | 'stock', transfer?: Id, request?: Id) => void;
  openSupply: () => void;
  openOrder: (id: Id) => Promise<void>;
  scrollToOrder: (id: Id) => void;
}

interface OrderActions {
  changeStatus: (order: Order, status: OrderStatus, note?: string, skipPlan?: boolean) => void;
  confirm: (request: ConfirmRequest) => void;
  /** Does nothing while the confirmed work runs. */
  closeConfirmation: () => void;
  completeConfirmation: () => Promise<void>;
  startWithPlan: (order: Order, note: string, eta: string | null) => Promise<void>;
  savePlan: (order: Order, note: string, eta: string | null) => Promise<void>;
  /**
   * `request` is the sheet that the payment was made in. Gives the paid order when its delivery should go on, which it
   * does only from there.
   */
  paymentSaved: (
    request: SheetRequest<'payment' | 'payment-method'>,
    result: PaymentResult,
    text?: string,
  ) => Order | undefined;
  resume: (order: Order) => Promise<void>;
  saveEdit: (order: Order, items: { product_id: Id; qty: number }[], note: string) => Promise<void>;
}

interface ListActions {
  startArrange: (tab: 'orders' | 'areas') => void;
  saveArrange: () => Promise<void>;
  /** Saves how the current list is shown, then brings the order that stood on top back into view. */
  saveLens: (lens: Lens) => Promise<void>;
  /** Takes the orders in that came while the list was on screen. */
  showFresh: () => void;
  chooseMode: (mode: Preferences['ordersMode']) => Promise<void>;
  openBasket: () => void;
  /** Ticks a row of the basket off, or clears it when it was done. */
  pick: (key: string) => Promise<void>;
}

interface SaleActions {
  /** `from` is the place on screen that the product's picture flies from. */
  addToCart: (product: CatalogProduct, from?: Rectangle) => Promise<void>;
  submitSale: (note: string) => Promise<void>;
  retryCatalog: () => void;
}

interface PhoneActions {
  /** Without `report` a failure goes back to the caller and success stays silent. */
  enablePush: (report?: boolean) => Promise<void>;
  checkUpdates: () => Promise<void>;
  dismissUpdate: () => void;
  toggleBiometric: (on: boolean) => Promise<void>;
  /** Says why when it did not work. */
  signOut: () => Promise<void>;
}

/** What screens and sheets ask of the host. */
export interface HostActions
  extends CommonActions,
    NavigationActions,
    OrderActions,
    ListActions,
    SaleActions,
    PhoneActions {}

/**
 * The host as a screen or a sheet sees it while it is drawn: the store's state, the host's own, everything
 * derived from both, and what can be asked of it.
 */
export interface Host extends HostState, HostLists, HostActions {
  snapshot: CaptainSnapshot;
  prefs: Preferences;
  readonly: boolean;
  busy: boolean;
  store: Pick<
    CaptainStore,
    | 'mutate'
    | 'settle'
    | 'refresh'
    | 'refreshAfterChange'
    | 'savePreferences'
    | 'savePrepared'
    | 'readDraft'
    | 'saveDraft'
  >;
  api: Api;
  updates: UpdateState;
  screen: ScreenKey;
  motion: boolean;
  insets: Insets;
  refs: HostRefs;
  refresh: RefreshBinding;

  companies: ShippingCompanies;
  due: ShippingDueState;
  dueMap: DueMap;
  shippingUrgentCount: number;
}
