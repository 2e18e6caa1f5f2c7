/*
 * Turns one notice into the buttons that lead on from it. Each possible link needs two things:
 * something in the notice to lead to, and a road that the caller has supplied. What lacks either
 * drops out, so the result may be empty or hold several links, in a fixed order.
 */
import { investNoticeKind } from '@/domain/deposits/deposit';
import type { IconName } from '@/domain/looks';
import type { Notification } from '@/domain/records/captain';
import type { Id } from '@/domain/records/vocabulary';

/** The ways from a notice to what it is about; a missing one is not offered. */
export interface NoticeRoads {
  /**
   * The one road that must be given; without the others their links disappear.
   */
  onOrder: (order: Id) => void;
  onPeer?: (transfer: Id) => void;
  onStockRequest?: (request: Id) => void;
  /**
   * Takes no id, unlike the roads above: it leads to a whole screen and not to one record.
   */
  onTransfer?: () => void;
  onInvoice?: () => void;
  onInvestDeposits?: () => void;
}

export interface NoticeLink {
  label: string;
  icon: IconName;
  open: () => void;
}

export function linksOf(notice: Notification, roads: NoticeRoads): NoticeLink[] {
  // Taken out as constants so that the checks below still hold inside the callbacks: `order_id` is
  // known to be set when `onOrder(order_id)` runs later.
  const { kind, order_id, peer_transfer_id, peer_stock_request_id, stock_transfer_id, inventory_invoice_id } =
    notice;
  const { onOrder, onPeer, onStockRequest, onTransfer, onInvoice, onInvestDeposits } = roads;
  const link = (label: string, icon: IconName, open: () => void): NoticeLink => ({ label, icon, open });
  return [
    order_id && link('عرض الطلب', 'eye', () => onOrder(order_id)),
    peer_transfer_id && onPeer && link('عرض العملية بين الكباتن', 'eye', () => onPeer(peer_transfer_id)),
    peer_stock_request_id &&
      onStockRequest &&
      link('عرض طلب البضاعة', 'box', () => onStockRequest(peer_stock_request_id)),
    stock_transfer_id && onTransfer && link('عرض المناقلات الواردة', 'truck', onTransfer),
    inventory_invoice_id && onInvoice && link('عرض فواتير المنتجات', 'receipt', onInvoice),
    investNoticeKind(kind) && onInvestDeposits && link('عرض إيداعات المحفظة', 'walletin', onInvestDeposits),
  ].filter((offered) => typeof offered === 'object' && offered !== null);
}
