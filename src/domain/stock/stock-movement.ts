/*
 * Words a stock movement for display. Title and icon come from one switch over the kind, while the
 * tone and the signed quantity depend only on the quantity's sign.
 */
import type { IconName } from '@/domain/looks';
import type { StockMovement } from '@/domain/records/stock';

type MovementWords = { title: string; icon: IconName };

function movementWords({ kind, qty, peer_no }: StockMovement): MovementWords {
  // Null and undefined both mean no peer, while a peer number of 0 would still count as one.
  const withPeer = peer_no != null;
  const carrier: IconName = withPeer ? 'user' : 'truck';
  switch (kind) {
    case 'invoice':
      return { title: 'فاتورة منتجات', icon: 'receipt' };
    case 'sale':
      // A sale takes stock out, so a positive quantity is a delivery that was undone.
      return { title: qty > 0 ? 'إلغاء تسليم' : 'تسليم طلب', icon: 'cart' };
    case 'return':
      return { title: 'مرتجع', icon: 'undo' };
    case 'adjust':
      return { title: 'تعديل جرد', icon: 'sliders' };
    case 'transfer_in':
      return { title: withPeer ? 'استلام من كابتن' : 'مناقلة واردة', icon: carrier };
    case 'transfer_out':
      return { title: withPeer ? 'تسليم إلى كابتن' : 'مناقلة صادرة', icon: carrier };
    // Other kinds are named by the sign alone, with 0 counted as an addition; transfer_back still
    // gets the truck through its prefix.
    default:
      return {
        title: qty >= 0 ? 'إضافة' : 'خصم',
        icon: withPeer || kind.startsWith('transfer') ? carrier : 'box',
      };
  }
}

export const movementTitle = (movement: StockMovement): string => movementWords(movement).title;

export const movementIcon = (movement: StockMovement): IconName => movementWords(movement).icon;

export function movementTone({ qty }: StockMovement): 'in' | 'out' | 'neutral' {
  if (qty > 0) return 'in';
  return qty < 0 ? 'out' : 'neutral';
}

export function movementReference(movement: StockMovement): string | null {
  const { order_no, invoice_no, peer_no, peer_name, transfer_no } = movement;
  // The first number present wins, so the order of these checks decides what a movement with
  // several numbers shows.
  if (order_no != null) return `طلب #${order_no}`;
  if (invoice_no != null) return `فاتورة #${invoice_no}`;
  if (peer_no != null) return `مناقلة #${peer_no}${peer_name ? ` · ${peer_name}` : ''}`;
  if (transfer_no != null) return `مناقلة #${transfer_no}`;
  return null;
}

export function signedQty(qty: number): string {
  if (qty > 0) return `+${qty}`;
  // Negating drops the number's own hyphen before the minus sign goes in front: -2.5 becomes 2.5,
  // then −2.5.
  return qty < 0 ? `−${-qty}` : '0';
}
