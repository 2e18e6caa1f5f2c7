import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';

/**
 * Asked before the captain leaves a screen with unsaved changes. True: the screen holds the move and runs
 * `leave` itself once the captain has decided.
 */
export type LeaveGuard = (leave: () => void) => boolean;

/** What screens tell the host without asking for a new drawing. */
export interface HostNotes {
  leaveGuard: LeaveGuard | null;
  /** A wallet deposit waits for the server's answer. */
  depositPending: boolean;
  /** A payment of a carrier waits for the server's answer. */
  settlementPending: boolean;
  /** The first order card in sight. */
  topOrder: Id | null;
}

/** What the orders list does for the host while it is on screen. */
export interface OrdersList {
  /** Brings an order into view; nothing happens when the list does not hold it. */
  showOrder: (id: Id) => void;
  toTop: (animated: boolean) => void;
}

export interface HostRefs {
  root: RefObject<View | null>;
  /** Header, screen and tab bar: what sheets blur behind them. */
  content: RefObject<View | null>;
  bell: RefObject<View | null>;
  cartAnchor: RefObject<View | null>;
  ordersList: RefObject<OrdersList | null>;
}
