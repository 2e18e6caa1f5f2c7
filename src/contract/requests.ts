import type { Order, OrderStatus } from '@/domain/records/order';
import type { StockHold } from '@/domain/records/stock';

export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What each kind of sheet is opened with. */
interface SheetContents {
  notifications: { anchor?: Rectangle };
  basket: object;
  cart: object;
  /** `start`: the plan is asked before a delivery starts. */
  plan: { order: Order; start: boolean };
  shipping: { order: Order };
  status: { order: Order; initial?: OrderStatus };
  reassign: { order: Order };
  /** `hold` as the opener saw it: a refresh may have ended it since. */
  hold: { order: Order; hold?: StockHold };
  /** `forDelivery`: the payment is confirmed on the way to a delivery, which `note` was typed for. */
  payment: { order: Order; forDelivery?: boolean; note?: string };
  'payment-method': { order: Order };
  call: { order: Order };
  postpone: { order: Order };
  outcome: { order: Order };
  whatsapp: { order: Order };
  decision: { order: Order };
  /** `conflict`: it follows a delivery that the server refused. */
  revision: { order: Order; conflict?: boolean };
  edit: { order: Order };
  details: { order: Order };
  handoff: { order: Order };
  receipt: { order: Order };
  price: { order: Order; priceMode: 'request' | 'direct' };
}

export type SheetKind = keyof SheetContents;

export type SheetRequest<Kind extends SheetKind = SheetKind> = {
  [Each in Kind]: { kind: Each } & SheetContents[Each];
}[Kind];

/** The kinds that are about an order. */
export type OrderSheetKind = {
  [Kind in SheetKind]: SheetContents[Kind] extends { order: Order } ? Kind : never;
}[SheetKind];

export interface ConfirmRequest {
  title: string;
  message: string;
  /** The order being delivered: its panel takes the place of the plain question. */
  delivery?: Order;
  label?: string;
  danger?: boolean;
  /** A rejection shows inside the confirmation, which stays open. */
  work: () => Promise<unknown>;
}

export interface ToastMessage {
  text: string;
  error: boolean;
  /** It tells of a sheet that has closed, and shows over whichever is open by then. */
  isOverSheets?: boolean;
  /** What it tells of: named over the sheet of another order. */
  order?: Order;
}
