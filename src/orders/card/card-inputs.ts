import type { Decision, Followup, Revision } from '@/domain/records/followup';
import type { Order, OrderStatus, PriceRequest } from '@/domain/records/order';
import type { ShippingDueRow } from '@/domain/records/shipping';
import type { StockHold } from '@/domain/records/stock';

/** What a card asks for in an order's follow-up. */
export type OrderOpKind = 'call' | 'whatsapp' | 'postpone' | 'resume' | 'decision' | 'revision' | 'outcome';

export type PaymentAction = 'confirm' | 'method';

/** Where an order's follow-up stands. */
export interface OrderOps {
  call?: Followup | null;
  postpone?: Followup | null;
  revision?: Revision | null;
  decision?: Decision | null;
  /** The names of the delivery area and its province. */
  area?: string | null;
  province?: string | null;
  /** The host's clock: lateness counts from it. */
  now: number;
}

/** What the shipping board adds to a card. */
export interface CardShipping {
  shippingDue?: ShippingDueRow | null;
  shippingCompany?: { name: string; tracking_url_template: string } | null;
  /** The badge may move; yes unless given. */
  shippingVisible?: boolean;
  /** Another order could take this parcel. */
  shippingMatch?: boolean;
  /** The customer was reminded today. */
  shippingReminded?: boolean;
  onReassign?: (order: Order) => void;
  onRemind?: (order: Order) => void;
}

/** A missing callback hides what would call it. */
export interface OrderCardProps extends CardShipping {
  order: Order;
  currency: string;
  /** `business` and `captain` introduce the captain in the chat with the customer. */
  business: string;
  captain: string;
  /** The calling code of local phone numbers. */
  country: string;
  requests: readonly PriceRequest[];
  /** A change of this order's status is running. */
  changing: boolean;
  actionsDisabled: boolean;
  ops?: OrderOps;
  hold?: StockHold;
  onAction: (order: Order, next: OrderStatus) => void;
  onDetail: (order: Order) => void;
  onStatus: (order: Order) => void;
  onError: (text: string) => void;
  onHandoff?: (order: Order) => void;
  onEdit?: (order: Order) => void;
  onOps?: (kind: OrderOpKind, order: Order) => void;
  onPlan?: (order: Order) => void;
  onHold?: (order: Order) => void;
  onPayment?: (kind: PaymentAction, order: Order) => void;
}
