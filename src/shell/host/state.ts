/*
 * Builds the host's starting state in two layers: the fields that belong to one captain, and
 * around them those of sheets, lock, lists and screens. Both are functions and not constants, so
 * every call makes a new takenOrders set and reads the clock again, and no two states share a set.
 */
import type { HostState } from '@/contract/host-state';
import { clock } from '@/platform/clock';

/** What belongs to one captain: another one on the same phone finds none of it. */
export const captainState = () =>
  ({
    cart: [],
    products: null,
    catalogError: '',
    flight: null,
    landing: null,
    saleRequest: null,
    takenOrders: new Set<number>(),
    arrange: null,
    shippingAreas: 0,
    transferId: null,
    peerId: null,
    peerRequestId: null,
  }) satisfies Partial<HostState>;

/**
 * lockCheckedFor starts as null, which matches no signed-in owner: useHost therefore reports the
 * lock as unknown until a check for that owner is recorded.
 */
export const initialState = (): HostState => ({
  ...captainState(),

  sheet: null,
  confirmation: null,
  confirmBusy: false,
  confirmError: '',
  toast: null,
  dismissedVersion: 0,
  biometricOwner: null,
  biometricLocked: false,
  lockCheckedFor: null,

  listTab: 'assigned',
  search: '',
  listLimit: 100,
  chipsExpanded: false,
  lensOpen: false,
  arrangeReview: false,
  arrangeSaving: false,
  arrangeError: '',
  arrangeHint: { kind: '', at: 0 },
  listScrolling: false,
  scrolledDown: false,
  seenOrders: null,
  flashId: null,
  changingId: null,
  basketError: '',

  saleFrom: 'home',
  preferencesFrom: 'account',
  updatesFrom: 'settings',
  peerFrom: 'hub',
  supplyFrom: 'orders',
  depositsFrom: 'account',
  settlementFrom: 'account',
  stockFilter: 'all',
  ledgerSection: 'orders',
  ledgerStart: {},
  statementStart: 'all',
  peerKind: null,

  now: clock.now(),
  pushCheck: null,
  pushChecking: false,
  uiUpdateChecking: false,
  refreshing: false,
});
