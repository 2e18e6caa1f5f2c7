import type { PickingRow } from '@/core/basket/picking';
import type { DepositEntry } from '@/domain/deposits/deposit-page';
import type { LensContext } from '@/domain/lenses/apply-lens';
import type { Lens, LensKey, LensMap } from '@/domain/lenses/lenses';
import type { ManualOrderMap } from '@/domain/lenses/manual-order';
import type { CartTotals } from '@/domain/orders/sale-cart';
import type { Area, CaptainOperations, Decision, FollowupMap, Revision } from '@/domain/records/followup';
import type { Order, OrderStatus } from '@/domain/records/order';
import type { StockHold } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import type { ReassignMatches } from '@/domain/shipping/reassign';
import type { StatusChip } from './host-state';

/** Orders that need the captain, counted at the host's clock. */
export interface FollowupCounts {
  due: number;
  late: number;
  today: number;
  /** An order counts once here, also when it stands in two of the others. */
  total: number;
}

/** Everything derived from the snapshot, the preferences and the host's state. */
export interface HostLists {
  /** All but the private sales. */
  allOrders: Order[];
  privateOrders: Order[];
  shippingOrders: Order[];
  shippingOn: boolean;
  mode: 'delivery' | 'shipping';
  /** Without the orders that are postponed to a later time. */
  activeOrders: Order[];
  postponedOrders: Order[];
  /** Missing while a chip has no orders. */
  chipCounts: Partial<Record<StatusChip | OrderStatus, number>>;

  /** Absent when the server has no follow-ups. */
  operations?: CaptainOperations;
  followupMap: FollowupMap;
  revisionMap: ReadonlyMap<Id, Revision>;
  decisionMap: ReadonlyMap<Id, Decision>;
  areaMap: ReadonlyMap<Id, Area>;
  holdMap: ReadonlyMap<Id, StockHold>;
  followupCounts: FollowupCounts;

  lenses: LensMap;
  lensKey: LensKey;
  lens: Lens;
  lensContext: LensContext;
  manual: ManualOrderMap;
  listOrders: Order[];
  listKey: string;
  shownOrders: Order[];
  freshOrders: Order[];
  dueInList: number;

  openCount: number;
  deliveryCount: number;
  shippingCount: number;
  reassignMatches: ReassignMatches;
  remindedSet: ReadonlySet<Id>;

  basketRows: PickingRow[];
  remaining: number;
  preparationTotal: number;

  depositEntry: DepositEntry;
  cartTotals: CartTotals;
  currency: string;
  business: string;
  unread: number;
}
